/*
 * Builds the page of one activity as a column of rows: period, description, rules, a divider, and
 * then a row for each tier with its goal, rewards and claim. It is made once from the data it is
 * given and doesn't follow later changes, so a changed activity needs a new column. A press on a
 * tier's button runs the handler made in createTier, which passes the tier on to the caller's.
 */
#include "ui/Activities/list/ActivityDetail.h"

#include "common/time/GameTime.h"
#include "game/items/ItemInfo.h"
#include "game/records/Enumerations.h"
#include "ui/Activities/ActivityTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/RewardSlot.h"

namespace
{
constexpr float Width = 630;
constexpr int ClaimEffect = 161, PreciousEffect = 166;

Node* createRow(float height)
{
    return Placed(Node::create()).size(Width, height);
}

std::string dateText(long seconds)
{
    const tm* date = GameTime::getInstance()->getTM(seconds);
    // tm counts years from 1900 and months from 0, so 124, 2 and 5 stand for 5 March 2024. Without
    // a date the text is empty.
    return date ? formatText(ActivityText::Date, date->tm_year + 1900, date->tm_mon + 1, date->tm_mday) : "";
}

// With so much room above it. The words may begin where those of another heading do.
Node* createSection(int heading, const std::string& words, float above = 18, int alignedWith = 0)
{
    Label* title = label(text(heading), 20, Honey);
    // This label is only measured, never shown. The period is aligned with the description's
    // heading, so the words of both begin 40 past the width of that heading.
    const Label* leading = alignedWith ? label(text(alignedWith), 20) : title;
    const float wordsX = leading->getContentSize().width + 40;
    // The row takes its height from the body alone, so empty words, as under the rewards heading,
    // become a space that gives it a line to measure.
    Label* body = paragraph(words.empty() ? " " : words, Width - wordsX - 15, 20);
    const float height = body->getContentSize().height;
    Node* row = createRow(height + above);
    // The heading hangs from the body's height and the body stands on 0, so their tops are level
    // and the extra space stays free over both.
    put(row, title).anchor(0, 1).at(20, height);
    put(row, body).anchor(0, 0).at(wordsX, 0);
    return row;
}

Node* createDivider()
{
    // The strip lies at the bottom of its row: one 3 high makes a row of 27, with 24 free over it.
    Node* row = createRow(pictureSize("dividingStrip_1.png", {400, 3}).height + 24);
    put(row, stretched("dividingStrip_1.png", {Width - 30, 0})).anchor(0, 0).at(15, 0);
    return row;
}

// Its word begins where that on a claim's button would.
Node* createEndedClaim()
{
    UIGButton* button = textButton("", {});
    button->setEnableTouch(false, true);
    // The claim's word is measured only to find its left edge when centred: if it is 40 wide, the
    // words here begin 20 left of the button's middle.
    const Size claim = label(text(ActivityText::Claim), 20)->getContentSize();
    put(button, label(text(ActivityText::TierEnded), 20))
        .anchor(0, 0.5f)
        .at(button->getContentSize().middle() - Point{claim.width / 2, 0});
    return button;
}

// A button, or only its words where there is nothing to press.
Node* createClaim(const ActivityListData& activity, const ActivityReward& tier, Handler<UIGButton*> click)
{
    // The order decides what a tier says: the end of the activity hides even a taken tier, and a
    // taken tier says so even in an activity that is only shown.
    if (activity.isEnd == 1) return createEndedClaim();
    if (tier.isReword == ActivityReward::Done) return label(text(ActivityText::TierTaken), 20);
    if (activity.characteristic == ActivityListData::OnlyShown)
        return label(text(ActivityText::TierNotReached), 20);

    // Done has been dealt with above. A number outside the enum would get the claim's caption, but
    // a button that can't be pressed.
    const bool isClaimable = tier.isReword == ActivityReward::Claimable;
    const bool isOutOfReach = tier.isReword == ActivityReward::NotAvailable;
    UIGButton* button =
        textButton(text(isOutOfReach ? ActivityText::TierNotReached : ActivityText::Claim), std::move(click));
    button->setEnableTouch(isClaimable, true);
    if (isClaimable && activity.characteristic == ActivityListData::Claimed)
        if (Node* glow = addClaimGlow(button, button->getContentSize().middle())) glow->setScaleX(0.85f);
    return button;
}

Node* createTier(
    const ActivityListData& activity, const ActivityReward& tier, Handler<const ActivityReward&> claim)
{
    RewardGrid* items = RewardGrid::create(tier.items, {.columns = 4, .gap = {25, 25}});
    // A slot may have no item frame, so that is tested before the quality of its item is asked
    // for.
    for (RewardSlot* slot : items->getSlots())
        if (slot->getItemFrame() &&
            getItemQualityById(slot->getItemFrame()->getItemId()) == EItemQuality::Gold)
            putEffect(slot, PreciousEffect, slot->getContentSize().middle(), 10);

    Label* goal = label(tier.point, 20);
    const float top = items->getContentSize().height;
    // The lower edge of the first line of items: a grid 185 high with slots of 80 gives 105.
    // Measuring from the top keeps the button beside that line, however many lines follow.
    const float firstRow = top - itemSlotSize().height;
    const auto [buttonWidth, buttonHeight] = buttonSize();
    Node* row = createRow(top + 25 + goal->getContentSize().height);
    put(row, goal).anchor(0, 0).at(20, top + 12.5f);
    put(row, items).at(15, 0);
    // The inner handler holds copies of the claim and the tier. References would dangle, since the
    // button outlives this call and the model may replace its tiers.
    put(row, createClaim(activity, tier, {row, [claim, tier] { claim(tier); }}))
        .anchor(0.5f, 0.5f)
        .at(Width - 198 - 5 + buttonWidth / 2, firstRow + 20 + buttonHeight / 2);
    return row;
}
}

Node* addClaimGlow(Node* on, Point at)
{
    return putEffect(on, ClaimEffect, at, 10);
}

Column* createActivityDetail(const ActivityListData& activity, Handler<const ActivityReward&> claim)
{
    const std::string period = dateText(activity.openTime) + "-" + dateText(activity.overTime);
    Column* detail = Column::create();
    detail->append(createSection(ActivityText::Period, period, 10, ActivityText::Description));
    detail->append(createSection(ActivityText::Description, activity.describe));
    detail->append(createSection(ActivityText::Rules, activity.rule));
    detail->append(createDivider());
    detail->append(createSection(ActivityText::Rewards, ""));
    for (const ActivityReward& tier : activity.rewards) detail->append(createTier(activity, tier, claim));
    return detail;
}
