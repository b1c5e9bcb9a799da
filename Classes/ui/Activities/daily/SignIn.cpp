/*
 * Shows the monthly calendar, the sign button and a row of chests whose goods depend on the number
 * of signed days. The window opens as if no day were signed and asks for the month's record;
 * onRecord then fills in calendar, count and chests. Signing sends a message, and its answer in
 * onSignedIn asks for the record again, so the signed days are always drawn from the server's
 * list. Both the opener and the closer work on the panel under the FeaturePanel tag.
 */
#include "ui/Activities/daily/SignIn.h"

#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Activities/daily/CalendarFrame.h"
#include "ui/Activities/daily/DailyRewardNotices.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Vip/VIPController.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr std::size_t Chests = 5;
constexpr Rect GoodsStrip{0, 48, 873, 95};
constexpr Size ChestTab{174, 35};
}

void ShowSignInHelper()
{
    openInScene(SignIn::create(), SceneTag::FeaturePanel);
}

void CloseSignInHelper()
{
    if (!isWindowOpen(SceneTag::FeaturePanel)) return;
    BackpackView::closeBackpackView();
    closeFeaturePanel();
}

SignIn* SignIn::create()
{
    return created(new SignIn);
}

bool SignIn::init()
{
    if (!ScreenFrame::init(text(DailyRewardText::SignIn), {30, Yellow}, {79, 90, {0, 0}})) return false;
    Placed(getTitle()).anchor(0, 0).at(48, 576);
    // The calendar is given the month in which the player was created as its first.
    const YearMonth first = YearMonth::of(player().createTime);
    m_calendar = put(putBox(this, {40, 228, 573, 296}), CalendarFrame::create(first, m_month)).at(1, 1);
    addSigning(putBox(this, {622, 228, 296, 297}));
    m_rewards = putBox(this, {40, 41, 879, 178});
    addVipOffer();
    m_goods = put(putBox(m_rewards, GoodsStrip, "FrameUnselect.png"), Node::create());
    // Gives the chests a first look until the record comes. It must follow the making of
    // m_rewards, which holds the tabs, and m_goods, which showGoods fills.
    showChests(0);

    listen(UiNotice::SignIn, &SignIn::onSignedIn);
    listen(DailyRewardNotice::SignInMonth, &SignIn::onRecord);
    tutorial().AddUI(this, GuideWindow::SignIn);
    announceEnd();
    // Asked only after the listeners are in place, so that the answer finds onRecord ready.
    RewardHelper::getInstance()->requestNetSignInData(m_month);
    return true;
}

void SignIn::addSigning(Node* box)
{
    put(box, paragraph(text(DailyRewardText::SignInRules), 280, 25)).anchor(0, 0).at(6, 120);
    m_count = label("0", 30, Red);
    put(box,
        Line::create(
            {label(text(DailyRewardText::SignedSoFar), 28), m_count, label(text(DailyRewardText::Days), 28)},
            0, Line::AtFoot))
        .at(14, 71);
    // The press only sends the message; the button is disabled in onSignedIn or onRecord, not
    // here.
    m_signButton = textButton(text(DailyRewardText::SignIn), {this, [] { tell(MessageId::SignIn); }}, {25});
    put(box, m_signButton).anchor(0.5f, 0.5f).at(154, 44);
}

void SignIn::addVipOffer()
{
    const PlayerVip& vip = player().playerVip;
    // Level 1 with time left counts as VIP but doesn't get the VIP goods: it sees the offer to
    // raise the level and the locked note. Level 3 with leftSecond at -1 isn't VIP and is offered
    // to become one. Level 2 with 0 seconds still gets the goods, and no button.
    const bool isVip = vip.level >= 1 && vip.leftSecond >= 0, getsVipGoods = isVip && vip.level > 1;
    const int offer = isVip ? DailyRewardText::RaiseVip : DailyRewardText::BecomeVip;
    const int note = getsVipGoods ? DailyRewardText::VipGoodsIncluded : DailyRewardText::VipGoodsLocked;
    if (!getsVipGoods)
        put(m_rewards, textButton(text(offer), {this, &SignIn::openVip}, {25}, {188, 44})).at(327, 4);
    put(m_rewards, label(text(note), 20)).anchor(0, 0).at(617, 13);
}

