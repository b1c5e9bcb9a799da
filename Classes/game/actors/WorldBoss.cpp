/*
 * Builds the boss and runs its fight at this client. Each rule of its record becomes a timer;
 * while s_bRunAi is set, update advances the state machine and then the timers, and one that comes
 * due calls attack, which sends the skill to the Attack state. The notice that the dungeon has
 * loaded sets that flag and plays the opening sign. Changes of HP go to the gauge through
 * onActorChangeHP, whereas hurtOnlyNumber shows a number and takes nothing off.
 */
#include "game/actors/WorldBoss.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"
#include "game/actors/Player.h"
#include "game/ai/MonsterAIManager.h"
#include "game/marks/BossGauge.h"
#include "game/playerState/AttackState.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/SceneTexts.h"
#include "game/skills/BaseSkill.h"
#include "game/world/World.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr int WaitTime = 1008;   // the condition of a rule that tells its interval, in milliseconds
constexpr float UsualInterval = 5;
constexpr Point NumbersPlace{1350, 630};

// The boss has one animation, which its states turn and move as a whole.
class WorlBossState : public BaseState
{
public:
    using BaseState::BaseState;

protected:
    void show() { getAvatar()->playAnimate(Avatar::BattleStand, Avatar::Front); }
    void moveBody(Action* motion)
    {
        HighAnimation* body = getAvatar()->getAnimation(Avatar::BattleStand, Avatar::Front, 0);
        if (!body) return;
        // The states share this one animation, so without the stop the endless sway of Idle would
        // run on during the fall.
        body->stopAllActions();
        body->runAction(motion);
    }
};

class WorlBossIdle : public WorlBossState
{
public:
    using WorlBossState::WorlBossState;

    void onEnter() override
    {
        show();
        // The turn to 0 in no time gives each round the same start, whatever angle the body had
        // before.
        moveBody(act::repeatForever(
            act::sequence({act::rotateTo(0, 0), act::rotateTo(3, 5), act::rotateTo(3, 0)})));
    }
};

class WorlBossDeath : public WorlBossState
{
public:
    using WorlBossState::WorlBossState;

    void onEnter() override
    {
        if (getAvatar()->getAnimType() != Avatar::BattleStand) show();   // it was dead when the hero came
        moveBody(act::sequence(
            {act::rotateTo(0, 8), act::rotateTo(0.4f, -5), act::rotateTo(0, 0),
             act::moveBy(0.1f, {-10, -50})}));
    }
};
}

WorldBoss* WorldBoss::create(const BattleMonster& record)
{
    if (record.monsterId != StoneBoss) return nullptr;
    WorldBoss* boss = _createStoneBoss(record);
    MonsterAIManager::GetInstanceForPlayerHook()->AddActionResultByMonsterJusetForHook(boss);
    return boss;
}

WorldBoss* WorldBoss::_createStoneBoss(BattleMonster record)
{
    // The record is a copy, so the fixed place and parts don't reach the caller's.
    record.x = 1820;
    record.y = 0;
    record.partList = {StoneBoss};
    WorldBoss* boss = created(new WorldBoss(record));
    // Replaces the constructor's default, the boss's own position, with a point 420 higher than
    // its y of 0.
    boss->setHurtPosition({1820, 420});
    return boss;
}

WorldBoss::WorldBoss(const BattleMonster& record)
    : FixedActor(WorldBossType, record),
      m_hurtPosition(getPosition())
{
    addStates<WorlBossIdle, WorlBossDeath>();
    for (const MonsterAi& rule : record.monsterAiList) addTimer(rule);
    if (Node* scene = World::getInstance()->getScene()) addSigns(scene);
    listen(SceneNotice::DungeonLoaded, &WorldBoss::onEnterCopy);
}

WorldBoss::~WorldBoss()
{
    MonsterAIManager::GetInstance()->RemoveActionResultByMonster(this);
}

void WorldBoss::addTimer(const MonsterAi& rule)
{
    const auto wait = std::ranges::find(rule.condition, WaitTime, &AICondition::type);
    // A wait of 8000 gives 8 seconds, and a rule without one gets 5. In the next line a
    // staticHurtPer of 30 becomes a ratio of 0.3.
    const float interval = wait == rule.condition.end() ? UsualInterval : wait->value / 1000.f;
    m_timers.push_back({rule.action.skillId, 0, interval, rule.action.staticHurtPer / 100.f});
}

