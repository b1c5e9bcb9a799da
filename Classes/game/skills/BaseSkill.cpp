/*
 * Takes a cast from prepared through running back to idle, and tells the handler at its steps. A
 * hit needs the animation's hit point and, for the hero in a new fight, also the server's echo;
 * whichever comes last sets it off. The hero's payment follows either from an echo or at the end
 * of the cast, and a flag keeps the two apart. The rest is geometry: whether a target lies in the
 * zone of a hit, whether a cast would reach him, and where to stand for it.
 */
#include "game/skills/BaseSkill.h"

#include "common/MessageSystem.h"
#include "common/nodes/NodeGeometry.h"
#include "game/Effect/Effect.h"
#include "game/actors/Player.h"
#include "game/playerState/AttackState.h"
#include "game/records/SyncRecords.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/skills/SkillIds.h"
#include "net/Timer.h"

namespace
{
constexpr double LongestLateness = 999;   // of a basic attack's echo: a whole second would lock its button

// The ground is seen at a slant.
Point withDepthDoubled(Point point)
{
    return {point.x, point.y * 2};
}

float bodyRadiusOf(Actor* actor)
{
    // The radius is refreshed from the avatar at each test. Without an avatar the actor keeps the
    // one he had.
    if (const Avatar* avatar = actor->getAvatar()) actor->setBodyRadius(avatar->getHurtRadius());
    return actor->getBodyRadius();
}
}

bool circleIntersectRect(Point centre, float radius, Point rectCentre, float halfWidth, float halfHeight)
{
    const float beside = std::abs(std::trunc(centre.x - rectCentre.x)) - halfWidth;
    const float above = std::abs(std::trunc(centre.y - rectCentre.y)) - halfHeight;
    if (beside > radius || above > radius) return false;
    // Beside a straight edge the test above is enough, and only at a corner does the real distance
    // count. With half sides of 50 and 20 and a radius of 10, a centre 58 across and 26 up is 8
    // and 6 away from the corner: 64 + 36 is just 100, and they touch.
    return beside <= 0 || above <= 0 || beside * beside + above * above <= radius * radius;
}

BaseSkill::BaseSkill(int id, Actor* actor, Avatar* avatar) : m_id(id), m_actor(actor), m_avatar(avatar) {}

BaseSkill::~BaseSkill() = default;

bool BaseSkill::isBasicAttack() const
{
    return std::ranges::count(SkillId::BasicAttacks, m_id);
}

Actor* BaseSkill::getActor() const
{
    return m_actor.get();
}

Avatar* BaseSkill::getAvatar() const
{
    return m_avatar.get();
}

void BaseSkill::setHandler(ISkillHandler* handler)
{
    m_handler = handler;
}

void BaseSkill::getSkillInfo(SkillInfo* info) const
{
    if (info) *info = m_info;
}

bool BaseSkill::isHeroCasting() const
{
    return m_actor && m_actor->isLocalPlayer();
}

void BaseSkill::preToPlay(float delay)
{
    // A second call while the first still waits would move the cast time that has already been
    // announced.
    if (m_phase == Phase::Prepared) return;
    greyButton(true);
    m_phase = Phase::Prepared;
    autoSetPreAttackDir();
    // Only the hero in a new fight has to wait for an echo. Everybody else's cast counts as
    // confirmed from the start.
    m_syncConfirmed = m_nextStageConfirmed = !needWaitForSync();
    m_attackReached = m_paid = false;
    preToPlayCallBack();
    // Other clients replay the cast at this time. If the delay were turned into milliseconds, they would
    // begin later.
    m_castTime = m_nextCastTime = Timer::getInstance()->getServerTime() + delay;
    // Has to come before playInTime, which may begin the cast at once.
    announce();
    if (delay > BaseState::HalfAFrame)
        Scheduler::get().scheduleOnce({this, &BaseSkill::playInTime}, delay);
    else
        playInTime();
}

