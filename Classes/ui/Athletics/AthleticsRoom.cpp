/*
 * Shows a team's room, seats its members as the server names them and runs the search for an
 * opponent. The captain's start(), or for the others a room state of Searching, leads to
 * beginSearch(), which marks the room as searching, starts m_search and opens the waiting window.
 * A cancelled or stopped search ends through exitAthleticsMate() with the player still ready; if
 * m_search runs out, he is no longer ready. While a search runs, the ready button is ignored.
 * Closing the room sends RoomClosed, on which AthleticsPanel puts its entrance back.
 */
#include "ui/Athletics/AthleticsRoom.h"

#include "common/Texts.h"
#include "common/nodes/TimerView.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerArenaProto.pb.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsMateTime.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/rooms/RoomCopyInvite.h"
#include "ui/Copy/rooms/RoomSeat.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/Countdown.h"

namespace
{
constexpr int MiddleSeat = 1;
// 30 + 2 = 32. If nobody is found, the window gives up at 30 and its SearchCancelled ends the
// search here, before this clock does. After a match the window closes without that notice, and
// the search ends when this clock runs out.
constexpr int SearchSeconds = AthleticsMateTime::Seconds + 2;   // it outlasts the waiting window
}

AthleticsRoom* AthleticsRoom::create(const GetPlayerArena& room, PlayerArena self, int seatLimit)
{
    return created(new AthleticsRoom, room, std::move(self), seatLimit);
}

bool AthleticsRoom::init(const GetPlayerArena& room, PlayerArena self, int seatLimit)
{
    m_roomId = room.roomId;
    // Set before RoomView::init(), so that createVacancy() knows the limit as soon as the base
    // class asks it for empty seats.
    m_seatLimit = seatLimit;
    const bool leads = room.captainId == self.playerBaseId;
    const Rect panel{createBackground()->getContentSize().width - 290, 200, 270, 415};
    if (!RoomView::init(room.roomId, leads, {.panel = panel, .nameRise = 20, .captainRise = 30}))
        return false;
    if (m_invite) m_invite->replaceDisable(Sprite::create("RoomCopy/inviteDisable.png"));
    if (m_cancel) m_cancel->replaceDisable(Sprite::create("RoomCopy/cancelDisable.png"));
    addDetails(panel, room.secondsLeft);
    // Has to follow addDetails(), which creates the label that this writes to.
    setIncomeTimes(self.multiTime);
    // The player's own record needn't say that he leads this room; the room's captainId decides.
    if (leads) self.isCaptain = 1;
    seat(self);
    tutorial().AddUIElement(nullptr, this, ElementKind::Marker, GuideWindow::Arena, ArenaElement::Room);

    listen(UiNotice::ArenaMemberReady, &AthleticsRoom::onStatus);
    listen(UiNotice::ArenaRoomMembers, &AthleticsRoom::onJoined);
    listen(UiNotice::ArenaMemberLeft, &AthleticsRoom::onLeft);
    listen(UiNotice::ArenaRoomClosed, &AthleticsRoom::onPutOut);
    listen(UiNotice::ArenaRoomState, &AthleticsRoom::onRoomState);
    listen(UiNotice::StopArenaMatch, &AthleticsRoom::onSearchStopped);
    listen(ArenaNotice::SearchCancelled, &AthleticsRoom::exitAthleticsMate);
    return true;
}

