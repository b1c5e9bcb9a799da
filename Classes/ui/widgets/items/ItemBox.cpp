/*
 * Holds at most one icon in the middle of a slot picture. Each setter stores its value and passes
 * it on to the present icon, and resetItemFrame() applies all stored values to a new one, so
 * setters may be called before or after the icon comes. A new setting needs its field, its setter
 * and a line in resetItemFrame().
 */
#include "ui/widgets/items/ItemBox.h"

#include "ui/widgets/Looks.h"

ItemBox* ItemBox::create()
{
    return created(new ItemBox);
}

ItemBox* ItemBox::create(int itemId, int count)
{
    ItemBox* box = create();
    box->resetItemFrame(itemId, count);
    return box;
}

ItemBox* ItemBox::create(ITEM_ATTRIBUTE* item)
{
    ItemBox* box = create();
    box->resetItemFrame(item);
    return box;
}

bool ItemBox::init()
{
    setAnchorPoint({0.5f, 0.5f});
    Sprite* slot = orRoom(Sprite::create("PublicResource/ItemBox/ItemSlot.png"), {84, 84});
    setContentSize(slot->getContentSize());
    put(this, slot).center();
    return true;
}

void ItemBox::resetItemFrame(ItemFrame* frame)
{
    // The old icon goes even if null is passed, which is how the slot is emptied.
    removeItemFrame();
    if (!frame) return;
    m_frame = put(this, frame).center();
    setTouchPriority(m_touchPriority);
    setLevelTouchPriority(m_levelPriority);
    setListener(m_listener.get());
    setEnableDrag(m_dragEnabled);
    setTapsAtOnce(m_tapsAtOnce);
    setEnableVIPIcon(m_vip);
}

void ItemBox::removeItemFrame()
{
    // m_frame is cleared first, so it never points to a removed icon.
    if (ItemFrame* old = std::exchange(m_frame, nullptr)) old->removeFromParent();
}

Point ItemBox::getIconCorner() const
{
    // A slot of 84 with an icon of 64 gives (84 - 64) / 2 = 10. An empty slot counts as filled to
    // its edges and gives {0, 0}.
    const Size slot = getContentSize(), icon = m_frame ? m_frame->getContentSize() : slot;
    return {(slot.width - icon.width) / 2, (slot.height - icon.height) / 2};
}

RefPtr<ItemFrame> ItemBox::takeItemFrame()
{
    // The reference is taken before the parent lets go of the icon, which keeps it alive for the
    // caller. From an empty slot the result is null.
    RefPtr<ItemFrame> frame = std::exchange(m_frame, nullptr);
    if (frame) frame->removeFromParent(false);
    return frame;
}

void ItemBox::setTouchPriority(int priority)
{
    m_touchPriority = priority;
    if (m_frame) m_frame->setTouchPriority(priority);
}

void ItemBox::setLevelTouchPriority(int priority)
{
    m_levelPriority = priority;
    if (m_frame) m_frame->setLevelTouchPriority(priority);
}

void ItemBox::setListener(IItemFrameListener* listener)
{
    m_listener = listener;
    if (m_frame) m_frame->setListener(listener);
}

void ItemBox::setEnableDrag(bool enable)
{
    m_dragEnabled = enable;
    if (m_frame) m_frame->setEnableDrag(enable);
}

void ItemBox::setTapsAtOnce(bool atOnce)
{
    m_tapsAtOnce = atOnce;
    if (m_frame) m_frame->setTapsAtOnce(atOnce);
}

void ItemBox::setEnableVIPIcon(bool shown)
{
    m_vip = shown;
    if (m_frame) m_frame->setEnableVIPIcon(shown);
}
