/*
 * Keeps the player's arena record and the list of rooms, and swaps the views over them as packets
 * arrive. A record rebuilds the home page in Single mode and, outside a room, the entrance:
 * AthleticsMate for Single, AthleticsHall for ManyPeople. A room packet takes the entrance away
 * and lays an AthleticsRoom over the panel; when that closes, the entrance comes back. Changes to
 * the room list go into m_rooms first and then to the hall, if it stands. Rooms, points and
 * matches may come before the record, so their handlers allow for an empty m_record.
 */
#include "ui/Athletics/AthleticsPanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddArenaRoomProto.pb.h"
#include "proto/GetPlayerArenaProto.pb.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsHall.h"
#include "ui/Athletics/AthleticsMate.h"
#include "ui/Athletics/AthleticsRoom.h"
#include "ui/Athletics/AthleticsType.h"
#include "ui/Athletics/StreakPages.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/PendingReply.h"

namespace
{
constexpr int TeamStore = 4001;
constexpr int RoomZ = 2;   // over the frame's buttons

constexpr Rect Standing{40, 40, 467, 124}, PageFrame{40, 174, 467, 308};
constexpr int RankTab = 0, StreakTab = 1;
// Indexed by tab number, so the order must follow RankTab and StreakTab.
constexpr int TabElements[] = {ArenaElement::RankTab, ArenaElement::StreakTab};

// All that a room needs, for one that comes before the record.
PlayerArena recordOfHero()
{
    const PlayerData& hero = player();
    PlayerArena record;
    record.playerBaseId = hero.playerBaseId;
    record.name = hero.nickName;
    record.level = hero.level;
    record.bodyIdList = hero.bodyIdList;
    // Leaves the room's income text blank until onRecord() hands the real number to
    // setIncomeTimes().
    record.multiTime = PlayerArena::Unknown;
    return record;
}
}

AthleticsPanel* AthleticsPanel::create(bool requestRecord, Mode mode)
{
    return created(new AthleticsPanel, requestRecord, mode);
}

bool AthleticsPanel::init(bool requestRecord, Mode mode)
{
    if (!ArenaFrame::init(text(mode == Single ? ArenaText::Title : ArenaText::TeamTitle))) return false;
    m_mode = mode;
    tutorial().AddUI(this, mode == Single ? GuideWindow::Arena : GuideWindow::ArenaHall);
    if (mode == Single)
        addTabs(Home);
    else
        addTeamHeading();

    listen(UiNotice::Arena, &AthleticsPanel::onRecord);
    listen(UiNotice::ArenaPoints, &AthleticsPanel::onPoints);
    listen(UiNotice::ArenaRoomAdded, &AthleticsPanel::onRoomsAdded);
    listen(UiNotice::ArenaMemberCount, &AthleticsPanel::onMemberCount);
    listen(UiNotice::ArenaRoomState, &AthleticsPanel::onRoomState);
    listen(UiNotice::CreateArenaRoom, &AthleticsPanel::showRoom);
    listen(UiNotice::ArenaRoomEntered, &AthleticsPanel::showRoom);
    listen(ArenaNotice::RoomClosed, &AthleticsPanel::onRoomClosed);
    listen(UiNotice::ArenaMatched, &AthleticsPanel::onMatched);
    listen(ArenaNotice::ToMall, &AthleticsPanel::openMall);
    listen(ShellNotice::ArenaOpenedFromMall, &AthleticsPanel::onBackFromMall);

    // joinAthleticsRoom() passes false and sends this request itself once the panel is open. The
    // wait for the answer is set up in both cases.
    if (requestRecord) tell(MessageId::Arena);
    closeUnlessAnswered(this, MessageId::Arena);
    return true;
}

void AthleticsPanel::addTeamHeading()
{
    const Rect close = getNodeRect(getCloseButton());
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::Arena, {close.x - 30, close.y + 40});

    const Size size = buttonSize(0.7f, 0.7f);
    Node* shop = put(this, textButton(text(ArenaText::Shop), {this, &AthleticsPanel::openShop}, {18}, size))
                     .at(getTitle()->boundingBox().right() + 400, getTitleY() - size.height / 2);
    tutorial().AddUIElement(nullptr, shop, ElementKind::Button, GuideWindow::Arena, ArenaElement::Shop);
}

