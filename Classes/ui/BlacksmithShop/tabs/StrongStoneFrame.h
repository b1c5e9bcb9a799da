#pragma once

#include "ui/BlacksmithShop/parts/SlotGroup.h"

// Six slots in a ring, for one enhancement stone each.
class StrongStoneFrame : public SlotGroup
{
public:
    static StrongStoneFrame* create(WorkGrid* picker);
    bool init(WorkGrid* picker);

    std::vector<int> getStoneList() const;   // their item ids, clockwise from the top
    std::string getStoneStr() const;         // "id,bound#id,bound"; unused

private:
    void take(ItemFrame* offered, WorkSlot* slot) override;
    void dropOnGrid(WorkSlot* slot, Point) override { giveBack(slot); }
};
