#include "game/skills/AttackHandler.h"

#include "engine/base/Log.h"

AttackHandler* AttackHandler::getInstance()
{
    static AttackHandler instance;
    return &instance;
}

void AttackHandler::handleAttack(Actor*, BaseSkill*, Point, std::vector<Actor*>*)
{
    NOT_BUILT("hits that hurt");
}
