#pragma once

#include "game/actors/Avatar.h"
#include "game/playerState/BaseState.h"

#include <list>

// A monster stands.
class MonsterIdle : public BaseState
{
public:
    MonsterIdle(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);

    void onEnter() override;
};

// A monster walks along the path that it was sent last.
class MonsterWalk : public BaseState
{
public:
    MonsterWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);

    void setPath(std::list<Point> path) { m_path = std::move(path); }
    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;

private:
    void walkFacing(Avatar::EDirection direction);

    std::list<Point> m_path;   // what is left of it
};
