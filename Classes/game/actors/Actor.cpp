/*
 * Keeps the health, mana and last hit of a fighter and tells its handlers of changes. Damage runs
 * from hurtOnlyNumber through loseHP into setHP, which limits the value, sends the scene notices
 * and reports a death; the flying number and the red flash follow. Handlers are called from a copy
 * of the list, so they may add or remove handlers meanwhile. They are dropped when the actor
 * leaves the scene and have to be added again if it returns.
 */
#include "game/actors/Actor.h"

#include "common/Saturated.h"
#include "game/actors/Player.h"
#include "game/marks/FlyNumber.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"

namespace
{
// With a maximum of 1000, 299 HP raises the warning and 300 doesn't.
constexpr double LowHpRatio = 0.3;
constexpr float FlashTime = 0.5f;
constexpr Color3 FlashColor = Red;
}

Actor::Actor(EActorType type, int id) : m_type(type), m_id(id) {}

bool Actor::isLocalPlayer() const
{
    return this == Player::getLocalPlayer();
}

void Actor::addActorHandler(IActorHandler* handler)
{
    // A handler added twice is called twice, and removing it takes out one entry.
    if (handler) m_handlers.push_back(handler);
}

void Actor::removeActorHandler(IActorHandler* handler)
{
    const auto found = std::find(m_handlers.begin(), m_handlers.end(), handler);
    if (found != m_handlers.end()) m_handlers.erase(found);
}

void Actor::setHP(int hp)
{
    const CallGuard guard(this);
    const bool dies = hp <= 0;
    m_oldHp = m_hp;
    m_oldHpRatio = getHPRatio();
    m_hp = std::clamp(hp, 0, m_maxHp);
    if (isLocalPlayer()) notify(SceneNotice::LowHp, !dies && hp < m_maxHp * LowHpRatio);
    for (const auto& handler : std::vector(m_handlers))
    {
        call(handler, &IActorHandler::onActorChangeHP, this);
        // Both tests are needed. A handler may have raised the HP again, and then those after it
        // hear of no death. If instead a handler sets it to 0 during a harmless change, the inner
        // call reports the death and this one doesn't repeat it.
        if (dies && isDeath()) call(handler, &IActorHandler::onActorDeath, this);
    }
    if (isDeath() && m_type == MonsterType) notify(SceneNotice::MonstersChanged);
}

void Actor::setMP(int mp)
{
    m_mp = std::clamp(mp, 0, m_maxMp);
    callHandlers(&IActorHandler::onActorChangeMP);
}

void Actor::setMaxHP(int hp)
{
    m_maxHp = std::max(hp, 0);
    callHandlers(&IActorHandler::onActorChangeMaxHP);
}

void Actor::setMaxMP(int mp)
{
    m_maxMp = std::max(mp, 0);
    callHandlers(&IActorHandler::onActorChangeMaxMP);
}

void Actor::callHandlers(void (IActorHandler::*change)(Actor*))
{
    const CallGuard guard(this);
    for (const auto& handler : std::vector(m_handlers)) call(handler, change, this);
}

void Actor::UnHurtableWithTime(float seconds)
{
    // The longer time wins: with 3 s left, a call for 1 s changes nothing.
    m_safeSeconds = std::max(m_safeSeconds, seconds);
    if (Avatar* avatar = getAvatar()) avatar->setOpacity(128);
    schedule(&Actor::passSafety, 0);
}

void Actor::passSafety(float seconds)
{
    m_safeSeconds -= seconds;
    if (m_safeSeconds > 0) return;
    if (Avatar* avatar = getAvatar()) avatar->setOpacity(255);
    unschedule(&Actor::passSafety);
}

bool Actor::hurtOnlyAction(int, int direction, float time)
{
    if (isDeath() || !isHurtable()) return false;
    setHurtDir(direction);
    setHurtTime(time);
    return true;
}

bool Actor::hurtOnlyNumber(int damage, int direction, bool critical)
{
    if (isDeath()) return false;
    // Comes before the number is shown, as that takes its direction from m_hurtDir.
    setHurtDir(direction);
    loseHP(damage);
    showDamage(damage, critical);
    flash();
    return true;
}

void Actor::loseHP(int damage)
{
    // Limited before the cast to int. With 200 HP, damage of 300 gives 0; negative damage heals.
    // The upper bound allows for HP above a maximum that has since been lowered, which setHP then
    // cuts.
    setHP(int(std::clamp<long>(long(m_hp) - damage, 0, std::max(m_maxHp, m_hp))));
}

void Actor::showDamage(int damage, bool critical)
{
    const Point head{0, getAvatar()->getHeight() - 20};
    showDamage(damage, critical, getPosition() + head, getZOrder() + 200);
}

void Actor::showDamage(int damage, bool critical, Point place, int zOrder)
{
    Map* map = Map::getRunningInstance();
    if (!map) return;
    const FlyNumber::ESize size = critical ? FlyNumber::Big : FlyNumber::Small;
    // Damage of 120 is shown as -120. The sign is changed in 64 bits, because the lowest int has
    // no positive counterpart in 32.
    FlyNumber* number =
        damage == 0 ? FlyNumber::create(FlyNumber::Miss)
                    : FlyNumber::create(saturated(-int64_t(damage)), FlyNumber::RedDigits, size, m_hurtDir);
    put(map, number).anchor(0.5, 0).at(place).z(zOrder);
}

void Actor::flash()
{
    if (isFrozen()) return;
    getAvatar()->setColor(FlashColor);
    // Starts the time anew: a second hit after 0.3 s keeps the actor red until 0.8 s.
    unschedule(&Actor::_onHurtOver);
    scheduleOnce(&Actor::_onHurtOver, FlashTime);
}

void Actor::_onHurtOver()
{
    // If it was frozen during the flash, its colour is left alone.
    if (!isFrozen()) getAvatar()->setColor(White);
}

void Actor::sortByDepth()
{
    const Map* map = Map::getRunningInstance();
    if (!map || !getParent()) return;
    // On a map 1000 high, y 200 gives 800 and y 300 gives 700, so the lower one is drawn in front.
    const int depth = map->getMapHeight() - getPositionY();
    if (depth != getZOrder()) getParent()->reorderChild(this, depth);
}

void Actor::onExit()
{
    m_handlers.clear();
    Layer::onExit();
}
