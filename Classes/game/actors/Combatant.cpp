/*
 * Carries out casting and being hit for players and monsters. A hit worked out here goes through
 * hurt, which takes the HP, shows the number and picks the reaction; one from the server goes
 * through takeDamage and then reactTo. Both ways end in reel, which enters the hurt state and
 * tells it the kind. setFigure must run before the first update, which uses the buffs it makes.
 */
#include "game/actors/Combatant.h"

#include "engine/scene/Sprite.h"
#include "game/buffs/BufferManager.h"
#include "game/playerState/AttackState.h"
#include "game/playerState/Death.h"
#include "game/playerState/HurtState.h"
#include "game/records/SyncRecords.h"
#include "game/skills/BaseSkill.h"

Combatant::Combatant(EActorType type, int id) : Actor(type, id) {}

Combatant::~Combatant() = default;

void Combatant::setFigure(Avatar* avatar, const std::vector<int>& effects)
{
    m_shadow = put(this, Sprite::create("actor_shadow.png")).z(-1);
    m_avatar = put(this, avatar);
    m_avatar->setBindEffectIds(effects, 1);
    m_buffs = BufferManager::getNewInstance(this);
    addActorHandler(this);
}

void Combatant::addFightStates()
{
    addState<Death>(StateId::Death);
    addState<HurtState>(StateId::Hurt);
    addState<AttackState>(StateId::Attack);
}

BufferManager* Combatant::getBufferManager()
{
    return m_buffs;
}

AttackState* Combatant::getAttackState() const
{
    return static_cast<AttackState*>(getStatePtr(StateId::Attack));
}

HurtState* Combatant::getHurtState() const
{
    return static_cast<HurtState*>(getStatePtr(StateId::Hurt));
}

void Combatant::onEnter()
{
    Actor::onEnter();
    scheduleUpdate();
}

void Combatant::onExit()
{
    unscheduleUpdate();
    Actor::onExit();
}

void Combatant::update(float seconds)
{
    m_machine.update(seconds);
    m_buffs->update(seconds);
    // Last, so that a move made by the state or a buff in this frame already counts.
    sortByDepth();
}

bool Combatant::canCast() const
{
    return !isDeath() && getState() != StateId::Hurt && getState() != StateId::Death;
}

void Combatant::castSkill(int skillId)
{
    // The skill is chosen before the state is entered, so that onEnter finds it. During an attack
    // the second call only leads to onEnterAgain.
    m_machine.sendMessage(StateId::Attack, &AttackState::select, skillId);
    m_machine.setCurrentState(StateId::Attack);
}

bool Combatant::isInAttackRange(Actor* target, int skillId)
{
    const BaseSkill* skill = getAttackState() ? getAttackState()->getSkill(skillId) : nullptr;
    return skill && skill->isInAttackRange(getPosition(), target);
}

int Combatant::getInvincibility()
{
    const int own = Actor::getInvincibility();
    return getActorType() == PetType ? own : getCastEndure().value_or(own);
}

std::optional<int> Combatant::getCastEndure()
{
    const BaseSkill* skill = getState() == StateId::Attack ? getAttackState()->getCurrSkill() : nullptr;
    if (!skill) return {};
    // The table goes by the skill's stage, then by the frame shown. Outside it the result is
    // empty, and getInvincibility keeps the actor's own value.
    const auto& table = skill->getSkillInfo().invincibility;
    const HighAnimation* animation = m_avatar->getAnimation(0u);
    const std::size_t stage = skill->getStage(), frame = animation ? animation->getFrameIndex() : 0;
    if (stage >= table.size() || frame >= table[stage].size()) return {};
    return table[stage][frame];
}

bool Combatant::hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical)
{
    HurtState* state = getHurtState();
    if (!state || !hurtOnlyAction(kinds, direction, time)) return false;
    loseHP(damage);
    showDamage(damage, critical);
    // A hit for 0 still counts as a hit and shows its number, but starts no reaction.
    if (damage == 0) return true;
    onDamaged();

    // A player who is hit without a skill doesn't reel, unless the hit kills him.
    if (skill || getActorType() != PlayerType)
    {
        state->setSkillData(skill, kinds, time);
        // A hit without a kind still lifts a target that is dead or already floating.
        if (kinds <= 0 && isHelpless()) kinds = HurtKind::Float;
    }
    else
        kinds = HurtKind::None;
    if (kinds > 0 || isDeath())
    {
        onReel();
        reel(kinds);
    }
    flash();
    return true;
}

bool Combatant::hurtOnlyNumber(int damage, int direction, bool critical)
{
    if (!getHurtState() || !Actor::hurtOnlyNumber(damage, direction, critical)) return false;
    // Actor's version knows no reeling, so a deadly hit has to bring the target down here.
    if (isDeath()) reel(HurtKind::Down);
    return true;
}

int Combatant::takeDamage(const HurtSyncData& hit, bool remainingHp)
{
    // With 500 HP here and 420 reported, the damage is 80. With only 400 here it is -20: a monster
    // then loses 0, but the caller still gets -20.
    const int damage = remainingHp ? getHP() - std::max(hit.remainHp, 0) : hit.hurtValue;
    setHurtDir(hit.dir);
    setHurtTime(hit.hurtTime);
    loseHP(getActorType() == MonsterType ? std::max(damage, 0) : damage);   // a late report heals no monster
    return damage;
}

void Combatant::reactTo(const HurtSyncData& hit, bool withKinds)
{
    int kinds = HurtKind::None;
    if (withKinds)
    {
        getHurtState()->setHurtData(&hit);
        // Only a negative type turns into Float, and only for a helpless target; 0 stays without
        // reaction, unlike in hurt.
        kinds = hit.hurtType < 0 && isHelpless() ? HurtKind::Float : hit.hurtType;
    }
    if (kinds > 0 || isDeath()) reel(kinds);
    flash();
}

// The old state ends first, since its exit may start another animation.
void Combatant::reel(int kinds)
{
    m_machine.setCurrentState(StateId::Hurt);
    getHurtState()->setState(kinds);
}

bool Combatant::isHelpless() const
{
    return isDeath() || getHurtState()->isIn(HurtKind::Float);
}

bool Combatant::isFrozen() const
{
    // The state is tested first, since a player in a town has none.
    return getHurtState() && getHurtState()->isIn(HurtKind::Frozen);
}
