/*
 * Yields the local player while he is alive, otherwise null.
 */
#include "game/ai/Sight.h"

#include "game/actors/Player.h"

Player* livingHero()
{
    Player* hero = Player::getLocalPlayer();
    return isAlive(hero) ? hero : nullptr;
}
