/*
 * Runs one cast at a time. select or replay chooses the skill, onEnter starts it, and update feeds
 * it time at its play speed. The skill reports back through the handler methods, which send the
 * cast, play sounds and deal hits. When it is over, the state may linger for the skill's exit wait
 * before it ends itself, and onExit forgets the skill so that another can be selected.
 */
#include "game/playerState/AttackState.h"

#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/buffs/BufferManager.h"
#include "game/records/SyncRecords.h"
#include "game/skills/AttackHandler.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillFactory.h"
#include "game/world/Music.h"
#include "game/world/World.h"
#include "net/FightSync.h"
#include "net/Timer.h"

namespace
{
constexpr float OwnPreparation = 0.1f;   // seconds
constexpr double ReplayMargin = 200;     // milliseconds by which a remote cast may end late
constexpr float LateSpeed = 6;
}

AttackState::AttackState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{}

AttackState::~AttackState()
{
    for (BaseSkill* skill : m_skills) skill->setHandler(nullptr);   // an effect may keep it
}

BaseSkill* AttackState::getSkill(int id) const
{
    for (BaseSkill* skill : m_skills)
        if (skill->getId() == id) return skill;
    return nullptr;
}

void AttackState::addSkill(const SkillInfo& info)
{
    // Passive skills never enter the list, so getSkill returns null for them.
    if (info.type == SkillInfo::Passive) return;
    BaseSkill* skill = SkillFactory::getInstance()->create(&info, getActor(), getAvatar());
    if (!skill) return;
    skill->setHandler(this);
    m_skills.push_back(skill);
}

// No skill interrupts another, but a combo goes no further.
void AttackState::select(int skillId)
{
    if (!m_current)
        m_current = getSkill(skillId);
    else if (m_current->getId() != skillId && m_current->isBasicAttack())
        m_current->notify(BaseSkill::ClearFlag);
}

void AttackState::moveTo(const Point& target)
{
    if (m_current) m_current->moveTo(target);
}

// The skill is played so fast that it ends when it did for its caster.
void AttackState::replay(const AttackSynch& cast)
{
    select(cast.skillId);
    if (!m_current) return;
    m_current->setStage(cast.stage);

    const double now = Timer::getInstance()->getServerTime();
    // Times are in milliseconds of the server's clock. A cast that starts in 300 and ends in 1300
    // waits 300 and has (1300 - 300 + 200) / 1000 = 1.2 seconds left, so a skill of 2.4 seconds
    // plays at speed 2. One that has begun already starts without delay and has to fit into what
    // remains.
    m_startDelay = std::max(cast.startTime - now, 0.0);
    const float timeLeft = (cast.endTime - now - m_startDelay + ReplayMargin) / 1000;
    // With no time left the division would give a negative or endless speed, so a fixed one is
    // used.
    m_current->setSkillPlaySpeedMuti(timeLeft > 0 ? m_current->getSkillPlayTime(-1) / timeLeft : LateSpeed);

    const auto record = std::make_shared<AttackSynch>(cast);
    // A start time of 0 or less means there is none to measure from.
    if (record->effectStartTime > 0) record->effectLateness = now - record->effectStartTime;
    m_current->setAttackSyncData(record);

    const Point place(cast.x, cast.y), step{10, 0};
    getActor()->setPosition(place);
    if (cast.dir == Avatar::Left) m_current->moveTo(place - step);
    if (cast.dir == Avatar::Right) m_current->moveTo(place + step);
}

void AttackState::confirm(AttackSynch& echo)
{
    // Looks among all skills, not just the current one, so an echo that arrives after the cast
    // still finds its skill.
    BaseSkill* skill = getSkill(echo.skillId);
    if (!skill) return;
    echo.effectLateness = Timer::getInstance()->getServerTime() - echo.effectStartTime;
    skill->onSyncSuccess(echo);
}

void AttackState::onEnter()
{
    m_lastWalkable = getActor()->getPosition();
    // An exit left waiting by an earlier cast would otherwise end this one.
    cancelExit();
    // Nothing was selected, or the actor lacks the skill: the state ends at once.
    if (!m_current) return finish();
    m_readyToExit = false;   // before the cast, which may be over at once
    m_current->preToPlay(getActor()->isLocalPlayer() ? OwnPreparation : m_startDelay / 1000);
}

void AttackState::onEnterAgain()
{
    // The skill may take the repeated attack itself. If not, it starts over only when its cast is
    // over and the state merely waits to exit; during a cast the call has no effect.
    if (!m_current || m_current->onEnterAgain() || !m_readyToExit) return;
    m_current->onExit();
    onEnter();
}

void AttackState::update(float seconds)
{
    // Noted in every frame, also after the cast, so that onExit has a recent place to return to.
    noteIfWalkable(m_lastWalkable);
    if (m_current && m_current->isRunning() && !m_readyToExit)
        m_current->update(seconds * m_current->getSkillPlaySpeedMuti());
}

void AttackState::onExit()
{
    noteIfWalkable(m_lastWalkable);   // he may have come there in this frame
    // A skill may carry its caster onto ground where nobody can walk; he is put back to the last
    // good place before another state takes over.
    getActor()->setPosition(m_lastWalkable);
    cancelExit();
    if (m_current) m_current->onExit();
    // select takes a new skill only while this is null.
    m_current = nullptr;
}

void AttackState::onSkillPreToEnter(BaseSkill* skill)
{
    if (getActor()->getActorType() == Actor::PlayerType) net_attackSynch(getActor(), skill);
}

void AttackState::onSkillBegin(BaseSkill* skill)
{
    Music* music = World::getInstance()->getMusic();
    if (!music) return;
    if (getActor()->isLocalPlayer()) music->playSkillMusic(skill->getId(), skill->getStage(), 0);
    if (getActor()->getActorType() == Actor::MonsterType) music->playMonsterSkillMusic(skill->getId());
}

void AttackState::onSkillAttack(BaseSkill* skill)
{
    Actor* caster = getActor();
    // Only these two shapes find their targets here; for other attack types just the buff below is
    // handled.
    if (skill->getAttackType() == BaseSkill::Rectangle || skill->getAttackType() == BaseSkill::Circle)
    {
        std::vector<Actor*> targets;
        AttackHandler::getInstance()->handleAttack(caster, skill, skill->getStrikePlace(), &targets);
        EffectFactory::GetInstance()->CreateUattackEffect(
            targets, skill, getAvatar()->getDirection(), caster);
    }
    BufferManager* buffs = caster->getBufferManager();
    if (buffs && skill->getAddBuffer4Self()) buffs->addBuffForSelf(skill->getId());
    // A skill can hit several times, but its buff is given once for each time the flag is set.
    skill->setAddBuffer4Self(false);
}

void AttackState::onSkillOver(BaseSkill* skill)
{
    // Set before the exit is arranged, because _exitState does nothing without it.
    m_readyToExit = true;
    getAvatar()->pause();
    // Leaves at most one exit waiting.
    cancelExit();
    reportStop();
    const float wait = skill->getExitWaitTime();
    if (wait > HalfAFrame)
        Scheduler::get().scheduleOnce({this, &AttackState::_exitState}, wait);
    else
        _exitState();
}

void AttackState::_exitState()
{
    if (m_readyToExit) finish();
}

void AttackState::cancelExit()
{
    Scheduler::get().cancel(this, MethodKey(&AttackState::_exitState));
}
