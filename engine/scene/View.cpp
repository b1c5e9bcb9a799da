#include "engine/scene/View.h"

#include "engine/input/TouchDispatcher.h"

View& View::get()
{
    static auto& view = *new View;
    return view;
}

void View::setFrameSize(float width, float height)
{
    m_frame = {width, height};
}

void View::setDesignSize(float width, float height, Policy policy)
{
    m_design = {width, height};
    m_policy = policy;
}

Rect View::getViewport() const
{
    return {0, 0, m_frame.width, m_frame.height};
}

Rect View::toPixels(const Rect& world) const
{
    float x = m_frame.width / m_design.width, y = m_frame.height / m_design.height;
    return {world.x * x, world.y * y, world.width * x, world.height * y};
}

Point View::toWorld(Point pixel) const
{
    return {
        pixel.x * m_design.width / m_frame.width,
        m_design.height - pixel.y * m_design.height / m_frame.height};
}

void View::touchBegan(int finger, Point pixel)
{
    TouchDispatcher::get().begin(finger, toWorld(pixel));
}

void View::touchMoved(int finger, Point pixel)
{
    if (!m_movesSuppressed) TouchDispatcher::get().move(finger, toWorld(pixel));
}

void View::touchEnded(int finger, Point pixel)
{
    TouchDispatcher::get().end(finger, toWorld(pixel));
}

void View::touchCancelled(int finger, Point pixel)
{
    TouchDispatcher::get().cancel(finger, toWorld(pixel));
}
