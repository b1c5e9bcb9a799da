/*
 * Runs a room's sweep from the choice of rounds to the booking of used entries. The choice sets
 * m_chosen and the costs shown; start copies it to m_swept and sends it, and the reply makes
 * onStarted put up a CopySweepReward with the countdown. That node's end notice leads to onEnded,
 * which books the rounds and brings the settings back. A sweep reported at the login skips the
 * choice, goes straight to onStarted and ends with a button that closes the window.
 */
#include "ui/Copy/sweeps/MultiCopySweep.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Table.h"
#include "game/vip/VipHelper.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/CopyClearProto.pb.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/sweeps/CopySweepReward.h"
#include "ui/Copy/sweeps/CopySweepTip.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/texttip.h"

MultiCopySweep* MultiCopySweep::create(HallRecord* hall, int copyId)
{
    return created(new MultiCopySweep, hall, copyId);
}

MultiCopySweep::~MultiCopySweep()
{
    // However the window goes, the reported sweep counts as dealt with and no later window takes
    // it up.
    forgetOfflineSweep();
}

bool MultiCopySweep::init(HallRecord* hall, int copyId)
{
    if (!SweepWindow::init(575, nameOfDungeon(copyId), 35)) return false;
    m_hall = hall;
    m_copyId = copyId;

    addExplanation(SweepText::AboutRooms, {SweepText::WhatItIs, SweepText::WhatRoomsTake});
    m_settings = put(this, Node::create());
    m_choice = CopySweepTip::create(
        {{text(SweepText::Once)}, {text(SweepText::AllEntries)}, {text(SweepText::AllAndBoughtEntries)}}, 8);
    put(m_settings, m_choice).anchor(0, 1).at(338, 450).click(this, &MultiCopySweep::onChoice);
    m_costs = put(m_settings, Node::create());
    // The choice made while the tip was created had no handler yet, so the first costs are written
    // here.
    onChoice();
    const Rect rules = getNodeRect(Placed(addRules(SweepText::FastFromVip3, 436)).at(358, 222));
    const Size button = pictureSize("ButtonNormal.png", {198, 47});
    addStartButton(20).anchor(0.5f, 0.5f).at(433 + (475 - button.width) / 2, rules.y - button.height + 25);

    listen(UiNotice::SweepDungeons, &MultiCopySweep::onStarted);
    listen(CopyNotice::SweepsEnded, &MultiCopySweep::onEnded);
    // The listeners stand already, and onStarted creates the reward node, which has to exist
    // before setOfflinepArg sends it the offline rounds.
    if (isOfflineSweepPending()) onStarted();
    return true;
}

void MultiCopySweep::setOfflinepArg(const CReadNetData& packet)
{
    auto sweep = packet.parse<proto::CopyClear::CopyClear>();
    // While the reported sweep has time left, the rounds in this packet are not listed.
    if (getOfflineSweepSeconds() < 1) notify(CopyNotice::OfflineRounds, 0, sweep);
}

void MultiCopySweep::showCosts(int64_t price, int64_t silver)
{
    const auto write = [](const std::string& words) { return label(words, 20, {232, 236, 60}); };
    // Each with what is added to its width to reach the next one's middle.
    const std::pair<Node*, float> pieces[] = {
        {write(text(SweepText::RoomCosts)), 30},
        {Sprite::create("lijin_icon.png"), 10},
        {write(std::to_string(price)), 40},
        {Sprite::create("goldIcon.png"), 20},
        {write(std::to_string(silver)), 0}};

    m_costs->removeAllChildren();
    Point middle{373, 270 - getNodeRect(pieces[0].first).height};
    for (const auto& [piece, gap] : pieces)
    {
        put(m_costs, piece).at(middle);
        middle.x += getNodeRect(piece).width + gap;
    }
}