void BaseSkill::greyButton(bool grey) const
{
    if (isHeroCasting() && !isBasicAttack()) Player::getLocalPlayer()->greySkillButton(m_id, grey);
}

void BaseSkill::autoSetPreAttackDir()
{
    m_preDir = m_avatar->getDirection();
    // The stick wins over the way he faces, so he can turn with the cast. With the stick at rest
    // he keeps his side.
    if (isHeroCasting()) m_preDir = Player::getLocalPlayer()->getStickSide().value_or(m_preDir);
}

void BaseSkill::playInTime()
{
    if (!m_actor) return;
    const Actor::EActorType type = m_actor->getActorType();
    const bool hasStates = type == Actor::PlayerType || type == Actor::MonsterType;
    // During the delay he may have been hurt or have died. Then he has left the attack state, and
    // the cast must not begin. Other types of actor are not asked for a state.
    if (hasStates && m_actor->getState() != StateId::Attack) return;
    onEnter();
}

void BaseSkill::onEnter()
{
    // A replayed cast goes the way it went on its own client, whatever the avatar shows here.
    m_attackDir = m_replayed ? m_replayed->dir : m_preDir;
    m_addBuffer4Self = true;
    m_avatar->setPlaySpeed(m_playSpeed);
    m_phase = Phase::Running;
    m_movingToSync = m_replayed != nullptr;
}

void BaseSkill::update(float seconds)
{
    if (m_movingToSync && m_replayed)
        updateMoveTo(m_actor.get(), Point(m_replayed->x, m_replayed->y), 0.4f * m_actor->getSpeed(), seconds);
}

void BaseSkill::onExit()
{
    m_replayed = nullptr;
    // When he waits for the server, the end of the cast is no reason to release the button, so it
    // stays as it is.
    if (!needWaitForSync()) greyButton(false);
    // The server counts a cast that it has echoed, also one that was cut short before its hit.
    const bool counts = needWaitForSync() ? m_syncConfirmed : castSuccess();
    if (isHeroCasting() && counts && !m_paid) pay(0);
    // A cast left during its delay would otherwise still begin later.
    Scheduler::get().cancel(this, MethodKey(&BaseSkill::playInTime));
    if (m_actor)
    {
        m_actor->stopAllActions();
        // The effects come in a list of their own, so removing them doesn't disturb the walk over
        // the caster's children.
        for (Effect* effect : getEffectsOnCaster()) effect->removeFromParent();
    }
    m_effectTags.clear();
    // Has to come before the phase becomes Idle, because a cast that isn't running doesn't pass
    // its speed on to the avatar.
    setSkillPlaySpeedMuti(1);
    m_syncConfirmed = m_attackReached = false;
    m_phase = Phase::Idle;
}

// The tags of effects count from 0, so the caster's other children may have the same ones.
std::vector<Effect*> BaseSkill::getEffectsOnCaster() const
{
    std::vector<Effect*> effects;
    if (!m_actor || m_effectTags.empty()) return effects;
    for (Node* child : m_actor->getChildren())
        if (auto* effect = dynamic_cast<Effect*>(child);
            effect && std::ranges::count(m_effectTags, effect->getTag()))
            effects.push_back(effect);
    return effects;
}

void BaseSkill::announce()
{
    call(m_handler, &ISkillHandler::onSkillPreToEnter, this);
}

void BaseSkill::reportBegin()
{
    call(m_handler, &ISkillHandler::onSkillBegin, this);
}

Point BaseSkill::getStrikePlace() const
{
    // While an echo is being handled the hit falls where the server saw him, not where he has
    // walked since.
    return m_echo ? Point(m_echo->x, m_echo->y) : m_actor->getPosition();
}

void BaseSkill::strike()
{
    call(m_handler, &ISkillHandler::onSkillAttack, this);
}

void BaseSkill::finish()
{
    call(m_handler, &ISkillHandler::onSkillOver, this);
}

void BaseSkill::reachHitPoint()
{
    m_attackReached = true;
    hitIfDue();
}

