#pragma once

#include "ui/BlacksmithShop/parts/WorkGrids.h"

#include <array>

class Label;

// A hole of a piece of equipment: locked, open, or with a jewel. A box beside it says which.
class InlayJewelItem : public WorkSlot
{
public:
    static InlayJewelItem* create(Handler<> tapOnLock);
    bool init(Handler<> tapOnLock);

    bool isLock() const { return m_locked; }   // unused
    bool isFree() const { return !m_locked && isEmpty(); }

    void lockHole(bool withText);
    void openHole();
    void addItem(int jewelId, int equipItemId);

private:
    void setLocked(bool locked, const std::string& description);
    void describe(const std::string& description);

    Node* m_padlock = nullptr;
    Label* m_description = nullptr;
    bool m_locked = false;
};

// The holes of a piece of equipment, one under another. It opens them, and sets and removes the jewels of a
// grid, after the checks and questions that go with that.
class InlayJewelFrame : public Node
{
public:
    static constexpr int Holes = 4;

    static InlayJewelFrame* create(BlacksmithPropScrollFrame* jewels);
    bool init(BlacksmithPropScrollFrame* jewels);

    void initHoleWithEquipItem(ITEM_ATTRIBUTE* equipment);   // null locks them all

private:
    // Holes count from 1.
    InlayJewelItem* getHole(int hole) const { return m_holes[hole - 1]; }
    int findFreeHole(std::optional<Point> drop) const;   // 0 when there is none
    bool hasJewelLike(int jewelId) const;
    bool isJewelLevelTooHigh(int jewelId) const;   // and tells the player so

    void toOpenHole(int hole);
    void toInlayJewel(ItemFrame* jewel, std::optional<Point> drop);
    void toRemoveJewel(int hole);

    std::array<InlayJewelItem*, Holes> m_holes{};
    WeakPtr<ITEM_ATTRIBUTE> m_equipment;
};