void MultiCopySweep::onChoice()
{
    // Without a hall or its counts the numbers held so far stay, at first 3 entries and 3
    // purchases.
    if (const MuiltyCopyInfo* counts = findCounts())
    {
        m_entries = counts->times;
        m_purchases = counts->buyTimes;
    }
    constexpr Mode Modes[] = {Once, All, AllAndBought};
    m_chosen.mode = Modes[m_choice->getChosen()];
    const int bought = m_chosen.mode == AllAndBought ? m_purchases : 0;
    // Once gives one round, or none without an entry. With 3 entries and 3 purchases, All gives 3
    // rounds and AllAndBought gives 6.
    m_chosen.rounds = m_chosen.mode == Once ? m_entries != 0 : saturated(int64_t(m_entries) + bought);

    const CopySweepConsumeInfo* costs = World::getSweepConsumeMap().find(m_copyId);
    if (!costs) return showCosts(0, 0);
    // Prices go by the dungeon's level; needLevel is 10 more, and only above it the hero may sweep.
    const int entryPrice = std::max(
        VipHelper::getInstance()->getCopyConsumeGold(1, saturated(int64_t(costs->needLevel) - 10)), 0);
    // Each round costs the table's price, and each bought entry its own price on top: 6 rounds at
    // 5 with 3 purchases at 20 make 30 + 60 = 90. The sums are 64 bits wide, as the products can
    // exceed an int.
    showCosts(
        int64_t(m_chosen.rounds) * costs->price + int64_t(std::max(bought, 0)) * entryPrice,
        int64_t(m_chosen.rounds) * costs->silver);
}

void MultiCopySweep::start()
{
    ShowTexttip(text(SweepText::RewardsGoToBag), Green);
    m_swept = m_chosen;
    // From here until the reply the button ignores taps, so one order cannot be sent twice.
    m_request.begin(MessageId::SweepDungeons);
    tell(MessageId::SweepDungeons, m_copyId, int(m_swept.mode));
}

void MultiCopySweep::onStarted()
{
    setRunning(true, SweepText::Stop);
    m_settings->setVisible(false);
    m_explanation->setVisible(true);
    // The rounds of the last sweep stay in view after its end and go only when the next one
    // starts.
    if (m_reward) m_reward->removeFromParent();
    m_reward = put(this, CopySweepReward::create(true));
    // The explanation and the rounds share the left frame, so the first listed rounds take its
    // place.
    m_reward->onRounds({this, [this] { m_explanation->setVisible(false); }});

    // Three rounds give 180 seconds, or 3 from VIP level 3 on. A reported sweep brings its own
    // remaining time instead.
    if (!isOfflineSweepPending())
        m_reward->setSweepTime(secondsToSweep(m_swept.rounds, FastFrom::Room));
    else if (getOfflineSweepSeconds() > 0)
        m_reward->setSweepTime(getOfflineSweepSeconds());
    else
        showOfflineEnd();
}

void MultiCopySweep::stop()
{
    // For a reported sweep the button only closes the window, and no message is sent.
    if (isOfflineSweepPending())
    {
        forgetOfflineSweep();
        return removeFromParent();
    }
    m_request.begin(MessageId::StopSweeps);
    tell(MessageId::StopSweeps);
}

// The reward node sends this after hiding its countdown, so setting its time to 0 here does not
// announce another end.
void MultiCopySweep::onEnded(int timeIsOver)
{
    if (!m_reward) return;
    if (isOfflineSweepPending()) return showOfflineEnd();
    setRunning(false, SweepText::Start);
    m_reward->setSweepTime(0);
    m_settings->setVisible(true);
    if (timeIsOver == 1) bookRounds();
    // This runs onChoice again, which reads the counts and rewrites the costs, so it has to follow
    // the booking.
    m_choice->choose(CopySweepTip::Usual);
}

// From the numbers with which the sweep began: the server's lists may have counted some rounds already.
void MultiCopySweep::bookRounds()
{
    // From 3 entries, Once leaves 2 and All leaves 0; AllAndBought uses up the purchases as well.
    m_entries = m_swept.mode == AllAndBought ? 0 : saturated(int64_t(m_entries) - m_swept.rounds);
    if (m_swept.mode == AllAndBought) m_purchases = 0;
    // The hall's record must get the numbers too, or the next onChoice would fetch the earlier
    // ones back.
    if (MuiltyCopyInfo* counts = findCounts())
    {
        counts->times = m_entries;
        counts->buyTimes = m_purchases;
    }
}

// The button is then the way out.
void MultiCopySweep::showOfflineEnd()
{
    // Running stays true although the sweep is over, because only then does a tap reach stop,
    // which closes the window.
    setRunning(true, CopyText::Exit);
    m_reward->setSweepTime(0);
    m_reward->setFirstVisble(false);
    m_settings->setVisible(true);
}

void MultiCopySweep::close()
{
    // Sent whether or not a sweep is running.
    tell(MessageId::StopSweeps);
    removeFromParent();
}
