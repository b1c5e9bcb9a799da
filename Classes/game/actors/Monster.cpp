#include "game/actors/Monster.h"

Monster::Monster(int id, const std::vector<int>&, const std::vector<int>&) : Actor(MonsterType, id)
{
    NOT_BUILT("monsters that can be seen, walk and fight");
}