void AthleticsPanel::leave()
{
    // While a room stands this does nothing, so openShop() and openMall() then go on without
    // closing the panel. The room is left by its own leave(), which sends a different LeaveArena
    // message.
    if (m_room) return;
    tell(MessageId::LeaveArena, ArenaMessage::TheArena);
    close();
}

void AthleticsPanel::openShop()
{
    leave();
    ShowShopWithBackpack(TeamStore);
    tutorial().SetClickUIElement(GuideWindow::Arena, ArenaElement::Shop);
}

// The mall leads back here, to the props.
void AthleticsPanel::openMall()
{
    leave();
    UIMediator::getInstance()->m_bArenaShopTrip = true;
    UIMediator::getInstance()->onMallMenu(nullptr);
}

void AthleticsPanel::onRecord(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getPlayerArena::GetPlayerArena>();
    // AthleticsMate points to the record that emplace() destroys and builds anew, so it has to go
    // first; showEntrance() makes a new one below.
    removeEntrance();
    m_record.emplace().parser(message.playerarena());
    if (m_mode == Single) showHome();
    if (m_room)
        m_room->setIncomeTimes(m_record->multiTime);
    else
        showEntrance();
    // onBackFromMall() has set the flag, but the props need an AthleticsMate, which exists at the
    // earliest now. Without one, in a room or in the hall, the flag stays set for a later record.
    if (!m_mate || !m_opensProps) return;
    m_opensProps = false;
    m_mate->openProps();
}

// Coins come in a room, too.
void AthleticsPanel::onPoints()
{
    // The notice brings no number; the count is taken from the player's own data. The copy must be
    // kept current because onMatched() passes it to the stake window.
    if (!m_record) return;
    m_record->battleCoin = player().honour;
    if (m_mate) m_mate->showCoins();
}

void AthleticsPanel::showHome()
{
    if (m_home) m_home->removeFromParent();
    m_home = put(this, Node::create());
    // The page was a child of the old home and went with it. If the pointer stayed, showPage()
    // could take the tab for one already shown and leave the new home empty, or remove the page a
    // second time.
    m_page = nullptr;
    addStanding();
    putBox(m_home, PageFrame);

    const TabStyle style{.gap = 10, .caption = {18, Pale, Pale, 5, 0}};
    TabRow* tabs =
        put(m_home, TabRow::create({text(ArenaText::Ranking), text(ArenaText::StreakRewards)}, style))
            .at(PageFrame.x + 10, PageFrame.top())
            .click(this, &AthleticsPanel::showPage);
    for (int tab : {RankTab, StreakTab})
        tutorial().AddUIElement(
            nullptr, tabs->getTab(tab), ElementKind::Button, GuideWindow::Arena, TabElements[tab]);
    tabs->select(StreakTab);
}

void AthleticsPanel::addStanding()
{
    // A range of 0 shows as a dash, 5 as "5".
    const std::string place = m_record->range == 0 ? "-" : std::to_string(m_record->range);
    Label* const lines[] = {
        label(text(ArenaText::Streak) + std::to_string(m_record->streakNum)),
        label(text(ArenaText::WinsToday) + std::to_string(m_record->winNumDay)),
        label(text(ArenaText::Place) + place), label(text(ArenaText::StreakHint), 18, Honey)};

    Node* box = putBox(m_home, Standing);
    float top = Standing.height - 10;
    // Each line hangs by its top, 12 under the bottom of the one before. The first starts at 124 -
    // 10 = 114; if it is 20 high, its bottom is at 94 and the next starts at 82.
    for (Label* line : lines) top = put(box, line).anchor(0, 1).at(10, top)->boundingBox().y - 12;
}

void AthleticsPanel::showPage(int tab)
{
    if (m_page && tab == m_pageTab) return;
    if (m_page) m_page->removeFromParent();
    m_pageTab = tab;
    // The cast gives both branches of the conditional a common type, as neither page's pointer
    // converts to the other's.
    m_page = tab == RankTab ? static_cast<Node*>(AthleticsRank::create()) : AthleticsStreak::create();
    put(m_home, m_page).at(PageFrame.x, PageFrame.y);
    tutorial().SetClickUIElement(GuideWindow::Arena, TabElements[tab]);
}

