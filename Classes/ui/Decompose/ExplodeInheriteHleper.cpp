/*
 * Hands out the one shared instance, which is built on the first call and lasts until the program
 * ends.
 */
#include "ui/Decompose/ExplodeInheriteHleper.h"

#include "engine/base/Log.h"

#include <climits>

ExplodeInheriteHleper* ExplodeInheriteHleper::getInstance()
{
    static ExplodeInheriteHleper instance;
    return &instance;
}

int ExplodeInheriteHleper::getEquipMinLv() const
{
    NOT_BUILT("what can be taken apart");
    return INT_MAX;
}
