/*
 * Plays out the single reactions to a hit: a shake, a timed hold, a flight, a fall and a slide.
 * HurtState calls onEnter() and then update() until the reaction calls end(), which leads back
 * through the state to onExit(). Times and heights come from the state's HurtParams, so these must
 * be set before a kind starts. A flight that lands hands over to the fall, and the fall starts a
 * slide of its own.
 */
#include "game/playerState/HurtReactions.h"

#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/scene/Map.h"

#include <cmath>

namespace
{
constexpr int StunEffect = 163, IceEffectLeft = 10116, IceEffectRight = 10117;
constexpr Color3 IceColor{70, 132, 200};

// The part of a way that is gone in some seconds, at a rate that is meant for a sixtieth of one. A long frame
// goes no further than the way.
float stepOf(float way, float rate, float seconds)
{
    return way * std::min(rate * 60 * seconds, 1.f);
}
}

HurtReaction::HurtReaction(HurtState* state, _HurtStateType_ kind)
    : m_state(state),
      m_actor(state->getActor()),
      m_avatar(state->getAvatar()),
      m_kind(kind)
{}

void HurtReaction::holdPose(int frame, Avatar::EDirection direction)
{
    m_avatar->playAnimate(Avatar::Hurt, direction, frame);
    m_avatar->pause();
}

void HurtNormal::onEnter()
{
    setOffset(0);
    m_elapsed = 0;
    m_steps = 0;
}

void HurtNormal::update(float seconds)
{
    constexpr float StepTime = 0.04f, Offsets[] = {5, 0, 3, 0};
    constexpr int Steps = std::size(Offsets);
    const float backwards = m_avatar->getDirection() == Avatar::Left ? 1 : -1;
    m_elapsed += seconds;
    // At most one offset is applied per update, so a long frame skips none. They fall due after 0,
    // 0.04, 0.08 and 0.12 s, and the shake ends after 0.16 s.
    if (m_steps < Steps && m_elapsed > m_steps * StepTime) setOffset(Offsets[m_steps++] * backwards);
    if (m_steps == Steps && m_elapsed > Steps * StepTime) end();
}

void HurtNormal::setOffset(float offset)
{
    // The old offset is taken out as the new one goes in, so other shifts of the figure's x are
    // kept, and an offset of 0 restores it.
    m_avatar->setPositionX(m_avatar->getPositionX() - m_offset + offset);
    m_offset = offset;
}

HurtHold::HurtHold(HurtState* state, _HurtStateType_ kind, float HurtParams::*time)
    : HurtReaction(state, kind),
      m_time(time)
{}

HurtHold::~HurtHold()
{
    if (m_effect && m_effect->isRunning()) m_effect->removeFromParent();   // the map outlives the actor
}

void HurtHold::startTimer()
{
    m_elapsed = 0;
    // A further hit starts the time anew, even if its own is shorter than what was left. A time of
    // 0 ends the hold at the first update.
    m_duration = params().*m_time / 1000;
}

void HurtHold::showEffect(Node* parent, int effectId, Point place)
{
    if (parent) m_effect = EffectFactory::GetInstance()->CreateEffect(EffectOnFloor, parent, effectId, place);
}

void HurtHold::update(float seconds)
{
    m_elapsed += seconds;
    if (m_elapsed >= m_duration) end();
}

void HurtHold::onExit()
{
    if (m_effect) m_effect->removeFromParent();
    m_effect = nullptr;
}

void HurtStiff::onEnter()
{
    startTimer();
    holdPose(HurtFrame::Hit, m_avatar->getDirection());
}

void HurtFrozen::onEnter()
{
    startTimer();
    m_avatar->pause();
    m_avatar->setColor(IceColor);
    const int ice = m_avatar->getDirection() == Avatar::Left ? IceEffectLeft : IceEffectRight;
    showEffect(Map::getRunningInstance(), ice, m_actor->getPosition());
}

void HurtFrozen::onExit()
{
    m_avatar->setColor(White);
    m_avatar->resume();
    HurtHold::onExit();
}

void HurtStun::onEnter()
{
    startTimer();
    holdPose(HurtFrame::Hit, m_avatar->getDirection());
    showEffect(m_actor, StunEffect, {0, m_avatar->getBodyHeight()});
}

