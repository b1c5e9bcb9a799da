/*
 * Stages the attacks of a boss that stays put: a falling fist, six falling stones, three fog
 * clouds and lightning. onEnter() passes the running map to start(), which hangs timed actions on
 * props, on the boss or on his body. These call back into the skill, and the cast ends with
 * finish(). Damage goes out in two ways: hitAt() strikes at a point directly, or an effect is
 * handed the skill and does the hitting. Attack type and hurter list are kept in the skill, so
 * fist, stones and fog set them before they strike.
 */
#include "game/skills/BossSkills.h"

#include "common/nodes/NodeEffects.h"
#include "engine/actions/Actions.h"
#include "engine/base/Clock.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/scene/Map.h"
#include "game/skills/AttackHandler.h"

namespace
{
enum BossEffect : int
{
    FistCrater = 10234,
    FistDust = 10236,
    FogBreath = 10238,
    StoneCrater = 10240,
    FallingStone = 10242,
    LightningBolts = 10245,
    LightningScorch = 10247,
};

constexpr const char* ShadowPicture = "actor_shadow.png";
// A map coordinate, not a height above the target: for a hero at y = 300 the fist drops from 1000
// to 280.
constexpr float FistHeight = 1000;

// A prop's actions time the cast, so it is there even when its picture isn't.
Node* createProp(const char* picture, Point anchor)
{
    Node* prop = Sprite::create(picture);
    if (!prop) prop = Node::create();
    prop->setAnchorPoint(anchor);
    return prop;
}

// At most `range` from the centre; near an edge of the map, at most twice that from the edge.
float randomAround(float centre, int range, int extent)
{
    // Even numbers from 0 to 2 * range - 2. With range 300 on a map 3000 wide, centre 1000 gives
    // 700 to 1298, centre 200 gives 0 to 598 and centre 2900 gives 2402 to 3000.
    const int random = 2 * (rand() % range);
    if (centre - range <= 0) return random;
    return centre + range >= extent ? extent - random : centre - range + random;
}
}

void BossSkill::onEnter()
{
    // The base goes first, since start() may call finish() before it returns, as LightningSkill
    // does.
    BaseSkill::onEnter();
    if (Map* map = Map::getRunningInstance())
        start(*map);
    else
        finish();
}

Effect* BossSkill::showHurtingEffect(EffectChildType type, int effectId, Point place)
{
    return putEffectOnMap(type, effectId, place, 0, getActor(), this);
}

void BossSkill::hitAt(Point place)
{
    std::vector<Actor*> hit;
    AttackHandler::getInstance()->handleAttack(getActor(), this, place, &hit);
}

FistAttack::FistAttack(int id, Actor* actor, Avatar* avatar)
    : BossSkill(id, actor, avatar),
      m_fist(createProp("WorldBoss/Fist.png", {0.5f, 0})),
      m_shadow(createProp(ShadowPicture, {0.5f, 0.5f}))
{}

void FistAttack::start(Map& map)
{
    const Player* hero = Player::getLocalPlayer();
    if (!hero) return finish();
    const Point aim = hero->getPosition();
    put(&map, m_fist.get()).at(aim.x, FistHeight).z(hero->getZOrder() + 200);
    // The aim was copied when the cast began, so the hero has 1.1 seconds to step aside.
    m_fist->runAction(act::sequence(
        {act::wait(1), act::moveTo(0.1f, {aim.x, aim.y - 20}), act::call(this, &FistAttack::onImpact)}));
    // Opacity and scale are reset because one node serves every cast. The shadow grows during the
    // second that the fist waits.
    put(&map, m_shadow.get()).at(aim).opacity(0).scale(0);
    m_shadow->runAction(act::spawn({act::scaleTo(1, 6), act::fadeIn(1)}));
}

