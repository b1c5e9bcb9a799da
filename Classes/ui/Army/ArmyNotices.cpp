/*
 * Passes the number of an ArmyStep on to World::sendNode().
 */
#include "ui/Army/ArmyNotices.h"

#include "game/world/World.h"

void reportStep(ArmyStep step)
{
    World::getInstance()->sendNode(int(step));
}
