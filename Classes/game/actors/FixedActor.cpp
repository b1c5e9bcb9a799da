/*
 * Sets up an actor that stays in its place, from its battle record: figure, buffs, position and
 * HP. Its first state waits for onEnter, because a derived class adds the states only after this
 * constructor.
 */
#include "game/actors/FixedActor.h"

#include "game/buffs/BufferManager.h"
#include "game/playerState/AttackState.h"
#include "game/scene/Map.h"

FixedActor::FixedActor(EActorType type, const BattleMonster& record)
    : Actor(type, record.id),
      m_record(record)
{
    m_avatar = put(this, Avatar::create(record.partList));
    m_avatar->loadAnimation(Avatar::BattleStand, true);
    m_buffs = BufferManager::getNewInstance(this);
    if (const Map* map = Map::getRunningInstance()) setPosition(map->flipped(record.x, record.y));
    setMaxHP(record.monsterAttribute.hp);
    setHP(record.hp);
    addActorHandler(this);
}

FixedActor::~FixedActor() = default;

BufferManager* FixedActor::getBufferManager()
{
    return m_buffs;
}

void FixedActor::addSkills()
{
    // The state must exist before the skills are sent: a message to a missing state is dropped
    // silently.
    addState<AttackState>(Attack);
    for (const SkillInfo& skill : m_record.skillList)
        m_machine.sendMessage(Attack, &AttackState::addSkill, skill);
}

void FixedActor::onEnter()
{
    Actor::onEnter();
    sortByDepth();
    // One whose record comes with no HP left starts out dead.
    m_machine.setCurrentState(isDeath() ? Death : Idle);
}

void FixedActor::showHit(int damage, int direction, bool critical, Point place)
{
    setHurtDir(direction);
    showDamage(damage, critical, place, getZOrder() + 200);
    // Under a hail of blows a flash that each of them prolonged would never end.
    if (damage != 0 && m_avatar->getColor() == White) flash();
}
