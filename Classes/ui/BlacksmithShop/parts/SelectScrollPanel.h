#pragma once

#include "ui/BlacksmithShop/parts/BlacksmithPropData.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/items/ItemFrame.h"

class ItemGrid;

// Lets the player choose one of some items. A tap selects it and shows its tooltip; the button under the
// grid, the tooltip's button and a double tap choose it, and close the panel:
//
//     auto* panel = open(SelectScrollPanel::create({this, &StrongPanel::onChosen}));
//     panel->addItems(findEquipment());
class SelectScrollPanel : public DialogFrame, public IItemFrameListener
{
public:
    static SelectScrollPanel* create(Handler<ItemFrame*> chosen, Node* extra = nullptr);   // under the button
    bool init(Handler<ItemFrame*> chosen, Node* extra);

    void addItems(const std::vector<ITEM_ATTRIBUTE*>& items);
    void addStacks(const Stacks& stacks);   // as StackFrames
    ItemGrid* getGrid() const { return m_grid; }
    Node* getPutInButton() const { return m_putIn; }

    void onTouched(ItemFrame* frame) override;
    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame*) override { putInNotify(); }

private:
    void add(ItemFrame* frame);
    void putInNotify();

    ItemGrid* m_grid = nullptr;
    Node* m_putIn = nullptr;
    WeakPtr<ItemFrame> m_selected;
    Handler<ItemFrame*> m_chosen;
};
