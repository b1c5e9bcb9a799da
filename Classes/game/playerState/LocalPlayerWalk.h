#pragma once

#include "game/playerState/BaseState.h"

#include <list>

class CallAction;
class Node;
class Npc;

// The local hero walks along a path and tells the server. What he was told stays until he is told otherwise.
class LocalPlayerWalk : public BaseState
{
public:
    enum Message : int
    {
        SetPath = 0,       // a std::list<Point>
        SetNpc = 1,        // an Npc, to whom he finds the way and talks
        SetCallback = 2,   // a CallAction for the end of the walk, or null
    };

    LocalPlayerWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);
    ~LocalPlayerWalk() override;

    Point getTargetPoint() const;   // where the path ends

    void onMessage(int message, void* data) override;
    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;
    void onExit() override;

private:
    void _onSetPointList(const std::list<Point>& path);
    void _onSetTargerNpc(Npc* npc);
    void createCursor();
    bool _updateMoveTo(Point target, float seconds);
    void takeNextLeg();
    void arrive();

    std::list<Point> m_path;   // what is left of it
    bool m_reportsStop = false;
    WeakPtr<Npc> m_npc;
    RefPtr<CallAction> m_done;
    WeakPtr<Node> m_cursor;
};
