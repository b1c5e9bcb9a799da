#pragma once

#include "engine/widgets/ScrollView.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/lists/ScrollMenuItem.h"

class ScrollMenuNotify
{
public:
    virtual ~ScrollMenuNotify() = default;
    virtual void onTouchScrollMenuItem(ScrollMenuItem* item) = 0;
    virtual void onClickLeftScroll() = 0;
    virtual void onClickRightScroll() = 0;
};

// Unused.
// A strip of items, one of which is selected: a tab bar. It can be dragged, and scrolled by an arrow at each
// end. The first item that is added is selected at once.
class ScrollMenu : public Node, public ScrollMenuItemNotify, public ScrollViewDelegate
{
public:
    static ScrollMenu* create();
    bool init() override;

    void appendItem(ScrollMenuItem* item);
    ScrollMenuItem* getItemByIndex(int index) const;   // null when there is none
    void setViewSizeByItemNumber(int count);           // 3, until it is told
    void setItemGap(float gap) { m_fItemGap = gap; }   // unused
    void setTouchPriority(int priority);
    void setEnableScroll(bool enabled) { m_pScrollView->setDragEnabled(enabled); }   // unused
    void setScrollButtonVisible(bool visible);
    void scrollToIndex(int index);
    void setNotify(ScrollMenuNotify* notify) { m_pNotify = notify; }   // unused

    void onSelectItem(ScrollMenuItem* item) override;
    void onUnselectItem(ScrollMenuItem* item) override {}
    void notifyTouchItem(ScrollMenuItem* item) override;
    void scrollViewDidScroll(ScrollView* view) override { refershScrollButton(); }

private:
    float getStep() const { return m_itemSize.width + m_fItemGap; }
    void refershScrollButton();
    void __leftScrollMenu();   // the content goes left
    void __rightScrollMenu();

    ScrollView* m_pScrollView = nullptr;
    UIMenuItem *m_pLeftButton = nullptr, *m_pRightButton = nullptr;
    std::vector<ScrollMenuItem*> m_items;
    ScrollMenuItem* m_pSelectedItem = nullptr;
    Size m_itemSize;   // of the first one
    int m_nVisibleItems = 3;
    float m_fItemGap = 12;
    bool m_bShowScrollButtons = true;
    WeakPtr<ScrollMenuNotify> m_pNotify;
};
