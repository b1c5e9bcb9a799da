#include "ui/Chat/CChatModel.h"

#include "engine/base/Log.h"

Color3 CChatModel::getItemColor(int, bool)
{
    NOT_BUILT("the colours of items in chat lines");
    return White;
}
