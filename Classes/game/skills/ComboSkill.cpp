/*
 * Plays an attack as a chain of stages, where a press during one stage books the next.
 * onEnterAgain() books it and announces it with a start time; when the current animation ends,
 * onAnimationOver() waits out the rest of that time and plays the booked stage, or finishes if
 * there is none. m_queue holds that decision: open, taken or called off. Hits are settled
 * separately in onHit(), which may concern an earlier stage than the one on show. SlashSkill adds
 * steps and a wider last cut, RangedCombo a charged last shot.
 */
#include "game/skills/ComboSkill.h"

#include "game/actors/Actor.h"
#include "game/playerState/HurtParams.h"
#include "game/records/PlayerData.h"
#include "game/records/SyncRecords.h"
#include "game/scene/Map.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Timer.h"

namespace
{
constexpr float ShortestQueueDelay = 0.1f;

constexpr Avatar::EAnimType Cuts[] = {
    Avatar::EAnimType{101}, Avatar::EAnimType{102}, Avatar::EAnimType{103}, Avatar::EAnimType{104}};
// Indexed by stage - 1, like Cuts, so the two must keep the same length and order.
constexpr EffectPair CutTrails[] = {{10078, 10079}, {10080, 10081}, {10082, 10083}, {10084, 10085}};
constexpr EffectPair CrackedFloor{10008, 10009};
constexpr float StepLength = 46;

constexpr Avatar::EAnimType MageCharge{13}, ArcherCharge{302};
constexpr EffectPair ChargeGlow{10198, 10199}, EnergyBall{10200, 10201}, HeavyArrow{10052, 10053};
constexpr int FrameAfterCharge = 2;
}

// The base class is built before m_stages, so stages.front() is read before the vector is moved
// away. The list must not be empty.
ComboSkill::ComboSkill(int id, Actor* actor, Avatar* avatar, std::vector<Avatar::EAnimType> stages)
    : AnimatedSkill(id, actor, avatar, stages.front(), true),
      m_stages(std::move(stages))
{
    for (int stage = 1; stage <= int(m_stages.size()); ++stage)
        addSkillAnimation(getAnimationOf(stage), true, 1, stage);
    m_nextStage = 1;
}

Avatar::EAnimType ComboSkill::getAnimationOf(int stage) const
{
    return stage >= 1 && stage <= int(m_stages.size()) ? m_stages[stage - 1] : Avatar::NoAnimation;
}

void ComboSkill::start()
{
    // With a server record the stage set beforehand is played, but at least 1; otherwise
    // m_nextStage, which onExit() puts back to 1.
    m_stage = getAttackSyncData() ? std::max(m_stage, 1) : m_nextStage;
    m_queue = Queue::Open;
    playStage();
}

void ComboSkill::playStage()
{
    m_stageTimeLeft = getSkillPlayTime(m_stage);
    // If the animation doesn't start, the stage is neither reported nor given its effects.
    if (!play(getAnimationOf(m_stage), getCastFacing())) return;
    reportBegin();
    onStageBegin();
}

bool ComboSkill::onEnterAgain()
{
    if (m_phase == Phase::Prepared || isLastStage(m_stage) ||
        getAvatar()->getAnimType() != getAnimationOf(m_stage))
        return false;
    // A further press in the same stage is swallowed without booking twice; after a call-off it is
    // refused.
    if (m_queue != Queue::Open) return m_queue == Queue::Taken;

    m_queue = Queue::Taken;
    m_nextStage = m_stage + 1;
    // A press with 0.35 seconds left books the next stage in 350 ms; one with 0.04 left books it
    // in 100 ms, later than the animation ends.
    m_queuedDelay = std::max(m_stageTimeLeft, ShortestQueueDelay);
    m_nextCastTime = Timer::getInstance()->getServerTime() + m_queuedDelay * 1000;
    // Chosen before the announcement and kept in m_preDir, since the caster turns only when the
    // next stage starts.
    autoSetPreAttackDir();
    announce();
    return true;
}

void ComboSkill::notify(const std::string& name)
{
    if (name == ClearFlag) m_queue = Queue::CalledOff;
}

void ComboSkill::update(float seconds)
{
    AnimatedSkill::update(seconds);
    // Both counters run on below zero; their readers clamp them.
    m_queuedDelay -= seconds;
    m_stageTimeLeft -= seconds;
}

