#pragma once

#include "game/playerState/BaseState.h"

#include <deque>

struct SynchTargetMove;
struct UnsynchTargetMove;

// Another player walks through the points that the server names, and hurries when he would be late.
class PlayerWalk : public BaseState
{
public:
    PlayerWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);

    void setUnsynchMove(const UnsynchTargetMove& move);
    void setSynchMove(const SynchTargetMove& move);
    void takeOver(const PlayerWalk& former) { m_queue = former.m_queue; }

    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;
    void onExit() override;

private:
    struct SynchPoint
    {
        Point place;
        int direction;   // that he faces if he stays there
        bool stop;
        double time;   // on the server's clock, when he is there; 0: any time
    };

    float distanceTo(const SynchPoint& point) const;
    float speedFor(const SynchPoint& point) const;

    std::deque<SynchPoint> m_queue;
    int m_direction = 0;   // of the last point that he headed for
};
