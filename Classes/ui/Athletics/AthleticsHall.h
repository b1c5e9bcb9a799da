#pragma once

#include "ui/Athletics/ArenaRecords.h"
#include "ui/Copy/rooms/RoomHall.h"

// The hall of the arena's rooms that wait for players.
class AthleticsHall : public RoomHall
{
public:
    static AthleticsHall* create(const GetArenaRoom& list);
    bool init(const GetArenaRoom& list);

    void show(const GetArenaRoom& list);

private:
    void fillCard(Node* card, int roomId) override;
    void enter(int roomId) override;
    void joinAny() override;
    void createRoom() override;

    GetArenaRoom m_list;
};

void enterArenaRoom(int roomId);
