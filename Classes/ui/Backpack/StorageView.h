#pragma once

#include "ui/Backpack/StorageRules.h"
#include "ui/Tooltip/TooltipTypes.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/touch/TouchLayer.h"

class CellLocks;
class ItemGrid;
class UIGButton;

// What the bag and the warehouse have in common: pages of cells with the player's items of one place. Each
// gesture becomes a request, and a cell changes only when the world tells of it.
class StorageView : public TouchLayer, public IItemFrameListener
{
public:
    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;
    void onDragBegin(ItemFrame* frame) override;
    void onDragEnd(ItemFrame* frame) override;

protected:
    static constexpr int Widgets = -2;   // their touch priority, beside that of the view

    bool init(const StorageRules& rules, const Rect& frame);
    ItemGrid* getGrid() const { return m_grid; }
    UIGButton* createTidyButton(int caption, Size size = {});
    void choose(Tooltip* tooltip);   // its item, as a double tap would, if that is still here

    virtual TOOLTIP_NOTIFY_TYPE getTooltipType() const = 0;
    virtual void tipButton(Tooltip* tooltip) { choose(tooltip); }
    virtual void onChosen(ITEM_ATTRIBUTE& item) = 0;
    virtual void onCellTaken() = 0;   // an item can't be shown, because another one lies there
    virtual void onItemsChanged() {}
    virtual void tidy();
    virtual void onTidied();

private:
    std::vector<ITEM_ATTRIBUTE*> getItems() const;
    void addItems();
    void addItem(ITEM_ATTRIBUTE* item);
    void onItemAdded(ITEM_ATTRIBUTE& item);
    void onItemRemoved(const ITEM_ATTRIBUTE& item);
    void onTidyButton(UIGButton* button);
    void onDroppedIn(const ITEM_COMMUNICATIONS& drop);
    void moveTo(const ITEM_ATTRIBUTE& item, Point inWorld);

    const StorageRules* m_rules = nullptr;
    ItemGrid* m_grid = nullptr;
    CellLocks* m_locks = nullptr;
};