// Selects the first chest that isn't reached yet, or else the last one.
void SignIn::showChests(int signedDays)
{
    const std::vector<Reward>& chests = RewardHelper::getInstance()->getCumulationReward();
    // At most five chests are shown, even if the table has more. An empty table leaves no tab row,
    // so select is never called with -1.
    const int count = int(std::min(chests.size(), Chests));
    if (count == 0) return;
    // init and each record of the current month come through here; without this the new row would
    // be laid over the old one.
    if (m_chests) m_chests->removeFromParent();
    // The tabs are made with empty captions, as the words are put on them below, fitted to the
    // width and coloured by state.
    m_chests = put(m_rewards, TabRow::create(std::vector<std::string>(count), {.gap = 1, .size = ChestTab}))
                   .at(0, GoodsStrip.top())
                   .click(this, &SignIn::showGoods);

    // Ends one past the last reached chest, which relies on the table being in rising order of
    // days. With chests at 2, 5 and 10 days and 6 signed, next is 2, the third chest. With 10
    // signed it is 3, and the select below brings it back to 2.
    int next = 0;
    for (int index = 0; index < count; ++index)
    {
        const int day = chests[index].day;
        const std::string goal =
            text(DailyRewardText::ChestAt) + std::to_string(day) + text(DailyRewardText::Days);
        const bool isReached = day <= signedDays;
        if (isReached) next = index + 1;
        Label* words = isReached ? label(text(DailyRewardText::ChestReached), 25, Grey) : label(goal, 25);
        put(m_chests->getTab(index), fitted(words, ChestTab.width - 10)).center().z(1);
    }
    m_chests->select(std::min(next, count - 1));
}

// The index comes from a tab, and tabs are made only for existing rows. The day is taken from that
// same list, so the lookup always finds a reward and needs no null check.
void SignIn::showGoods(int chest)
{
    const RewardHelper& rewards = *RewardHelper::getInstance();
    const Reward& reward = *rewards.getCumulationByDay(rewards.getCumulationReward()[chest].day);
    auto slots = [](const std::vector<_ComRewardInfo>& goods, int count) {
        return RewardGrid::create(
            goods, {.gap = {8, 0}, .slots = count, .tooltipCount = TooltipCount::OfSpecialItems});
    };
    RewardGrid* vipGoods = slots(reward.vipGoods, 3);
    // Only the second grid gets the VIP mark; both grids otherwise come from the same lambda, with
    // six slots for common goods and three for VIP goods.
    for (RewardSlot* slot : vipGoods->getSlots()) slot->setEnableVIPIcon(true);
    m_goods->removeAllChildren();
    put(m_goods, Line::create({slots(reward.goods, 6), vipGoods}, 48)).anchor(0, 0).at(8, 4);
}

// The window closes first because the VIP panel is opened under the same scene tag.
void SignIn::openVip()
{
    CloseSignInHelper();
    openVipPanel(SceneTag::FeaturePanel);
}

void SignIn::onSignedIn()
{
    ShowTexttip(text(DailyRewardText::SignedIn), Green);
    // Disabled at once, without waiting for the record asked for on the next line.
    m_signButton->setEnableTouch(false, true);
    RewardHelper::getInstance()->requestNetSignInData(m_month);
    notify(UiNotice::DailyRewards);
}

void SignIn::onRecord(const SignInDetail& record)
{
    const auto& [month, days] = record;
    // The month is displayed before its days are marked, since the marks belong to the month on
    // show.
    m_calendar->displayCalendar(month);
    for (int day : days) m_calendar->setSignIn(day);
    // The player may leaf to another month. Its days are marked in the calendar, but count, chests
    // and button keep describing the current month.
    if (month != m_month) return;

    m_calendar->setFocusDay(m_today);
    m_count->setText(std::to_string(days.size()));
    showChests(int(days.size()));
    if (std::ranges::count(days, m_today)) m_signButton->setEnableTouch(false, true);
}
