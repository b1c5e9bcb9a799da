/*
 * Shows what a won stage has brought: the result's title and, once setReward() has read the
 * packet, four amounts. They are placed by the measured boxes of earlier pieces, experience and
 * runes above, silver and stones below.
 */
#include "ui/Expedition/ExpeditionReward.h"

#include "game/guide/GuideResultManager.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/results/StageGoods.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/texts/Line.h"

ExpeditionReward* ExpeditionReward::create()
{
    return created(new ExpeditionReward);
}

bool ExpeditionReward::init()
{
    if (!StageResult::init("Athletics/rewardBox.png")) return false;

    showTitle(Outcome::Won, 125, {-10, -40});
    leaveEvery(5);
    tutorial().AddUI(this, GuideWindow::ExpeditionReward);
    return true;
}

void ExpeditionReward::setReward(const CReadNetData& packet)
{
    int experience = 0;
    std::string rewards;
    // The packet holds the experience first and then the goods as one string, so the order of the
    // arguments matters.
    packet.read(experience, rewards);
    const StageGoods goods = parseStageGoods(rewards);

    const Rect heading = getNodeRect(putPicture(this, "Copy/copyResultAcquire.png", {100, 28}).at(45, 58));
    const Rect first = getNodeRect(put(this, createAmount("Expedition/expIcon.png", experience))
                                       .anchor(0, 0.5f)
                                       .at(heading.right() + 20, heading.middle().y));
    const float rightX = first.right() + 100;
    put(this, createAmount("Expedition/fuWenIcon.png", amountOf(goods, AmountItem::Runes)))
        .at(rightX, first.y);
    // Its upper edge is 5 below the first row; its lower edge then gives the height for the
    // stones.
    const Node* silver =
        put(this, createAmount("Expedition/goldIcon.png", amountOf(goods, AmountItem::Silver)))
            .anchor(0, 1)
            .at(first.x, first.y - 5);
    put(this, createAmount("Expedition/stoneIcon.png", amountOf(goods, AmountItem::Stones)))
        .at(rightX, getNodeRect(silver).y);
}
