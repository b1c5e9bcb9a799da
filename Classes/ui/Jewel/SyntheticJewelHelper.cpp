/*
 * Hands out the one shared recipe holder, constructed on first use.
 */
#include "ui/Jewel/SyntheticJewelHelper.h"

#include "engine/base/Log.h"

SyntheticJewelHelper* SyntheticJewelHelper::getInstance()
{
    NOT_BUILT("recipes of jewels and equipment");
    static SyntheticJewelHelper instance;
    return &instance;
}
