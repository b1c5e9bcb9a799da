#include "ui/Athletics/AthleticsHall.h"

#include "common/text/Format.h"
#include "net/Requests.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

AthleticsHall* AthleticsHall::create(const GetArenaRoom& list)
{
    return created(new AthleticsHall, list);
}

bool AthleticsHall::init(const GetArenaRoom& list)
{
    if (!RoomHall::init("Athletics", 5, 0.7f)) return false;
    show(list);
    return true;
}

void AthleticsHall::show(const GetArenaRoom& list)
{
    m_list = list;
    std::vector<int> waiting;
    for (const ArenaRoom& room : list.rooms)
        if (room.roomStatus == ArenaRoom::Waiting) waiting.push_back(room.id);
    setRooms(std::move(waiting));
}

void AthleticsHall::fillCard(Node* card, int roomId)
{
    const ArenaRoom* room = m_list.find(roomId);
    if (!room) return;
    const bool isFull = room->currNum == room->maxNum;

    const char* picture = isFull ? "Athletics/NormalBox.png" : "Athletics/SelectBox.png";
    const Rect box = put(card, orRoom(Sprite::create(picture), UsualCard)).anchor(0, 0)->boundingBox();
    put(card, createNumber(roomId)).anchor(0.5f, 0.5f).at(217.5f, 127);
    putPicture(card, isFull ? "RoomCopy/stateDisable.png" : "RoomCopy/stateNormal.png")
        .anchor(1, 0)
        .at(box.width - 30, 79);
    put(card, label(formatText("%d/%d", room->currNum, room->maxNum), 20))
        .anchor(1, 1)
        .at(box.width - 30, 69);
}

void AthleticsHall::enter(int roomId)
{
    enterArenaRoom(roomId);
}

void AthleticsHall::joinAny()
{
    ask(MessageId::JoinAnyArenaRoom);
}

void AthleticsHall::createRoom()
{
    ask(MessageId::CreateArenaRoom);
}

void enterArenaRoom(int roomId)
{
    ask(MessageId::EnterArenaRoom, roomId, 1);
}
