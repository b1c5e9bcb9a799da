#pragma once

#include "engine/scene/Node.h"

class Map;

// The slow motion in which a dungeon's last boss falls. It lasts while this node is in the scene, and then
// lets the result show.
class TimeSlowly : public Node
{
public:
    static constexpr int Tag = 141;   // in the scene

    // The delay passes on the slowed clock; the focus is a point of the map.
    static TimeSlowly* create(float delay, float timeScale, float zoom, Point focus);

    void onEnter() override;
    void onExit() override;

private:
    TimeSlowly(float delay, float timeScale, float zoom, Point focus);
    void DelayTimeOver();

    const float m_delay, m_timeScale, m_zoom;
    const Point m_focus;
    WeakPtr<Map> m_map;
};