void BaseSkill::hitIfDue()
{
    if (castSuccess()) onHit();
}

bool BaseSkill::needWaitForSync() const
{
    const Map* map = Map::getRunningInstance();
    return isHeroCasting() && map && map->IsNewFightMode();
}

// The server has echoed a cast of the hero's: this one, its next stage, or one that is over and is still owed
// its hit.
void BaseSkill::onSyncSuccess(const AttackSynch& echo)
{
    // Take a cast begun at 5000. An echo of 5000 with the running stage confirms it. One of 5400
    // is for the next stage: it is paid now and only noted. One of 4200 is for a cast that is
    // over: it is paid and hits at once, without confirming the present one.
    const bool isOfThisCast = m_phase != Phase::Idle && echo.startTime >= m_castTime;
    const bool isOfThisStage = isOfThisCast && isRunning() && m_stage == echo.stage;
    if (!isOfThisStage) pay(latenessOf(echo));   // otherwise he pays at the cast's end
    // Keeps onExit from charging for the same cast again.
    if (isOfThisCast && !isOfThisStage) m_paid = true;

    m_nextStageConfirmed = echo.startTime > m_castTime;
    if (m_nextStageConfirmed) return;
    m_echo = &echo;
    if (isOfThisCast) m_syncConfirmed = true;
    // This cast may not have reached its hit point yet, so it is asked first. Then reachHitPoint
    // will bring the hit later.
    isOfThisCast ? hitIfDue() : onHit();
    // The echo belongs to the caller and is lent for this one hit.
    m_echo = nullptr;
}

double BaseSkill::latenessOf(const AttackSynch& echo) const
{
    // An echo that ends in the future counts as punctual. One 1500 milliseconds late counts in
    // full for a skill, but as 999 for a basic attack.
    const double lateness = std::max(Timer::getInstance()->getServerTime() - echo.endTime, 0.0);
    return isBasicAttack() ? std::min(lateness, LongestLateness) : lateness;
}

// With MP and the cooldown, which is longer by these milliseconds.
void BaseSkill::pay(double lateness) const
{
    ::notify(BattleNotice::SkillCooldown, m_id, lateness);
}

void BaseSkill::setSkillPlaySpeedMuti(float speed)
{
    // Speeds from 1 to 1.5 are kept: 0.8 becomes 1 and 2 becomes 1.5.
    speed = speed > 1 ? std::min(speed, 1.5f) : 1;
    // The new speed is stored in any case, and a cast that isn't running yet picks it up in
    // onEnter.
    if (std::exchange(m_playSpeed, speed) == speed || !isRunning()) return;
    if (m_avatar) m_avatar->setPlaySpeed(speed);
    for (Effect* effect : getEffectsOnCaster()) effect->setEffectPlaySpeed(speed);
}

void BaseSkill::addSkillAnimation(int animType, bool loop, float multiplier, int stage)
{
    const auto type = Avatar::EAnimType(animType);
    m_avatar->loadAnimation(type, loop);
    if (const HighAnimation* animation = m_avatar->getAnimation(type, 0))
        m_stagePlayTimes[stage] += animation->getTotalTime() * multiplier;
}

float BaseSkill::getSkillPlayTime(int stage) const
{
    // A negative stage asks for the present one, and a stage without animations takes no time.
    const auto found = m_stagePlayTimes.find(stage < 0 ? m_stage : stage);
    return found == m_stagePlayTimes.end() ? 0 : found->second;
}

