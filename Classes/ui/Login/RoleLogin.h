#pragma once

#include "engine/scene/Layer.h"

// The player's characters on this game server.
class RoleLogin : public Layer
{
public:
    static RoleLogin* create();
    bool init() override;

    // What came of the login at the game server: the value of UiNotice::Login, and its packet.
    void translateData(int value, void* packet);
};
