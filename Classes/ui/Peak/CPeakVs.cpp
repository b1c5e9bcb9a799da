/*
 * Runs the window of the peak duel as a round of request, record and redraw. init() binds the
 * handlers, then asks the server for the state and the log; the player's standing is drawn once
 * onState() has filled the record behind ownDuels(), replaced m_opponents and called showAll().
 * Other answers change a part of this and redraw just the display concerned. Displays sit in
 * tagged nodes that renew() replaces. The record outlives the window and is shared with PeakRest,
 * which ends the rest in it.
 */
#include "ui/Peak/CPeakVs.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/OwnPlayer.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/LogRingProto.pb.h"
#include "proto/RingProto.pb.h"
#include "proto/RingRangeProto.pb.h"
#include "ui/Chat/CChatController.h"
#include "ui/Peak/DuelResult.h"
#include "ui/Peak/PeakPieces.h"
#include "ui/Peak/PeakTexts.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
// renew() finds the display to replace by its tag, so two displays must never share one.
enum DisplayTag
{
    LevelTag = 101,
    PowerTag,
    ChallengesTag,
    PlaceTag,
    RewardTag,
    RewardTimeTag,
    OpponentsTag,
    RestTag,
    LogTag
};

constexpr float FirstRow = 532, SecondRow = 490;
constexpr int Cards = 5, FirstCardElement = 801;
constexpr int LadderSeconds = 30;                       // the ladder may take its time
constexpr int EndRestQuestion = 22, BuyQuestion = 23;   // their consumption tags

Line* captioned(int textId, Color3 color, int value)
{
    return Line::create({duelLabel(text(textId), color), duelLabel(formatText("%d ", value), Green)}, -5);
}
}

void CPeakVs::OpenPeakUI()
{
    ::open(Opener{}, [] { return created(new CPeakVs); });
}

// Static, because the end of a duel needs no open window. The outcome precedes the list in the
// packet, so it must be read first. Without rewards no result is shown at all, whether the duel
// was won or lost.
void CPeakVs::CreatRewardNode(const CReadNetData& packet)
{
    int hasWon = 0;
    std::string rewardList;
    packet.read(hasWon, rewardList);
    const std::vector<_ComRewardInfo> rewards = GetRewardInfo(rewardList);
    if (!rewards.empty()) showDuelResult(hasWon, formatText(PeakText::Gained, peakRewardText(rewards)));
}

bool CPeakVs::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    // The handlers are bound before askForState() sends anything, so that no answer arrives
    // unheard.
    BindNetMsg();
    announceEnd();
    // The call changes the menu's state, so it is made only while the menu is unfolded.
    if (tutorial().GetSettingButtonState() == BottomMenu::Unfolded)
        tutorial().getBottomMenu()->ChangeSettingButtonState();
    tutorial().AddUI(this, GuideWindow::PeakDuel);
    // Kept in the player's record rather than in the window. Here only close() clears it, so a
    // window that goes with its scene leaves it set for the next town.
    ownDuels().uiOpen = true;

    putBackdrop(this);
    putPicture(this, "Peak/peakbg.jpg");
    putPicture(this, "Peak/peaktittle.png").anchor(0.5f, 1).at(480, 640);
    putPicture(this, "Peak/mymsgbg.png").anchor(0.5f, 0).at(480, 469);
    put(this, fitted(duelLabel(player().nickName, {244, 244, 0}), 130)).at(27, FirstRow);
    addCloseButton(PanelCorner, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png");

    askForState();
    CChatController::getInstance()->moveInto(this, {});
    tutorial().AddUIElement(
        nullptr, this, Rect{889, 557, 66, 70}, ElementKind::Marker, GuideWindow::PeakDuel,
        GuideElement::Close);
    return true;
}

void CPeakVs::BindNetMsg()
{
    listen(PeakRefresh::All, &CPeakVs::showAll);
    listen(PeakRefresh::Level, &CPeakVs::showLevel);
    listen(PeakRefresh::Power, &CPeakVs::showPower);
    listen(PeakRefresh::Challenges, &CPeakVs::showChallenges);
    listen(PeakRefresh::Place, &CPeakVs::showPlace);
    listen(PeakRefresh::Reward, &CPeakVs::showReward);
    listen(PeakRefresh::RewardTime, &CPeakVs::showRewardTime);
    listen(PeakRefresh::Opponents, &CPeakVs::showOpponents);
    listen(PeakRefresh::RestAndLog, &CPeakVs::showRest);
    listen(PeakRefresh::RestAndLog, &CPeakVs::showLog);

    listen(PeakVsNotice::PeakDuel, &CPeakVs::onState);
    listen(PeakVsNotice::PeakTopTen, &CPeakVs::onTopTen);
    listen(PeakVsNotice::PeakLog, &CPeakVs::onLog);
    listen(PeakVsNotice::BuyPeakChallenge, &CPeakVs::onChallengeBought);
    listen(PeakVsNotice::CooldownCleared, &CPeakVs::onRestEnded);
    listen(PeakVsNotice::Refused, &CPeakVs::onRefused);
}

