/*
 * Draws a bar with a movable lump and keeps both in step with the view. Before each drawing, visit
 * calls follow, which reads the view's heights and offset, calls layOut if a height has changed,
 * and moves the lump. A drag goes the other way: touchMoved sets the view's offset alone, and the
 * lump comes after it at the next visit. The view is held weakly, so once it is gone the bar stays
 * as it last stood.
 */
#include "ui/widgets/lists/UIScrollBar.h"

#include "engine/scene/NineSlice.h"

namespace
{
constexpr float Width = 20, MiddleX = Width / 2;
constexpr float MinEndHeight = 20, MinEndsShown = 8;   // of the lump, beside its grip
constexpr float TouchMargin = 5, LeaveMargin = 20;     // beside the lump

// The state picks the word by its number, so the words must keep the order of TouchState: "lump",
// Pressed and "02" give ScrollBar/lump_select_02.png.
std::string picture(const std::string& part, int state, const std::string& number)
{
    const char* const states[] = {"normal", "select", "unable"};
    return "ScrollBar/" + part + "_" + states[state] + "_" + number + ".png";
}
}

UIScrollBar* UIScrollBar::create(ScrollView* view)
{
    return created(new UIScrollBar, view);
}

bool UIScrollBar::init(ScrollView* view)
{
    if (!view || view->getDirection() != ScrollView::Vertical) return false;
    m_view = view;
    m_middle = NineSlice::create(picture("bar", Normal, "02"));
    m_lowerCap = Sprite::create(picture("bar", Normal, "01"));
    m_upperCap = Sprite::create(picture("bar", Normal, "01"));
    m_lowerEnd = NineSlice::create(picture("lump", Normal, "03"));
    m_upperEnd = NineSlice::create(picture("lump", Normal, "01"));
    m_grip = Sprite::create(picture("lump", Normal, "02"));
    if (!m_middle || !m_lowerCap || !m_upperCap || !m_lowerEnd || !m_upperEnd || !m_grip) return false;

    for (Sprite* part : {m_middle, m_lowerCap, m_upperCap}) put(this, part).anchor(0.5f, 0);
    m_lowerCap->setFlipY(true);
    put(this, m_lump = Node::create());
    for (Sprite* part : {m_lowerEnd, m_upperEnd, m_grip}) put(m_lump, part).anchor(0.5f, 0);
    setPosition(view->boundingBox().right(), view->boundingBox().y);
    takeTouches(0);
    follow();
    return true;
}

void UIScrollBar::setState(TouchState state)
{
    m_state = state;
    // A press changes the caps and the lump, while the middle keeps its normal picture.
    m_middle->setFrame(SpriteFrame::create(picture("bar", state == Pressed ? Normal : state, "02")));
    for (Sprite* cap : {m_lowerCap, m_upperCap})
        cap->setFrame(SpriteFrame::create(picture("bar", state, "01")));
    m_lowerEnd->setFrame(SpriteFrame::create(picture("lump", state, "03")));
    m_upperEnd->setFrame(SpriteFrame::create(picture("lump", state, "01")));
    m_grip->setFrame(SpriteFrame::create(picture("lump", state, "02")));
    layOut();
}

void UIScrollBar::layOut()
{
    setContentSize({Width, m_viewHeight});
    const float cap = m_lowerCap->getContentSize().height, room = m_viewHeight - 2 * cap;
    m_lowerCap->setPosition(MiddleX, 0);
    m_middle->setPosition(MiddleX, cap);
    m_middle->setContentSize({m_middle->getContentSize().width, room});
    m_upperCap->setPosition(MiddleX, cap + room);

    const float grip = m_grip->getContentSize().height;
    // A view of 300 over a content of 900 gives a lump of 100. The minimum for the grip is applied
    // last and wins over the room, so in a very low view the lump can be higher than the room; the
    // way is then 0.
    float lump = m_contentHeight > 0 ? m_viewHeight * m_viewHeight / m_contentHeight : room;
    lump = std::max(std::min(lump, room), grip + MinEndsShown);
    m_way = std::max(0.0f, room - lump);
    // With a grip of 30 and a lump of 38, each end is 20 high instead of 4, and the two overlap
    // behind the grip.
    const float end = std::max(MinEndHeight, (lump - grip) / 2);
    m_lump->setContentSize({Width, lump});
    m_grip->setPosition(MiddleX, (lump - grip) / 2);
    m_lowerEnd->setPosition(MiddleX, 0);
    m_upperEnd->setPosition(MiddleX, lump - end);
    for (Sprite* part : {m_lowerEnd, m_upperEnd}) part->setContentSize({part->getContentSize().width, end});
}

float UIScrollBar::getPlace(const ScrollView* view)
{
    float low = view->getMinOffset().y;
    // The offset goes from low at the upper end to 0 at the lower one: with a low of -600, an
    // offset of -150 gives 0.25. Content without a way to scroll counts as standing at its upper
    // end.
    return low < 0 ? std::clamp(view->getContentOffset().y / low, 0.0f, 1.0f) : 1;
}

void UIScrollBar::follow()
{
    ScrollView* view = m_view.get();
    if (!view) return;
    setTouchPriority(view->getTouchPriority() - Lead);
    float viewHeight = view->getViewSize().height, contentHeight = view->getContentSize().height;
    if (viewHeight != m_viewHeight || contentHeight != m_contentHeight)
    {
        m_viewHeight = viewHeight;
        m_contentHeight = contentHeight;
        layOut();
    }
    m_lump->setPosition(0, m_lowerCap->getContentSize().height + m_way * getPlace(view));
}

void UIScrollBar::visit()
{
    follow();
    Layer::visit();
}

bool UIScrollBar::touchBegan(Touch* touch)
{
    Rect lump = m_lump->boundingBox();
    Rect area{-TouchMargin, lump.y - TouchMargin, Width + 2 * TouchMargin, lump.height + 2 * TouchMargin};
    if (m_state != Normal || !isShown() || !area.contains(toNodeSpace(touch)) ||
        !ScrollView::leavesTouchTo(this, touch))
        return false;
    setState(Pressed);
    return true;
}

void UIScrollBar::touchMoved(Touch* touch)
{
    ScrollView* view = m_view.get();
    if (m_state != Pressed || !view) return;
    Point finger = toNodeSpace(touch);
    // The state is no longer Pressed then, so later moves of this touch do nothing, even back on
    // the lump.
    if (finger.x < -LeaveMargin || finger.x > Width + LeaveMargin) return setState(Normal);
    if (m_way <= 0) return;
    // The lump's middle goes to the finger: at 150, with a lump of 100, a cap of 10 and a way of
    // 180, its bottom comes to 90, which sets half of the lowest offset.
    float lumpBottom = finger.y - m_lump->getContentSize().height / 2 - m_lowerCap->getContentSize().height;
    view->setContentOffset({0, view->getMinOffset().y * std::clamp(lumpBottom / m_way, 0.0f, 1.0f)});
}
