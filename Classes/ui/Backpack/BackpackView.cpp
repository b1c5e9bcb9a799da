#include "ui/Backpack/BackpackView.h"

#include "engine/base/Log.h"

void BackpackView::closeBackpackView()
{
    NOT_BUILT("the bag closes with the window that it stands in");
}
