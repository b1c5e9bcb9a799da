#pragma once

#include "ui/widgets/items/ItemFrame.h"

// A slot for one item. What is set here holds for every icon that comes into it.
class ItemBox : public Node
{
public:
    static ItemBox* create();
    static ItemBox* create(int itemId, int count);
    static ItemBox* create(ITEM_ATTRIBUTE* item);
    bool init() override;

    void resetItemFrame(ItemFrame* frame);   // null leaves it empty
    void resetItemFrame(int itemId, int count) { resetItemFrame(ItemFrame::create(itemId, count)); }
    void resetItemFrame(ITEM_ATTRIBUTE* item) { resetItemFrame(ItemFrame::create(item)); }
    void removeItemFrame();
    RefPtr<ItemFrame> takeItemFrame();                    // alive, for another slot
    ItemFrame* getItemFrame() const { return m_frame; }   // null when it is empty
    Point getIconCorner() const;                          // its lower left one

    void setTouchPriority(int priority);
    void setLevelTouchPriority(int priority);
    void setListener(IItemFrameListener* listener);
    void setEnableDrag(bool enable);
    void setTapsAtOnce(bool atOnce);   // see UIDragButton
    void setEnableVIPIcon(bool shown);

private:
    ItemFrame* m_frame = nullptr;
    int m_touchPriority = 0, m_levelPriority = 0;
    bool m_dragEnabled = true, m_tapsAtOnce = false, m_vip = false;
    WeakPtr<IItemFrameListener> m_listener;
};
