#include "engine/widgets/ScrollView.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Rest.h"
#include "engine/scene/View.h"

namespace
{
constexpr float DragDistance = 10;     // after which a finger scrolls
constexpr float TapDistance = 20;      // a finger that scrolls nothing and goes no further taps
constexpr float CreepSpeed = 100;      // a list that glides no faster seems to rest
constexpr float FlickSpeed = 250;      // on one that glides faster nobody can aim at a button
constexpr float TrailSeconds = 0.1f;   // over which the speed of a flick is measured

constexpr float Point::*Axes[] = {&Point::x, &Point::y};

constexpr float Stiffness = 3;   // beyond an end the content goes only a third of the finger's way

// How far a place has passed an end of its range.
float beyondEnd(float place, float low)
{
    return place - std::clamp(place, low, 0.0f);
}

float dragged(float place, float way, float low)
{
    float finger = place + beyondEnd(place, low) * (Stiffness - 1) + way;
    return finger - beyondEnd(finger, low) * (1 - 1 / Stiffness);
}

// Slows down by friction within the range; beyond it a spring pulls back to the end. True at rest.
bool glided(float& place, float& speed, float low, float seconds)
{
    constexpr float Friction = 2, Spring = 12, Step = 1 / 480.0f, RestSpeed = 30;
    float way = 0;   // summed up apart: a place in a long list is too large a number for such small steps
    for (; seconds > 0; seconds -= Step)
    {
        float step = std::min(seconds, Step), beyond = beyondEnd(place + way, low);
        speed -= (beyond == 0 ? Friction * speed : Spring * (Spring * beyond + 2 * speed)) * step;
        way += speed * step;
    }
    place += way;
    float beyond = beyondEnd(place, low);
    if (std::abs(speed) > RestSpeed || std::abs(beyond) > 0.5f) return false;
    place -= beyond;
    speed = 0;
    return true;
}
}

ScrollView* ScrollView::create(Size viewSize, Node* container)
{
    return created(new ScrollView, viewSize, container);
}

ScrollView::ScrollView()
{
    takeTouches(0, false);
}

bool ScrollView::init(Size viewSize, Node* container)
{
    setViewSize(viewSize);
    setContainer(container ? container : Node::create());
    return true;
}

void ScrollView::setViewSize(Size size)
{
    Node::setContentSize(size);
}

void ScrollView::setContentSize(Size size)
{
    if (Node* container = getContainer()) container->setContentSize(size);
}

const Size& ScrollView::getContentSize() const
{
    Node* container = getContainer();
    return container ? container->getContentSize() : Node::getContentSize();
}

Rect ScrollView::boundingBox() const
{
    return getTransform().box({0, 0, getViewSize().width, getViewSize().height});
}

Rect ScrollView::getWorldRect() const
{
    return getWorldTransform().box({0, 0, getViewSize().width, getViewSize().height});
}

void ScrollView::setContainer(Node* container)
{
    RefPtr<Node> held = container;
    Node* old = getContainer();
    if (old == container) return;
    if (old) removeChild(old, false);   // it may be shown again
    m_container = container;
    if (!container) return;
    container->removeFromParent(false);
    container->setIgnoreAnchorForPosition(false);
    container->setAnchorPoint({0, 0});
    Layer::addChild(container, container->getZOrder(), container->getTag());
}

// Null also when somebody has removed the container from the view.
Node* ScrollView::getContainer() const
{
    return m_container && m_container->getParent() == this ? m_container.get() : nullptr;
}

void ScrollView::addChild(Node* child, int zOrder, int tag)
{
    if (!getContainer()) setContainer(Node::create());
    getContainer()->addChild(child, zOrder, tag);
}

Point ScrollView::getContentOffset() const
{
    Node* container = getContainer();
    return container ? container->getPosition() : Point{};
}

Point ScrollView::getMinOffset() const
{
    return {getViewSize().width - getContentSize().width, getViewSize().height - getContentSize().height};
}

// The end of the way on each axis, which begins at 0; 0 also where nothing scrolls.
Point ScrollView::getEnd() const
{
    Point low = getMinOffset();
    return {
        m_direction == Vertical ? 0 : std::min(0.0f, low.x),
        m_direction == Horizontal ? 0 : std::min(0.0f, low.y)};
}

void ScrollView::setContentOffset(Point offset)
{
    m_gliding = false;
    m_left = 0;
    moveTo(offset);
}

void ScrollView::scrollTo(Point offset, float seconds)
{
    if (seconds <= 0) return setContentOffset(offset);
    m_touch = nullptr;   // takes it out of the finger's hand
    m_dragging = m_gliding = false;
    m_from = getContentOffset();
    m_to = offset;
    m_duration = m_left = seconds;
    schedule(&ScrollView::advance);
}

void ScrollView::moveTo(Point offset)
{
    Node* container = getContainer();
    if (!container || container->getPosition() == offset) return;
    container->setPosition(offset);
    didScroll();
}

void ScrollView::didScroll()
{
    ScrollViewDelegate* delegate = m_delegate.get();
    if (!delegate) return;
    CallGuard guard(delegate);
    delegate->scrollViewDidScroll(this);
}

