/*
 * Decides which reactions to a hit may run together and drives those that do. The kinds of a hit
 * go from setState() to enter(), which checks the entry rules, and on to start(), which sets the
 * bit in m_active and wakes the reaction. Reactions read m_params as they start and come back
 * through exitState() when they are done. Once no kind is left, the state finishes.
 */
#include "game/playerState/HurtState.h"

#include "game/actors/Actor.h"
#include "game/playerState/HurtReactions.h"
#include "game/records/SyncRecords.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"

#include <bit>
#include <cmath>

using namespace HurtKind;

namespace
{
constexpr float FloatBounce = 30;
constexpr float LongestHold = 10'000, HighestFlight = 1'000;   // by a hit of another player
constexpr Kind AllKinds[] = {Normal, Stiff, Float, Down, Away, Frozen, Stun};

struct EntryRule
{
    int ignoredDuring;
    std::vector<Kind> endsFirst = {};
};

// A stun during Stiff ends the stiffness and starts; during Frozen it is ignored. No kind bars
// itself, so a further hit of an active kind gets through to onEnterAgain().
const std::map<Kind, EntryRule> EntryRules = {
    {Normal, {Frozen | Down | Float}},
    {Stiff, {Frozen | Down | Float}},
    {Float, {Frozen | Down, {Normal}}},
    {Down, {Frozen | Float, {Normal}}},
    {Away, {Frozen | Down}},
    {Frozen, {Down | Float, {Normal, Stun, Away, Stiff}}},
    {Stun, {Frozen | Down | Float, {Normal, Stiff}}},
};

float within(float most, float value)   // what is no number counts as nothing
{
    return value > 0 ? std::min(value, most) : 0;
}
}

HurtState::HurtState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar),
      m_reactions{std::make_unique<HurtNormal>(this), std::make_unique<HurtStiff>(this),
                  std::make_unique<HurtFloat>(this),  std::make_unique<HurtDownd>(this),
                  std::make_unique<HurtAway>(this),   std::make_unique<HurtFrozen>(this),
                  std::make_unique<HurtStun>(this)}
{}

HurtState::~HurtState() = default;

void HurtState::setSkillData(BaseSkill* skill, int kinds, float time)
{
    m_params = {time, time, time, time, time};
    float knockBack = 0;
    if (skill)
    {
        const SkillInfo& info = skill->getSkillInfo();
        m_params.stiffTime = m_params.slipTime = info.negativeTime;
        m_params.frozenTime = info.freezeTime;
        m_params.stunTime = info.stunTime;
        m_params.floatStayTime = info.hangTime;
        m_params.floatHeight = info.flyHeight;
        m_params.secondFloatHeight = info.secondFlyHeight;
        knockBack = info.knockBackLength;
    }

    // The given time replaces the skill's for one kind only, the first that matches. Frozen with
    // Stun sets frozenTime and leaves stunTime to the skill.
    if (kinds & Frozen)
        m_params.frozenTime = time;
    else if (kinds & Stiff)
        m_params.stiffTime = time;
    else if (kinds & Stun)
        m_params.stunTime = time;
    else if (kinds & Float)
        m_params.jumpHeight = FloatBounce;
    setAwayDistance(knockBack);
}

void HurtState::setHurtData(const HurtSyncData* hit)
{
    const float time = within(LongestHold, hit->hurtTime);
    m_params = {
        .stiffTime = time,
        .frozenTime = time,
        .stunTime = time,
        .slipTime = time,
        .jumpHeight = hit->hurtType & Float ? FloatBounce : 0,
        .floatHeight = within(HighestFlight, hit->flyHeight),
        .secondFloatHeight = within(HighestFlight, hit->secondFlyHeight),
        .awayTarget = {hit->targetX, hit->targetY},
    };
}

// As far from the side of the hit as the ground allows.
void HurtState::setAwayDistance(float distance)
{
    const Point from = getActor()->getPosition();
    const float step = getActor()->getHurtDir() == Avatar::Left ? distance : -distance;
    // From x 300.7, a distance of 48 with the hurt direction Left gives 348.
    const Point target{std::trunc(from.x + step), std::trunc(from.y)};
    const Map* map = Map::getRunningInstance();
    m_params.awayTarget = map && !map->isFree(from, target) ? map->findFarPoint(from, target) : target;
}

float HurtState::getHurtTime() const
{
    // Stiff may start during Stun, and then its time is the one that counts.
    if (isIn(Stiff)) return m_params.stiffTime;
    if (isIn(Frozen)) return m_params.frozenTime;
    return isIn(Stun) ? m_params.stunTime : 0;
}

void HurtState::setState(int kinds)
{
    if (getActor()->isDeath() && !(kinds & (Float | Frozen))) kinds = Down;
    if (kinds == None) return finish();
    // A Float left over from an earlier reel would make a new Down begin with the bounce.
    if (m_active == None) m_lastKind = None;

    if (kinds & Normal) enter(Normal);
    // In the air these kinds only launch the actor again.
    if (isIn(Float) && (kinds & (Stiff | Down | Away | Frozen | Stun))) return enter(Float);
    // The order matters, since an earlier kind can bar a later one: Float with Stun gives only the
    // flight and its slide.
    for (Kind kind : {Float, Frozen, Stun, Down, Stiff, Away})
        if (kinds & kind) enter(kind);
}

void HurtState::enter(Kind kind)
{
    const EntryRule& rule = EntryRules.at(kind);
    if (m_active & rule.ignoredDuring) return;
    for (Kind other : rule.endsFirst) exitState(other, false);
    if (kind == Float) enter(Away);
    // The slide has to start first, because Away is barred once Down is active. A further Down
    // while down does not slide again.
    if (kind == Down && !isIn(Down))
    {
        setSlide(48, 400);
        enter(Away);
    }
    start(kind);
}

void HurtState::slide(float distance, float time)
{
    setSlide(distance, time);
    start(Away);
}

void HurtState::setSlide(float distance, float time)
{
    m_params.slipTime = time;
    setAwayDistance(distance);
}

void HurtState::start(Kind kind)
{
    if (isIn(kind)) return reactionOf(kind).onEnterAgain();
    m_active |= kind;
    reactionOf(kind).onEnter();
}

void HurtState::stop(Kind kind)
{
    reactionOf(kind).onExit();
    m_lastKind = kind;
    m_active &= ~kind;
}

void HurtState::exitState(Kind kind, bool leave)
{
    if (!isIn(kind)) return;
    const bool wasDown = isIn(Down);
    stop(kind);
    // Whatever ends, a dead actor goes down next, unless Float or Frozen still bars it; then it
    // happens when they end. Without wasDown, the end of Down itself would start Down again
    // without end.
    if (!wasDown && getActor()->isDeath()) return enter(Down);
    if (leave && m_active == None) finish();
}

void HurtState::update(float seconds)
{
    if (m_active == None) return finish();
    // Activity is checked afresh for each kind, since one update may end or start others: a flight
    // that lands starts Down and Away, which then run in this same pass.
    for (Kind kind : AllKinds)
        if (isIn(kind)) reactionOf(kind).update(seconds);
}

// Kinds are still active only when the owner has chosen another state.
void HurtState::onExit()
{
    // exitState() would send a dead actor into Down again, so the kinds are stopped directly.
    for (Kind kind : AllKinds)
        if (isIn(kind)) stop(kind);
}

HurtReaction& HurtState::reactionOf(Kind kind) const
{
    // Takes exactly one bit: Frozen is 32, so its index is 5.
    return *m_reactions[std::countr_zero(unsigned(kind))];
}
