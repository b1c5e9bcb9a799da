/*
 * Builds a box around a scroll view and keeps it beside a given point, within the screen. Whatever
 * changes the box's size, its content size or its background, places it anew. showScrollTip puts a
 * whole tip together: it caps the size, then sets the view, the content and the frame in that
 * order, as the frame has to have the last word on the box's size.
 */
#include "ui/widgets/lists/ScrollBox.h"

#include "common/nodes/Screen.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/WindowScene.h"

namespace
{
constexpr float Gap = 20;   // between the point and the box
constexpr int ViewZ = 128;

// On the upper side of the point, or on the lower one where the screen ends.
float placeBeside(float point, float length, float screen)
{
    // On a screen of 1000, a length of 300 at point 900 would end at 1220, so it goes to 900 - 20
    // - 300 = 580. Where neither side has room, the box starts at 0.
    float place = point + Gap;
    return place + length > screen ? std::max(0.0f, point - Gap - length) : place;
}
}

ScrollBox* ScrollBox::create(Point point)
{
    return created(new ScrollBox, point);
}

bool ScrollBox::init(Point point)
{
    m_point = point;
    put(this, m_view = ScrollView::create()).z(ViewZ);
    takeTouches(0);
    return true;
}

void ScrollBox::adjustPosition()
{
    Size size = getContentSize();
    setPosition(
        placeBeside(m_point.x, size.width, getScreenWidth()),
        placeBeside(m_point.y, size.height, getScreenHeight()));
}

void ScrollBox::setContentSize(Size size)
{
    Layer::setContentSize(size);
    m_view->setViewSize(size);
    showTop();
    adjustPosition();
}

void ScrollBox::setBackGround(Node* node)
{
    if (m_background) m_background->removeFromParent();
    m_background = node;
    if (!node) return;
    // The base method is called on purpose: the override would also stretch the view to the size
    // of the background.
    Layer::setContentSize(node->getContentSize());
    put(this, node).center();
    adjustPosition();
}

void ScrollBox::setBoxContainer(Node* content)
{
    if (m_content) m_content->removeFromParent();
    put(m_view, m_content = content).anchor(0, 0);
    showTop();
}

// A small content stands at the upper left.
void ScrollBox::showTop()
{
    Size view = m_view->getViewSize(), content = m_content ? m_content->getContentSize() : Size{};
    // The scrolled area is at least as large as the view. A content 100 high in a view of 400 gets
    // a room of 400 and stands at 300, so that it touches the upper edge.
    Size room{std::max(view.width, content.width), std::max(view.height, content.height)};
    m_view->setContentSize(room);
    if (m_content) m_content->setPosition(0, room.height - content.height);
    // Heights count from the bottom, so the lowest offset is the one that shows the top.
    m_view->setContentOffset({0, m_view->getMinOffset().y});
}

void ScrollBox::setTouchPriority(int priority)
{
    Layer::setTouchPriority(priority);
    m_view->setTouchPriority(priority);
}

bool ScrollBox::touchBegan(Touch* touch)
{
    if (touch->isOn(this)) return true;
    // Closing takes the box out of its parent, which may end its life, so no member is used after
    // this.
    closeScrollBox();
    return false;
}

ScrollBox*
showScrollTip(Point point, Node* content, int touchPriority, Size margin, Size maxSize, Node* parent)
{
    if (!content) return nullptr;
    Size size = content->getContentSize();
    // A content of 360 by 900 with a limit of 360 by 400 is seen through 360 by 400, and margins
    // of 6 and 10 make the frame 372 by 420.
    if (maxSize.width > 0) size.width = std::min(size.width, maxSize.width);
    if (maxSize.height > 0) size.height = std::min(size.height, maxSize.height);

    ScrollBox* box = ScrollBox::create(point);
    box->setContentSize(size);
    box->setBoxContainer(content);
    box->setBackGround(
        gen9Sprite("tips/9SpriteTIPS.png", {size.width + 2 * margin.width, size.height + 2 * margin.height}));
    // The frame is larger by a margin on both sides, so moving the view by one margin centres it.
    box->setContainerExtOffset(margin.width, margin.height);
    box->setScrollDirection(ScrollView::Vertical);
    box->setTouchPriority(touchPriority);
    return put(parent ? parent : windowScene(), box);
}
