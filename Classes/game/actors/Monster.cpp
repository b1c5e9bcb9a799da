/*
 * Runs a monster from its battle record to its removal. Commands from AI or server change its
 * state; when a state ends, onStateTransform picks the next and tells the AI, which rests during
 * attack, hurt and death. The constructor adds the states, so setBattleMonster can then hand the
 * skills to the attack state. A death empties the gauge, may end the battle, leaves drops and
 * reports to the quests; the node goes when the death state ends.
 */
#include "game/actors/Monster.h"

#include "common/nodes/Screen.h"
#include "common/nodes/Vector2D.h"
#include "common/text/Format.h"
#include "engine/text/Label.h"
#include "game/actors/Player.h"
#include "game/ai/AIStateManager.h"
#include "game/ai/MonsterAIManager.h"
#include "game/ai/Sight.h"
#include "game/buffs/BufferManager.h"
#include "game/marks/CharacterHP.h"
#include "game/marks/MonsterHead.h"
#include "game/playerState/AttackState.h"
#include "game/playerState/HurtState.h"
#include "game/playerState/MonsterStates.h"
#include "game/quests/QuestProgress.h"
#include "game/records/SyncRecords.h"
#include "game/scene/DropMaterialManager.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/scene/TimeSlowly.h"
#include "game/world/World.h"

#include <numbers>

namespace
{
constexpr int EndsWithBoss = 2;   // a battle's finishType
constexpr int PublicDrop = 1;
}

Monster* Monster::create(int id, const std::vector<int>& parts, const std::vector<int>& effects)
{
    Monster* monster = created(new Monster(id, parts, effects));
    if (isOnMap(Map::Room))   // where it gets no rules of its own
        MonsterAIManager::GetInstanceForPlayerHook()->AddActionResultByMonsterJusetForHook(monster);
    return monster;
}

Monster::Monster(int id, const std::vector<int>& parts, const std::vector<int>& effects)
    : Combatant(MonsterType, id)
{
    Avatar* avatar = Avatar::create(parts);
    setFigure(avatar, effects);
    if (isOnMap(Map::Siege))
        m_smallHpBar =
            put(avatar, CharacterHP::create(CharacterHP::Hostile)).at(0, avatar->getBodyHeight()).z(1);

    addFightStates();
    addState<MonsterIdle>(StateId::Idle);
    addState<MonsterWalk>(StateId::Walk);
    avatar->playAnimate(Avatar::Left);
}

Monster::~Monster()
{
    // The manager files the rules under this monster, so they must go with it.
    MonsterAIManager::GetInstance()->RemoveActionResultByMonster(this);
}

void Monster::setBattleMonster(const BattleMonster& record)
{
    m_record = record;
    m_attribute = record.monsterAttribute;
    setInitEndure(record.initEndure);
    // The record's speed is a percentage of 600: 50 gives 300.
    setSpeed(record.movevelocity * 0.01f * 600);
    for (const SkillInfo& skill : m_record.skillList)
        m_machine.sendMessage(StateId::Attack, &AttackState::addSkill, skill);

    const Map* map = Map::getRunningInstance();
    // On other maps m_ai stays null, which is why each use of it is guarded.
    if (map && map->IsCreateMonsterAI()) CreateAI(record.aiType, record.monsterAiList);

    // getHpBarNumber reads m_record, which therefore has to be stored by now.
    m_hpBar = MonsterHead::create(
        MonsterHead::EBarType(record.quality),
        Sprite::create(formatText("MonsterHead/%d.png", record.headModule)),
        formatText("Lv.%d %s", m_attribute.level, record.name).c_str(), getHpBarNumber());
}

void Monster::CreateAI(int aiType)
{
    m_ai = std::make_unique<AIStateManager>(this, aiType);
}

void Monster::CreateAI(int aiType, const std::vector<MonsterAi>& rules)
{
    CreateAI(aiType);
    MonsterAIManager::GetInstance()->AddActionResultByMonster(this, rules);
}

void Monster::ChangeAIState(AIStateType state)
{
    if (m_ai) m_ai->ChangeState(state);
}

void Monster::onEnter()
{
    Combatant::onEnter();
    m_machine.setCurrentState(isDeath() ? StateId::Death : StateId::Idle);
    if (const Map* map = Map::getRunningInstance(); map && map->IsPVP()) showAsOpponent();
}

void Monster::onExit()
{
    // Done while the monster still exists, so that the hero keeps no pointer to one that has left.
    if (Player* hero = Player::getLocalPlayer(); hero && hero->GetTarget() == this) hero->SetTarget(nullptr);
    Combatant::onExit();
}

void Monster::update(float seconds)
{
    Combatant::update(seconds);
    if (m_ai && s_bRunLocalAI) m_ai->Update(seconds);
}

// Commands

bool Monster::idle()
{
    if (isDeath()) return false;
    // Only a walk is broken off. The result tells whether the monster lives, not whether it
    // stopped: during an attack it is true as well.
    if (getState() == StateId::Walk) m_machine.setCurrentState(StateId::Idle);
    return true;
}

