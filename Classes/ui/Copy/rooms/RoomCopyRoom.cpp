/*
 * Runs a dungeon room: one packet describes the room and its first members, and later ones add
 * members, change their status or take them away. RoomView draws the members, while this class
 * turns the player's actions into requests and puts the dungeon's card and the entry counter among
 * the details. Closing ends in a notice, on which the panel brings back the hall.
 */
#include "ui/Copy/rooms/RoomCopyRoom.h"

#include "common/Texts.h"
#include "engine/scene/Sprite.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetCopyRoomPlayerListProto.pb.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/rooms/RoomCopyDetail.h"
#include "ui/Copy/rooms/RoomCopyInvite.h"
#include "ui/Copy/rooms/RoomEntries.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
Rect panelIn(Size room)
{
    // 20 stay free on the right: a room 960 wide gives a panel from 670 to 940.
    return {room.width - 290, 160, 270, 479};
}

GetCopyRoomPlayerList roomIn(const CReadNetData& packet)
{
    GetCopyRoomPlayerList room;
    room.parser(packet.parse<proto::getCopyRoomPlayerList::GetCopyRoomPlayerList>());
    return room;
}
}

RoomCopyRoom* RoomCopyRoom::create(HallRecord* hall, const CReadNetData& members)
{
    return created(new RoomCopyRoom, hall, members);
}

bool RoomCopyRoom::init(HallRecord* hall, const CReadNetData& members)
{
    const GetCopyRoomPlayerList room = roomIn(members);
    // The background comes first, since the panel that RoomView::init needs is measured from it.
    const Rect panel = panelIn(createBackground()->getContentSize());
    if (!RoomView::init(room.id, room.isCaptain, {.panel = panel, .nameRise = 10, .captainRise = 40}))
        return false;
    m_copyId = room.mapId;
    for (const RoomPlayer& member : room.roomPlayer) addMember(member);

    put(this, label(text(RoomText::Hint), 18, Yellow)).anchor(0, 0).at(50, 90);
    // With 0 as the usual purchases, the add button is hidden when the hall has no counts for this
    // dungeon.
    m_entries = put(m_details, RoomEntries::create(hall, 0)).at(m_buttonBox.x, m_buttonBox.top() + 10);
    m_entries->setDungeon(m_copyId);
    showDetail();

    listen(UiNotice::RoomMemberReady, &RoomCopyRoom::onStatus);
    listen(UiNotice::RoomMembers, &RoomCopyRoom::onJoined);
    listen(UiNotice::RoomMemberLeft, &RoomCopyRoom::onLeft);
    return true;
}

void RoomCopyRoom::showDetail()
{
    if (m_detail) m_detail->removeFromParent();
    const Rect panel = panelIn(getContentSize());
    m_detail = put(m_details, RoomCopyDetail::create(m_copyId))
                   .anchor(0.5f, 1)
                   .at(panel.middle().x, panel.top() - 90);
}

void RoomCopyRoom::onDetailsBack()
{
    // A new card begins with its picture side. The add button then shows even with no purchase
    // left, until the counts are shown again.
    showDetail();
    m_entries->showAddButton();
}

void RoomCopyRoom::onJoined(const CReadNetData& packet)
{
    for (const RoomPlayer& member : roomIn(packet).roomPlayer) addMember(member);
}

void RoomCopyRoom::onStatus(const CReadNetData& packet)
{
    // Unlike the arena's, this message begins with the status.
    if (int status, playerId; packet.read(status, playerId)) setStatus(playerId, status);
}

void RoomCopyRoom::start()
{
    ask(MessageId::StartRoom);
    tell(MessageId::UndergroundCity);
}

void RoomCopyRoom::sayReady(bool ready)
{
    // Shown at once, without waiting for an answer.
    showReady(ready);
    ask(MessageId::GetReady, int(ready));
}

void RoomCopyRoom::kick(int playerId)
{
    ask(MessageId::KickFromRoom, playerId);
}

void RoomCopyRoom::invite()
{
    open(RoomCopyInvite::create(true));
}

void RoomCopyRoom::leave()
{
    tell(MessageId::LeaveRoom);
    close();
}

void RoomCopyRoom::close()
{
    RoomView::close();
    notify(CopyNotice::RoomClosed);
}
