#include "ui/Copy/CopyTitleView.h"

CopyTitleView* CopyTitleView::create(const std::string&, TimerView::ETimeType, int, Mode)
{
    NOT_BUILT("the title bar of a fight");
    return nullptr;
}

int CopyTitleView::getCopyTime()
{
    NOT_BUILT("the time that the player has spent in a dungeon");
    return 0;
}

void CopyTitleView::clearCopyTime()
{
    NOT_BUILT("a dungeon's time that begins anew");
}
