#include "game/actors/Actor.h"

void Actor::setHP(int hp)
{
    m_hp = std::clamp(hp, 0, m_maxHp);
    NOT_BUILT("bars and effects that follow the hit points");
}
