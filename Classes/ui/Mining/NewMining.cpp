/*
 * Puts up the window of the mines, asks the server for the player's state and for the page with
 * his own mine, and redraws as replies arrive. A page goes from its packet into m_page, while the
 * player's own figures are read from NewMineXmlData, which hears each reply first. The buttons for
 * digging and inviting only send a request or open another window: counters, crews and buttons
 * change when the next state comes in. The countdowns are driven by the timers of NewMineXmlData,
 * whose notices the window switches on when it is built and off when it goes.
 */
#include "ui/Mining/NewMining.h"

#include "common/Notices.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "net/requests/MineRequests.h"
#include "proto/NMineListProto.pb.h"
#include "ui/Mining/MinePlayerButton.h"
#include "ui/Mining/MineTip.h"
#include "ui/Mining/MiningInviteUI.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/Mining/NewMineXmlData.h"
#include "ui/Mining/NewMiningFind.h"
#include "ui/Mining/Ore.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Size Screen{960, 640};
constexpr std::size_t Columns = 5, MinesOfAPage = 10;
// PageOfOwnMine is sent in place of a page number. DigElement has to be the same where the button
// is registered and where its click is reported, or the tutorial can't match the two.
constexpr int DigElement = 935, PageOfOwnMine = -1, Everybody = 0, TipZ = 50;

NewMineXmlData& mines()
{
    return *NewMineXmlData::getInstance();
}

PagerStyle::Arrow arrow(const std::string& name)
{
    return {
        "Mining/" + name + "Normal.png", "Mining/" + name + "Select.png", "Mining/" + name + "Disable.png"};
}
}

void ShowNewMining(int touchPriority, int zOrder, int tag)
{
    put(World::getInstance()->getScene(), NewMining::create())
        .anchor(0, 0)
        .at(0, 0)
        .priority(touchPriority)
        .z(zOrder)
        .tag(tag);
}

NewMining* NewMining::create()
{
    return created(new NewMining);
}

bool NewMining::init()
{
    if (!GameWindow::init(Screen)) return false;
    tutorial().AddUI(this, GuideWindow::MiningPanel);
    tutorial().AddUI(this, GuideWindow::Mining);
    addBackground();
    __createMoneyShow();
    addCounters();
    // The ores get a node of their own, so that a new page can remove them all and leave the rest
    // of the window alone.
    m_ores = put(this, Node::create());
    addButtons();
    m_own = addCrew(MiningText::OwnMine, 36, 81, MiningText::OwnMineEndsIn, Green);
    m_helped = addCrew(MiningText::HelpedMine, 586, 642, MiningText::HelpedMineEndsIn, Blue);
    // Only the crew of the player's own mine can be clicked, place 0 included.
    for (MinePlayerButton* place : m_own.places) place->setClick({this, &NewMining::__invitPlayer});

    // The handlers write to labels and crews without checking them, so all of these must be built
    // before the listening starts.
    listen(MineNotice::Reply, &NewMining::__getNetData);
    listen(MineNotice::HelpWait, &NewMining::__updateCanHelpTimerEvent);
    // One handler serves both countdowns, and the pointer tells it whose label to write. It stays
    // good as long as the window lives, because both crews are members.
    listen(MineNotice::OwnMine, &NewMining::onCountdown, &m_own);
    listen(MineNotice::HelpedMine, &NewMining::onCountdown, &m_helped);
    announceEnd();
    mines().setEnableUpdateTimeNotify(true);
    NET_MineGetPlayerMineInfo();
    NET_MineRequestMineInfoByPage(PageOfOwnMine);
    return true;
}

NewMining::~NewMining()
{
    // The timers belong to the singleton and outlive the window, so their notices have to be
    // switched off here.
    mines().setEnableUpdateTimeNotify(false);
}

// The view

void NewMining::addBackground()
{
    putBackdrop(this);
    put(this, Sprite::create("Mining/BG.jpg")).anchor(0, 1).at(0, Screen.height);
    putPicture(this, "Mining/BG2.jpg");
}

void NewMining::__createMoneyShow()
{
    const Money purses[] = {
        Money::gold().withIcon("zijin_icon_small.png"), Money::boundGold().withIcon("lijin_icon_small.png"),
        Money::silver().withIcon("huangjin_icon_small.png")};
    float x = 9;
    for (const Money& money : purses)
    {
        const AmountLabel* purse =
            put(this, AmountLabel::createPurse(
                          money, {.fontSize = 25, .color = Yellow, .gap = 0, .across = Line::AtFoot}))
                .anchor(0, 0)
                .at(x, 608);
        // The next purse begins 185 past the place where this one's number begins, so wider icons
        // push it further. With a number that begins 40 into the first purse, the second stands at
        // 9 + 40 + 185 = 234.
        x += purse->getLabel()->boundingBox().x + 185;
    }
}