float ComboSkill::getExitWaitTime()
{
    return isLastStage(m_stage) ? 0 : std::max(m_queuedDelay, 0.f);
}

void ComboSkill::onAnimationOver()
{
    m_castTime = m_nextCastTime;
    if (m_queue != Queue::Taken) return finish();
    m_attackReached = false;
    // The echo of the booked stage can arrive while the current one still plays, so its flag is
    // kept apart and moves up here. The flag for the stage after that starts out true only if no
    // echo has to be awaited.
    m_syncConfirmed = std::exchange(m_nextStageConfirmed, !needWaitForSync());   // an echo confirms one stage
    _prePlayNextAnim();
}

// The stage starts at the time that the server was told.
void ComboSkill::_prePlayNextAnim()
{
    // In the example of a press 0.04 seconds before the end, 0.06 of the 0.1 remain here, and the
    // avatar stands frozen for that long.
    const float wait = getExitWaitTime();
    if (wait <= BaseState::HalfAFrame) return _playNextAnim();
    getAvatar()->pause();
    Scheduler::get().scheduleOnce({this, &ComboSkill::_playNextAnim}, wait);
}

void ComboSkill::_playNextAnim()
{
    // The scheduler may call this when the actor no longer exists.
    if (!getActor()) return;
    if (m_queue != Queue::Taken) return finish();   // called off during the wait
    m_stage = m_nextStage;
    m_queue = Queue::Open;
    setAttackDir(m_preDir == Avatar::Left ? Avatar::Left : Avatar::Right);
    playStage();
}

void ComboSkill::onExit()
{
    m_nextStage = 1;
    m_queue = Queue::CalledOff;
    m_queuedDelay = 0;
    // Otherwise a stage still waiting for its time would start after the cast has ended.
    Scheduler::get().cancel(this, MethodKey(&ComboSkill::_playNextAnim));
    AnimatedSkill::onExit();
}

int ComboSkill::getHitStage() const
{
    const AttackSynch* record = getAttackSyncData();
    // An echo for stage 2 may be handled when stage 3 is already playing; the hit then counts as
    // stage 2.
    return record ? record->stage : m_stage;
}

void ComboSkill::shout() const
{
    Music* music = World::getInstance()->getMusic();
    const PlayerData& hero = player();
    // Sex and occupation are the local hero's, so another player's cast must stay silent here.
    if (isHeroCasting() && music) music->playPlayerHueMusic(hero.sex, hero.occupation);
}

SlashSkill::SlashSkill(int id, Actor* actor, Avatar* avatar)
    : ComboSkill(id, actor, avatar, {std::begin(Cuts), std::end(Cuts)})
{}

void SlashSkill::registerEvent()
{
    for (const Avatar::EAnimType cut : Cuts)
    {
        handle(cut, HighAnimation::AttackEvent, {this, &SlashSkill::onAttackFrame});
        handle(cut, HighAnimation::End, {this, &SlashSkill::onAnimationOver});
    }
}

bool SlashSkill::isStepping() const
{
    // Goes by the animation on show, so the step stops as soon as something else replaces the
    // second or third cut.
    const Avatar::EAnimType shown = getAvatar()->getAnimType();
    return shown == Cuts[1] || shown == Cuts[2];
}

void SlashSkill::onStageBegin()
{
    showOnCaster(CutTrails[m_stage - 1]);
    if (!isStepping()) return;
    // The step sets the position itself and would conflict with a walk to the replayed place.
    m_movingToSync = false;
    const float way = getFacing() == Avatar::Left ? -StepLength : StepLength;
    const float seconds = getAvatar()->getAnimation(0)->getFrameTime(0, -2);   // the last frame stands still
    // A step of 46 in 0.23 seconds gives a speed of 200. The lower bound keeps a very short
    // animation from dividing by zero.
    m_dashSpeed = way / std::max(seconds, BaseState::HalfAFrame);
    m_dashTarget = getActor()->getPosition() + Point{way, 0};
}

