#pragma once

#include "engine/base/Handler.h"
#include "ui/Copy/rooms/RoomRecords.h"

class CReadNetData;

// The open rooms and the player's entries, which all windows of the room dungeons share. The server's lists
// replace what it holds, so the windows look a dungeon up whenever they need it. An entry that is bought is
// booked here before they hear of it.
class HallRecord : public Object, public GetCopyRoomList
{
public:
    static HallRecord* create();
    bool init();

    // Null when there is none.
    MuiltyCopyInfo* findCounts(int copyId);
    const CopyRoom* findRoom(int roomId) const;

    int getDungeonOf(int roomId) const;   // 0 when it is not known
    int getEntriesLeft(int copyId);

    // Names the price of one more entry, and buys it if the player agrees. The handler hears of that.
    void offerEntry(int copyId, int purchasesLeft, Handler<> ordered = {});

private:
    void onBought(const CReadNetData& packet);
};

void enterRoom(int roomId);
