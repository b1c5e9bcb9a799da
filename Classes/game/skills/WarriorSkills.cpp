/*
 * Runs the warrior's five skills, which differ in how the caster moves and when the blows fall.
 * Animation frames, the end of an animation or a timed action start a blow or a rush, and update
 * then strikes along the way or steers the caster. The four that derive from SustainedSkill strike
 * through strikeIfEnabled or strikeOnTheWay, so that blows before the echo are owed;
 * ShenglongjiSkill strikes in onHit alone.
 */
#include "game/skills/WarriorSkills.h"

#include "common/nodes/NodeGeometry.h"
#include "engine/actions/Actions.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/scene/Map.h"
#include "game/world/Music.h"
#include "net/FightSync.h"

namespace
{
constexpr EffectPair RushTrail{10088, 10089};
constexpr float RushRadius = 50;

constexpr EffectPair Whirl{10094, 10095};

constexpr int ThrustFrame = 1, LeapFrame = 1;
constexpr EffectPair Flash{10092, 10093}, ThunderBolt{10022, 10023}, ThunderScorch{10020, 10021};
constexpr int ThunderSound = 1010602;
}

void BenleizhanSkill::registerEvent()
{
    SustainedSkill::registerEvent();
    handle(0, {this, [this] { rush(0); }});
}

void BenleizhanSkill::start()
{
    // A start during the animation is ignored; otherwise m_stage would fall back to Running after
    // the attack frame.
    if (isAnimationRunning()) return;
    m_stage = Running;
    SustainedSkill::start();
}

void BenleizhanSkill::showBeginEffects()
{
    showOnCaster(RushTrail);
    showOnCaster(getCasterEffect());
}

void BenleizhanSkill::update(float seconds)
{
    SustainedSkill::update(seconds);
    if (m_stage == Running) runThrough();
}

void BenleizhanSkill::runThrough()
{
    // The way is struck with a circle of radius 50. The skill's own type and range are put back
    // before returning, because the blow in onAttackFrame comes right after this.
    const EAttackType type = getAttackType();
    const float radius = getBurstRange();
    setAttackType(Circle);
    setBurstRange(RushRadius);
    strikeOnTheWay();
    setAttackType(type);
    setBurstRange(radius);
}

void BenleizhanSkill::onAttackFrame()
{
    // Once the stage is Striking, update no longer calls runThrough, so the stretch since the last
    // update has to be struck here.
    runThrough();   // the last of the way
    m_stage = Striking;
    strikeIfEnabled();
}

void ShenglongjiSkill::start()
{
    if (isAnimationRunning()) return;
    m_lastWalkablePos = getActor()->getPosition();
    begin();
}

void ShenglongjiSkill::update(float seconds)
{
    AnimatedSkill::update(seconds);
    Actor* caster = getActor();
    const Map* map = Map::getRunningInstance();
    if (map && map->isWalkable(caster->getPosition()))
    {
        m_lastWalkablePos = caster->getPosition();
        return;
    }
    // Off walkable ground, or with no running map, he goes back to the last good place, and his
    // actions stop lest they carry him out again.
    caster->setPosition(m_lastWalkablePos);
    caster->stopAllActions();
}

void ShenglongjiSkill::onHit()
{
    clearHurter();
    strike();
}

void XuanfengzhanSkill::start()
{
    m_moving = false;
    Action* turn = act::sequence({act::call(this, &XuanfengzhanSkill::whirl), act::wait(0.33f)});
    getActor()->stopAllActions();
    // Hits fall at 0, 0.33, 0.66 seconds and so on up to 1.65, and finish comes at about 1.98. A
    // start during the animation drops the old sequence and counts six hits anew, without a second
    // begin.
    getActor()->runAction(act::sequence({act::repeat(turn, 6), act::call(this, &XuanfengzhanSkill::finish)}));
    if (!isAnimationRunning()) begin();
}

void XuanfengzhanSkill::showBeginEffects()
{
    showOnCaster(Whirl);
}

void XuanfengzhanSkill::whirl()
{
    clearHurter();
    strikeIfEnabled();
}

