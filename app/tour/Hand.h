#pragma once

#include "app/tour/Frames.h"
#include "engine/base/Geometry.h"

#include <map>

// A tour's fingers, at places in the world. Each gesture takes its frames.
class Hand
{
public:
    explicit Hand(Frames& frames) : m_frames(frames) {}

    // Waits as a player would, and then finds the place again: a moment where the last tap was, to read what
    // has come up there, until he can have seen what has just opened or moved, and up to 3 s while the game
    // shows that it waits for a reply.
    Point read(const std::function<Point()>& find);
    void tap(Point place);
    void doubleTap(Point place);
    void drag(Point from, Point to, double seconds);

    void press(int finger, Point place);
    void slide(int finger, Point place);
    void release(int finger);

private:
    Frames& m_frames;
    std::map<int, Point> m_fingers;   // that are down
    Point m_lastTap;
    int m_lastTapStep = 0;
};
