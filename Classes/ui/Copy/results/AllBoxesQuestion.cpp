/*
 * Words a confirmation box by the player's VIP state and passes the two handlers on to it. It
 * neither takes gold nor opens a box itself.
 */
#include "ui/Copy/results/AllBoxesQuestion.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/widgets/notices/MsgBox.h"

void askToOpenAllBoxes(Handler<Object*> ok, Handler<Object*> cancel)
{
    constexpr int Price = 6, ConsumptionTag = 25;
    const PlayerVip& vip = player().playerVip;
    // Both conditions must hold: with isVip 1 and level 0 the question still names the price of 6.
    const std::string question = vip.isVip == 1 && vip.level > 0
                                     ? text(CopyText::TakeAllForFree)
                                     : text(CopyText::TakeAllQuestion) + "\n" + text(CopyText::TakeAllCosts) +
                                           std::to_string(Price) + text(CopyText::TakeAllGold);
    ShowMsgBox(
        question, text(CopyText::TakeAllTitle), MsgBox::OkCancel,
        {.ok = std::move(ok), .cancel = std::move(cancel), .consumptionTag = ConsumptionTag});
}
