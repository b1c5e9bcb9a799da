/*
 * Creates a plain gate node without reading its description, and lists no resources to hold.
 */
#include "ui/Battle/CopyGateView.h"

CopyGateView* CopyGateView::create(const CopyGateVo&)
{
    NOT_BUILT("gates between the maps of a dungeon");
    return created(new CopyGateView);
}

std::vector<RefPtr<Object>> CopyGateView::preLoadResource()
{
    NOT_BUILT("gates that appear without a delay");
    return {};
}
