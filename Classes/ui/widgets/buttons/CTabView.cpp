/*
 * Finds its tabs among its children and keeps one of them open. A touch only marks a tab as
 * selected; the release opens it through activeCurrentItem, which hides the old page and activates
 * the new tab. Tabs and page size must be set before alignItemsHorizontally, which uses both.
 */
#include "ui/widgets/buttons/CTabView.h"

#include "ui/widgets/touch/UITouchable.h"

CTabView* CTabView::create()
{
    return created(new CTabView);
}

bool CTabView::init()
{
    takeTouches(0);
    return Layer::init();
}

std::vector<CTabItemSprite*> CTabView::getTabs()
{
    std::vector<CTabItemSprite*> tabs;
    for (Node* child : getChildren())
        if (auto* tab = dynamic_cast<CTabItemSprite*>(child)) tabs.push_back(tab);
    return tabs;
}

void CTabView::alignItemsHorizontally(float padding)
{
    auto tabs = getTabs();
    float x = 0;
    for (CTabItemSprite* tab : tabs)
    {
        // Tabs 100 wide with a padding of 5 stand at x 0, 105 and 210, their lower edges at the
        // top of the page.
        tab->setPosition(x, m_pageSize.height);
        x += tab->boundingBox().width + padding;
    }
    if (!tabs.empty()) activeCurrentItem(tabs.front());
}

void CTabView::activeCurrentItem(CTabItemSprite* item)
{
    if (!item || !item->isEnabled()) return;
    if (m_open && m_open != item) m_open->inactivate();
    m_open = item;
    // Must follow the change of m_open, since with no touched tab the open one is drawn selected.
    touchItem(nullptr);
    item->activate();
}

// The touched tab looks selected, or when there is none the open one.
void CTabView::touchItem(CTabItemSprite* item)
{
    m_touched = item;
    for (CTabItemSprite* tab : getTabs()) tab->setSelected(tab == (item ? item : m_open.get()));
}

CTabItemSprite* CTabView::itemForTouch(const Touch* touch)
{
    for (CTabItemSprite* tab : getTabs())
        if (tab->isEnabled() && isHit(tab, touch)) return tab;
    return nullptr;
}

bool CTabView::touchBegan(Touch* touch)
{
    touchItem(itemForTouch(touch));
    // Touches beside the enabled tabs are left to others.
    return bool(m_touched);
}

void CTabView::touchMoved(Touch* touch)
{
    if (CTabItemSprite* item = itemForTouch(touch)) touchItem(item);   // the last one stays touched
}

void CTabView::touchEnded(Touch* touch)
{
    // A finger released off the tabs still opens the last one it touched.
    activeCurrentItem(m_touched.get());
}

void CTabView::touchCancelled(Touch* touch)
{
    touchItem(nullptr);
}
