#pragma once

#include "app/tour/Frames.h"
#include "engine/base/Geometry.h"

#include <map>

// A tour's fingers, at places in the world. Each gesture takes its frames.
class Hand
{
public:
    explicit Hand(Frames& frames) : m_frames(frames) {}

    void tap(Point place);
    // At the place of the last tap it waits a moment, as a player who reads what has come up there.
    void tap(const std::function<Point()>& find);
    void doubleTap(Point place);
    void drag(Point from, Point to, double seconds);

    void press(int finger, Point place);
    void slide(int finger, Point place);
    void release(int finger);

private:
    Frames& m_frames;
    std::map<int, Point> m_fingers;   // that are down
    Point m_lastTap;
    int64_t m_lastTapTicks = 0;
};