void CPeakVs::close()
{
    ownDuels().uiOpen = false;
    tutorial().SetClickUIElement(GuideWindow::PeakDuel, GuideElement::Close);
    GameWindow::close();
}

// The displays

Node* CPeakVs::renew(int displayTag, Point place)
{
    // The old node takes its children with it, so a display can be redrawn any number of times
    // without piling up. The new, empty node carries the place and the tag, and callers fill it
    // from its own origin.
    removeChildByTag(displayTag);
    return put(this, Node::create()).at(place).tag(displayTag);
}

void CPeakVs::showAll()
{
    showLevel();
    showPower();
    showChallenges();
    showPlace();
    showReward();
    showRewardTime();
    showRest();
    showOpponents();
    showLog();
}

void CPeakVs::showLevel()
{
    put(renew(LevelTag, {161, FirstRow}), duelLabel(formatText("Lv.%d ", player().level), Yellow));
}

void CPeakVs::showPower()
{
    Label* power = duelLabel(formatText(PeakText::OwnPower, player().playerAttribute.fight), Yellow);
    put(renew(PowerTag, {242, FirstRow}), fitted(power, 145));
}

void CPeakVs::showChallenges()
{
    constexpr float Room = 227;   // up to the display of the rest
    Node* left = captioned(PeakText::ChallengesLeft, Yellow, ownDuels().leftTimes);
    Node* more =
        button("skillUi/addButtonDown.png", "skillUi/addButtonUp.png", this, &CPeakVs::offerChallenge);
    put(renew(ChallengesTag, {391, FirstRow}), FittedLine::create(Room, {left, more}));
}

void CPeakVs::showPlace()
{
    Node* display = renew(PlaceTag, {127, SecondRow});
    Node* toTopTen = CreatLabelWithUnderLineExtern(text(PeakText::ToTopTen), 18, 2, Red, Red);
    put(display, Line::create(
                     {captioned(PeakText::OwnPlace, {241, 222, 137}, ownDuels().range),
                      Placed(UIGButton::create(toTopTen)).click(this, &CPeakVs::askForTopTen)},
                     10));
}

void CPeakVs::showReward()
{
    std::vector<_ComRewardInfo> rewards;
    for (const auto& [id, number] : ownDuels().rewardList) rewards.push_back({id, number});
    put(renew(RewardTag, {391, SecondRow}),
        duelLabel(formatText(PeakText::Reward, peakRewardText(rewards)), Corn));
}

void CPeakVs::showRewardTime()
{
    Label* line = duelLabel(formatText(PeakText::RewardTime, peakRewardTime(ownDuels().rewardDay)), Green);
    put(renew(RewardTimeTag, {625, SecondRow}), line);
}

void CPeakVs::showRest()
{
    put(renew(RestTag, {623, FirstRow}), PeakRest::create({this, &CPeakVs::offerEndOfRest}));
}

void CPeakVs::showOpponents()
{
    constexpr float Margin = 31;
    const float room = getContentSize().width - 2 * Margin;
    std::vector<Node*> cards;
    float gap = 0;
    for (int i = 0; i < std::min<int>(m_opponents.size(), Cards); ++i)
    {
        // The place is copied into the handler, which then doesn't depend on m_opponents, replaced
        // by the next state.
        const auto onCard = [this, place = m_opponents[i].range] { challenge(place); };
        UIGButton* card = createOpponentCard(m_opponents[i], {this, onCard});
        // The gap is worked out for five cards even when fewer came, so the spacing doesn't change
        // with their number. In a room of 898, cards 170 wide leave (898 - 850) / 4 = 12. Cards
        // too wide for the room give 0 instead of a negative gap.
        gap = std::max(std::trunc((room - Cards * card->getContentSize().width) / (Cards - 1)), 0.0f);
        cards.push_back(card);
        tutorial().AddUIElement(
            nullptr, card, ElementKind::Button, GuideWindow::PeakDuel, FirstCardElement + i);
    }
    put(renew(OpponentsTag, {Margin, 244}), FittedLine::create(room, cards, gap));
}

void CPeakVs::showLog()
{
    constexpr ListLayout Lines{.view = {640, 120}, .row = {640, 30}, .bar = false};
    Node* display = renew(LogTag, {23, 70});
    const Rect background = getNodeRect(putPicture(display, "Peak/msgbg.png", {914, 160}));
    put(display, RecordList<LabeTTFColorData>::create(Lines, {this, &CPeakVs::fillLogRow}))
        .at(237, (background.height - Lines.view.height) / 2)
        ->setRecords(m_log);
}