void SlashSkill::update(float seconds)
{
    ComboSkill::update(seconds);
    const Map* map = Map::getRunningInstance();
    if (!map || !isStepping()) return;
    const Point here = getActor()->getPosition();
    const Point next = here + Point{m_dashSpeed * seconds, 0};
    // Making the present place the target counts as arrival below, so the caster stops at the
    // obstacle.
    if (!map->isWalkable(next)) m_dashTarget = here;
    const float step = std::abs(m_dashSpeed * seconds);
    // Snaps to the target instead of overshooting: at 4 per update, 11 updates cover 44 and the
    // twelfth lands on 46. After that he stays there.
    const bool arrives =
        std::abs(m_dashTarget.x - here.x) <= step && std::abs(m_dashTarget.y - here.y) <= step;
    getActor()->setPosition(arrives ? m_dashTarget : next);
}

void SlashSkill::onAttackFrame()
{
    reachHitPoint();
    if (!isLastStage(m_stage)) return;
    // The show belongs to the frame and doesn't wait for the server; the damage in onHit() may
    // come later.
    showOnMap(EffectOnActor, CrackedFloor, getActor()->getPosition(), 0);
    shout();
    shakeHerosView(10, 0.2f, 2);
}

void SlashSkill::onHit()
{
    const bool isFinisher = isLastStage(getHitStage());
    const Rect zone = getAttackRect();
    // The origin is the centre's offset, so the finisher reaches 10 further on both sides. The old
    // zone is put back after the strike, or it would grow with each combo.
    if (isFinisher) setAttackRect({zone.x, zone.y, zone.width + 20, zone.height});
    // Every cut may hit the same targets again.
    clearHurter();
    setHurtType(isFinisher ? HurtKind::Down : getSkillInfo().condition);
    strike();
    setAttackRect(zone);
}

// Stages 1 and 2 share one animation; stage 3 starts with the charge.
RangedCombo::RangedCombo(
    int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, Avatar::EAnimType charge,
    EffectPair heavyShot)
    : ComboSkill(id, actor, avatar, {animType, animType, charge}),
      m_charge(charge),
      m_heavyShot(heavyShot)
{}

void RangedCombo::registerEvent()
{
    ComboSkill::registerEvent();
    // The end of the charge leads into the shot instead of ending the stage.
    handle(m_charge, HighAnimation::End, {this, &RangedCombo::onChargeOver});
}

void RangedCombo::onChargeOver()
{
    play(m_animType, getFacing(), FrameAfterCharge);
}

void RangedCombo::onHit()
{
    setHurtType(isLastStage(getHitStage()) ? getSkillInfo().condition : HurtKind::None);
    strike();
    const AttackSynch* late = getLateRecord();
    // The projectile follows the stage on show unless the record is late; then a late echo of
    // stage 2 still sends the ordinary shot during stage 3.
    shoot(isLastStage(late ? late->stage : m_stage) ? m_heavyShot : getTrajectoryEffect());
}

NengLiangChongJiSkill::NengLiangChongJiSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType)
    : RangedCombo(id, actor, avatar, animType, MageCharge, EnergyBall)
{}

SkillEffectSyncData NengLiangChongJiSkill::getEffectSyncData(int stage)
{
    SkillEffectSyncData shot = getShotSyncData();
    const HighAnimation* charge = getAvatar()->getAnimation(m_charge, Avatar::Left, 0);
    // The last shot is fired only after the charge: a delay of 0.3 and a charge of 0.5 seconds
    // make 0.8.
    if (isLastStage(stage) && charge) shot.delay += charge->getTotalTime();
    return shot;
}

void NengLiangChongJiSkill::onStageBegin()
{
    if (!isLastStage(m_stage)) return;
    shout();
    showOnCaster(ChargeGlow);
}

SheJiSkill::SheJiSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType)
    : RangedCombo(id, actor, avatar, animType, ArcherCharge, HeavyArrow)
{}

void SheJiSkill::onEnter()
{
    // The count goes up inside the log call, so removing the line also stops the counting.
    logLine("enterCount     ===================================    enterCount = %d", ++enterCount);
    RangedCombo::onEnter();
}

void SheJiSkill::onExit()
{
    logLine("exitCount     ===================================    exitCount = %d", ++exitCount);
    RangedCombo::onExit();
}

void SheJiSkill::onChargeOver()
{
    RangedCombo::onChargeOver();
    // The shout comes with the release here, whereas NengLiangChongJiSkill shouts when the charge
    // begins.
    shout();
}
