/*
 * Maps between the frame's pixels and the design area, and passes touches on in design points. The
 * frame must be set before setDesignSize, which derives all scales and offsets from it.
 * Scene::fitToView reads the view scale and offset, while toPixels and toWorld use the content's.
 * Touches run at once or wait in the main thread's queue, in order.
 */
#include "engine/scene/View.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Director.h"
#include "engine/scene/Rest.h"

#include <cstdio>

namespace
{
constexpr float LongFrame = 0.1f;

View* lastSet = nullptr;

// After a long frame touches wait until its time has passed: it would count for the timers that they begin,
// and a tap would end as if the finger had rested.
void deliver(std::function<void()> touch)
{
    if (secondsSinceFrame() <= LongFrame && !Director::get().isCatchingUp()) return touch();
    // The queue runs before the scheduler notes the new frame's start, so secondsSinceFrame still
    // counts the long frame. Hence the touch is called directly, and goes through deliver again
    // only while the director is catching up; it then waits for the next tick.
    runOnMainThread(
        [touch = std::move(touch)] { Director::get().isCatchingUp() ? deliver(touch) : touch(); });
}
}

View& View::get()
{
    static auto& view = *new View;
    return view;
}

View* View::Getlocal()
{
    return lastSet;
}

bool View::IsOpenViewExternMode()
{
    return get().m_extended;
}

float View::GetViewScale()
{
    return std::min(GetViewXScale(), GetViewYScale());
}

float View::GetViewXScale()
{
    return get().m_viewScale.x;
}

float View::GetViewYScale()
{
    return get().m_viewScale.y;
}

float View::GetXoffset()
{
    return get().m_viewOffset.x;
}

float View::GetYoffset()
{
    return get().m_viewOffset.y;
}

void View::SetViewScale(float x, float y)
{
    get().m_viewScale = {x, y};
}

void View::SetViewOffset(float x, float y)
{
    get().m_viewOffset = {x, y};
}

void View::SetPhoneScreenResolution(float width, float height)
{
    get().m_frame = {width, height};
}

void View::SetResourceResolution(float width, float height)
{
    get().m_design = {width, height};
}

void View::ViewExternModeInit(float width, float height, float designWidth, float designHeight)
{
    SetPhoneScreenResolution(width, height);
    SetResourceResolution(designWidth, designHeight);
    float x = width / designWidth, y = height / designHeight, scale = std::min(x, y);
    Size content{designWidth * scale, designHeight * scale};
    bool wide = x > y;
    Point offset = wide ? Point{(width - content.width) / 2, 0} : Point{0, (height - content.height) / 2};

    View& view = get();
    view.m_contentScale = scale;
    view.m_contentOffset = offset;
    view.m_extended = x != y;
    SetViewScale(x, y);
    SetViewOffset(offset.x, offset.y);
    if (!view.m_extended) return;

    bool small = width <= designWidth && height <= designHeight;
    view.m_policy = small ? ShowAll : NoBorder;
    if (!small)
    {
        // A frame of 1920 x 1080 and a design of 960 x 640 give x = 2, y = 1.6875 and an offset of
        // 150 pixels. The view scale becomes 1620 / 1920 = 0.84375 and the offset 75; times x they
        // are 1.6875 and 150 again.
        SetViewScale(wide ? content.width / width : 1, wide ? 1 : content.height / height);
        SetViewOffset(offset.x / x, offset.y / y);
    }
    std::printf(
        "view mode: %s\nframe size: %g x %g\ncontent size: %g x %g\ncontent scale: %g\n"
        "content offset: %g, %g\n",
        small ? "kResolutionShowAll" : "kResolutionNoBorder", width, height, content.width, content.height,
        scale, offset.x, offset.y);
}

void View::setDesignSize(float width, float height, Policy policy)
{
    // A zero size would be divided by, so the former mapping stays.
    if (width == 0 || height == 0) return;
    lastSet = this;
    // Holds only if frame and design have the same aspect; otherwise ViewExternModeInit chooses
    // the policy itself.
    m_policy = policy;
    ViewExternModeInit(m_frame.width, m_frame.height, width, height);
}

Rect View::getViewport() const
{
    Size size = m_extended && m_policy == ShowAll ? m_design : m_frame;
    return {0, 0, size.width, size.height};
}

Rect View::toPixels(const Rect& world) const
{
    float scale = m_contentScale;
    return {
        m_contentOffset.x + world.x * scale, m_contentOffset.y + world.y * scale, world.width * scale,
        world.height * scale};
}

Point View::toWorld(Point pixel) const
{
    // Pixels count from the top and design points from the bottom. With the numbers above, pixel
    // (960, 540) gives (480, 320), the middle of the design.
    Point fromTop = (pixel - m_contentOffset) * (1 / m_contentScale);
    return {fromTop.x, m_design.height - fromTop.y};
}

void View::touchBegan(int finger, Point pixel)
{
    // A touch that had to wait is dropped if the running scene has changed meanwhile, so it can't
    // press something in the new one.
    deliver([=, this, scene = WeakPtr(Director::get().getRunningScene())] {
        if (scene.get() == Director::get().getRunningScene())
            TouchDispatcher::get().begin(finger, toWorld(pixel));
    });
}

void View::touchMoved(int finger, Point pixel)
{
    deliver([=, this] {
        if (!m_movesSuppressed) TouchDispatcher::get().move(finger, toWorld(pixel));
    });
}

void View::touchEnded(int finger, Point pixel)
{
    deliver([=, this] { TouchDispatcher::get().end(finger, toWorld(pixel)); });
}

void View::touchCancelled(int finger, Point pixel)
{
    deliver([=, this] { TouchDispatcher::get().cancel(finger, toWorld(pixel)); });
}

void View::cancelTouches()
{
    TouchDispatcher::get().cancelAll();
    // The first call ends touches that have begun; this one queues behind any that still wait, and
    // ends those too.
    deliver([] { TouchDispatcher::get().cancelAll(); });
}