void ScrollView::advance(float seconds)
{
    if (m_touch)
        m_trail.push_back({toNodeSpace(m_touch.get()), seconds});
    else if (m_dragging)
        letGo();   // the touch is over, and this view wasn't told

    if (m_left > 0)
    {
        m_left = std::max(0.0f, m_left - seconds);
        float left = m_left / m_duration;
        moveTo(m_to + (m_from - m_to) * (left * left));
    }
    else if (m_gliding)
    {
        Point offset = getContentOffset(), end = getEnd();
        m_gliding = false;
        for (auto axis : Axes)
            if (end.*axis < 0 && !glided(offset.*axis, m_speed.*axis, end.*axis, seconds)) m_gliding = true;
        moveTo(offset);
    }
    else if (!m_touch)
        unschedule(&ScrollView::advance);
}

void ScrollView::letGo()
{
    if (m_touch || m_dragging)   // back to the end that it may have passed
    {
        m_gliding = true;
        m_speed = {};
    }
    m_touch = nullptr;
    m_dragging = false;
}

Point ScrollView::getFingerSpeed()
{
    if (m_trail.empty()) return {};
    // On a slow phone a quick flick may have moved only since the last frame. That took it about as long as a
    // frame takes, or longer if the phone has been busy.
    if (m_finger != m_trail.back().finger)
        m_trail.push_back({m_finger, std::max(secondsSinceFrame(), m_trail.back().seconds)});
    std::size_t first = m_trail.size() - 1;
    float seconds = 0;
    while (first > 0 && seconds < TrailSeconds) seconds += m_trail[first--].seconds;
    return seconds > 0 ? (m_trail.back().finger - m_trail[first].finger) * (1 / seconds) : Point{};
}

void ScrollView::onExit()
{
    letGo();
    Layer::onExit();
}

bool ScrollView::showsPlace(const Node* node, Point place)
{
    while ((node = node->getParent()))
        if (auto* view = dynamic_cast<const ScrollView*>(node); view && !view->getWorldRect().contains(place))
            return false;
    return true;
}

bool ScrollView::leavesTouchTo(const Node* node, const Touch* touch)
{
    if (!showsPlace(node, touch->getLocation())) return false;
    for (node = node->getParent(); node; node = node->getParent())
    {
        auto* view = dynamic_cast<const ScrollView*>(node);
        if (!view) continue;
        bool scrolls = view->m_lastTouch == touch ? view->m_moved || view->m_stoppedSpeed > FlickSpeed
                                                  : view->getGlideSpeed() > FlickSpeed;
        if (scrolls || !view->isSettled(touch)) return false;
    }
    return true;
}

bool ScrollView::wasTapped() const
{
    return !m_moved && m_stoppedSpeed <= CreepSpeed;
}

bool ScrollView::touchBegan(Touch* touch)
{
    if (!isShown() || !getWorldRect().contains(touch->getLocation()) || !leavesTouchTo(this, touch))
        return false;
    if (m_touch) return true;   // one finger scrolls
    m_touch = m_lastTouch = touch;
    m_touchDown = touch->getLocation();
    m_finger = toNodeSpace(touch);
    m_trail.clear();
    m_moved = false;
    m_stoppedSpeed = getGlideSpeed();
    m_gliding = false;
    schedule(&ScrollView::advance);
    taken(touch);
    return true;
}

void ScrollView::touchMoved(Touch* touch)
{
    if (m_touch != touch) return;
    Point finger = toNodeSpace(touch), way = finger - m_finger, end = getEnd();
    for (auto axis : Axes)
        if (end.*axis == 0) way.*axis = 0;
    if (!m_dragging)
    {
        float length = distance(way, {});
        if (length <= DragDistance || !m_dragEnabled) return;
        m_dragging = m_moved = true;
        m_left = 0;
        way = way * (1 - DragDistance / length);   // the content starts gently
    }
    m_finger = finger;
    Point offset = getContentOffset();
    for (auto axis : Axes)
        if (end.*axis < 0) offset.*axis = dragged(offset.*axis, way.*axis, end.*axis);
    moveTo(offset);
}

void ScrollView::touchEnded(Touch* touch)
{
    if (m_touch != touch) return;
    if (!View::get().areMovesSuppressed()) touchMoved(touch);   // a quick flick's whole way may come now
    const bool isTap = wasTapped() && distance(touch->getLocation(), m_touchDown) <= TapDistance;
    Point speed = m_dragging ? getFingerSpeed() : Point{}, offset = getContentOffset(), end = getEnd();
    letGo();
    for (auto axis : Axes)   // beyond an end the spring starts from rest
        if (end.*axis < 0 && beyondEnd(offset.*axis, end.*axis) == 0) m_speed.*axis = speed.*axis;
    if (isTap) tapped(touch);
}

void ScrollView::touchCancelled(Touch* touch)
{
    if (m_touch == touch) letGo();
}

void ScrollView::visit()
{
    if (!Node::isVisible()) return;
    Renderer::get().pushClip(View::get().toPixels(getWorldRect()));
    Layer::visit();
    Renderer::get().popClip();
}
