/*
 * Runs an effect from its start to its removal. Active enters the first attribute, and update
 * drives the attributes and starts the follower once its delay is over. An attribute that
 * completes reports to RemoveAttributeCallBack, which enters the next or exits them all, and calls
 * RemoveOwen when none is left to wait for. An end that comes up during a tick is only marked, and
 * update carries it out afterwards.
 */
#include "game/Effect/Effect.h"

#include "engine/scene/Sprite.h"
#include "game/Effect/EffectAttribute.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/skills/BaseSkill.h"

#include <algorithm>

// Without a follower m_chained is true from the start, so startFollower has nothing to do.
Effect::Effect(const Setup& setup)
    : m_childType(setup.childType),
      m_id(setup.id),
      m_z(setup.z),
      m_next(setup.next),
      m_delay(setup.delay),
      m_removenext(setup.removenext),
      m_owner(setup.owner),
      m_skill(setup.skill),
      m_chained(setup.next == 0)
{}

// Defined here, where EffectAttribute is complete, as its unique_ptr needs.
Effect::~Effect() = default;

Actor* Effect::GetActor() const
{
    return m_owner.get();
}

BaseSkill* Effect::GetSkill() const
{
    return m_skill.get();
}

void Effect::AddEffectAttribute(const std::vector<EffectAttributeInfo>& infos)
{
    for (const EffectAttributeInfo& info : infos) AddEffectAttribute(EffectAttribute::create(this, info));
}

void Effect::AddEffectAttribute(std::unique_ptr<EffectAttribute> attribute)
{
    // Linked before the push, while back() is still the previous attribute.
    if (!m_attributes.empty()) m_attributes.back()->SetNextInfo(attribute.get());
    m_attributes.push_back(std::move(attribute));
}

void Effect::Active()
{
    m_elapsed = 0;
    m_active = true;
    if (!m_attributes.empty()) m_attributes.front()->Enter();
    if (m_delay == 0) startFollower();
}

// An effect that ends in its own tick stays until that is over, so that its last hit still lands.
void Effect::update(float seconds)
{
    if (!m_active) return;
    // What runs in a tick may let go of the effect, its owner or its skill; these references keep
    // them until update returns.
    const RefPtr<Object> held[] = {this, GetActor(), GetSkill()};
    m_ticking = true;

    const float played = seconds * m_speed;
    if (!m_chained)
    {
        // Counts played time: at speed 2 a delay of 1000 is over after 500 milliseconds.
        m_elapsed += wholeMilliseconds(played);
        if (m_elapsed >= m_delay) startFollower();
    }
    for (const auto& attribute : m_attributes)
        if (!attribute->isFinished()) attribute->Update(played);
    if (m_active && !m_ending) tick(seconds);

    m_ticking = false;
    if (m_ending) end();
}

void Effect::startFollower()
{
    if (m_chained || !getParent()) return;
    // Set before the creation, so the follower is made only once.
    m_chained = true;
    m_follower = EffectFactory::GetInstance()->CreateEffect(
        m_childType, getParent(), m_next, getPosition(), getZOrder(), GetActor(), GetSkill());
    if (m_delay == 0) shareHurters(m_hurters);
}

void Effect::shareHurters(const std::shared_ptr<Hurters>& hurters)
{
    m_hurters = hurters;
    // Goes on down the chain of followers that start at once; a delayed one keeps its own list.
    if (m_follower && m_delay == 0) m_follower->shareHurters(hurters);
}

void Effect::beginFlight()
{
    // The first flight leaves the list alone; a later one clears it for all the effects that share
    // it.
    if (std::exchange(m_hasFlown, true)) m_hurters->clear();
}

void Effect::RemoveAttributeCallBack(EffectAttribute* attribute)
{
    // A sustained or hurting attribute takes all the others with it; any other hands on to its
    // next.
    if (attribute->GetType() == EffectAttributeType::Sustained || isHurt(attribute->GetType()))
        for (const auto& each : m_attributes) each->Exit();
    else
    {
        attribute->enterNext();
        attribute->Exit();
    }
    if (IsAllAttributeDone()) RemoveOwen();
}

bool Effect::IsAllAttributeDone() const
{
    return std::ranges::all_of(m_attributes, [](const auto& attribute) {
        // Attributes that hurt count as done even while they run, so they do not keep the effect
        // alive.
        return isHurt(attribute->GetType()) || attribute->isFinished();
    });
}

void Effect::RemoveOwen()
{
    if (!std::exchange(m_ending, true) && !m_ticking) end();
}

void Effect::end()
{
    const CallGuard guard(this);
    m_active = false;
    // Without removenext a follower still waiting starts now, which needs the parent and so comes
    // before the removal. With it, a running follower ends too.
    if (!m_removenext)
        startFollower();
    else if (m_follower && m_follower->getParent())
        m_follower->RemoveOwen();
    m_onRemove();
    removeFromParent();
}

void Effect::RunAction(Action* action)
{
    if (Node* picture = getChildByTag(PictureTag)) picture->runAction(action);
}

void Effect::SetOpacity(int opacity)
{
    if (Sprite* sprite = getSprite()) sprite->setOpacity(opacity);
}

void Effect::SetFlipX(bool flip)
{
    if (Sprite* sprite = getSprite()) sprite->setFlipX(flip);
}

void Effect::SetFlipY(bool flip)
{
    if (Sprite* sprite = getSprite()) sprite->setFlipY(flip);
}

void Effect::onEnter()
{
    // The weak pointers stay valid through these while the effect is in the scene.
    m_heldOwner = GetActor();
    m_heldSkill = GetSkill();
    Node::onEnter();
    scheduleUpdate();
}

void Effect::onExit()
{
    unscheduleUpdate();
    Node::onExit();
    // Further updates do nothing until Active is called again.
    m_active = false;
    m_heldSkill = nullptr;
    m_heldOwner = nullptr;
}
