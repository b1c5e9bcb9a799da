#pragma once

#include "ui/BlacksmithShop/parts/WorkGrids.h"

// Work slots that take what a grid offers, give it back, and swap it among themselves. A tap in the grid
// fills the first empty one; where there is only one, it takes the place of what lies there.
//
//     m_slots = put(this, SlotGroup::create(grid));
//     m_slots->addSlot({128, 301});
//     m_slots->setChange({this, &XilianAgainPanel::showItem});
class SlotGroup : public Node
{
public:
    static SlotGroup* create(WorkGrid* grid);
    bool init(WorkGrid* grid);

    WorkSlot* addSlot(Point middle, const char* picture = WorkSlot::Plain);
    void setChange(Handler<> change) { m_change = std::move(change); }   // follows whatever comes or goes
    void setLocked(bool locked) { m_locked = locked; }                   // the player can change nothing

    const std::vector<WorkSlot*>& getSlots() const { return m_slots; }
    std::vector<WorkSlot*> getFilledSlots() const;
    bool isEmpty() const { return getFilledSlots().empty(); }

    void giveBack(WorkSlot* slot, int position = ItemGrid::None);
    void giveAllBack();

protected:
    // The slot is null when there is none for it.
    virtual void take(ItemFrame* offered, WorkSlot* slot);
    virtual void swap(WorkSlot* dragged, WorkSlot* other);
    virtual void dropOnGrid(WorkSlot* slot, Point drop);

    void fill(WorkSlot* slot, ItemFrame* copy);   // passes over null

private:
    WorkSlot* findSlot(std::optional<Point> drop) const;
    void onOffer(ItemFrame* offered, std::optional<Point> drop);
    void onTakeOut(WorkSlot* slot);
    void onDragOut(WorkSlot* slot, Point drop);

    WorkGrid* m_grid = nullptr;   // of the same window
    std::vector<WorkSlot*> m_slots;
    Handler<> m_change;
    bool m_locked = false;
};
