#pragma once

#include "game/playerState/BaseState.h"

// A player stands, and in a town now and then shows off.
class PlayerIdle : public BaseState
{
public:
    PlayerIdle(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);

    void onEnter() override;
    void update(float seconds) override;

private:
    void _showIdleAvatar();

    float m_idleTime = 0;   // since the last chance of a flourish
};