void NewMining::addCounters()
{
    constexpr float Left = 19;
    // The corner buttons are made first because their left edge limits the line: if they begin at
    // 800, it may be 800 - 10 - 19 = 771 wide.
    Line* counters = put(this, FittedLine::create(addCornerButtons() - 10 - Left, {}, 70)).at(Left, 564);
    // Hands back only the label of the number, so that showState can change it and leave the words
    // around it.
    auto addCounter = [=](int words) {
        Label* number = label("0", 20, Green);
        counters->append(Line::create(
            {label(text(words), 20, White), number, label(text(MiningText::Times), 20, White)}, 10));
        return number;
    };
    m_minesLeft = addCounter(MiningText::MinesLeft);
    m_robberiesLeft = addCounter(MiningText::RobberiesLeft);
    m_helpCaption = label("", 20, White);
    m_helpWait = label("", 20, Green);
    counters->append(Line::create({m_helpCaption, m_helpWait}, 20));
}

// Gives the place where the buttons begin.
float NewMining::addCornerButtons()
{
    const Node* close = addCloseButton({10, 10}, "Copy/copyCloseUp.png", "Copy/copyCloseDown.png");
    const Node* help = CommonHelpButton::create(
        this, CommonHelpButton::Special, CommonHelpButton::Mining, close->getPosition() - Point{114, 37});
    // Without a help button the close button is the limit.
    return (help ? help : close)->boundingBox().x;
}

void NewMining::addButtons()
{
    m_inviteEverybody =
        put(this,
            textButton(text(MiningText::InviteEverybody), {this, &NewMining::__myInvitBUttonClick}, {25}))
            .at(20, 191)
            .visible(false);

    const PagerStyle style{
        .gap = 0,
        .pitch = 60,
        .text = {20, White},
        .frame = "",
        .next = arrow("Next"),
        .last = arrow("End"),
        .previous = arrow("Last"),
        .first = arrow("Start")};
    m_pager = put(this, Pager::create(style))
                  .anchor(0.5f, 0.5f)
                  .at(Screen.width / 2, 216)
                  .click(this, [](int page) { NET_MineRequestMineInfoByPage(page); });

    m_dig = UIGButton::create(
        Sprite::create("Mining/Normal.png"), Sprite::create("Mining/Select.png"),
        Sprite::create("Mining/Disable.png"));
    put(this, m_dig).anchor(0.5f, 0.5f).at(Screen.width / 2, 38).click(this, &NewMining::__mineButton);
    caption(m_dig, text(MiningText::Dig), 16);
    tutorial().AddUIElement(nullptr, m_dig, ElementKind::Button, GuideWindow::Mining, DigElement);
}

NewMining::Crew NewMining::addCrew(int title, float titleX, float firstX, int countdownText, Color3 color)
{
    // The countdown follows the title at a distance of 20, however long the title is in the
    // language shown.
    const float right = put(this, label(text(title), 16)).anchor(0, 0).at(titleX, 141)->boundingBox().right();
    Crew crew{
        .countdown = put(this, label("", 16, color)).anchor(0, 0).at(right + 20, 141),
        .countdownText = countdownText};
    // Places stand 121 apart from firstX: the own crew's are at 81, 202, 323 and so on.
    for (std::size_t i = 0; i < crew.places.size(); ++i)
        crew.places[i] = put(this, MinePlayerButton::create()).anchor(0.5f, 0.5f).at(firstX + 121 * i, 73);
    return crew;
}

void NewMining::Crew::show(const mining::MineInfo& mine, bool invites) const
{
    // Every place is reset first, so nobody from an earlier mine is left standing when the new one
    // has fewer helpers or there is no mine at all.
    for (MinePlayerButton* place : places)
        place->refereshStatus(mine.id && invites ? MinePlayerButton::Invitation : MinePlayerButton::Empty);
    if (!mine.id) return;
    places[0]->refereshStatus(MinePlayerButton::Owner, &mine.owner);
    // Place 0 is the owner's, so helper i goes to place 1 + i, and the limit keeps a longer list
    // inside the array. With two helpers places 1 and 2 are filled and the others keep the reset
    // look.
    for (std::size_t i = 0; i < std::min(mine.helpers.size(), mining::MostHelpers); ++i)
        places[1 + i]->refereshStatus(MinePlayerButton::Helper, &mine.helpers[i]);
}

// What the server says