void AthleticsRoom::addDetails(const Rect& panel, int secondsLeft)
{
    const float middle = panel.middle().x;
    // Returns the picture's box, from which the next things are placed. The panel's top is 200 +
    // 415 = 615, so the map's is 525; if the map is 190 high, it ends at 335 and the income box
    // stands at 345.
    const auto addPicture = [this](const char* file, Size usual, Point anchor, Point at) {
        Sprite* picture = orRoom(Sprite::create(file), usual);
        return put(m_details, picture).anchor(anchor.x, anchor.y).at(at)->boundingBox();
    };
    const Rect map = addPicture("Athletics/mapBox.jpg", {226, 190}, {0.5f, 1}, {middle, panel.top() - 90});
    const Rect time = addPicture("Athletics/huodongTime.png", {90, 26}, {0, 1}, {map.x + 40, map.top() - 30});
    Label* clock = put(m_details, label("", 18, Green)).anchor(0, 0).at(time.right() + 5, time.y + 3);
    Countdown::on(clock, TimerView::formatTimeBySecond)->start(secondsLeft);

    const Rect income = addPicture("Athletics/shouyiBox.png", {150, 34}, {0.5f, 0}, {middle, map.y + 10});
    m_income = put(m_details, label("", 18, Green)).anchor(0, 0.5f).at(income.x + 97, income.middle().y);
    addSearchBox(map);
}

void AthleticsRoom::setIncomeTimes(int times)
{
    // Kept as well as shown, since warnOfNoIncome() asks for it: 0 leads to the warning.
    m_incomeTimes = times;
    m_income->setText(times == PlayerArena::Unknown ? "" : std::to_string(times));
}

void AthleticsRoom::addSearchBox(const Rect& map)
{
    m_searchBox = put(m_details, Node::create()).at(map.middle().x, map.y).visible(false);
    Sprite* box = orRoom(Sprite::create("Athletics/mateBox.png"), {200, 80});
    put(m_searchBox, box).anchor(0.5f, 0);
    putPicture(m_searchBox, "Athletics/mateFont.png").anchor(0.5f, 0).at(0, 5);
    Label* clock =
        put(m_searchBox, label("", 35, Yellow)).anchor(0.5f, 0).at(0, box->getContentSize().height / 2 + 5);
    // The clock runs 2 seconds longer than the window, so the time shown is trimmed to the
    // window's range: 32 and 31 left both show 30 seconds, 30 shows 29, and 1 shows 0.
    m_search = Countdown::on(clock, [](int left) {
        return TimerView::formatTimeBySecond(std::clamp(left - 1, 0, AthleticsMateTime::Seconds));
    });
}

void AthleticsRoom::showSearchBox()
{
    m_searchBox->setVisible(true);
}

Node* AthleticsRoom::createVacancy(int seat)
{
    Node* vacancy = Node::create();
    putEffect(vacancy, CopyEffect::SeatWaiting, {});
    // Seats from the limit upwards get a lock over the waiting effect. With a limit of 1, seat 1
    // is locked and gives the middle seat's own reason.
    if (seat < m_seatLimit) return vacancy;

    const Rect lock = getNodeRect(put(vacancy, orRoom(Sprite::create("Athletics/disable.png"))));
    Label* why =
        label(text(seat == MiddleSeat ? ArenaText::MiddleSeatLocked : ArenaText::SeatLocked), 20, Yellow);
    put(vacancy, why).at(0, lock.top() + why->getContentSize().height);
    return vacancy;
}

void AthleticsRoom::seat(const PlayerArena& member)
{
    RoomPlayer record;
    record.playerBaseId = member.playerBaseId;
    record.nickName = member.name;
    record.level = member.level;
    record.captain = member.isCaptain != 0;
    record.status = member.status;
    record.moduleIdList = member.bodyIdList;

    RoomSeat* taken = addMember(record);
    // The player's own rank comes from his own data, because a record made by recordOfHero() has
    // none. Rank 0 gets no line under the name.
    const int rank = member.playerBaseId == player().playerBaseId ? player().militaryRank : member.rank;
    if (taken && rank != 0) taken->writeBelowName(getMilitaryRank(rank));
}

// What the server says of the members

void AthleticsRoom::onJoined(const CReadNetData& packet)
{
    GetPlayerArena joined;
    joined.parser(packet.parse<proto::addPlayerArena::AddPlayerArena>());
    for (const PlayerArena& member : joined.players) seat(member);
}

