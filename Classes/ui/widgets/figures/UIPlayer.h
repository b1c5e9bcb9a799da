#pragma once

#include "engine/scene/Node.h"

#include <deque>

class Avatar;

// The local hero's figure on a map in a window, where it walks from place to place. It faces the first point
// of a path all the way.
class UIPlayer : public Node
{
public:
    static UIPlayer* create();   // null outside the scenes
    static UIPlayer* create(const std::vector<int>& parts);
    bool init(const std::vector<int>& parts);

    // The call comes at the arrival, and never when another walk replaces this one.
    void move(Point target, Handler<> onArrival = {}) { move(std::vector{target}, std::move(onArrival)); }
    void move(const std::vector<Point>& path, Handler<> onArrival = {});
    void setCallBack(Handler<> onArrival) { m_onArrival = std::move(onArrival); }

    void onEnter() override;
    void update(float seconds) override;

private:
    Avatar* m_avatar = nullptr;
    std::deque<Point> m_path;
    Handler<> m_onArrival;
};
