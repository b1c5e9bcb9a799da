#include "ui/Battle/CopyGateView.h"

#include "engine/base/Log.h"

bool CopyGateView::isTriggetCopyGate()
{
    NOT_BUILT("gates between the maps of a dungeon");
    return false;
}
