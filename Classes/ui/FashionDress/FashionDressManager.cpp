/*
 * Keeps one shared instance for the whole program, made on the first call of getInstance.
 */
#include "ui/FashionDress/FashionDressManager.h"

#include "engine/base/Log.h"

FashionDressManager* FashionDressManager::getInstance()
{
    static FashionDressManager instance;
    return &instance;
}

int FashionDressManager::getIconModuleByItemId(int) const
{
    NOT_BUILT("pictures of costumes");
    return 0;
}
