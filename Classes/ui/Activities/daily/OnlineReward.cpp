/*
 * Builds a window over the state kept in OnlineRewardHelper and redraws it whenever the helper
 * sends a notice. The class stores no times or ranges of its own: each drawing method asks the
 * helper again, so the helper has to change its state before it notifies. Started and stopped
 * notices redraw boxes, button and bar through showState, each second moves only the bar, and a
 * taken reward swaps the row of goods. Pressing the claim button merely sends a request; the
 * window changes when the answer has gone through the helper.
 */
#include "ui/Activities/daily/OnlineReward.h"

#include "game/guide/GuideResultManager.h"
#include "ui/Activities/daily/DailyRewardNotices.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/TimeLabel.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr float MiddleX = 340.5f;

struct Spread   // of the rewards over their strip
{
    float firstX, step;
};

// Gives the x of the first slot and the distance between slots. Up to four rewards use fixed
// places, so three stand at 103, 306 and 509. From five on, they share 549 points: five start at
// 24 and are 137.25 apart, the last at 573. The entry for zero is never drawn, and the entry for
// one keeps the division away from count - 1 = 0.
Spread spreadOf(std::size_t count)
{
    constexpr Spread Usual[] = {{}, {MiddleX - 38, 0}, {199, 240}, {103, 203}, {76, 150}};
    return count < std::size(Usual) ? Usual[count] : Spread{24, 549.f / (count - 1)};
}

OnlineRewardHelper& online()
{
    return *OnlineRewardHelper::getInstance();
}
}

OnlineReward* OnlineReward::create()
{
    return created(new OnlineReward);
}

bool OnlineReward::init()
{
    // Must come before the other steps: TimeLabel::create also gives null once all is finished,
    // and its result is placed below without a check.
    if (online().getOnlineRewardStatus() == OnlineRewardStatus::Finished) return false;
    if (!DialogFrame::init({681, 498}, text(DailyRewardText::OnlineTitle), {30}, {.keepsBorders = true}))
        return false;
    Placed(getTitle()).anchor(0.5f, 0).at(340.5f, 429);
    m_minutes = label("", 30, Red);
    putBox(this, {12, 362, 657, 55});
    Line* condition = Line::create(
        {label(text(DailyRewardText::Online), 25, Yellow), m_minutes,
         label(text(DailyRewardText::MinutesForThese), 25, Yellow)},
        0, Line::AtFoot);
    put(this, FittedLine::create(664 - 209, {condition})).at(209, 367);
    putBox(this, {9, 22, 663, 338});
    putBox(this, {12.5f, 239, 656, 121}, "OnlineReward/RewardItemBottom.png");
    addBar();
    // Boxes and rewards each get a node of their own, so that they can be emptied and refilled
    // without touching the frame or each other.
    m_boxes = put(this, Node::create());
    m_rewards = put(this, Node::create());
    m_timeLeft = put(this, TimeLabel::create(TimeLabel::InWindow)).anchor(0.5f, 0).at(MiddleX, 41);
    m_takeButton = textButton(text(DailyRewardText::Claim), {this, [] { online().getOnlineReward(); }}, {25});
    put(this, m_takeButton).anchor(0.5f, 0).at(MiddleX, 41);
    // Needs the minutes label, boxes node, time label and button made above, since it uses them
    // without null checks.
    showState();
    showRewards();

    online().attatchOnlineRewardFrame({this, &OnlineReward::close});
    listen(DailyRewardNotice::OnlineStarted, &OnlineReward::showState);
    listen(DailyRewardNotice::OnlineStopped, &OnlineReward::showState);
    listen(DailyRewardNotice::OnlineSecond, &OnlineReward::showProgress);
    listen(DailyRewardNotice::OnlineRewardTaken, &OnlineReward::onRewardTaken);
    tutorial().AddUI(this, GuideWindow::OnlineReward);
    announceEnd();
    return true;
}

