#include "ui/Rune/RuneHelper.h"

#include "engine/base/Log.h"

RuneHelper* RuneHelper::getInstance()
{
    static auto& instance = *new RuneHelper;
    return &instance;
}

int RuneHelper::getMinimalVipLevelOpenNormalMaster()
{
    NOT_BUILT("the VIP level that a rune master wants");
    return 0;
}
