/*
 * Lays pages side by side in a container and moves that container to bring one into sight. A touch
 * drags it, and its end picks the page and lets the container slide there, after which settle
 * hides the other pages. Pages stay hidden at rest, and drawing is clipped only while they slide.
 * The icons are redrawn whenever the index changes, and their row lifts the pages by its height.
 */
#include "ui/widgets/lists/UIGPageView.h"

#include "engine/actions/Actions.h"
#include "engine/scene/View.h"

namespace
{
constexpr float FlickSeconds = 0.4f, FlickDistance = 50;
}

UIGPageView* UIGPageView::create(Size pageSize)
{
    return created(new UIGPageView, pageSize);
}

bool UIGPageView::init(Size pageSize)
{
    setContentSize(pageSize);
    put(this, m_icons = Node::create());
    put(this, m_container = Node::create()).size(pageSize.width, pageSize.height);
    return true;
}

Point UIGPageView::getPlace(int page) const
{
    // The container goes left as the index grows: page 2 at a width of 300 needs -600. The height
    // is kept, as the icons have set it.
    return {-float(page) * getContentSize().width, m_container->getPositionY()};
}

void UIGPageView::addPage(Node* page)
{
    if (!page) return;
    int index = getPageCount();
    Size size = getContentSize();
    put(m_container, page).anchor(0, 0).size(size.width, size.height).at(index * size.width, 0);
    page->setVisible(index == 0);
    // This must come before addIcon, which compares the page with the index to choose its picture.
    if (index == 0) m_index = 0;
    addIcon(index);
}

Node* UIGPageView::getPage(int index) const
{
    return index >= 0 && index < getPageCount() ? m_container->getChildren()[index].get() : nullptr;
}

void UIGPageView::setIndexIcon(Sprite* selected, Sprite* normal)
{
    if (!selected && !normal) return;
    m_selectedIcon = selected ? selected : normal;
    m_normalIcon = normal ? normal : selected;
    m_icons->removeAllChildren();
    // addIcon appends at the row's present width, so the row has to start from nothing again.
    m_icons->setContentSize({});
    for (int i = 0; i < getPageCount(); ++i) addIcon(i);
}

void UIGPageView::setTurning(float distance, float settleSeconds)
{
    m_turnDistance = distance;
    m_settleSeconds = settleSeconds;
}

void UIGPageView::addIcon(int page)
{
    if (!m_normalIcon) return;
    Size row = m_icons->getContentSize();
    Sprite* icon = put(m_icons, Sprite::create()).anchor(0, 0.5f).at(row.width, 0).tag(page);
    icon->setPictureOf(page == m_index ? m_selectedIcon : m_normalIcon);
    row = {row.width + icon->getContentSize().width, std::max(row.height, icon->getContentSize().height)};
    m_icons->setContentSize(row);
    // Centres the row below the pages. Three icons of 20 by 20 under a page of 300 make a row of
    // 60, which stands at x = 120 and y = 10, and the container rises to 20.
    m_icons->setPosition((getContentSize().width - row.width) / 2, row.height / 2);
    m_container->setPositionY(row.height);
}

void UIGPageView::selectPage(int index)
{
    // A turn past either end changes nothing here, and the container then slides back to the page
    // it came from.
    if (index < 0 || index >= getPageCount()) return;
    m_index = index;
    for (Node* icon : m_icons->getChildren())
        static_cast<Sprite*>(icon)->setPictureOf(icon->getTag() == index ? m_selectedIcon : m_normalIcon);
}

void UIGPageView::jumpToPage(int index)
{
    if (!getPage(index)) return;
    selectPage(index);
    // A slide still under way would pull the container off its new place.
    m_container->stopAllActions();
    m_container->setPosition(getPlace(index));
    settle();
}

void UIGPageView::settle()
{
    for (int i = 0; i < getPageCount(); ++i) getPage(i)->setVisible(i == m_index);
    m_sliding = false;
}

bool UIGPageView::onTouchBegan(Touch* touch)
{
    m_startX = m_lastX = toNodeSpace(touch).x;
    m_slow = false;
    // One still pending from the last touch would call this one slow too early.
    unschedule(&UIGPageView::beSlow);
    scheduleOnce(&UIGPageView::beSlow, FlickSeconds);
    return true;
}

bool UIGPageView::onTouchMoved(Touch* touch)
{
    Point finger = toNodeSpace(touch);
    Size size = getContentSize();
    // Outside the page the container waits and m_lastX stays, so it catches up in one step when
    // the finger returns.
    if (Rect{0, 0, size.width, size.height}.contains(finger))
    {
        m_container->setPositionX(m_container->getPositionX() + finger.x - m_lastX);
        m_lastX = finger.x;
    }
    // At rest the neighbours are hidden, so they must be shown before they are dragged into sight.
    // At either end one of them is missing.
    for (int neighbour : {m_index - 1, m_index + 1})
        if (Node* page = getPage(neighbour)) page->setVisible(true);
    m_sliding = true;
    return true;
}

bool UIGPageView::onTouchEnded(Touch* touch)
{
    // Suppressed moves count as no way at all, so the page slides back.
    float way = View::get().areMovesSuppressed() ? 0 : toNodeSpace(touch).x - m_startX;
    // On a page 300 wide, 60 points to the left turn to the next page within 0.4 s, but not later,
    // when more than 150 are needed. A distance that was set replaces both limits.
    float enough = m_turnDistance > 0 ? m_turnDistance : m_slow ? getContentSize().width / 2 : FlickDistance;
    if (std::abs(way) > enough) selectPage(m_index + (way < 0 ? 1 : -1));
    m_container->stopAllActions();
    // Settling has to wait for the end of the slide, or the page that leaves would vanish at once.
    m_container->runAction(act::sequence(
        {act::moveTo(m_settleSeconds, getPlace(m_index)), act::call(this, &UIGPageView::settle)}));
    return true;
}

void UIGPageView::visit()
{
    // At rest there is nothing to cut off, as the other pages are hidden.
    if (!m_sliding) return UIObject::visit();
    Size size = getContentSize();
    // The icons are drawn within the same clip, so their row's height is added to that of the
    // page.
    Rect shown = getWorldTransform().box({0, 0, size.width, size.height + m_icons->getContentSize().height});
    Renderer::get().pushClip(View::get().toPixels(shown));
    UIObject::visit();
    Renderer::get().popClip();
}
