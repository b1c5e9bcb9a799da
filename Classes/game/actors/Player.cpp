#include "game/actors/Player.h"

namespace
{
WeakPtr<Player> localPlayer;
}

Player::Player(int id, const std::vector<int>&, const std::vector<int>& effects, bool local, bool) : Combatant(PlayerType, id)
{
    NOT_BUILT("players who can be seen, walk and fight");
    setFigure(created(new Avatar), effects);
    if (local) localPlayer = this;
}
Player::~Player() = default;
Player* Player::getLocalPlayer() { return localPlayer.get(); }
void Player::setHP(int hp) { Actor::setHP(hp); }
void Player::onEnter() { Combatant::onEnter(); }
void Player::onExit() { Combatant::onExit(); }
Player* Player::create(const ScenePlayer& record, bool local, bool async) { return {}; }
Player* Player::create(const BattlePlayer& record, bool local, bool async) { return {}; }
Player* Player::create(const PKPlayer& record, bool local) { return {}; }
SkillInfo* Player::getSkillInfo(int id) { return {}; }
BattleAttribute* Player::getBattleAttribute() { return {}; }
void Player::setNickName(const std::string& name) {  }
void Player::setLevel(int level) {  }
void Player::setTitleName(const std::string& title) {  }
void Player::setArmyName(const std::string& name) {  }
void Player::setMilitaryRank(int rank) {  }
void Player::setVipLevel(int level) {  }
void Player::setAutoFight(bool on) {  }
void Player::setTalismanIcon(int iconId) {  }
void Player::removeTalismanIcon() {  }
void Player::adjustHeadLabel(bool preferBodyHeight) {  }
void Player::showHead() {  }
PlayerController* Player::getPlayerController() const { return {}; }
void Player::setControllable(bool controllable) {  }
bool Player::isReadyToWalk() const { return {}; }
bool Player::isOnAttack() const { return {}; }
void Player::stand() {  }
void Player::standAt(Point place) {  }
bool Player::move(const std::list<Point>& path) { return {}; }
bool Player::move(Point target, CallAction* done) { return {}; }
void Player::move(const UnsynchTargetMove& walk) {  }
void Player::move(const SynchTargetMove& walk) {  }
void Player::moveTo(Npc* npc) {  }
void Player::moveTo(int npcId) {  }
void Player::skill(int skillId) {  }
void Player::skill(int skillId, int direction) {  }
void Player::skill(const AttackSynch& cast) {  }
void Player::pushPreActionData(EActionType type, double syncTime, ActionRecord record) {  }
void Player::clearPreActionData() {  }
bool Player::isStale(int flag) const { return {}; }
Point Player::getHurtPosition() { return {}; }
bool Player::hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical) { return {}; }
bool Player::hurtByNetSynch(HurtSyncData* hit, bool remainingHp) { return {}; }
int Player::getInvincibility() { return {}; }
bool Player::revive() { return {}; }
void Player::initBufferVec() {  }
void Player::addHitCount(int hits) {  }
void Player::CreateAI() {  }
void Player::ReleaseAI() {  }
void Player::ChangeAIState(PlayerAIStateType state) {  }
void Player::onActorChangeHP(Actor* actor) {  }
void Player::onActorDeath(Actor* actor) {  }
void Player::onStateTransform(int leftId) {  }
void Player::update(float seconds) {  }
