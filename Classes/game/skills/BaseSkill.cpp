#include "game/skills/BaseSkill.h"

#include "game/actors/Actor.h"

BaseSkill::BaseSkill(int id, Actor* actor, Avatar* avatar) : m_id(id), m_actor(actor), m_avatar(avatar) {}
BaseSkill::~BaseSkill() = default;
bool BaseSkill::isBasicAttack() const
{
    return m_id == 10101 || m_id == 10201 || m_id == 10301;
}
Actor* BaseSkill::getActor() const
{
    return m_actor.get();
}
Avatar* BaseSkill::getAvatar() const
{
    return m_avatar.get();
}
void BaseSkill::getSkillInfo(SkillInfo* info) const
{
    if (info) *info = m_info;
}
void BaseSkill::preToPlay(float)
{
    NOT_BUILT("skills that can be cast");
}
void BaseSkill::onEnter() {}
void BaseSkill::onExit() {}
void BaseSkill::update(float) {}
float BaseSkill::getSkillPlayTime(int) const
{
    return 0;
}
void BaseSkill::setSkillPlaySpeedMuti(float) {}
void BaseSkill::onSyncSuccess(const AttackSynch*) {}
bool BaseSkill::needWaitForSync() const
{
    return false;
}
bool BaseSkill::isPlaying(const AttackSynch&) const
{
    return false;
}
bool BaseSkill::isInAttackZoom(Point, Actor*) const
{
    return false;
}
bool BaseSkill::isInAttackRange(Point, Actor*) const
{
    return false;
}
Point BaseSkill::getAttackOffsetPos(Point, Actor*) const
{
    return {};
}
void BaseSkill::addHurter(Actor* actor)
{
    m_hurters.emplace_back(actor);
}
bool BaseSkill::hasHurter(const Actor* actor) const
{
    return std::find(m_hurters.begin(), m_hurters.end(), actor) != m_hurters.end();
}
void BaseSkill::clearHurter()
{
    m_hurters.clear();
}