bool Monster::move(std::list<Point> path)
{
    if (isDeath()) return false;
    if (getState() != StateId::Idle && getState() != StateId::Walk) return true;
    // The path goes in before the state is entered. A monster that already walks gets the new one
    // and then onEnterAgain.
    m_machine.sendMessage(StateId::Walk, &MonsterWalk::setPath, std::move(path));
    m_machine.setCurrentState(StateId::Walk);
    return true;
}

bool Monster::moveWithFindPath(Point target)
{
    Map* map = Map::getRunningInstance();
    std::list<Point> path;
    // Checked before the costly search. Unlike move, this also answers false when there is no
    // speed, map or path.
    const bool canMove = !isDeath() && getSpeed() > 0;
    return canMove && map && map->findPath(getPosition(), target, path) && move(std::move(path));
}

bool Monster::attack(int direction, int skillId)
{
    // A living monster that reels answers true without casting.
    if (!canCast()) return !isDeath();
    getAvatar()->playAnimate(Avatar::EDirection(direction));
    castSkill(skillId);
    return true;
}

bool Monster::dead()
{
    if (isDeath()) return false;
    m_machine.setCurrentState(StateId::Death);
    return true;
}

bool Monster::hurtByNetSynch(HurtSyncData* hit, bool remainingHp)
{
    if (!hit || isDeath()) return false;
    const Player* hero = Player::getLocalPlayer();
    // The id is widened before it is multiplied: 300000000 times 10 no longer fits a 32-bit int.
    auto isByHero = [&](int factor) {
        return hero && hit->attackerType == PlayerType && hit->attackerId == int64_t(hero->getId()) * factor;
    };
    if (isByHero(1)) return false;   // taken when he struck

    // By the protocol, a hit by ten times the hero's id only takes HP.
    if (takeDamage(*hit, remainingHp) == 0 || isByHero(10)) return true;
    reactTo(*hit);
    // An id of 0 or less stands for no buff.
    if (hit->buffId > 0) getBufferManager()->AddBuffer(hit->buffId, false);
    return true;
}

// States

void Monster::onStateEntered(int id)
{
    if (!m_ai) return;
    if (id == StateId::Idle || id == StateId::Walk)
        m_ai->ResumeState();
    else
        m_ai->PauseState();
}

void Monster::onStateTransform(int leftId)
{
    if (leftId == StateId::Death) return _removeMySelf();
    if (leftId == StateId::Hurt) return onHurtEnded();
    if (leftId != StateId::Walk && leftId != StateId::Attack) return;

    m_machine.setCurrentState(StateId::Idle);
    // Looked up only after Idle has been entered, since that resumes the AI. The AI hears of the
    // end last, when the monster is free for its next order.
    AIStateBase* mind = m_ai ? m_ai->GetCurState() : nullptr;
    if (mind && leftId == StateId::Walk) mind->OnMoveUp();
    if (mind && leftId == StateId::Attack) mind->OnAttackUp();
}

void Monster::onHurtEnded()
{
    m_machine.setCurrentState(isDeath() ? StateId::Death : StateId::Idle);
    AIStateBase* mind = m_ai ? m_ai->GetCurState() : nullptr;
    if (!mind) return;
    // The AI is told of either the death or the recovery, not both.
    if (isDeath()) return mind->OnDeath();
    mind->OnAttackedUp();
    if (isOnMap(Map::PlainDuel) && getHurtState()->getLastHurtType() == HurtKind::Down) UnHurtableWithTime(1);
}

void Monster::_removeMySelf()
{
    GameMediator* mediator = GameMediator::getInstance();
    // The id may by now belong to another monster, which must stay registered.
    if (mediator->findMonster(getId()) == this) mediator->removeMonster(getId());
    removeFromParent();
}

// Death

void Monster::onActorDeath(Actor*)
{
    // The gauge on screen is shared, so it is emptied only if it is this monster's.
    if (m_hpBar && s_pHPBarCurrent == m_hpBar) m_hpBar->setHpRatio(0);
    if (isFinalBoss()) finishBattle();
    Map* map = Map::getRunningInstance();
    if (!map) return;
    leaveDrops(*map);
    showQuestProgress(TaskMediator::KilledMonster, m_record.monsterId, m_record.name);
}

bool Monster::isFinalBoss() const
{
    GameMediator* mediator = GameMediator::getInstance();
    if (m_record.quality != Boss || mediator->getBattleInit().finishType != EndsWithBoss) return false;
    // The dying boss is in this list too, so it must already count as dead when this is asked.
    return std::ranges::none_of(mediator->getMonsters(), [](const auto& entry) {
        return isAlive(entry.second.get()) && entry.second->m_record.quality == Boss;
    });
}

