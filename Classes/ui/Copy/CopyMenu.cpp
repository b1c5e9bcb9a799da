#include "ui/Copy/CopyMenu.h"

CopyMenu* CopyMenu::create()
{
    NOT_BUILT("the menu by which one leaves a dungeon");
    return nullptr;
}
