#pragma once

#include "game/tables/ItemTables.h"
#include "ui/BlacksmithShop/parts/SlotGroup.h"

// What taking things apart would bring: a box for each kind, with the sum or a question mark.
class ExplodeTipPanel : public Node, public IItemFrameListener
{
public:
    static ExplodeTipPanel* create();
    bool init() override;

    void clearPanel();
    void addPanelTipInfo(const std::vector<ConsumeItem>& yields, bool known, int factor);

    void onClick(ItemFrame* frame) override;

private:
    struct Box
    {
        ItemBox* slot;
        bool known = true;
    };
    Box* findBox(int itemId);   // that shows it, or else an empty one; null when all are taken

    std::vector<Box> m_boxes;
};

// Four slots for pieces of equipment that are to be taken apart.
class ExplodeFrame : public SlotGroup
{
public:
    bool init(WorkGrid* grid);

    int64_t getMoney() const;
    bool havePurpleEquipment() const;
    std::string writeExplodeStr() const;   // as the request names what lies here
    void refereshDecomposesItems(ExplodeTipPanel* preview) const;
    void doExplodeEffect();
};

// The same for materials, of which the player says how many.
class ExplodePropFrame : public ExplodeFrame
{
private:
    void take(ItemFrame* offered, WorkSlot* slot) override;
    void add(BlacksmithPropData stack, WorkSlot* slot);
};
