/*
 * Plays the monster skills that move the caster or outlast their animation. A charge is started by
 * an animation event, moves the actor by an action and strikes on the way or at its end. The ray
 * counts its time in update while its last frames repeat, and the blink moves the monster during
 * one lengthened frame. The objects serve many casts, so start puts back what the previous cast
 * left.
 */
#include "game/skills/MonsterSkills.h"

#include "engine/actions/Actions.h"
#include "game/actors/Actor.h"
#include "game/playerState/HurtParams.h"

namespace
{
constexpr float RaySeconds = 4.4f;
constexpr int BlinkFrame = 1;
constexpr float BlinkSeconds = 0.5f;
constexpr EffectPair BlinkSmoke{10222, 10223};
}

void ChargeSkill::registerEvent()
{
    // Without a wind-up the dash begins at frame 0 and endDash finishes the skill. With one, the
    // end of the animation finishes it, so endDash must not.
    if (!m_manner.windsUp) return handle(0, {this, &ChargeSkill::dash});
    handle(HighAnimation::AttackEvent, {this, &ChargeSkill::dash});
    handle(HighAnimation::End, {this, &ChargeSkill::finish});
}

void ChargeSkill::start()
{
    m_stage = m_manner.sweeps ? 0 : 1;
    SustainedSkill::start();
}

void ChargeSkill::dash(HighAnimation* animation)
{
    const int frame = animation->getFrameIndex();
    const float seconds =
        m_manner.windsUp ? animation->getFrameTime(frame, frame) : animation->getTotalTime();
    // Sweep measures the covered way from here, so it is noted before the move begins.
    m_dashStart = getActor()->getPositionX();
    const Point way = prepareDash();
    // A shortened way takes proportionally less time, which keeps the pace. With a reach of 400, a
    // way of 200 and a frame of 0.5 seconds, the dash lasts 0.25. A reach of 0 gives a share of 0
    // and avoids the division.
    const float share = getMaxAttackDistance() > 0 ? std::abs(way.x) / getMaxAttackDistance() : 0;
    getActor()->runAction(act::sequence(
        {act::easeOut(act::moveBy(seconds * share, way)), act::call(this, &ChargeSkill::endDash)}));
}

void ChargeSkill::update(float)
{
    if (!m_manner.sweeps) strikeOnTheWay();
}

void ChargeSkill::endDash()
{
    // A charge that hits on its way strikes once more where it arrives.
    m_manner.sweeps ? sweep() : strikeOnTheWay();
    if (!m_manner.windsUp) finish();
}

// The zone has the dash's start for its centre, and is as wide as the way that was covered.
void ChargeSkill::sweep()
{
    const EAttackType type = getAttackType();
    const Rect zone = getAttackRect();
    const float covered = std::abs(getActor()->getPositionX() - m_dashStart);
    // The skill's own zone and type are only borrowed for this strike and put back after it, since
    // the next cast needs them.
    setAttackRect({-covered, zone.y, covered, zone.height});
    setAttackType(Rectangle);
    clearHurter();
    strike();
    setAttackRect(zone);
    setAttackType(type);
}

void DongGanGuangBo::start()
{
    m_stage = Aiming;
    m_loopTime = 0;
    begin();
}

void DongGanGuangBo::onAnimationOver()
{
    m_stage = Holding;
    // Going back to the last but one frame makes the animation end again and call this again,
    // until update finishes the skill. With 10 frames it resumes at index 8.
    getAvatar()->playAnimate(getAvatar()->getAnimation(0)->getFrameCount() - 2);
}

void DongGanGuangBo::update(float seconds)
{
    // Calls BaseSkill directly, because MonsterSkill's update is empty.
    BaseSkill::update(seconds);
    if (m_stage != Holding) return;
    m_loopTime += seconds;
    if (m_loopTime > RaySeconds) finish();
}

SiZhouGongJi_Fly::SiZhouGongJi_Fly(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType)
    : MonsterSkill(id, actor, avatar, animType)
{
    // The frame lasts as long as the blink that registerEvent starts on it, in both directions.
    for (const Avatar::EDirection facing : {Avatar::Left, Avatar::Right})
        avatar->setFrameTime(animType, facing, BlinkFrame, BlinkSeconds);
}

void SiZhouGongJi_Fly::registerEvent()
{
    handle(BlinkFrame, {this, [this] { blink(BlinkSeconds, 5000); }});
    MonsterSkill::registerEvent();
}

void SiZhouGongJi_Fly::start()
{
    setHurtType(HurtKind::Float);
    if (!isAnimationRunning()) begin();
}

void SiZhouGongJi_Fly::showBeginEffects()
{
    decorateMap(EffectOnActor, BlinkSmoke, getActor()->getZOrder());
}

void SiZhouGongJi_Fly::onAttackFrame()
{
    // Forgetting who was hit lets a further attack frame hit the same targets.
    clearHurter();
    strike();
    decorateMap(EffectOnActor, getCasterEffect(), getActor()->getZOrder());
    decorateMap(EffectOnMap, getFloorEffect(), getActor()->getZOrder());
}

void SiZhouGongJi_Fly::onExit()
{
    // Landing belongs to the exit, so it does not depend on the animation reaching its end.
    land();
    MonsterSkill::onExit();
}
