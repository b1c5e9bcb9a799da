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
    LocalPlayerWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);
    ~LocalPlayerWalk() override;

    Point getTargetPoint() const;   // where the path ends; unused

    void setPath(const std::list<Point>& path);
    void setNpc(Npc* npc);                                  // to whom he finds the way and talks
    void setCallback(CallAction* done) { m_done = done; }   // for the end of the walk, or null

    void takeOver(const LocalPlayerWalk& former);

    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;
    void onExit() override;

private:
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
