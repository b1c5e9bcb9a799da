#pragma once

#include "ui/Copy/rooms/HallRecord.h"
#include "ui/widgets/frames/DialogFrame.h"

class RoomEntries;
struct GameCopyData;

// The dungeons of the rooms, on two maps. The player makes a room for one of them, or sweeps it.
class RoomCopyCreate : public DialogFrame
{
public:
    static RoomCopyCreate* create(GameWindow* hub, HallRecord* hall);
    bool init(GameWindow* hub, HallRecord* hall);

private:
    void addTabs();
    void addButtons();
    void onTab(int area);
    void showArea(int area);
    void addDungeon(const GameCopyData& dungeon, int slot);
    void choose(int slot);
    void createRoom();
    void sweep();

    GameWindow* m_hub = nullptr;
    RefPtr<HallRecord> m_hall;
    int m_area = 0, m_copyId = 0;

    Rect m_map, m_side;
    Node *m_dungeons = nullptr, *m_chosenFrame = nullptr, *m_detail = nullptr;
    RoomEntries* m_entries = nullptr;
};
