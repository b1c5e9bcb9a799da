#pragma once

#include "ui/BlacksmithShop/parts/WorkSlot.h"
#include "ui/widgets/items/ItemGrid.h"

#include <optional>

// A grid that feeds work slots. Its icons can be dragged to other cells; one that is tapped, or dropped
// outside, is offered to whoever has asked for that.
class WorkGrid : public ItemGrid, public IItemFrameListener
{
public:
    using Offer = Handler<ItemFrame*, std::optional<Point>>;   // with the point of a drop

    bool init(int rows, int columns);

    void setOffer(Offer offer) { m_offer = std::move(offer); }
    bool isContainPoint(Point inWorld) const;

    // A slot shows an icon of its own for what it has got from here, and tells when it comes and goes.
    virtual void lend(const ItemFrame* copy) = 0;
    virtual void takeBack(const ItemFrame* copy, int position = None) = 0;   // and move it to that cell

    void onClick(ItemFrame* frame) override { onDoubleClick(frame); }
    void onDoubleClick(ItemFrame* frame) override { m_offer(frame, std::nullopt); }
    void onDragEnd(ItemFrame* frame) override;

private:
    Offer m_offer;
};

// Pieces of equipment, the worn ones with a tick. One that lies in a slot stays in its cell, in grey.
class BlacksmithEquipScrollFrame : public WorkGrid
{
public:
    static BlacksmithEquipScrollFrame* create(int rows, int columns);
    bool init(int rows, int columns);

    void addItems(const std::vector<ITEM_ATTRIBUTE*>& items);
    void doubleClickItem(int playerItemId);   // nothing when it isn't here, or is in use

    void lend(const ItemFrame* copy) override;
    void takeBack(const ItemFrame* copy, int position) override;
    int findOriginal(const ItemFrame* copy) const;

private:
    void showTicks();
    Node* findTick(int position) const;   // null when there is none
};

// Stacks, each less what the slots hold of it. One of which nothing is left has no cell.
class BlacksmithPropScrollFrame : public WorkGrid
{
public:
    static BlacksmithPropScrollFrame* create(int rows, int columns);

    void setStack(const BlacksmithPropData& stack);   // as the player has it now
    void addStacks(const Stacks& stacks);
    void spend(const BlacksmithPropData& lent);   // which won't come back

    // A tap shows the tooltip, and only its button or a double tap offers the stack.
    void showTooltips();

    void lend(const ItemFrame* copy) override;
    void takeBack(const ItemFrame* copy, int position) override;
    void onClick(ItemFrame* frame) override;

private:
    int findStack(const BlacksmithPropData& stack) const;
    void change(const BlacksmithPropData& stack, int moreOwned, int moreLent);

    Stacks m_owned, m_lent;
    bool m_showsTooltips = false;
};