void NewMining::__getNetData(int message, const CReadNetData& packet)
{
    // Replies that change something on the server are answered with new requests instead of a
    // local update. Messages that aren't listed are ignored.
    switch (message)
    {
    case MessageId::MiningPage:
        m_page.parse(packet.parse<proto::nMineList::NMineList>());
        return __refereshPageMine();
    case MessageId::MineInfo:
        return notify(UiNotice::MineAdded, 0, packet);
    case MessageId::OccupyMine:
        NET_MineRequestMineInfoByPage(PageOfOwnMine);
        return NET_MineGetPlayerMineInfo();
    case MessageId::SpeedUpMining:
        // Asks for the last page, by the count that came with the page now shown.
        NET_MineRequestMineInfoByPage(m_page.total);
        return NET_MineGetPlayerMineInfo();
    case MessageId::HelpMining:
        return NET_MineGetPlayerMineInfo();
    case MessageId::InviteToMining:
        ShowTexttip(text(MiningText::Invited), Green);
        return NET_MineGetPlayerMineInfo();
    case MessageId::MiningState:
        // The packet isn't read here: showState takes the figures from NewMineXmlData.
        return showState();
    case MessageId::MiningFriends:
        return notify(UiNotice::MineFriends, 0, packet);
    }
}

void NewMining::__refereshPageMine()
{
    m_ores->removeAllChildren();
    for (std::size_t i = 0; i < std::min(m_page.mines.size(), MinesOfAPage); ++i)
    {
        // Five to a row, and y grows upwards, so the second row is above the first. Mine 7 is in
        // column 2 of row 1, at 96 + 384 = 480 and 334 + 159 = 493.
        const Point place{96.f + 192 * (i % Columns), 334.f + 159 * (i / Columns)};
        // The index is good for as long as the ore is there, because m_page changes only just
        // before the ores are rebuilt.
        Ore* ore = put(m_ores, Ore::create(m_page.mines[i])).at(place).click(this, [=, this] {
            __oreClick(i, place);
        });
        // The own ore works out the price of speeding up from this timer; without it, its button
        // does nothing.
        if (ore && ore->isOwn()) ore->setTimer(mines().getUpdateMyMineRemainTimer());
    }
    m_pager->setPage(m_page.page, m_page.total);
}

void NewMining::showState()
{
    const mining::Info& state = mines().getPlayeInfo();
    const bool hasMine = state.ownMine.id != 0;
    m_minesLeft->setText(std::to_string(state.minesLeft));
    m_robberiesLeft->setText(std::to_string(state.robberiesLeft));
    m_own.show(state.ownMine, true);
    m_helped.show(state.helpedMine, false);
    m_inviteEverybody->setVisible(hasMine);
    // The invitation to everybody can be sent until the state says that the mine has been
    // broadcast.
    m_inviteEverybody->setEnableTouch(!state.ownMine.broadcast, true);
    m_dig->setEnableTouch(!hasMine, true);
}

void NewMining::askAnew()
{
    tell(MessageId::MiningState);
}

void NewMining::__updateCanHelpTimerEvent(int event, float remaining)
{
    // Of the timer's events only two matter here: an update means that the player still has to
    // wait, a stop that he may help again.
    if (event != MINE_TIMER_UPDATE && event != MINE_TIMER_STOP) return;
    const bool waits = event == MINE_TIMER_UPDATE;
    m_helpCaption->setText(text(waits ? MiningText::HelpAgainIn : MiningText::MayHelp));
    m_helpWait->setText(waits ? mineTimeText(remaining) : "");
}

void NewMining::onCountdown(const Crew* crew, int event, float remaining)
{
    if (event == MINE_TIMER_UPDATE)
        crew->countdown->setText(text(crew->countdownText) + ("  " + mineTimeText(remaining)));
    if (event == MINE_TIMER_STOP) crew->countdown->setText("");
    if (event != MINE_TIMER_END) return;
    // The end of a countdown doesn't clear the mine from the window; that is left to the state
    // that the server sends.
    NET_MineGetPlayerMineInfo();
    scheduleOnce(&NewMining::askAnew, 2);   // the server may have let the mine live a moment longer
}

// What the player does

void NewMining::__oreClick(std::size_t index, Point place)
{
    MineTip* tip = put(this, MineTip::create(m_page.mines[index], mines().getPlayeInfo()))
                       .at(place.x, place.y + 60)
                       .z(TipZ);
    // The last column is at 96 + 4 * 192 = 864, just 96 from the edge of the screen, so there the
    // tip is anchored by its right side and reaches to the left.
    const bool isAtRightEdge = index % Columns == Columns - 1;
    if (tip) tip->setAlwaysAnchorPoint({isAtRightEdge ? 1.f : 0.f, 1});
}

void NewMining::__mineButton()
{
    tutorial().SetClickUIElement(GuideWindow::Mining, DigElement);
    open(NewMiningFind::create());
}

void NewMining::__invitPlayer()
{
    open(MiningInviteUI::create())->setOreId(mines().getPlayeInfo().ownMine.id);
}

void NewMining::__myInvitBUttonClick()
{
    NET_MineInviting(mines().getPlayeInfo().ownMine.id, Everybody);
}