void HurtFloat::onEnter()
{
    m_airborne = m_stayLeft = m_poseLeft = 0;
    m_pose = HurtFrame::Hit;
    launch(std::max(params().floatHeight, 10.f));
    m_actor->setHurtable(true);
}

void HurtFloat::onEnterAgain()
{
    if (isWornOut()) return;
    m_stayLeft = params().floatStayTime / 1000;
    launch(std::max(params().secondFloatHeight, 0.f));
}

void HurtFloat::launch(float height)
{
    m_rising = true;
    // The new height counts from where the figure is now, so hits in the air add up: one of 40 at
    // height 80 gives a peak of 120. The pose switches between Flying and Thrown at most once per
    // half second, however fast the hits come.
    m_height = m_avatar->getPositionY();
    m_peak = m_height + height;
    if (m_poseLeft > 0) return;
    m_poseLeft = 0.5f;
    m_pose = m_pose == HurtFrame::Flying ? HurtFrame::Thrown : HurtFrame::Flying;
    holdPose(m_pose, m_actor->getHurtDir());
}

// Nobody is kept in the air for ever.
bool HurtFloat::isWornOut() const
{
    return m_airborne > 5;
}

void HurtFloat::update(float seconds)
{
    m_airborne += seconds;
    m_stayLeft -= seconds;
    m_poseLeft -= seconds;
    // Until it is worn out, the figure hangs still while m_stayLeft lasts. After five seconds
    // further hits are ignored and so is any stay that is left, so it must come down.
    if (isWornOut())
        m_actor->setHurtable(false);
    else if (m_stayLeft > 0)
        return;
    fly(seconds);
    if (m_rising || m_height > 0.1f) return;
    // Float has to end before Down may enter, since the entry rules bar Down during Float. It also
    // has to end last, because HurtDownd bounces only if Float was the last type. Passing false
    // keeps the state from finishing in between. For a dead actor exitState() has already entered
    // Down, and entering again changes nothing.
    m_state->exitState(HurtKind::Away, false);
    m_state->exitState(HurtKind::Float, false);
    m_state->enter(HurtKind::Down);
}

// The nearer to the peak, the slower.
void HurtFloat::fly(float seconds)
{
    // From 0 to a peak of 100, frames of 1/60 s rise by 15, then 12.75, until a step is under 1
    // and the height snaps to the peak. There the step is 0, so the fall needs its minimum of 1 to
    // get going.
    const float step = stepOf(m_peak - m_height, 0.15f, seconds);
    if (m_rising && step < 1)
    {
        m_rising = false;
        m_height = m_peak;
    }
    else
        m_height += m_rising ? step : -std::max(step, 1.f);
    m_avatar->setPositionY(std::max(m_height, 0.f));
}

void HurtFloat::onExit()
{
    m_avatar->resume();
    m_actor->setHurtable(true);
    m_avatar->setPositionY(0);
}

void HurtDownd::onEnter()
{
    for (HighAnimation* animation : getAnimations())
    {
        animation->addEventHandler(HurtFrame::LastLying, {m_state, [this] { onLain(); }});
        animation->addEventHandler(HighAnimation::End, {m_state, [this] { end(); }});
    }
    m_avatar->setPositionY(0);
    m_elapsed = 0;
    m_actor->setHurtable(false);
    // After a flight the throw is left out. Otherwise the phases run in the order of the enum: up
    // to 50, down, a bounce of jumpHeight or 20, down, then the ground.
    changeState(m_state->getLastHurtType() == HurtKind::Float ? Bouncing : Thrown);
}

void HurtDownd::changeState(Phase phase)
{
    m_phase = phase;
    switch (phase)
    {
    case Thrown:
        holdPose(HurtFrame::Thrown, m_actor->getHurtDir());
        m_ceiling = 50;
        break;
    case Bouncing:
        holdPose(HurtFrame::Falling, m_actor->getHurtDir());
        m_ceiling = m_avatar->getPositionY() + (params().jumpHeight != 0 ? params().jumpHeight : 20);
        break;
    case Sliding:
        m_avatar->setPositionY(0);
        // The entry rules bar Away during Down, so this goes past them with slide(). Its 200 ms
        // match the 0.2 s that update() gives this phase.
        m_state->slide(12, 200);
        break;
    case Lying:
        holdPose(HurtFrame::Lying, m_actor->getHurtDir());
        break;
    case GettingUp:
        m_avatar->resume();
        if (!m_avatar->getAnimation(0u)) end();   // no animation will tell of its end
        break;
    default:
        break;
    }
}

