#include "ui/Mall/Mall.h"

#include "engine/base/Log.h"

MallData* Mall::getMallDataByItemId(int)
{
    NOT_BUILT("the mall's offers");
    return nullptr;
}
