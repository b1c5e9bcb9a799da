/*
 * Shows what was won as up to three amounts and leaves the stage after a countdown. create builds
 * the box with its buttons, one of the two setters fills in the amounts, and update counts down on
 * the leave button until it calls leave itself. The other button only sends a notice. On entering
 * the scene the box also sends the notice to pick up all drops.
 */
#include "ui/TrialLand/TrialslandReward.h"

#include "common/Texts.h"
#include "game/scene/BattleNotices.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/results/StageGoods.h"
#include "ui/TrialLand/TrialLandTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/texts/Line.h"

TrialslandReward* TrialslandReward::create()
{
    return created(new TrialslandReward);
}

bool TrialslandReward::init()
{
    if (!StageResult::init("Trialsland/rewardBox.png", -20)) return false;

    showTitle(Outcome::Won, 225);
    constexpr float Margin = 80, Gap = 4;
    const float width = getContentSize().width;
    // Both buttons and the gap must fit between the margins: a box 400 wide allows (400 - 4) / 2 -
    // 80 = 118 each, from 80 to 198 and from 202 to 320.
    const Size button{std::min(buttonSize().width, (width - Gap) / 2 - Margin), 0};
    m_leave = put(this, textButton(text(CopyText::LeaveDungeon), {this, [this] { leave(); }}, {}, button))
                  .anchor(1, 0)
                  .at(width - Margin, 10);
    auto quit = [] { notify(BattleNotice::ResultQuit); };
    put(this, textButton(text(CopyText::LeaveResult), {this, quit}, {}, button)).at(Margin, 10);
    scheduleUpdate();
    return true;
}

// Up to three amounts in a row, which spread over the room that the missing ones leave.
void TrialslandReward::showAmounts(const CReadNetData& packet, bool isInvasion)
{
    std::string rewards;
    packet.read(rewards);
    const StageGoods goods = parseStageGoods(rewards);
    const int experience = amountOf(goods, AmountItem::Experience);
    const int points = amountOf(goods, AmountItem::Points);
    // Points take the place of bound gold when there are any.
    const int second = points ? points : amountOf(goods, AmountItem::BoundGold);
    const int third = amountOf(goods, isInvasion ? AmountItem::Contribution : AmountItem::Silver);

    const Rect heading =
        getNodeRect(put(this, orRoom(Sprite::create("Copy/copyResultAcquire.png"), {100, 28}))
                        .anchor(0.5f, 0)
                        .at(getContentSize().width / 2, 138));
    const float y = heading.y - 10 - pictureSize("Expedition/expIcon.png", {30, 30}).height;
    const auto add = [&](const char* icon, int amount, float x) {
        if (amount) put(this, createAmount(icon, amount)).at(x, y);
    };
    const float left = 100, middle = heading.x, right = heading.x + 130, alone = heading.x - 30;

    // A zero amount draws nothing, and the others close up: all three stand left, middle and
    // right, while a second and a third without experience stand left and right.
    add("Expedition/expIcon.png", experience, second || third || isInvasion ? left : alone);
    const float secondX = third ? (experience ? middle : left) : (experience ? right : alone);
    add(points ? "jifen.png" : "Trialsland/lijin_icon.png", second, secondX);
    const float thirdX = experience || second ? right : (isInvasion ? middle : alone);
    add(isInvasion ? "gongxian.png" : "Expedition/goldIcon.png", third, thirdX);
}

void TrialslandReward::onEnter()
{
    StageResult::onEnter();
    notify(BattleNotice::PickUpAllDrops);
}

void TrialslandReward::update(float)
{
    // The caption runs from 15 down to 0; after that the count is -1, and the next update leaves.
    // The update is unscheduled first, so that it does not call leave again.
    if (m_countdown < 0)
    {
        unscheduleUpdate();
        leave();
    }
    else if (hasWaited(1))
        setCaption(m_leave, text(TrialLandText::LeavingIn) + std::to_string(m_countdown--) + ")");
}
