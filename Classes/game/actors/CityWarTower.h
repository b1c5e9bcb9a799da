#pragma once

#include "game/actors/FixedActor.h"

class CReadNetData;
class CharacterHP;

// A tower of a stronghold in a siege. The hero's blows wear it down; whom it strikes, and when it changes
// sides, the server says.
class CityWarTower : public FixedActor
{
public:
    static CityWarTower* create(const BattleMonster& record);
    explicit CityWarTower(const BattleMonster& record);

    bool isFriend() const { return m_isFriend; }   // it is on the hero's side
    void changeHost(bool friendly);                // on another side it is whole again

    bool hurtOnlyNumber(int damage, int direction, bool critical) override;
    void onActorChangeHP(Actor* actor) override;

private:
    void addHpBar();
    void _onTowerAttack(const CReadNetData& packet);

    bool m_isFriend;
    CharacterHP* m_hpBar = nullptr;
};
