/*
 * Answers the platform's side with 0 for both server and role.
 */
#include "game/World.h"

#include "engine/base/Log.h"

int GetVelmarAreaId()
{
    NOT_BUILT("the platform learns on which server the player is");
    return 0;
}

int GetVelmarPlayerBaseId()
{
    NOT_BUILT("the platform learns which role the player has");
    return 0;
}