void AthleticsRoom::onStatus(const CReadNetData& packet)
{
    if (int playerId, status; packet.read(playerId, status)) setStatus(playerId, status);
}

void AthleticsRoom::onPutOut(const CReadNetData& packet)
{
    constexpr int ByCaptain = 3;
    // Other reasons are passed over here.
    if (int reason; packet.read(reason) && reason == ByCaptain) closeAsKicked();
}

// The buttons

void AthleticsRoom::start()
{
    // The checks stand inside the callback because the message box may stay open for a while, and
    // by the time it is answered a member may no longer be ready or a search may have begun.
    warnOfNoIncome([this] {
        if (!areAllReady() || isSearching()) return;
        tell(MessageId::StartArenaMatch, ArenaMessage::AsTeam);
        beginSearch();
    });
}

void AthleticsRoom::sayReady(bool ready)
{
    if (isSearching()) return;
    // Getting ready may bring up the warning first; taking it back goes straight to the server.
    const auto say = [=, this] {
        showReady(ready);
        ask(ready ? MessageId::ArenaReady : MessageId::ArenaNotReady);
    };
    if (ready)
        warnOfNoIncome(say);
    else
        say();
}

// Once until the next login, whatever the player answers.
void AthleticsRoom::warnOfNoIncome(const std::function<void()>& goOn)
{
    // With 0 times left and no warning yet, the box comes up and goOn runs when the player
    // accepts. At the next press noIncomeWarned is set and goOn runs at once, even if he had
    // cancelled.
    if (m_incomeTimes != 0 || player().noIncomeWarned) return goOn();
    player().noIncomeWarned = true;
    ShowMsgBox(
        text(ArenaText::NoIncome), text(ArenaText::NoIncomeTitle), MsgBox::OkCancel, {.ok = {this, goOn}});
}

void AthleticsRoom::kick(int playerId)
{
    ask(MessageId::KickFromArenaRoom, playerId);
}

void AthleticsRoom::invite()
{
    if (RoomCopyInvite* list = open(RoomCopyInvite::create(false))) list->setType(RoomCopyInvite::Arena);
}

void AthleticsRoom::leave()
{
    // The search is stopped while the player is still in the room; the message that he leaves
    // comes after.
    if (isSearching()) stopArenaSearch();
    tell(MessageId::LeaveArena, ArenaMessage::TheRoom);
    close();
}

void AthleticsRoom::close()
{
    RoomView::close();
    notify(ArenaNotice::RoomClosed);
}

// The search

void AthleticsRoom::onRoomState(const CReadNetData& packet)
{
    int roomId = 0, state = 0;
    packet.read(roomId, state);
    // The captain has already begun in start(); a second beginSearch() would set his clock back
    // and open his window anew.
    if (roomId == m_roomId && state == ArenaRoom::Searching && !isCaptain()) beginSearch();
}

void AthleticsRoom::beginSearch()
{
    setSearching(true);
    m_search->start(SearchSeconds, {this, [this] { endSearch(false); }});
    // An old window is taken away without its cancel(), which would tell the server to stop the
    // search that has just begun.
    if (m_waitingWindow) m_waitingWindow->removeFromParent();
    closeFeaturePanel();
    m_waitingWindow = open(AthleticsMateTime::create());
}

void AthleticsRoom::onSearchStopped(const CReadNetData& packet)
{
    std::string name;
    packet.read(name);
    if (name.empty() || name == player().nickName) return;   // his own window has told of it
    ShowTexttip(text(ArenaText::Stopper) + name + text(ArenaText::HasStopped), Red);
    // The server has already stopped the search, so the window goes without cancel() and no second
    // stop is sent.
    if (m_waitingWindow) m_waitingWindow->removeFromParent();
    exitAthleticsMate();
}

void AthleticsRoom::endSearch(bool staysReady)
{
    m_search->stop();
    m_searchBox->setVisible(false);
    setSearching(false);
    showReady(staysReady);
}
