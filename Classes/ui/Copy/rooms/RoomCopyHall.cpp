/*
 * Feeds the general hall with the rooms of a shared record. refresh hands over only the room ids,
 * and fillCard looks each one up again for its card; entering and joining go out as requests,
 * while creating opens another window in the hub. Whoever changes the record has to call refresh
 * afterwards.
 */
#include "ui/Copy/rooms/RoomCopyHall.h"

#include "common/text/Format.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "ui/Copy/rooms/RoomCopyCreate.h"
#include "ui/Copy/rooms/RoomView.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int CreateElement = 801;
constexpr int UsualPicture = 30101, LastPicture = 30106;
}

RoomCopyHall* RoomCopyHall::create(GameWindow* hub, HallRecord* record)
{
    return created(new RoomCopyHall, hub, record);
}

bool RoomCopyHall::init(GameWindow* hub, HallRecord* record)
{
    // The base builds m_createButton, which the tutorial is given below.
    if (!RoomHall::init("RoomCopy", 8)) return false;
    m_hub = hub;
    m_record = record;
    refresh();
    tutorial().AddUIElement(
        nullptr, m_createButton, ElementKind::Button, GuideWindow::DungeonRooms, CreateElement);
    return true;
}

void RoomCopyHall::refresh()
{
    std::vector<int> roomIds;
    for (const CopyRoom& room : m_record->copyRoom) roomIds.push_back(room.id);
    setRooms(std::move(roomIds));
}

void RoomCopyHall::fillCard(Node* card, int roomId)
{
    const CopyRoom* room = m_record->findRoom(roomId);
    // The list holds ids, not rooms, so an id may no longer have a room in the record.
    if (!room) return;
    const bool isFull = room->num == RoomView::Seats;
    const char* look = isFull ? "Select" : "Normal";

    const Rect box = getNodeRect(putPicture(card, formatText("RoomCopy/%sBox.png", look), UsualCard));
    const int dungeon = m_record->getDungeonOf(roomId);
    // 0 and ids above 30106 fall back to the usual picture: 30104 keeps its own, 30107 gets 30101.
    const int picture = dungeon && dungeon <= LastPicture ? dungeon : UsualPicture;
    putPicture(card, formatText("RoomCopy/%d%sIcon.png", picture, look)).at(40, 25);
    put(card, createNumber(roomId)).anchor(0.5f, 0.5f).at(61, 126);
    // The text starts at 117 and has to end 10 before the edge: a box 294 wide leaves it 167.
    put(card, fitted(label(formatText("Lv.%d %s", room->level, room->name)), box.width - 127))
        .anchor(0, 0.5f)
        .at(117, 125);
    putPicture(card, isFull ? "RoomCopy/stateDisable.png" : "RoomCopy/stateNormal.png")
        .anchor(1, 0)
        .at(box.width - 30, box.height / 2 - 2);
    put(card, label(formatText("%d/%d", room->num, RoomView::Seats))).anchor(1, 1).at(box.width - 30, 66);
}

void RoomCopyHall::enter(int roomId)
{
    enterRoom(roomId);
}

void RoomCopyHall::joinAny()
{
    ask(MessageId::JoinAnyRoom);
}

void RoomCopyHall::createRoom()
{
    m_hub->open(RoomCopyCreate::create(m_hub, m_record));
    tutorial().SetClickUIElement(GuideWindow::DungeonRooms, CreateElement);
}
