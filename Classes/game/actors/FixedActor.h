#pragma once

#include "game/actors/Actor.h"
#include "game/records/BattleRecords.h"

// What the world boss and a tower share: a figure that never leaves its place, and shows a hit by a number
// and a flash instead of reeling. It observes itself.
class FixedActor : public Actor, public IActorHandler
{
public:
    enum State : int
    {
        Idle,
        Attack,
        Death,
    };

    ~FixedActor() override;

    Avatar* getAvatar() override { return m_avatar; }
    BufferManager* getBufferManager() override;
    void getBattleAttributeFromEncode(BattleAttribute& out) override { out = m_record.monsterAttribute; }

    void onActorDeath(Actor*) override { m_machine.setCurrentState(Death); }
    void onStateTransform(int) override { m_machine.setCurrentState(Idle); }
    void onEnter() override;

protected:
    FixedActor(EActorType type, const BattleMonster& record);

    template <class IdleState, class DeathState>
    void addStates()
    {
        addState<IdleState>(Idle);
        addState<DeathState>(Death);
        addSkills();
    }

    void showHit(int damage, int direction, bool critical, Point place);

    BattleMonster m_record;

private:
    void addSkills();

    Avatar* m_avatar = nullptr;
    RefPtr<BufferManager> m_buffs;
};