// In slow motion the others fall with it.
void Monster::finishBattle()
{
    if (Node* scene = World::getInstance()->getScene())
        scene->addChild(TimeSlowly::create(0.4f, 0.2f, 1.12f, getPosition()), 0, TimeSlowly::Tag);
    // This loops over a copy, so that a monster that is removed on the way doesn't upset the
    // iteration. The ones still alive are no bosses, so their deaths can't pass isFinalBoss and
    // start this again.
    for (const auto& [id, monster] : GameMediator::Monsters(GameMediator::getInstance()->getMonsters()))
    {
        if (!isAlive(monster.get())) continue;
        monster->setHP(0);
        monster->m_machine.setCurrentState(StateId::Death);
    }
}

void Monster::leaveDrops(Map& map)
{
    const std::vector<Point> places = GetDropPoints(m_record.dropList.size());
    // GetDropPoints returns exactly as many places as asked for, so each index also fits the drop
    // list.
    for (std::size_t i = 0; i < places.size(); ++i)
    {
        const DropInfo& drop = m_record.dropList[i];
        DropMaterial* material = DropMaterialManager::GetInstance()->CreateMaterial(
            drop.id, drop.itemId, drop.number, drop.dropType == PublicDrop, getPosition(), places[i]);
        // The lower a drop lies, the further in front it is: on a map 1000 high, y 200 gives 800
        // and y 600 gives 400.
        if (material) map.addChild(material, int(map.getMapHeight() - places[i].y));
    }
}

// Searches outwards in rings of eight directions, 45 degrees apart. The first ring has a radius of
// 100 and each further one 50 more: i = 10 is the third direction of the second ring, 90 degrees
// at 150. A place counts if it is walkable and the hero, or without him the monster, can reach it.
std::vector<Point> Monster::GetDropPoints(int count) const
{
    constexpr int Rings = 100, Directions = 8;
    const Map* map = Map::getRunningInstance();
    const Actor* finder = Player::getLocalPlayer();
    const Point from = finder ? finder->getPosition() : getPosition();
    std::vector<Point> places;
    for (int i = 0; map && i < Rings * Directions && std::ssize(places) < count; ++i)
    {
        const float radius = 100 + 50 * (i / Directions);
        const float angle = i % Directions * 2 * std::numbers::pi_v<float> / Directions;
        const Vector2D way = Vector2D(-1, 0).Rotate(angle).Normalize();
        const Point place = getPosition() + Point{way.x, way.y} * radius;
        if (map->isWalkable(place) && map->hasPath(from, place)) places.push_back(place);
    }
    // Drops that found no place land where the monster stands. A negative count gives an empty
    // list.
    places.resize(std::max(count, 0), getPosition());
    return places;
}

// Gauges and labels

int Monster::getHpBarNumber() const
{
    const int level = m_record.level;
    // An elite of level 60 has 1 + 1 + 1 + 0 = 3 bars.
    if (m_record.quality == Elite) return 1 + (level > 30) + (level > 55) + (level > 80);
    // A boss of level 10 has 3 bars, of level 11 has 4, and of level 32 has 22 / 5 + 4 = 8.
    if (m_record.quality == Boss) return level <= 10 ? 3 : (level - 10) / 5 + 4;
    return 1;
}

void Monster::showHead()
{
    if (isOnMap(Map::Siege)) return;
    // One head is shown at a time. Without a gauge of its own this monster still removes the old
    // one and leaves none current.
    if (s_pHPBarCurrent) s_pHPBarCurrent->removeFromParent();
    s_pHPBarCurrent = m_hpBar.get();
    Node* scene = World::getInstance()->getScene();
    if (!m_hpBar || !scene) return;
    // onActorChangeHP feeds only the small bar, so the ratio is brought up to date on showing.
    m_hpBar->setHpRatio(getHPRatio());
    const int y = m_hpBar->getType() == MonsterHead::Boss ? 515 : 545;
    put(scene, m_hpBar.get()).at(int(getScreenOffsetX()) + 950, int(getScreenOffsetY()) + y);
}

void Monster::showAsOpponent()
{
    showHead();
    if (m_hpBar) m_hpBar->setScale(1.3f);
    const std::string name = formatText("Lv%d %s", m_attribute.level, m_record.name);
    m_headLabel = put(getAvatar(), Label::create(name, "Arial", 20, {.outline = 2}))
                      .anchor(0.5f, 0)
                      .at(0, getAvatar()->getContentSize().height)
                      .z(1);
}

// Only Death calls this: each call lowers the small bar to half its height.
void Monster::adjustHeadLabel(bool preferBodyHeight)
{
    const Avatar* avatar = getAvatar();
    // A body height of 1 or less counts as not given, and the height of the avatar's content is
    // used instead.
    const bool byBody = preferBodyHeight && avatar->getBodyHeight() > 1;
    if (m_headLabel)
        m_headLabel->setPosition(0, byBody ? avatar->getBodyHeight() : avatar->getContentSize().height);
    if (m_smallHpBar) m_smallHpBar->setPositionY(m_smallHpBar->getPositionY() / 2);
}

void Monster::onActorChangeHP(Actor*)
{
    if (m_smallHpBar) m_smallHpBar->setRatio(getHPRatio());
}