void OnlineReward::addBar()
{
    Node* ground = orRoom(stretched("OnlineReward/onlineProBottom.png", {610, 0}), {610, 28});
    const std::string filter = "OnlineReward/onlineProFilter.png";
    const auto [width, height] = pictureSize(filter);
    Node* fill = gen9Sprite(filter, {0, 0, width, height}, {3, 1, width - 6, height - 2}, {594, height});
    m_bar = put(this, ProgressBar::create(ground, fill, 594, 0, {8, 6})).anchor(0, 0).at(35, 150);
}

// The time label and the claim button stand on the same spot, so the status shows at most one of
// them: the label while counting, the button when ready or unknown, neither when finished.
void OnlineReward::showState()
{
    const OnlineRewardStatus status = online().getOnlineRewardStatus();
    Placed(m_timeLeft).visible(status == OnlineRewardStatus::Counting);
    Placed(m_takeButton)
        .visible(status == OnlineRewardStatus::Ready || status == OnlineRewardStatus::Unknown);
    m_minutes->setText(std::to_string(online().getTimeRangeMinute()));
    // The boxes are made anew each time; without this, old pictures and words would stay under the
    // new ones.
    m_boxes->removeAllChildren();
    for (int range = 0; range < OnlineRewardHelper::Ranges; ++range) showBox(range);
    showProgress();
}

void OnlineReward::showBox(int range)
{
    const bool isTaken = range < online().getTimeRange();
    // Only the current range can be ready. Ranges before it are taken, and later ones show their
    // minutes.
    const bool isReady =
        range == online().getTimeRange() && online().getOnlineRewardStatus() == OnlineRewardStatus::Ready;
    const Point corner{70.f + 120 * range, 133};
    const char* picture =
        isTaken || isReady ? "OnlineReward/GiftBagActive.png" : "OnlineReward/GiftBagDisable.png";
    putPicture(m_boxes, picture).at(corner);

    // Null if the table has fewer rows than there are boxes; the box is still drawn, with empty
    // words instead of minutes.
    const OnlineItem* gift = online().getOnlineItemByTimeRange(range);
    const std::string minutes =
        gift ? std::to_string(gift->time / 60) + text(DailyRewardText::BoxMinutes) : "";
    if (isTaken)
        putPicture(m_boxes, "OnlineReward/receivedSpr.png").at(corner + Point{-20, -50});
    else
        put(m_boxes, label(isReady ? text(DailyRewardText::BoxReady) : minutes, 25, Yellow))
            .anchor(0, 0)
            .at(corner + Point{0, -30});
}

void OnlineReward::showRewards()
{
    const OnlineItem* gift = online().getCurrentOnlineItem();
    // With no current gift the earlier slots are left standing, because the node is emptied only
    // after this check.
    if (!gift) return;
    m_rewards->removeAllChildren();
    auto [x, step] = spreadOf(gift->rewards.size());
    for (const auto& [id, count] : gift->rewards)
    {
        put(m_rewards, RewardSlot::create(id, count, TooltipCount::OfSpecialItems)).at(x, 264);
        x += step;
    }
}

// The first stretch is 33 points long, each later one 60, ending at 120 * range + 33. With range 0
// and 5 minutes, 300 seconds left give 0 and 150 give 17. With range 2 and 10 minutes, the bar
// goes from 213 at 600 seconds to 273 at 0; range 1 ended at 153, so it leaps 60 points over the
// box.
int OnlineReward::getProgress(int range, int secondsLeft, int rangeMinutes)
{
    // A range under a minute, or no range at all, arrives as 0 minutes and would divide by zero.
    const int minutes = std::max(rangeMinutes, 1);
    // 64 bits keep seconds * 33 from overflowing.
    const int64_t seconds = std::max(secondsLeft, 0);
    return int(range == 0 ? 33 - seconds * 33 / minutes / 60 : 120 * range + 33 - seconds / minutes);
}

void OnlineReward::showProgress()
{
    if (m_bar)
        m_bar->setValue(
            getProgress(online().getTimeRange(), online().getRemainTime(), online().getTimeRangeMinute()));
}

// The helper has already moved to the next range when this runs, so showRewards shows the next
// gift. Boxes and button follow with the started or stopped notice sent right after.
void OnlineReward::onRewardTaken()
{
    ShowTexttip(text(DailyRewardText::Taken), Green);
    showRewards();
    notify(UiNotice::DailyRewards);
}
