/*
 * Judges from the player's record whether wishes or stars are left; before the wish tree has
 * loaded there are none.
 */
#include "ui/Activities/RewardChecks.h"

#include "game/records/PlayerData.h"
#include "game/world/World.h"

bool hasWishesLeft()
{
    const PlayerData& player = World::getInstance()->getPlayerData();
    return player.wishTreeLoaded && player.wishTreeStep < player.wishTreeTotalTimes;
}

bool hasStarsLeft()
{
    const CallStarValues& stars = World::getInstance()->getPlayerData().callStarValues;
    return stars.left > 0 || stars.lit > 0;
}
