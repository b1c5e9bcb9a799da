#include "ui/Battle/BattleWaitView.h"

BattleWaitView* BattleWaitView::create(bool)
{
    NOT_BUILT("the wait for the other players");
    return created(new BattleWaitView);
}

void BattleWaitView::onStartDirect()
{
    NOT_BUILT("the countdown of a fight");
}
