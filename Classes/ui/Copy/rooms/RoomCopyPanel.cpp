/*
 * Switches one window between the hall of rooms and a single room, driven by messages. A list
 * fills the record and brings up the hall; a created or entered room takes its place, and the
 * notice that the room closed brings the hall back. Hall and room are given the same record, so
 * the handlers change it in place and then refresh the hall. A second path leads from a refused
 * entry over a purchase to a new try at the same room.
 */
#include "ui/Copy/rooms/RoomCopyPanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/ErrorTexts.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetCopyRoomListProto.pb.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/rooms/RoomCopyHall.h"
#include "ui/Copy/rooms/RoomCopyRoom.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int Laier = 2050125;   // the money of the rooms' shop
constexpr int ShopElement = 802;
constexpr int RoomZ = 2;   // over the frame's buttons

// parser appends to its lists, so each packet is read into a fresh one.
GetCopyRoomList listIn(const CReadNetData& packet)
{
    GetCopyRoomList list;
    list.parser(packet.parse<proto::getCopyRoomList::GetCopyRoomList>());
    return list;
}
}

RoomCopyPanel* RoomCopyPanel::create(bool requestList)
{
    return created(new RoomCopyPanel, requestList);
}

bool RoomCopyPanel::init(bool requestList)
{
    if (!ScreenFrame::init(text(RoomText::Title))) return false;
    m_record = HallRecord::create();
    announceEnd();
    tutorial().AddUI(this, GuideWindow::DungeonRooms);
    putBackdrop(this);
    putBox(this, {40, 40, getContentSize().width - 80, 487});
    addHeading();

    listen(UiNotice::RoomList, &RoomCopyPanel::onRoomList);
    listen(UiNotice::RoomMemberCount, &RoomCopyPanel::onMemberCount);
    listen(UiNotice::RoomsAdded, &RoomCopyPanel::onRoomsAdded);
    listen(UiNotice::CreateRoom, &RoomCopyPanel::showRoom);
    listen(UiNotice::RoomEntered, &RoomCopyPanel::showRoom);
    listen(CopyNotice::RoomClosed, &RoomCopyPanel::showHall);
    listen(UiNotice::RoomEntryUsedUp, &RoomCopyPanel::onEntriesUsedUp);
    listen(CopyNotice::EnteringRoom, &RoomCopyPanel::onEntering);
    listen(UiNotice::BuyRoomEntry, &RoomCopyPanel::onEntryBought);
    // Otherwise a failed purchase would leave the flag set, and an entry bought later in another
    // way would send the player into the room.
    m_purchase.onFailure({this, [this] { m_buying = false; }});

    // joinRoomCopy passes false and asks for the list itself, without closing the window when no
    // answer comes.
    if (requestList)
    {
        tell(MessageId::RoomList);
        closeUnlessAnswered(this, MessageId::RoomList);
    }
    return true;
}

void RoomCopyPanel::addHeading()
{
    const float left = getTitle()->boundingBox().right() + 76;
    const Rect icon =
        getNodeRect(putPicture(this, "ItemIcon/63191.png").scale(0.6f).anchor(0, 0.5f).at(left, getTitleY()));
    put(this, label(std::to_string(World::getInstance()->getBackpackItemNum(Laier)), 20))
        .anchor(0, 0.5f)
        .at(icon.right() + 5, getTitleY());

    UIGButton* shop = put(this, textButton(text(RoomText::Shop), {this, &RoomCopyPanel::openShop}, {18}));
    const auto [width, height] = shop->getContentSize();
    shop->setPosition(getContentSize().width - 150 - width, getTitleY() - height / 2);
    // Not of DungeonRooms, where the number stands for the first dungeon of RoomCopyCreate.
    tutorial().AddUIElement(nullptr, shop, ElementKind::Button, GuideWindow::Arena, ShopElement);

    // A click goes through leave, so that the server is told before the window closes.
    const Rect close = getNodeRect(Placed(getCloseButton()).click(this, &RoomCopyPanel::leave));
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::Rooms, {close.x - 30, close.y + 40});
}

void RoomCopyPanel::leave()
{
    tell(MessageId::LeaveRoomHall);
    close();
}

void RoomCopyPanel::openShop()
{
    leave();
    ShowShopWithBackpack(m_record->shopid);
}

void RoomCopyPanel::onRoomList(const CReadNetData& packet)
{
    // Only the list part of the record is replaced. The object itself stays, since the hall and
    // the entry counter hold on to it.
    static_cast<GetCopyRoomList&>(*m_record) = listIn(packet);
    if (!m_room) showHall();   // who is invited may be in his room by now
}

void RoomCopyPanel::onMemberCount(const CReadNetData& packet)
{
    int roomId = 0, count = 0;
    if (!packet.read(roomId, count)) return;
    for (CopyRoom& room : m_record->copyRoom)
        if (room.id == roomId) room.num = count;
    // A room whose count has come to 0 leaves the hall.
    std::erase_if(m_record->copyRoom, [](const CopyRoom& room) { return room.num == 0; });
    if (m_hall) m_hall->refresh();
}

void RoomCopyPanel::onRoomsAdded(const CReadNetData& packet)
{
    std::ranges::copy(listIn(packet).copyRoom, std::back_inserter(m_record->copyRoom));
    if (m_hall) m_hall->refresh();
}

void RoomCopyPanel::showHall()
{
    if (m_hall)
        m_hall->refresh();
    else
        m_hall = put(this, RoomCopyHall::create(this, m_record)).z(RoomZ);
}

void RoomCopyPanel::showRoom(const CReadNetData& packet)
{
    // The pointer is cleared along with the node, because showHall takes null as the sign to build
    // a new hall.
    if (m_hall) std::exchange(m_hall, nullptr)->removeFromParent();
    if (m_room) m_room->removeFromParent();
    Node* room = put(this, RoomCopyRoom::create(m_record, packet)).z(RoomZ);
    m_room = room;
}

void RoomCopyPanel::onEntriesUsedUp()
{
    // The refusal brings no room with it, so the one noted by onEntering counts. If the record has
    // no counts for its dungeon, nothing can be offered.
    const int copyId = m_record->getDungeonOf(m_targetRoom);
    const MuiltyCopyInfo* counts = m_record->findCounts(copyId);
    if (!counts) return ShowTexttip(text(ErrorText::RoomDungeonUnknown), Red);
    const auto onOrdered = [this] { m_buying = m_purchase.begin(MessageId::BuyRoomEntry); };
    m_record->offerEntry(copyId, counts->buyTimes, {this, onOrdered});
}

void RoomCopyPanel::onEntryBought()
{
    // The message also follows purchases from the button of RoomEntries, which leave the flag
    // unset. Clearing it here lets one purchase lead to one new try only.
    if (std::exchange(m_buying, false)) enterRoom(m_targetRoom);
}

void addRoomCopy(int roomId)
{
    if (isFeatureOpen(Feature::RoomDungeons, true)) joinRoomCopy(roomId);
}

void joinRoomCopy(int roomId)
{
    const Opener hub{Opener::NoFeature, BehindTwin, {Place::Origin, SceneTag::ArenaRoom}};
    // Nothing is asked for unless the window was opened, since its handlers have to be there for
    // the answers.
    if (!open(hub, [] { return RoomCopyPanel::create(false); })) return;
    // The list is needed even on the way straight into a room: onEntriesUsedUp finds the dungeon
    // and its counts in the record.
    tell(MessageId::RoomList);
    enterRoom(roomId);
}