void AthleticsPanel::showEntrance()
{
    // Callers must have removed the old entrance, since the pointers are overwritten here without
    // a look. Single mode also needs a record; both callers see to that.
    if (m_mode == ManyPeople)
        m_hall = put(this, AthleticsHall::create(m_rooms));
    else
        m_mate = put(this, AthleticsMate::create(this, *m_record))
                     .anchor(1, 0)
                     .at(getContentSize().width - 38, 42);
}

void AthleticsPanel::removeEntrance()
{
    // The pointers are cleared along with the nodes, because refreshHall() and onPoints() take a
    // pointer that is set for a view that stands.
    if (m_hall) std::exchange(m_hall, nullptr)->removeFromParent();
    if (m_mate) std::exchange(m_mate, nullptr)->removeFromParent();
}

void AthleticsPanel::onMatched()
{
    if (!m_record) return;
    if (m_stakeChoice) m_stakeChoice->removeFromParent();
    closeFeaturePanel();
    m_stakeChoice = open(AthleticsType::create(m_record->battleCoin));
}

int AthleticsPanel::getArenaRoomMaxNum(int roomId)
{
    const ArenaRoom* room = m_rooms.find(roomId);
    return room ? room->maxNum : 0;
}

void AthleticsPanel::onRoomsAdded(const CReadNetData& packet)
{
    m_rooms.parser(packet.parse<proto::addArenaRoom::AddArenaRoom>());
    refreshHall();
}

void AthleticsPanel::onMemberCount(const CReadNetData& packet)
{
    int roomId = 0, count = 0;
    if (!packet.read(roomId, count)) return;
    if (ArenaRoom* room = m_rooms.find(roomId)) room->currNum = count;
    // A room that has emptied leaves the list: a count of 0 drops it here, and a later count for
    // its id finds nothing to change.
    std::erase_if(m_rooms.rooms, [](const ArenaRoom& room) { return room.currNum == 0; });
    refreshHall();
}

void AthleticsPanel::onRoomState(const CReadNetData& packet)
{
    int roomId = 0, status = 0;
    if (!packet.read(roomId, status)) return;
    if (ArenaRoom* room = m_rooms.find(roomId)) room->roomStatus = status;
    refreshHall();
}

void AthleticsPanel::refreshHall()
{
    if (m_hall) m_hall->show(m_rooms);
}

void AthleticsPanel::showRoom(const CReadNetData& packet)
{
    // Serves a room just created as well as one just entered. The packet has no members;
    // AthleticsRoom seats the player and adds the others when they are announced.
    GetPlayerArena room;
    packet.read(room.roomId, room.captainId, room.startPosition, room.secondsLeft);
    removeEntrance();
    // Removed directly and not through close(), which would send RoomClosed and bring the entrance
    // back under the new room.
    if (m_room) m_room->removeFromParent();
    AthleticsRoom* view =
        put(this, AthleticsRoom::create(room, m_record ? *m_record : recordOfHero())).z(RoomZ);
    m_room = view;
}

void AthleticsPanel::onRoomClosed()
{
    // Clearing m_room makes a repeated notice harmless: it can't put up a second entrance. Without
    // a record there is none yet, and onRecord() will add it.
    if (std::exchange(m_room, nullptr) && m_record) showEntrance();
}

void addAthleticsRoom(int roomId)
{
    if (isFeatureOpen(Feature::Arena, true)) joinAthleticsRoom(roomId, AthleticsPanel::ManyPeople);
}

void joinAthleticsRoom(int roomId, AthleticsPanel::Mode mode)
{
    const Opener arena{Opener::NoFeature, BehindTwin, AthleticsPanel::Where};
    // If the panel doesn't open, neither request goes out, so the server never puts the player
    // into a room that he can't see. The record and the room may then arrive in either order.
    if (!open(arena, [=] { return AthleticsPanel::create(false, mode); })) return;
    tell(MessageId::Arena);
    enterArenaRoom(roomId);
}
