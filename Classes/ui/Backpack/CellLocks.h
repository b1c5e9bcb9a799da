#pragma once

#include "engine/scene/Node.h"
#include "ui/Backpack/LockFrameHelper.h"
#include "ui/Backpack/StorageRules.h"

class ItemGrid;
class LockFrame;

// Covers the cells of a grid that are not open yet, follows their waiting time, and has them opened. It lives
// as a child of the grid.
class CellLocks : public Node
{
public:
    static CellLocks* create(ItemGrid* grid, const StorageRules& rules);
    bool init(ItemGrid* grid, const StorageRules& rules);

    bool isLocked(int position) const { return m_covers.contains(position); }
    void setTouchPriority(int priority);
    void onTidied();   // covers those in which an item lay

    const StorageRules& getRules() const { return *m_rules; }
    LockFrameHelper getHelper() const;   // for this moment

private:
    void coverCells();   // but for those in which an item lies
    void cover(int position);
    LockFrame* getCover(int position) const;   // null for an open cell

    void requestTime();
    void onLockTime(const CReadNetData& packet);
    void onTap(int position, LockFrame* cover);
    void onSelectLockClose(int position);
    void onUnselectLockClose();
    void sendOpenGrid(int position);
    void onUnlocked(const CReadNetData& packet);

    ItemGrid* m_grid = nullptr;
    const StorageRules* m_rules = nullptr;
    std::map<int, LockFrame*> m_covers;   // by position
    LockTime m_lockTime;
    int m_touchPriority = 0;
};
