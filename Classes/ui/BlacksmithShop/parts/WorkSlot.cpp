/*
 * Holds one icon and reports what the player wants done with it. Taking out and dragging out only
 * call the owner's handlers, so the icon stays until setItem replaces or removes it.
 */
#include "ui/BlacksmithShop/parts/WorkSlot.h"

#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemAttribute.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"

StackFrame* StackFrame::create(const BlacksmithPropData& stack)
{
    StackFrame* frame = created(new StackFrame, stack.itemId, stack.count);
    if (frame) frame->m_bind = stack.bind;
    return frame;
}

// The frame must not be null. A plain ItemFrame fails the cast and gets bind 0.
BlacksmithPropData StackFrame::stackOf(const ItemFrame* frame)
{
    const auto* stack = dynamic_cast<const StackFrame*>(frame);
    return {frame->getItemId(), frame->getItemCount(), stack ? stack->m_bind : 0};
}

Point getDropPoint(const ItemFrame* frame)
{
    return getNodeMidPoint(frame->getShadowSpr());
}

WorkSlot* WorkSlot::create(const char* picture)
{
    return created(new WorkSlot, picture);
}

bool WorkSlot::init(const char* picture)
{
    setAnchorPoint({0.5f, 0.5f});
    setListener(this);
    Sprite* background = orRoom(Sprite::create(picture), {128, 128});
    // The slot takes the size of its picture, and the tap area made in setTap copies that size.
    setContentSize(background->getContentSize());
    put(this, background).center().z(-2);
    return true;
}

// The touch setting is applied to an icon as it comes in, so setTap must be called before this; an
// icon already in the slot would keep its touches.
void WorkSlot::setItem(ItemFrame* frame)
{
    resetItemFrame(frame);
    if (frame) frame->setEnableTouch(m_itemsTakeTouches);
}

ITEM_ATTRIBUTE* WorkSlot::getEquipment() const
{
    return isEmpty() ? nullptr : getItemFrame()->getItemAttribute();
}

BlacksmithPropData WorkSlot::getStack() const
{
    return isEmpty() ? BlacksmithPropData{} : StackFrame::stackOf(getItemFrame());
}

bool WorkSlot::isContainPoint(Point inWorld) const
{
    return getViewRect(this).contains(inWorld);
}

void WorkSlot::setTap(Handler<> tap)
{
    m_itemsTakeTouches = false;
    Node* area = Node::create();
    area->setContentSize(getContentSize());
    put(this, UIGButton::create(area)).center().click(this, [=] { tap(); });
}

TipTargetHandles WorkSlot::getTakeOutButtons()
{
    return everyButton({this, &WorkSlot::takeOut});
}

void WorkSlot::takeOut()
{
    if (!isEmpty()) m_takeOut(this);
}

// A handler set for clicks replaces the tooltip altogether; it can get the same buttons from
// getTakeOutButtons.
void WorkSlot::onClick(ItemFrame* frame)
{
    if (m_click)
        m_click(frame);
    else
        ShowTooltip(frame, TOOLTIP_NOTIFY_TAKE_OUT, getTakeOutButtons());
}

// A drop within the slot changes nothing and isn't reported.
void WorkSlot::onDragEnd(ItemFrame* frame)
{
    if (const Point drop = getDropPoint(frame); !isContainPoint(drop)) m_dragOut(this, drop);
}