void CPeakVs::fillLogRow(ListRow* row, const LabeTTFColorData& line)
{
    // The text begins one past the bullet and gets what is left of the row: with a bullet 16 wide,
    // x is 17 and a row of 640 leaves 623.
    const Rect bullet = getNodeRect(putPicture(row, "Peak/symb.png", {16, 16}).at(0, 3));
    const float x = bullet.right() + 1;
    put(row, fittedColorLine(line, 18, 1, row->getContentSize().width - x)).at(x, 0);
}

// The server

void CPeakVs::askForState()
{
    askWithin(LadderSeconds, MessageId::PeakDuel);
    m_log.clear();   // the log may come in parts
    tell(MessageId::PeakLog);
}

void CPeakVs::onState(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::ring::Ring>();
    m_opponents = readPeakState(message, ownDuels(), currentSecond());
    showAll();
}

// Adds to the lines already there and redraws the whole list, so each part of the log shows as it
// comes. askForState() has emptied m_log beforehand; without that, a second request would show the
// old duels twice.
void CPeakVs::onLog(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::LogRing::LogRing>();
    for (const auto& duel : message.logringlist()) m_log.push_back(peakLogLine(duel));
    showLog();
}

void CPeakVs::askForTopTen()
{
    tell(MessageId::PeakTopTen);
    LoadingManager::Instance()->Enter({this, &CPeakVs::openTopTen}, MessageId::PeakTopTen, LadderSeconds);
}

// Only stores the answer. Showing it is left to openTopTen(), which askForTopTen() has handed to
// the loading display.
void CPeakVs::onTopTen(const CReadNetData& packet)
{
    m_topTen = readTopTen(packet.parse<proto::ringRange::RingRange>());
}

// Without an answer it shows the top ten that came last.
void CPeakVs::openTopTen()
{
    if (m_topTen.empty()) return showBriefTip(text(PeakText::NoRanking));
    Placed(open(PeakTopTen::create(m_topTen))).at(479.5f, 387);
}

void CPeakVs::challenge(int place)
{
    tutorial().SetClickUIElement(GuideWindow::PeakDuel, FirstCardElement);   // whichever it was
    // These two checks spare the server a request it would refuse. They rest on the record alone:
    // PeakRest sets cdSeconds to 0 when the time is up, which frees the way again.
    if (ownDuels().cdSeconds > 0) return showBriefTip(text(PeakText::StillResting));
    if (ownDuels().leftTimes <= 0) return showBriefTip(text(PeakText::NoChallenges));
    askWithin(LadderSeconds, MessageId::PeakChallenge, place);
}

void CPeakVs::offerChallenge()
{
    const auto buy = [] { askWithin(LadderSeconds, MessageId::BuyPeakChallenge); };
    ComExpenseTipsBox(
        BuyQuestion, formatText(PeakText::BuyChallenge, ownDuels().buyCost), White, {this, buy});
}

void CPeakVs::onChallengeBought(const CReadNetData& packet)
{
    // The count comes before the price in the packet. Both go straight into the record, where the
    // display and the next offer find them.
    packet.read(ownDuels().leftTimes, ownDuels().buyCost);
    showChallenges();
    showBriefTip(text(PeakText::Bought), Green);
}

void CPeakVs::offerEndOfRest()
{
    // The price is reckoned when the question opens and stays as asked while the rest runs on. The
    // request names only the feature, not the price.
    const std::string question = formatText(PeakText::EndRest, peakRestPrice(PeakRest::getSecondsLeft()));
    const auto buy = [] { askWithin(LadderSeconds, MessageId::ClearCooldown, int(Feature::PeakDuel)); };
    ComExpenseTipsBox(EndRestQuestion, question, White, {this, buy});
}

void CPeakVs::onRestEnded()
{
    // With cdSeconds at 0, showRest() finds no rest to show: the old PeakRest goes with its
    // display and none follows.
    ownDuels().cdSeconds = ownDuels().cdShowSecond = ownDuels().cdRecvSecond = 0;
    showRest();
}

void CPeakVs::onRefused(const CReadNetData& packet)
{
    // A refusal is the pair of request and code, since code 1 means one thing for a challenge and
    // another for a purchase. Refusals not named here are passed over.
    constexpr Refusal Resting{MessageId::PeakChallenge, 1}, UsedUp{MessageId::PeakChallenge, 2},
        LadderChanged{MessageId::PeakChallenge, 3}, NoGold{MessageId::BuyPeakChallenge, 1};
    switch (packet.getErrCode())
    {
    case Resting:
        return showBriefTip(text(PeakText::RefusedForRest));
    case UsedUp:
        return showBriefTip(text(PeakText::RefusedForCount));
    case LadderChanged:
        showBriefTip(text(PeakText::LadderChanged));
        // The places on the cards are out of date, so the state is fetched again.
        return askForState();
    case NoGold:
        return ShowDepositGold();
    }
}