void FistAttack::onImpact()
{
    Node* map = m_fist->getParent();
    if (Node* view = map->getParent()) runEffect_ShakeY(view, 20, 0.5f, 8);
    // Only the effects and the way back up use this point; the blow itself lands at the fist's own
    // position, 20 to the left.
    const Point knuckles = m_fist->getPosition() + Point{20, 0};
    EffectFactory::GetInstance()->CreateEffect(EffectOnMap, map, FistCrater, knuckles);
    EffectFactory::GetInstance()->CreateEffect(EffectOnActor, map, FistDust, knuckles);
    m_fist->runAction(act::sequence(
        {act::wait(0.5f), act::moveTo(1, {knuckles.x, FistHeight}), act::call(this, &FistAttack::finish)}));
    m_shadow->runAction(act::sequence({act::wait(0.5f), act::spawn({act::scaleTo(1, 0), act::fadeOut(1)})}));

    // The list may still hold those hit by the previous cast.
    clearHurter();
    setAttackType(Burst);
    hitAt(m_fist->getPosition());
}

void FistAttack::onExit()
{
    // The props leave the map but live on in their RefPtr members for the next cast.
    m_shadow->removeFromParent();
    m_fist->removeFromParent();
    BossSkill::onExit();
}

StoneAttack::StoneAttack(int id, Actor* actor, Avatar* avatar) : BossSkill(id, actor, avatar)
{
    srand(unsigned(wallClock().tv_sec));
}

Point StoneAttack::getRandPoint(const Map& map, Point centre, int range)
{
    // Depth gets half the range, so 300 gives y offsets of -150 to 148 away from the edges. A
    // range below 2 would make the modulo in randomAround() divide by zero.
    return map.findNearPoint(
        {randomAround(centre.x, range, map.getMapWidth()),
         randomAround(centre.y, range / 2, map.getMapHeight())});
}

void StoneAttack::start(Map&)
{
    // Shadow and stone alternate every half second, and the whole cast takes 6 * 0.5 + 0.5 = 3.5
    // seconds.
    Action* stone = act::sequence(
        {act::call(this, &StoneAttack::showShadow), act::wait(0.5f),
         act::call(this, &StoneAttack::dropStone)});
    getActor()->runAction(
        act::sequence({act::repeat(stone, 6), act::wait(0.5f), act::call(this, &StoneAttack::finish)}));
}

void StoneAttack::showShadow()
{
    Map* map = Map::getRunningInstance();
    const Player* hero = Player::getLocalPlayer();
    // Nothing is queued in this case, so the dropStone() that follows finds no point and skips its
    // turn.
    if (!map || !hero) return;
    // Each point is queued together with its shadow. dropStone() takes the point, while the shadow
    // stays until the crater goes, so the waiting points match the tail of m_shadows.
    m_landingPoints.push_back(getRandPoint(*map, hero->getPosition(), 300));
    Node* shadow = put(map, createProp(ShadowPicture, {0.5f, 0.5f})).at(m_landingPoints.back()).scale(0);
    shadow->runAction(act::scaleTo(0.5f, 2));
    m_shadows.emplace_back(shadow);
}

void StoneAttack::dropStone()
{
    if (m_landingPoints.empty() || !Map::getRunningInstance()) return;
    const Point place = m_landingPoints.front();
    m_landingPoints.pop_front();
    // A stone may hurt somebody whom an earlier one has already hit.
    clearHurter();
    setAttackType(Burst);
    showHurtingEffect(EffectOnActor, FallingStone, place);
    if (Effect* crater = showHurtingEffect(EffectOnMap, StoneCrater, place))
        crater->SetRemoveCallBack({this, &StoneAttack::removeShadow});
}

void StoneAttack::removeShadow()
{
    // Craters and shadows are matched by order alone: the first crater to go takes the oldest
    // shadow.
    if (m_shadows.empty()) return;
    if (m_shadows.front()) m_shadows.front()->removeFromParent();
    m_shadows.pop_front();
}

