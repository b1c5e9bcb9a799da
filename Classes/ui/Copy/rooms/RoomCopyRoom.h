#pragma once

#include "ui/Copy/rooms/HallRecord.h"
#include "ui/Copy/rooms/RoomView.h"

class CReadNetData;
class RoomEntries;

// The room in which players gather for a dungeon.
class RoomCopyRoom : public RoomView
{
public:
    static RoomCopyRoom* create(HallRecord* hall, const CReadNetData& members);
    bool init(HallRecord* hall, const CReadNetData& members);

private:
    void onJoined(int, void* packet);
    void onStatus(int, void* packet);
    void onLeft(int, void* packet);

    void start() override;
    void sayReady(bool ready) override;
    void kick(int playerId) override;
    void invite() override;
    void leave() override;
    void close() override;
    void onDetailsBack() override;
    void showDetail();

    int m_copyId = 0;
    Node* m_detail = nullptr;
    RoomEntries* m_entries = nullptr;
};
