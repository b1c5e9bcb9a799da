/*
 * Drives a cast by its animation: on entering, handlers are put on the frames of both facings and
 * the animation is played, and then its attack frame and its end bring the hit and the finish.
 * Effects, shots, dashes and blinks are helpers for the steps of a subclass. The handlers point at
 * this object, so they have to come off when the cast is left.
 */
#include "game/skills/AnimatedSkill.h"

#include "common/nodes/NodeEffects.h"
#include "engine/actions/Actions.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/records/SyncRecords.h"
#include "game/scene/Map.h"

namespace
{
constexpr double LongestCatchUp = 10000;   // milliseconds; the time comes from another client
}

AnimatedSkill::AnimatedSkill(
    int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, bool loop, float runs)
    : BaseSkill(id, actor, avatar),
      m_animType(animType)
{
    // The last argument is the stage. With 2 runs, an animation of 0.4 seconds counts as 0.8 in
    // that stage's play time.
    addSkillAnimation(animType, loop, runs, 0);
}

void AnimatedSkill::onEnter()
{
    // The base comes first because it settles the attack direction, which start reads through
    // getCastFacing. The handlers come before start so that not even the first frame is missed.
    BaseSkill::onEnter();
    registerEvent();
    start();
}

void AnimatedSkill::onExit()
{
    unregisterEvent();
    BaseSkill::onExit();
}

void AnimatedSkill::registerEvent()
{
    handle(HighAnimation::AttackEvent, {this, &AnimatedSkill::onAttackFrame});
    handle(HighAnimation::End, {this, &AnimatedSkill::onAnimationOver});
}

void AnimatedSkill::handle(
    Avatar::EAnimType type, const Event& event, const HighAnimation::EventHandler& handler)
{
    for (const Avatar::EDirection facing : {Avatar::Left, Avatar::Right})
    {
        // The cast may turn out to face either way, so both sides get the handler. A side without
        // an animation is passed over.
        HighAnimation* animation = getAvatar()->getAnimation(type, facing, 0);
        if (!animation) continue;
        std::visit([&](const auto& key) { animation->addEventHandler(key, handler); }, event);
        // The reference keeps the animation alive until its handler has been taken off, even if
        // the avatar drops it earlier.
        m_handled.emplace_back(animation, event);
    }
}

void AnimatedSkill::unregisterEvent()
{
    // The list is emptied before the walk, so a second call finds nothing to remove.
    for (const auto& [animation, event] : std::exchange(m_handled, {}))
        std::visit([&](const auto& key) { animation->removeEventHandler(key); }, event);
}

void AnimatedSkill::start()
{
    // Whoever stands in this list is not hit again, so without clearing it the victims of the last
    // cast would escape this one.
    clearHurter();
    begin();
}

void AnimatedSkill::begin()
{
    // When there is no animation, play has already ended the cast, so neither the report nor the
    // effects may follow.
    if (!play(m_animType, getCastFacing())) return;
    reportBegin();
    showBeginEffects();
}

Avatar::EDirection AnimatedSkill::getCastFacing() const
{
    return getAttackDir() == Avatar::Left ? Avatar::Left : Avatar::Right;
}

bool AnimatedSkill::play(Avatar::EAnimType type, Avatar::EDirection facing, int frame)
{
    const HighAnimation* animation = getAvatar()->getAnimation(type, facing, 0);
    // Facing front counts as having no animation, and so does one without frames, whose end would
    // not come.
    if (facing != Avatar::Front && animation && animation->getFrameCount() > 0)
        return getAvatar()->playAnimate(type, facing, frame);
    finish();
    return false;
}

bool AnimatedSkill::isAnimationRunning() const
{
    const HighAnimation* shown = getAvatar()->getAnimation(0);
    return getAvatar()->getAnimType() == m_animType && shown && shown->isPlaying();
}

void AnimatedSkill::showBeginEffects()
{
    showOnCaster(getCasterEffect());
    showOnFloor(getFloorEffect());
}

EffectPair AnimatedSkill::getCasterEffect() const
{
    return {getSkillInfo().attackOneselfEffect_L, getSkillInfo().attackOneselfEffect_R};
}

EffectPair AnimatedSkill::getFloorEffect() const
{
    return {getSkillInfo().attackFloorEffect_L, getSkillInfo().attackFloorEffect_R};
}

EffectPair AnimatedSkill::getTrajectoryEffect() const
{
    return {getSkillInfo().trajectoryEffect_L, getSkillInfo().trajectoryEffect_R};
}

EffectPair AnimatedSkill::getTargetEffect() const
{
    return {getSkillInfo().uattackOneselfEffect_L, getSkillInfo().uattackOneselfEffect_R};
}

EffectPair AnimatedSkill::getTargetFloorEffect() const
{
    return {getSkillInfo().uattackFloorEffect_L, getSkillInfo().uattackFloorEffect_R};
}

void AnimatedSkill::showOnCaster(EffectPair effect, Point offset)
{
    Actor* caster = getActor();
    if (const int id = effect.facing(getFacing()))
        EffectFactory::GetInstance()->CreateEffect(
            EffectOnActor, caster, id, offset, caster->getZOrder(), caster, this);
}

void AnimatedSkill::showOnFloor(EffectPair effect)
{
    showOnMap(EffectOnMap, effect, getActor()->getPosition(), 0);
}

void AnimatedSkill::showOnMap(EffectChildType type, EffectPair effect, Point place)
{
    showOnMap(type, effect, place, getActor()->getZOrder());
}

