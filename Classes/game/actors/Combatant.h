#pragma once

#include "game/actors/Actor.h"

#include <optional>

class AttackState;
class HurtState;
struct HurtSyncData;

// What players and monsters share: a figure with a shadow that casts skills, bears buffs and reels under
// hits. It observes itself, and in every frame runs its state and its buffs and keeps its depth on the map.
class Combatant : public Actor, public IActorHandler
{
public:
    ~Combatant() override;

    Avatar* getAvatar() override { return m_avatar; }
    Node* getShadow() override { return m_shadow; }
    BufferManager* getBufferManager() override;
    int getInvincibility() override;

    // Null for a player in a town.
    AttackState* getAttackState() const;
    HurtState* getHurtState() const;

    bool isInAttackRange(Actor* target, int skillId);

    bool hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical) override;
    bool hurtOnlyNumber(int damage, int direction, bool critical) override;
    // A hit that the server tells of. With `remainingHp` the HP that it leaves count, not its damage.
    virtual bool hurtByNetSynch(HurtSyncData* hit, bool remainingHp) = 0;

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

protected:
    Combatant(EActorType type, int id);

    void setFigure(Avatar* avatar, const std::vector<int>& effects);   // first of all; makes the buffs too
    void addFightStates();                                             // death, hurt and attack

    bool canCast() const;   // alive, and neither reeling nor lying
    void castSkill(int skillId);

    // The halves of a hit that the server tells of. The first answers the damage; the second, for a damage
    // that is not 0, starts the reaction and the flash.
    int takeDamage(const HurtSyncData& hit, bool remainingHp);
    void reactTo(const HurtSyncData& hit, bool withKinds = true);

    std::optional<int> getCastEndure();   // of the frame that its skill shows, if the skill names one

private:
    virtual void onDamaged() {}   // by a hit that was worked out here
    virtual void onReel() {}      // such a hit starts a reaction
    bool isFrozen() const override;
    bool isHelpless() const;   // any hit lifts it
    void reel(int kinds);

    Avatar* m_avatar = nullptr;
    Node* m_shadow = nullptr;
    RefPtr<BufferManager> m_buffs;
};