void WorldBoss::addSigns(Node* scene)
{
    const Point place{getScreenWidth() / 2, getScreenHeight() * 2 / 3};
    m_go = orRoom(Sprite::create("battleNumber/go.png"));
    m_title = Label::create(text(SceneText::BossFightBegins), "Arial", 22, {.outline = 2});
    put(scene, m_go.get()).at(place);
    put(scene, m_title.get()).at(place - Point{0, 70});
    const std::string name = formatText("Lv.%d %s", m_record.monsterAttribute.level, m_record.name);
    m_hpBar = putBossGauge(scene, m_record.headModule, name, 515);
    // Filled at once, since onActorChangeHP only hears of later changes.
    m_hpBar->setHpRatio(getHPRatio());
}

void WorldBoss::onEnter()
{
    FixedActor::onEnter();
    scheduleUpdate();
}

void WorldBoss::onExit()
{
    unscheduleUpdate();
    FixedActor::onExit();
}

void WorldBoss::onEnterCopy()
{
    setRunAi(true);
    // Without the sign there is nothing to shake, so the clean-up that would follow the shaking
    // comes at once. Otherwise it comes after 3 rounds of 0.8 seconds, that is 2.4.
    if (!m_go) return _onGoOver();
    Action* shake = act::sequence({act::moveBy(0.4f, {30, 0}), act::moveBy(0.4f, {-30, 0})});
    m_go->stopAllActions();
    m_go->runAction(act::sequence({act::repeat(shake, 3), act::call(this, &WorldBoss::_onGoOver)}));
}

void WorldBoss::_onGoOver()
{
    if (m_go) m_go->removeFromParent();
    if (m_title) m_title->removeFromParent();
}

// Its blows

void WorldBoss::update(float seconds)
{
    // Until then its states and timers stand still, so no time builds up during loading.
    if (!s_bRunAi) return;
    sortByDepth();
    m_machine.update(seconds);
    _updateSkill(seconds);
}

// A timer that comes due during another's cast fires right after it.
void WorldBoss::_updateSkill(float seconds)
{
    const Player* hero = Player::getLocalPlayer();
    // The timers rest while the hero is dead or can't be hurt, so no blows pile up for his return.
    // Without a hero they run on.
    if (hero && (hero->isDeath() || !hero->isHurtable())) return;
    for (SkillElem& timer : m_timers)
    {
        // A skill's own cast doesn't count towards its interval: with 5 seconds between and a cast
        // of 2, it comes about every 7.
        if (isCasting(timer.skillId)) continue;
        timer.elapsed += seconds;
        if (timer.elapsed < timer.interval || getState() == Attack) continue;
        // Set back before the attack, so the wait starts over even if attack refuses.
        timer.elapsed = 0;
        attack(timer.skillId);
    }
}

bool WorldBoss::isCasting(int skillId) const
{
    if (getState() != Attack) return false;
    // The cast holds only because the line above has made sure of the Attack state.
    const BaseSkill* skill = static_cast<AttackState*>(getStatePtr())->getCurrSkill();
    return skill && skill->getId() == skillId;
}

void WorldBoss::attack(int skillId)
{
    // Once the machine runs, only Idle gives way to an attack.
    if (isDeath() || (m_machine.isRunning() && getState() != Idle)) return;
    // The skill is sent before the change of state, so that Attack knows it on entry.
    m_machine.sendMessage(Attack, &AttackState::select, skillId);
    m_machine.setCurrentState(Attack);
}

float WorldBoss::getHurtRatio(int skillId) const
{
    const auto timer = std::ranges::find(m_timers, skillId, &SkillElem::skillId);
    // A skill without a timer has no share. If two rules name the same skill, the first one's
    // ratio counts.
    return timer == m_timers.end() ? 0 : timer->hurtRatio;
}

// Its wounds

bool WorldBoss::hurtOnlyNumber(int damage, int, bool critical)
{
    if (isDeath()) return false;
    showHit(damage, Avatar::Left, critical, NumbersPlace);
    return true;
}

void WorldBoss::onActorChangeHP(Actor*)
{
    if (m_hpBar) m_hpBar->setHpRatio(getHPRatio());
}