void XuanfengzhanSkill::update(float seconds)
{
    SustainedSkill::update(seconds);
    chase();
    // chase goes first, so the step already heads for this frame's target. It also overwrites a
    // target from moveTo whenever it finds one of its own.
    if (m_moving && updateMoveTo(getActor(), m_moveTarget, getActor()->getSpeed(), seconds)) m_moving = false;
}

// A monster's whirlwind follows the hero, and that of the auto-fight its target.
void XuanfengzhanSkill::chase()
{
    const Map* map = Map::getRunningInstance();
    Player* hero = Player::getLocalPlayer();
    const bool fightsByHimself = isHeroCasting() && Player::fightsAlone();
    // On this map the auto-fight goes to a fixed place, whatever its target is.
    if (fightsByHimself && map && map->getMapType() == Map::WorldBoss)
    {
        m_moveTarget = WorldBoss::HerosPlace;
        m_moving = true;
        return;
    }
    const Node* prey = getActor()->getActorType() == Actor::MonsterType ? hero : nullptr;
    if (fightsByHimself) prey = hero->GetTarget();
    // Without prey m_moving stays as it is, so a move that was steered by moveTo goes on.
    if (!prey || !map) return;
    m_moveTarget = map->findFarPoint(getActor()->getPosition(), prey->getPosition());   // not through a fence
    m_moving = true;
}

void XuanfengzhanSkill::moveTo(const Point& target)
{
    // Only the target is set here; the walking itself is done in update.
    m_movingToSync = false;
    m_moveTarget = target;
    m_moving = true;
    net_walkSynch(getActor(), target);
}

void XifengciSkill::registerEvent()
{
    handle(ThrustFrame, {this, &XifengciSkill::thrust});
    handle(HighAnimation::End, {this, &XifengciSkill::onAnimationOver});
}

void XifengciSkill::start()
{
    if (isAnimationRunning()) return;
    m_stage = There;
    begin();
}

void XifengciSkill::thrust()
{
    clearHurter();
    rush(ThrustFrame);
}

void XifengciSkill::update(float seconds)
{
    SustainedSkill::update(seconds);
    const HighAnimation* shown = getAvatar()->getAnimation(0);
    // On the thrust frame he strikes even when standing still: strikeOnTheWay then has no strides
    // and deals just the blow at his place.
    if (hasMovedOn() || (shown && shown->getFrameIndex() == ThrustFrame)) strikeOnTheWay();
}

void XifengciSkill::onAnimationOver()
{
    if (hasMovedOn()) strikeOnTheWay();
    // The animation ends twice. The first end turns the stage to Back and plays it facing the
    // other way, and the second one finishes the skill.
    if (m_stage != There) return finish();
    m_stage = Back;
    if (!play(m_animType, getFacing() == Avatar::Left ? Avatar::Right : Avatar::Left)) return;
    setAttackDir(getFacing());
    showBeginEffects();
}

void LeitingSkill::registerEvent()
{
    SustainedSkill::registerEvent();
    handle(LeapFrame, {this, &LeitingSkill::leap});
}

void LeitingSkill::start()
{
    if (!isAnimationRunning()) begin();
}

void LeitingSkill::showBeginEffects()
{
    showOnCaster(Flash);
}

void LeitingSkill::leap(HighAnimation* animation)
{
    // The blink takes its length from the animation's own leap frame, so a change to that frame's
    // time changes the leap too.
    const float seconds = animation->getFrameTime(LeapFrame, LeapFrame);
    blink(seconds, 1000);
}

void LeitingSkill::onAttackFrame()
{
    clearHurter();
    strikeIfEnabled();
    // onEnter leaves this call out for this skill, so it is made here, after the blow has been
    // struck or noted as owed.
    reachHitPoint();
    if (isHeroCasting()) playSound(ThunderSound);
    showOnCaster(Flash);
    showOnCaster(ThunderBolt);
    decorateMap(EffectOnMap, ThunderScorch, 0);
    shakeHerosView(50, 0.7f, 8);
}

void LeitingSkill::onExit()
{
    // He lands before the base class leaves the skill, even if it ends in the middle of the leap.
    land();
    SustainedSkill::onExit();
}
