/*
 * Slows the scheduler's clock and zooms the map in on a point for as long as the node is in a
 * scene. Entering sets both and leaving resets them, so removal from outside ends the effect as
 * well.
 */
#include "game/scene/TimeSlowly.h"

#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"

TimeSlowly* TimeSlowly::create(float delay, float timeScale, float zoom, Point focus)
{
    return created(new TimeSlowly(delay, timeScale, zoom, focus));
}

TimeSlowly::TimeSlowly(float delay, float timeScale, float zoom, Point focus)
    : m_delay(delay),
      m_timeScale(timeScale),
      m_zoom(zoom),
      m_focus(focus)
{}

void TimeSlowly::onEnter()
{
    Node::onEnter();
    Scheduler::get().setTimeScale(m_timeScale);
    scheduleOnce(&TimeSlowly::DelayTimeOver, m_delay);

    m_map = Map::getRunningInstance();
    if (!m_map) return;
    m_map->setIgnoreAnchorForPosition(true);
    m_map->adjustViewTo(m_focus);
    m_map->setScrollable(false);
    // The zoom grows from the edge nearer to the focus: on a map 2000 wide, 700 anchors left and
    // 1300 right.
    m_map->setAnchorPoint({m_focus.x <= m_map->getMapWidth() / 2 ? 0.f : 1.f, 0});
    m_map->setScale(m_zoom);
}

void TimeSlowly::onExit()
{
    if (m_map)   // by now another one may be running
    {
        m_map->setScale(1);
        m_map->setAnchorPoint({0, 0});
        m_map->setScrollable(true);
        m_map->setIgnoreAnchorForPosition(false);
    }
    Scheduler::get().setTimeScale(1);
    Node::onExit();
}

void TimeSlowly::DelayTimeOver()
{
    GameMediator::getInstance()->showCopyResult();
    removeFromParent();
}