void AnimatedSkill::showOnMap(EffectChildType type, EffectPair effect, Point place, int z)
{
    putEffectOnMap(type, effect.facing(getFacing()), place, z, getActor(), this);
}

void AnimatedSkill::decorateMap(EffectChildType type, EffectPair effect, int z)
{
    putEffectOnMap(type, effect.facing(getFacing()), getActor()->getPosition(), z);
}

Point AnimatedSkill::getGuideOffset(int direction) const
{
    const Avatar* avatar = getAvatar();
    const HighAnimation* animation = avatar ? avatar->getAnimation(m_animType, Avatar::Left, 0) : nullptr;
    Point offset;
    if (animation) animation->getBindPoint(HighAnimation::GuidePoint, &offset);
    // The point is read from the left animation for both sides and only mirrored: an x of 30
    // becomes -30 to the left and stays 30 to the right.
    if (direction == Avatar::Left) offset.x = -std::abs(offset.x);
    if (direction == Avatar::Right) offset.x = std::abs(offset.x);
    return offset;
}

SkillEffectSyncData AnimatedSkill::getShotSyncData() const
{
    const HighAnimation* animation = getAvatar()->getAnimation(m_animType, Avatar::Left, 0);
    // An attack event on frame 5 gives the time of frames 0 to 4. One on frame 0 or 1 gives 0, and
    // so does a missing animation, which is then not touched below.
    const int lastBefore =
        animation ? animation->getBindEventFrameIndex(HighAnimation::AttackEvent, 0) - 1 : 0;
    return {true, lastBefore > 0 ? animation->getFrameTime(0, lastBefore) : 0, getActor()->getZOrder()};
}

const AttackSynch* AnimatedSkill::getLateRecord() const
{
    const AttackSynch* record = getAttackSyncData();
    return record && record->effectLateness > 0 ? record : nullptr;
}

void AnimatedSkill::shoot(EffectPair effect, EffectChildType type)
{
    Actor* caster = getActor();
    const AttackSynch* late = getLateRecord();
    // A late shot takes direction, place and depth from the record, since the caster may have
    // moved on by now. A recorded depth of 0 counts as none, and his present one is used.
    const int direction = late ? late->dir : getAttackDir();
    if (direction != Avatar::Left && direction != Avatar::Right) return;
    const Point from = (late ? Point(late->x, late->y) : caster->getPosition()) + getEffectOffset(direction);
    const int z = late && late->zOrder ? late->zOrder : caster->getZOrder();
    launch(type, effect.facing(direction), from, z, late ? late->effectLateness : 0);
}

void AnimatedSkill::launch(EffectChildType type, int effectId, Point from, int z, double lateness)
{
    constexpr float Frame = 1.f / 60;
    const WeakPtr<Effect> shot = putEffectOnMap(type, effectId, from, z, getActor(), this);
    // The missed time is made up in steps of at most a frame, so that the shot also meets those on
    // its way: 40 milliseconds make two full steps and one of about 0.007 seconds. The cap keeps
    // this to some 600 steps. The shot may be gone after any step, hence the weak pointer.
    for (float left = std::min(lateness, LongestCatchUp) / 1000; shot && left > 0; left -= Frame)
        shot->update(std::min(left, Frame));
}

Point AnimatedSkill::prepareDash()
{
    // Otherwise update would go on pulling him towards the recorded place while he dashes.
    m_movingToSync = false;
    getActor()->stopAllActions();
    const Map* map = Map::getRunningInstance();
    const Point from = getActor()->getPosition();
    const float reach = getFacing() == Avatar::Left ? -getMaxAttackDistance() : getMaxAttackDistance();
    const float way = map ? map->findFarPoint(from, from + Point{reach, 0}).x - from.x : 0;
    // With a reach of -200 and a way of 12 the product is negative, and he stays where he is.
    return {way * reach > 0 ? way : 0, 0};   // never backwards: the middle of his cell may lie behind him
}

void AnimatedSkill::rush(int frame)
{
    const Point way = prepareDash();
    // Guards the division below. His earlier actions have been stopped by now all the same.
    if (getMaxAttackDistance() == 0) return;
    // A shortened way takes proportionally less time, so he is no slower before a wall: 50 of 200
    // in a frame of 0.4 seconds takes 0.1.
    const float seconds =
        std::abs(way.x / getMaxAttackDistance()) * getAvatar()->getAnimation(0)->getFrameTime(frame, frame);
    getActor()->runAction(act::easeOut(act::moveBy(seconds, way)))->setTag(RushTag);
}

void AnimatedSkill::blink(float seconds, float height)
{
    const Point way = prepareDash();
    getActor()->runAction(act::moveBy(seconds, way));
    getAvatar()->stopAllActions();
    // Only the avatar is lifted, while the actor moves along the ground. Hits that test the height
    // look at the avatar, so he can be out of their reach until he is set down again.
    getAvatar()->runAction(
        act::sequence({act::moveTo(0, {0, height}), act::wait(seconds), act::moveTo(0, {0, 0})}));
}

void AnimatedSkill::land()
{
    getAvatar()->stopAllActions();
    getAvatar()->setPositionY(0);
}

void AnimatedSkill::shakeHerosView(float amplitude, float seconds, int times) const
{
    const Map* map = Map::getRunningInstance();
    if (isHeroCasting() && map && map->getParent())
        runEffect_ShakeY(map->getParent(), amplitude, seconds, times);
}
