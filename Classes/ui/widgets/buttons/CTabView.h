#pragma once

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Layer.h"
#include "ui/widgets/buttons/CTabItemSprite.h"

// Unused.
// Tabs, one of which is open and shows its page. A tab's click handler is called each time it is opened.
//
//     CTabView* tabs = put(this, CTabView::create()).at(38, 82).priority(-3);
//     put(tabs, CTabItemSprite::create(normal, selected, goodsList)).click(this, &StorePanel::onGoods);
//     put(tabs, CTabItemSprite::create(normal2, selected2, soldList)).click(this, &StorePanel::onSold);
//     tabs->setTabContentSize(goodsList->getContentSize());
//     tabs->alignItemsHorizontally();
class CTabView : public Layer
{
public:
    static CTabView* create();
    bool init() override;

    void setTabContentSize(Size size) { m_pageSize = size; }   // unused
    void alignItemsHorizontally(float padding = 5);   // in a row on top of the pages; opens the first tab
    void activeCurrentItem(CTabItemSprite* item);     // opens it

    // Unused. The priority holds until it registers anew.
    void setHandlerPriority(int priority) { TouchDispatcher::get().setPriority(this, priority); }

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    std::vector<CTabItemSprite*> getTabs();
    CTabItemSprite* itemForTouch(const Touch* touch);
    void touchItem(CTabItemSprite* item);

    Size m_pageSize;
    WeakPtr<CTabItemSprite> m_open, m_touched;
};
