/*
 * Runs the skills that hit from a distance or in repeated waves. A plain shot strikes and sends
 * off one effect, with a Manner choosing which effects appear. The beam takes its hits from a
 * timer in update while animation events hold its pose, so the two run side by side. The eagles
 * may leave before the cast is confirmed, and are then kept in a list until onHit replaces them.
 */
#include "game/skills/RangedSkills.h"

#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/playerState/HurtParams.h"
#include "net/Timer.h"

namespace
{
// Each delay counts from the hit before, so the hits fall at about 0.4, 0.7 and 1.0 seconds.
constexpr float delayTime[] = {0.4f, 0.3f, 0.3f};   // before each hit of the beam
constexpr int BeamFrame = 4, BeamPoses = 3;
}

// The only manner here that does not fly: onHit shows its target effect instead of a trajectory.
const ShotSkill::Manner ShotSkill::BingFengZhou{.onCaster = true, .flies = false};
const ShotSkill::Manner ShotSkill::LeiDianFaQiu{};
const ShotSkill::Manner ShotSkill::LiuXingHuoYu{.onFloor = true};
const ShotSkill::Manner ShotSkill::MoFaJian{.onCaster = true, .onFloor = true};
const ShotSkill::Manner ShotSkill::BingFengJian{};
const ShotSkill::Manner ShotSkill::DuoChongJian{.onCaster = true, .onFloor = true};
const ShotSkill::Manner ShotSkill::JianYu{.onCaster = true, .onFloor = true};

void ShotSkill::showBeginEffects()
{
    if (m_manner.onCaster) showOnCaster(getCasterEffect());
    if (m_manner.onFloor) showOnFloor(getFloorEffect());
}

void ShotSkill::onHit()
{
    strike();
    if (m_manner.flies)
        shoot(getTrajectoryEffect());
    else
        shoot(getTargetEffect(), EffectAboveTarget);
}

JiGuangDianSkill::JiGuangDianSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType)
    : SustainedSkill(id, actor, avatar, animType, true, BeamPoses)
{}

void JiGuangDianSkill::registerEvent()
{
    handle(BeamFrame, {this, &JiGuangDianSkill::holdPose});
    handle(HighAnimation::End, {this, &JiGuangDianSkill::finish});
}

void JiGuangDianSkill::start()
{
    // A start during a running cast must not reset the counters, or the beam would hit and hold
    // anew.
    if (isAnimationRunning()) return;
    m_attackEventCount = 0;
    m_hitCount = 0;
    m_hitTimer = 0;
    begin();
}

void JiGuangDianSkill::showBeginEffects()
{
    showOnCaster(getCasterEffect());
}

void JiGuangDianSkill::holdPose()
{
    // The first two arrivals at frame 4 step back to frame 3, which leads to frame 4 again; the
    // third lets the animation run on to its end.
    if (++m_attackEventCount < BeamPoses) getAvatar()->playAnimate(BeamFrame - 1);
}

void JiGuangDianSkill::update(float seconds)
{
    SustainedSkill::update(seconds);
    // After the last hit the count equals the table's size and must not index it.
    if (m_hitCount == std::size(delayTime)) return;
    m_hitTimer += seconds;
    if (m_hitTimer < delayTime[m_hitCount]) return;
    m_hitTimer = 0;
    const bool isLast = ++m_hitCount == std::size(delayTime);
    // The type is set for every hit, because the last one of the previous cast left Float behind.
    setHurtType(isLast ? HurtKind::Float : getSkillInfo().condition);
    clearHurter();
    strikeIfEnabled();
}

void ShuangZhiXinXing::onHit()
{
    clearHurter();
    strike();
}

void ShenYingYangYi::onAttackFrame()
{
    reachHitPoint();
    const Point from = getActor()->getPosition() + getEffectOffset(getAttackDir());
    if (castSuccess()) return launch(EffectAboveCaster, getEagle(), from, getActor()->getZOrder(), 0);
    Effect* harmless =
        putEffectOnMap(EffectAboveCaster, getEagle(), from, getActor()->getZOrder(), nullptr, this);
    // Place and time of departure are kept, so that the replacement can start from there even if
    // the caster has moved.
    m_early.push_back({harmless, from, Timer::getInstance()->getServerTime()});
}

void ShenYingYangYi::onHit()
{
    ShuangZhiXinXing::onHit();
    const double now = Timer::getInstance()->getServerTime();
    // The exchange empties the list first, so no early eagle is replaced twice.
    for (const EarlyEagle& eagle : std::exchange(m_early, {}))
    {
        if (eagle.harmless) eagle.harmless->removeFromParent();
        // The last argument is the eagle's age: one that left at 10000 and is confirmed at 10150
        // starts 150 milliseconds into its flight.
        launch(EffectAboveCaster, getEagle(), eagle.from, getActor()->getZOrder(), now - eagle.start);
    }
}
