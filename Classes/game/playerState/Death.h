#pragma once

#include "game/playerState/BaseState.h"

// The actor lies on the ground. A monster fades away, and then the state ends; a player waits to be revived.
class Death : public BaseState
{
public:
    Death(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);

    void onEnter() override;
    void update(float seconds) override;
    void onExit() override;

private:
    bool fades() const;

    float m_elapsed = 0;
    Point m_lastWalkable;
};
