#pragma once

#include "game/actors/FSMMachine.h"

class Actor;
class Avatar;

// The states of players and monsters. Towers and the world boss number theirs differently.
namespace StateId
{
enum : int
{
    Death = 6,
    Idle,
    Walk,
    Attack,
    Hurt,
};
}

// A state of an actor, which outlives it.
class BaseState : public FSMState
{
public:
    BaseState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
        : FSMState(id, machine),
          m_actor(actor),
          m_avatar(avatar)
    {}

    Actor* getActor() const { return m_actor; }
    Avatar* getAvatar() const { return m_avatar; }

private:
    Actor* const m_actor;
    Avatar* const m_avatar;
};
