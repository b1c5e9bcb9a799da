/*
 * Fills in the actions that RoomView leaves open with the requests of a dungeon room, and feeds
 * the messages about members back into the view.
 */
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
    void onJoined(const CReadNetData& packet);
    void onStatus(const CReadNetData& packet);

    void start() override;
    void sayReady(bool ready) override;
    void kick(int playerId) override;
    void invite() override;
    void leave() override;
    void close() override;
    void onDetailsBack() override;
    void showDetail();

    int m_copyId = 0;
    // The card now shown; showDetail removes it before putting a new one.
    Node* m_detail = nullptr;
    RoomEntries* m_entries = nullptr;
};
