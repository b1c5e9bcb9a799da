#pragma once

#include "engine/scene/Node.h"

// The local hero's figure on a map in a window, where it walks from place to place.
class UIPlayer : public Node
{
public:
    static UIPlayer* create();   // null outside the scenes

    // The call comes at the arrival, and never when another walk replaces this one.
    void move(Point target, Handler<> onArrival = {}) { move(std::vector{target}, std::move(onArrival)); }
    void move(const std::vector<Point>& path, Handler<> onArrival = {});
};
