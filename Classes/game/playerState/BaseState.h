#pragma once

#include "engine/base/Geometry.h"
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
    static constexpr float HalfAFrame = 0.00835f;   // a wait of no more seconds than this is skipped

    BaseState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
        : FSMState(id, machine),
          m_actor(actor),
          m_avatar(avatar)
    {}

    Actor* getActor() const { return m_actor; }
    Avatar* getAvatar() const { return m_avatar; }

    // Both false between the scenes.
    static bool isInBattle();
    static bool isWalkable(Point place);

    void noteIfWalkable(Point& lastWalkable) const;   // the actor's place
    void reportStop() const;                          // the server hears that it stands there

protected:
    void finish();                // ends this state, if it still is the current one
    void walkOn(int direction);   // plays the walk without losing its step

private:
    Actor* const m_actor;
    Avatar* const m_avatar;
};
