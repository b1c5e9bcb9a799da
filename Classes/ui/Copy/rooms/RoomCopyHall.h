#pragma once

#include "ui/Copy/rooms/HallRecord.h"
#include "ui/Copy/rooms/RoomHall.h"

class GameWindow;

// The hall of the rooms in which players gather for a dungeon.
class RoomCopyHall : public RoomHall
{
public:
    static RoomCopyHall* create(GameWindow* hub, HallRecord* record);
    bool init(GameWindow* hub, HallRecord* record);

    void refresh();   // the record has changed

private:
    void fillCard(Node* card, int roomId) override;
    void enter(int roomId) override;
    void joinAny() override;
    void createRoom() override;

    GameWindow* m_hub = nullptr;
    RefPtr<HallRecord> m_record;
};
