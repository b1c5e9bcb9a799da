#include "game/actors/Combatant.h"

Combatant::~Combatant() = default;
BufferManager* Combatant::getBufferManager() { return nullptr; }
int Combatant::getInvincibility() { return Actor::getInvincibility(); }
AttackState* Combatant::getAttackState() const { return nullptr; }
HurtState* Combatant::getHurtState() const { return nullptr; }
bool Combatant::isInAttackRange(Actor*, int) { return false; }
bool Combatant::hurt(BaseSkill*, int, int, int, float, bool) { return false; }
bool Combatant::hurtOnlyNumber(int, int, bool) { return false; }
void Combatant::update(float seconds) { m_machine.update(seconds); }
void Combatant::onEnter() { Actor::onEnter(); scheduleUpdate(); }
void Combatant::onExit() { unscheduleUpdate(); Actor::onExit(); }
void Combatant::setFigure(Avatar* avatar, const std::vector<int>&) { m_avatar = put(this, avatar); addActorHandler(this); }
void Combatant::addFightStates() { NOT_BUILT("figures who strike, reel and die"); }
bool Combatant::canCast() const { return false; }
void Combatant::castSkill(int) {}
int Combatant::takeDamage(const HurtSyncData&, bool) { return 0; }
void Combatant::reactTo(const HurtSyncData&, bool) {}
bool Combatant::isFrozen() const { return false; }
