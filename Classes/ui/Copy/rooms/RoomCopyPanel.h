#pragma once

#include "ui/Copy/rooms/HallRecord.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/notices/PendingReply.h"

class CReadNetData;
class RoomCopyHall;

// The dungeons for several players: the hall of rooms, or the room that the player is in. It keeps the hall's
// record, and offers an entry to one who is refused for want of it.
class RoomCopyPanel : public ScreenFrame
{
public:
    static RoomCopyPanel* create(bool requestList);   // and close unless it comes
    bool init(bool requestList);

private:
    void addHeading();
    void leave();
    void openShop();

    void onRoomList(const CReadNetData& packet);
    void onMemberCount(const CReadNetData& packet);
    void onRoomsAdded(const CReadNetData& packet);
    void showHall();
    void showRoom(const CReadNetData& packet);

    void onEntering(int roomId) { m_targetRoom = roomId; }
    void onEntriesUsedUp();
    void onEntryBought();

    RefPtr<HallRecord> m_record;
    RoomCopyHall* m_hall = nullptr;   // null before the list, and in a room
    WeakPtr<Node> m_room;
    int m_targetRoom = 0;   // that the player tries to enter
    bool m_buying = false;
    PendingReply m_purchase;
};

// Follow a link or an invitation into a room; nothing while the rooms or the arena are open.
void addRoomCopy(int roomId);
void joinRoomCopy(int roomId);   // whether or not the feature is open to the player
