#pragma once

#include "ui/BlacksmithShop/parts/BlacksmithPropData.h"
#include "ui/Tooltip/TooltipTypes.h"
#include "ui/widgets/items/ItemBox.h"

// The icon of a stack, or of a part of it.
class StackFrame : public ItemFrame
{
public:
    static StackFrame* create(const BlacksmithPropData& stack);   // null without a picture

    static BlacksmithPropData stackOf(const ItemFrame* frame);   // another icon counts as unbound

private:
    int m_bind = 0;
};

Point getDropPoint(const ItemFrame* frame);   // in the world, at the end of a drag

// A slot for what the smith works on. A tap on its item shows the tooltip; the tooltip's button and a double
// tap ask to take it out. Its place is that of its middle.
class WorkSlot : public ItemBox, public IItemFrameListener
{
public:
    static constexpr const char *Plain = "PublicResource/ItemBox/ItemSlot.png",
                                *Ornate = "BlacksmithShop/ItemFrame.png";

    static WorkSlot* create(const char* picture = Plain);
    bool init(const char* picture);

    void setItem(ItemFrame* frame);   // null empties it
    bool isEmpty() const { return !getItemFrame(); }
    ITEM_ATTRIBUTE* getEquipment() const;   // null when it holds none
    BlacksmithPropData getStack() const;    // all 0 when it is empty
    bool isContainPoint(Point inWorld) const;

    void setTakeOut(Handler<WorkSlot*> takeOut) { m_takeOut = std::move(takeOut); }
    // The point is where its item was dropped.
    void setDragOut(Handler<WorkSlot*, Point> dragOut) { m_dragOut = std::move(dragOut); }
    void setObjectClickSpecial(Handler<ItemFrame*> click) { m_click = std::move(click); }   // for the tooltip
    TipTargetHandles getTakeOutButtons();

    // From now on its items take no touch. The handler gets the taps on the slot, also while it is empty.
    void setTap(Handler<> tap);

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame*) override { takeOut(); }
    void onDragEnd(ItemFrame* frame) override;

private:
    void takeOut();

    Handler<WorkSlot*> m_takeOut;
    Handler<WorkSlot*, Point> m_dragOut;
    Handler<ItemFrame*> m_click;
    bool m_itemsTakeTouches = true;
};