bool BaseSkill::isInAttackZoom(Point attackPoint, Actor* target) const
{
    if (!target->isHurtable()) return false;
    const Point place = withDepthDoubled(target->getHurtPosition());
    const float radius = bodyRadiusOf(target);
    // Depth counts twice: a target 60 to the side and 40 further back is 100 away, not 72. With a
    // range of 80 and a body of 20 the limit is 101, and he is hit.
    if (!hasRectangle()) return distance(withDepthDoubled(attackPoint), place) < m_burstRange + radius + 1;

    const bool isBehind = (m_attackDir == Avatar::Right && place.x < attackPoint.x) ||
                          (m_attackDir == Avatar::Left && place.x > attackPoint.x);
    // An effect hurts nobody behind it, even where its rectangle reaches back that far. For other
    // attacks the rectangle alone decides.
    if (m_attackType == ByEffects && isBehind) return false;
    const Point centre =
        getZoneCentre(attackPoint, m_attackDir == Avatar::Right ? m_attackRect.x : -m_attackRect.x);
    // The whole height stands where half is asked for, because depth is doubled here. The 2 on
    // each side is a small margin.
    return circleIntersectRect(place, radius, centre, m_attackRect.width / 2 + 2, m_attackRect.height + 2) &&
           reachesHeightOf(target->getAvatar());
}

Point BaseSkill::getZoneCentre(Point from, float toTheRight) const
{
    return withDepthDoubled(from + Point{toTheRight, m_attackRect.y});
}

bool BaseSkill::reachesHeightOf(const Avatar* target) const
{
    if (!target) return true;
    const float feet = std::trunc(target->getPositionY());
    const float head = feet + std::trunc(target->getHeight());
    const float bottom = std::trunc(m_attackHeightOffset);
    // The two spans have to meet. An attack from 50 to 150 hits somebody who stands on the ground
    // and is 120 tall, but not one whose feet are at 160.
    return feet <= bottom + std::trunc(m_attackHeight) && head >= bottom;
}

bool BaseSkill::isInAttackRange(Point from, Actor* target) const
{
    if (!target || !target->isHurtable()) return false;
    const Point place = withDepthDoubled(target->getHurtPosition());
    const float radius = bodyRadiusOf(target);
    const auto reaches = [&](int side) {
        if (!hasRectangle()) return getDistanceToCircle(from, side, place) < m_burstRange + radius;
        // The rectangle is widened by the dash: 100 wide with a dash of 60 gives a half width of
        // 80.
        const float halfWidth = (m_attackRect.width + m_maxAttackDistance) / 2;
        return circleIntersectRect(
            place, radius, getZoneCentre(from, side * m_attackRect.x), halfWidth, m_attackRect.height);
    };
    // He may still turn before the cast, so either side will do. Height isn't asked here, so a
    // target within range can still be missed by the hit.
    return reaches(1) || reaches(-1);
}

// From the centre of the circle after a dash to the right (1) or to the left (-1).
float BaseSkill::getDistanceToCircle(Point from, int side, Point place) const
{
    return distance(getZoneCentre(from, side * (m_maxAttackDistance + m_attackRect.x)), place);
}

std::optional<Point> BaseSkill::getAttackOffsetPos(Point from, Actor* target) const
{
    const Map* map = Map::getRunningInstance();
    if (!map || !target || !target->isHurtable() || hasRectangle()) return std::nullopt;
    const Point place = target->getHurtPosition();
    const bool isToTheLeft = getDistanceToCircle(from, -1, withDepthDoubled(place)) <=
                             getDistanceToCircle(from, 1, withDepthDoubled(place));
    // He stands as far from the target as the circle lies before him, so that its centre falls on
    // the target. With an offset of 80 and a target at 300 to his left he goes to 380, or to 220
    // if he can't stand there or get there.
    const Point towardsUs{isToTheLeft ? m_attackRect.x : -m_attackRect.x, 0};
    for (const Point stand : {place + towardsUs, place - towardsUs})
        if (map->isWalkable(stand) && map->hasPath(from, stand)) return stand;
    return std::nullopt;
}

void BaseSkill::addHurter(Actor* actor)
{
    m_hurters.emplace_back(actor);
}

bool BaseSkill::hasHurter(const Actor* actor) const
{
    return std::find(m_hurters.begin(), m_hurters.end(), actor) != m_hurters.end();
}

void BaseSkill::clearHurter()
{
    // From here on the same targets can be hit again.
    m_hurters.clear();
}
