#include "ui/Login/Bename.h"

#include "engine/base/Log.h"

void createPlayerNameEx(int)
{
    NOT_BUILT("the choice of a new name");
}
