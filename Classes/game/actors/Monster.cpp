#include "game/actors/Monster.h"

Monster* Monster::create(int id, const std::vector<int>& parts, const std::vector<int>& effects)
{
    return created(new Monster(id, parts, effects));
}

Monster::Monster(int id, const std::vector<int>&, const std::vector<int>&) : Actor(MonsterType, id)
{
    NOT_BUILT("monsters that can be seen, walk and fight");
}

void Monster::setBattleMonster(const BattleMonster& record)
{
    m_record = record;
}

void Monster::showHead()
{
    NOT_BUILT("the head of a monster");
}

bool Monster::idle()
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::move(Point)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::move(const std::vector<Point>&)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::moveWithFindPath(Point)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::attack(int, int)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::dead()
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::isInAttackRange(Actor*, int)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::hurt(BaseSkill*, int, int, int, float, bool)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::hurtOnlyAction(int, int, float)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::hurtOnlyNumber(int, int, bool)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}

bool Monster::hurtByNetSynch(HurtSyncData*, bool)
{
    NOT_BUILT("monsters that walk and fight");
    return false;
}