void HurtDownd::update(float seconds)
{
    // The time runs on from Sliding without a reset, so Lying begins at 0.2 s and ends at 0.4 s.
    if (m_phase >= Sliding) m_elapsed += seconds;
    switch (m_phase)
    {
    case Thrown:
        return rise(0.3f, seconds);
    case Falling:
        return fall(0.2f, seconds);
    case Bouncing:
        return rise(0.5f, seconds);
    case Landing:
        return fall(0.4f, seconds);
    case Sliding:
        if (m_elapsed >= 0.2f) changeState(Lying);
        return;
    case Lying:
        if (m_elapsed >= 0.4f) changeState(GettingUp);
        return;
    case GettingUp:
        return;
    }
}

void HurtDownd::rise(float rate, float seconds)
{
    const float room = m_ceiling - m_avatar->getPositionY();
    if (room < 1) changeState(Phase(m_phase + 1));
    lift(std::max(stepOf(room, rate, seconds), 1.f));
}

void HurtDownd::fall(float rate, float seconds)
{
    const float height = m_avatar->getPositionY();
    const float step = stepOf(m_ceiling - height, rate, seconds);
    if (height < 1) changeState(Phase(m_phase + 1));
    lift(-std::max(step, 1.f));
}

void HurtDownd::lift(float step)
{
    const float height = m_avatar->getPositionY() + step;
    m_avatar->setPositionY(height > m_ceiling ? m_ceiling - 1 : std::max(height, 0.f));
}

void HurtDownd::onLain()
{
    // A living actor plays on to the end of the animation. A dead one stays paused in this frame,
    // and Away is ended too, or it could keep the state going after Down.
    if (!m_actor->isDeath()) return;
    m_avatar->pause();
    m_state->exitState(HurtKind::Away, true);
    end();
}

void HurtDownd::onExit()
{
    for (HighAnimation* animation : getAnimations())
        for (int frame : {int(HurtFrame::LastLying), HighAnimation::End})
            animation->removeEventHandler(frame);
    m_actor->setHurtable(true);
    m_avatar->setPositionY(0);
}

std::vector<HighAnimation*> HurtDownd::getAnimations() const
{
    std::vector<HighAnimation*> animations;
    for (auto direction : {Avatar::Left, Avatar::Right})
        if (auto* animation = m_avatar->getAnimation(Avatar::Hurt, direction, 0))
            animations.push_back(animation);
    return animations;
}

void HurtAway::onEnter()
{
    m_target = params().awayTarget;
    m_lastWalkable = m_actor->getPosition();
    m_elapsed = 0;
    m_duration = params().slipTime > 0 ? params().slipTime / 1000 : 0.3f;
    // This is the mean speed: 48 units in 400 ms give 120 a second. slide() starts at about twice
    // that and slows towards nothing.
    m_velocity = (m_target - m_lastWalkable) * (1 / m_duration);
}

void HurtAway::update(float seconds)
{
    m_state->noteIfWalkable(m_lastWalkable);
    if (slide(seconds)) return;
    m_actor->setPosition(m_lastWalkable);
    end();
}

bool HurtAway::slide(float seconds)
{
    if (m_target.x <= 0 || m_target.y <= 0) return false;
    const float timeLeft = 1 - m_elapsed / m_duration;
    if (timeLeft <= 0) return false;
    m_elapsed += seconds;

    // Over the whole duration these steps add up to the whole way.
    const Point way = m_target - m_lastWalkable;
    Point step = m_velocity * (std::pow(timeLeft, 1.02f) * 2.02f * seconds);
    if (distance({}, step) > distance({}, way)) step = way;   // in a long frame
    const Point next = m_lastWalkable + step;
    auto isWithinStep = [&](Point rest) { return std::abs(rest.x) < step.x && std::abs(rest.y) < step.y; };
    const bool hasStopped = std::abs(step.x) <= 0.1f && std::abs(step.y) <= 0.1f;
    const bool hasPassed = m_velocity.x * way.x <= 0 && m_velocity.y * way.y <= 0;
    if (hasStopped || hasPassed || isWithinStep(way) || isWithinStep(m_target - next)) return false;
    if (!BaseState::isWalkable(next)) return false;
    m_actor->setPosition(next);
    return true;
}