// Stones that haven't begun to fall when the cast ends never do.
void StoneAttack::onExit()
{
    // Works from the back, where the shadows of unfallen stones are. With three shadows and one
    // point left, only the third shadow goes; the others wait for their craters.
    for (; !m_landingPoints.empty(); m_landingPoints.pop_back())
    {
        if (m_shadows.back()) m_shadows.back()->removeFromParent();
        m_shadows.pop_back();
    }
    BossSkill::onExit();
}

FogAttack::FogAttack(int id, Actor* actor, Avatar* avatar) : BossSkill(id, actor, avatar)
{
    for (RefPtr<Node>& cloud : m_clouds) cloud = createProp("WorldBoss/fog.png", {0.5f, 0.6f});
}

void FogAttack::start(Map& map)
{
    HighAnimation* body = getAvatar()->getAnimation(Avatar::BattleStand, Avatar::Front, 0);
    // Without a running body animation nothing would set m_rotationDone, so the cast ends at once.
    if (!body || !body->isRunning()) return finish();
    body->stopAllActions();
    // blow() comes after 0.8 seconds, m_rotationDone after 0.8 + 0.8 + 1 + 1.6 = 4.2.
    body->runAction(act::sequence(
        {act::rotateTo(0.8f, 10), act::call(this, &FogAttack::blow), act::rotateTo(0.8f, 20), act::wait(1),
         act::rotateTo(1.6f, 0), act::call(this, [this] { m_rotationDone = true; })}));
    m_blown = m_rotationDone = false;
    clearHurter();
    EffectFactory::GetInstance()->CreateEffect(EffectOnActor, &map, FogBreath, {1750, 700});
}

void FogAttack::blow()
{
    Map* map = Map::getRunningInstance();
    if (!map) return;
    m_blown = true;
    float delay = 0;
    // Must equal the clouds' starting place below, or the first stretch measured in update() would
    // be wrong.
    m_struckFrom.fill({1800, 650});
    for (Node* cloud : m_clouds)
    {
        cloud->removeFromParent();   // it may still fly from a cast that was cut short
        put(map, cloud).at(m_struckFrom.front()).scale(0).z(1000);
        Action* flight =
            act::spawn({act::moveBy(0.8f, {-2000, -150}), act::scaleTo(0.5f, 2.8f), act::fadeTo(0.8f, 80)});
        // The last cloud leaves after 0.6 seconds and is gone after 1.4. Opacity is restored
        // because an earlier flight may have left it at 80; clearing the hurters at each departure
        // lets a later cloud hit the same hero again.
        cloud->runAction(act::sequence(
            {act::wait(delay), act::fadeTo(0, 255), act::call(this, &FogAttack::clearHurter), flight,
             act::call(cloud, [cloud] { cloud->removeFromParent(); })}));
        delay += 0.3f;
    }
}

void FogAttack::update(float)
{
    const auto isInFlight = [](const Node* cloud) { return cloud->getParent() != nullptr; };
    if (m_rotationDone && std::ranges::none_of(m_clouds, isInFlight)) return finish();
    for (std::size_t i = 0; i < m_clouds.size(); ++i)
    {
        const Node* cloud = m_clouds[i];
        // Until the new blow, clouds left from an interrupted cast fly on without striking.
        if (!m_blown || !isInFlight(cloud)) continue;
        const Point from = std::exchange(m_struckFrom[i], cloud->getPosition());
        const float way = from.x - cloud->getPositionX();
        // Covers the whole stretch since the last update, so nobody is skipped between frames. At
        // 2500 units a second, 0.02 seconds give way = 50: a rectangle 50 wider than the cloud,
        // centred 25 to the left of the old position.
        setAttackRect({way / 2, 0, cloud->getContentSize().width + way, 2000});
        setAttackType(ByEffects);
        setAttackDir(Avatar::Left);
        hitAt(from);
    }
}

void LightningSkill::start(Map&)
{
    showHurtingEffect(EffectOnActor, LightningBolts, m_targetPoint);
    showHurtingEffect(EffectOnMap, LightningScorch, m_targetPoint);
    // The effects do the hitting, so the cast has nothing to wait for.
    finish();
}
