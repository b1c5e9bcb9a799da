#pragma once

#include "engine/scene/Node.h"
#include "ui/Copy/rooms/HallRecord.h"

class Label;

// How often the player may still enter a room's dungeon today, with a button that buys one more entry.
class RoomEntries : public Node
{
public:
    // With so many purchases for a dungeon of which the hall has no counts.
    static RoomEntries* create(HallRecord* hall, int usualPurchases);
    bool init(HallRecord* hall, int usualPurchases);

    void setDungeon(int copyId);
    void showAddButton();   // whether or not anything can be bought

private:
    int getPurchasesLeft() const;
    void showCounts();
    void onBought();

    RefPtr<HallRecord> m_hall;
    int m_usualPurchases = 0, m_copyId = 0;
    Label* m_count = nullptr;
    Node* m_add = nullptr;
};
