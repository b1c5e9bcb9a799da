/*
 * Lines up tabs in a horizontal scroll view and keeps one of them selected. Positions follow from
 * a step, the first item's width plus the gap, which sets the view's width and where the arrows
 * stop. A tab reports its selection through ScrollMenuItemNotify, and the menu then deselects the
 * one before. Each scroll of the view comes back through the delegate and updates the arrows.
 */
#include "ui/widgets/lists/ScrollMenu.h"

#include "engine/scene/Sprite.h"
#include "engine/widgets/Menu.h"

namespace
{
constexpr float ButtonMargin = 17;

Sprite* arrow(const std::string& file, bool toTheRight)
{
    Sprite* sprite = Sprite::create(file);
    if (sprite) sprite->setFlipX(toTheRight);
    return sprite;
}
}

ScrollMenu* ScrollMenu::create()
{
    return created(new ScrollMenu);
}

bool ScrollMenu::init()
{
    setAnchorPoint({0.5f, 0.5f});
    setIgnoreAnchorForPosition(true);
    put(this, m_pScrollView = ScrollView::create({200, 200}));
    m_pScrollView->setDirection(ScrollView::Horizontal);
    m_pScrollView->setDelegate(this);
    setContentSize(m_pScrollView->getViewSize());

    auto button = [this](bool right, auto scroll) {
        return UIMenuItem::create(
            arrow("commonNormalTabCut.png", right), arrow("commonSelectedTabCut.png", right), {this, scroll});
    };
    // The methods are named after the way the content moves, so the arrow on the left gets the one
    // that moves it right.
    m_pLeftButton = button(false, &ScrollMenu::__rightScrollMenu);
    m_pRightButton = button(true, &ScrollMenu::__leftScrollMenu);
    put(this, Menu::create({m_pLeftButton, m_pRightButton})).at(0, 0);
    m_pLeftButton->setAnchorPoint({0, 0});
    m_pRightButton->setAnchorPoint({0, 0});
    m_pLeftButton->setPosition(-m_pLeftButton->getContentSize().width - ButtonMargin, 0);
    m_pRightButton->setPosition(ButtonMargin, 0);
    refershScrollButton();
    return true;
}

void ScrollMenu::setViewSizeByItemNumber(int count)
{
    if (count <= 0) return;
    m_nVisibleItems = count;
    // The gap after the last visible item is left out: 3 items of 100 with a gap of 12 need 3 *
    // 112 - 12 = 324.
    m_pScrollView->setViewSize({count * getStep() - m_fItemGap, m_itemSize.height});
    setContentSize(m_pScrollView->getViewSize());
    m_pRightButton->setPositionX(getContentSize().width + ButtonMargin);
}

void ScrollMenu::appendItem(ScrollMenuItem* item)
{
    if (!item) return;
    // This must come before the selection below, which reaches the menu through the notifier.
    item->setNotifier(this);
    float x = 0;
    if (!m_items.empty())
        x = m_items.back()->getPositionX() + m_items.back()->getContentSize().width + m_fItemGap;
    m_items.push_back(item);
    put(m_pScrollView, item).at(x, 0);
    // The first item gives the step and the height of the menu, which the content size below
    // relies on.
    if (m_items.size() == 1)
    {
        m_itemSize = item->getContentSize();
        setViewSizeByItemNumber(m_nVisibleItems);
    }
    m_pScrollView->setContentSize({x + item->getContentSize().width, getContentSize().height});
    refershScrollButton();
    // The item's own handlers must be set before it is appended, or they miss this first
    // selection.
    if (m_items.size() == 1) item->setIsSelect(true);
}

ScrollMenuItem* ScrollMenu::getItemByIndex(int index) const
{
    return index >= 0 && index < int(m_items.size()) ? m_items[index] : nullptr;
}

void ScrollMenu::setTouchPriority(int priority)
{
    m_pScrollView->setTouchPriority(priority);
    // Reaches the items added so far; one appended later keeps its own priority.
    for (ScrollMenuItem* item : m_items) item->setTouchPriority(priority);
}

void ScrollMenu::setScrollButtonVisible(bool visible)
{
    m_bShowScrollButtons = visible;
    refershScrollButton();
}

void ScrollMenu::refershScrollButton()
{
    float x = m_pScrollView->getContentOffset().x;
    bool atStart = x >= 0, atEnd = !atStart && x <= m_pScrollView->getMinOffset().x;
    m_pLeftButton->setVisible(m_bShowScrollButtons && !atStart);
    m_pRightButton->setVisible(m_bShowScrollButtons && !atEnd);
}

void ScrollMenu::__leftScrollMenu()
{
    float x = m_pScrollView->getContentOffset().x;
    if (x <= m_pScrollView->getMinOffset().x) return;
    call(m_pNotify, &ScrollMenuNotify::onClickLeftScroll);
    // Goes to the next whole step. With a step of 112 and an offset of -150, 150 / 112 + 1 is cut
    // to 2, which gives -224.
    m_pScrollView->scrollTo({-std::trunc(-x / getStep() + 1) * getStep(), 0});
}

void ScrollMenu::__rightScrollMenu()
{
    float x = m_pScrollView->getContentOffset().x;
    if (x >= 0) return;
    call(m_pNotify, &ScrollMenuNotify::onClickRightScroll);
    // Goes back to the start of a step: from -150 to -112. The 1 that is added makes an offset
    // right on a step go one further back, as from -224, where 223 / 112 is cut to 1.
    m_pScrollView->scrollTo({-std::trunc(-(x + 1) / getStep()) * getStep(), 0});
}

void ScrollMenu::scrollToIndex(int index)
{
    // The furthest way the content can go, or 0 when it fits the view. An index near the end stops
    // there, and the last item stays at the edge.
    float end = std::max(0.0f, -m_pScrollView->getMinOffset().x);
    m_pScrollView->scrollTo({-std::min(index * getStep(), end), 0});
}

void ScrollMenu::onSelectItem(ScrollMenuItem* item)
{
    // The new item is recorded first, so the old one's handlers already run with the new selection
    // in place.
    ScrollMenuItem* old = std::exchange(m_pSelectedItem, item);
    // A tab that was disabled while selected loses its mark without notice here, so when it is
    // selected again it can be both old and new. It must not be deselected then.
    if (old && old != item) old->setIsSelect(false);
}

void ScrollMenu::notifyTouchItem(ScrollMenuItem* item)
{
    call(m_pNotify, &ScrollMenuNotify::onTouchScrollMenuItem, item);
}
