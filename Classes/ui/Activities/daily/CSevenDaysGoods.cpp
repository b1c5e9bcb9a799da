/*
 * Builds a window with a row for each day of a goods table, up to seven, whose buttons claim that
 * day. A click sends the day's number and enters a wait; the server's answer reaches the window
 * through the two notices that init listens to. The rows are painted from the flags in the
 * player's record and not by the click, so a refused claim leaves them as they were.
 */
#include "ui/Activities/daily/CSevenDaysGoods.h"

#include "common/Notices.h"
#include "common/files/XmlConfig.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/daily/ClaimRow.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
using Goods = std::vector<_ComRewardInfo>;

constexpr std::size_t Days = 7;
constexpr float DayHeight = 92;
constexpr int ToBeTaken = 0, TakenAlready = 1;
constexpr ClaimRow::Look RowLook{
    .size = {718, 90},
    .caption = {18, {255, 242, 154}},
    .captionAt = {32},
    .goodsAt = {154, 3},
    .buttonAt = {519},
    .stampAt = {558},
    .goods = {.gap = {2, 0}},
    .buttonText = DailyRewardText::TakeDay,
    .button = {20, Cream}};

constexpr RefusalText Refusals[] = {
    {{MessageId::SevenDayReward, 1}, DailyRewardText::DayTakenAlready},
    {{MessageId::SevenDayReward, 2}, DailyRewardText::DayNotReached},
    {{MessageId::SevenDayReward, 3}, DailyRewardText::NoRoomForDay},
};

// A state other than 0 and 1 counts as not reached, so an unknown value never offers a button.
ClaimRow::Status statusOf(int state)
{
    if (state == ToBeTaken) return ClaimRow::Ready;
    return state == TakenAlready ? ClaimRow::Taken : ClaimRow::NotReached;
}

// Nothing when the file is of no use, or a day has no goods.
std::optional<std::vector<Goods>> readDays()
{
    using namespace DailyRewardText;
    const XmlConfig file(
        RewardHelper::File, "landing",
        {text(TableMissing), text(TableEmpty), text(TableForeign), text(Text::Notice)});
    if (!file.getRoot()) return {};
    std::vector<Goods> days;
    for (const xmlNode* group : childrenOf(file.getRoot(), "sevendaysgoods"))
        for (const xmlNode* day : childrenOf(group, "sevendays"))
        {
            const std::string goods = attributeOf(day, "goods").value_or("");
            // One day without goods discards the whole table. Leaving out just that day would move
            // the later ones up, and they would then be claimed under the wrong numbers, since a
            // row's place gives its day.
            if (goods.empty()) return {};
            days.push_back(GetRewardInfo(goods));
        }
    return days;
}
}

void ShowSevenDaysGoods()
{
    openInScene(CSevenDaysGoods::create(), SceneTag::FeaturePanel);
}

CSevenDaysGoods* CSevenDaysGoods::create()
{
    return created(new CSevenDaysGoods);
}

bool CSevenDaysGoods::IsShow()
{
    return player().sevenDaysFlags.isOpen;
}

bool CSevenDaysGoods::init()
{
    const auto days = readDays();
    const TextStyle style{25, Saffron};
    // The table is checked before the frame is built, so a useless one ends init before anything
    // has been put into the window.
    if (!days ||
        !DialogFrame::init({820, 640}, text(DailyRewardText::SevenDaysTitle), style, {.close = PanelCorner}))
        return false;
    Placed(getTitle()).anchor(0, 0).at(60, 570);
    putBox(this, {37, 25, 746, 526}, "Assistant/bgbox.png");
    // A longer table is cut to seven days, and a shorter one gives fewer rows. The scrolled area
    // grows with the count: 7 rows make it 644 high.
    const int count = int(std::min(days->size(), Days));
    Node* rows = Placed(Node::create()).size(718, DayHeight * count);
    for (int index = 0; index < count; ++index)
    {
        // Rows count from 0 but days from 1, so the first row claims day 1.
        const Handler<> takeIt{this, [this, index] { take(index + 1); }};
        m_rows.push_back(
            ClaimRow::create(RowLook, text(DailyRewardText::FirstDay + index), (*days)[index], takeIt));
        // Heights count from below, so the first day needs the highest place: of 7 rows, row 0
        // lies at 552 and row 6 at 0.
        put(rows, m_rows.back()).at(0, DayHeight * (count - 1 - index));
    }
    putScrolling(this, {39, 27, 718, 522}, rows);
    showStates();

    listen(UiNotice::SevenDayRewards, &CSevenDaysGoods::onStates);
    listen(UiNotice::SevenDayRewardRefused, &CSevenDaysGoods::onRefused);
    tutorial().AddUI(this, GuideWindow::SevenDays);
    return true;
}

void CSevenDaysGoods::showStates()
{
    const auto& states = player().sevenDaysFlags.days;
    for (std::size_t index = 0; index < m_rows.size(); ++index)
        m_rows[index]->setStatus(statusOf(states[index]));
}

// What answers a claim is the new state of all days.
void CSevenDaysGoods::take(int day)
{
    tell(MessageId::SevenDayReward, day);
    LoadingManager::Instance()->Enter(nullptr, MessageId::SevenDayRewards, 10, MessageId::SevenDayReward);
}

void CSevenDaysGoods::onStates()
{
    ShowTexttip(text(DailyRewardText::DayTaken), Red, WarningTip);
    // The rows are brought up to date before the notice goes out, so whoever reacts to it finds
    // this window already showing the new states.
    showStates();
    notify(UiNotice::DailyRewards);
}

void CSevenDaysGoods::onRefused(const CReadNetData& packet)
{
    // An error without a row in the table passes without a tip.
    if (const auto reason = findRefusal(Refusals, packet.getErrCode())) ShowTexttip(*reason, Red, WarningTip);
}
