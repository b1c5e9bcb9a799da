/*
 * Implements the timed behaviours of an effect: flight, turns and fades, a life span, draw order
 * and three ways of hitting actors. EffectAttribute::create picks a class by the record's type,
 * and the base class drives it: Enter marks it running and calls onEnter, Update passes the frame
 * time to onUpdate, and complete reports the end to the effect. Update does not test the state, so
 * fields need usable values from construction on. The attributes of one effect share its position:
 * the flight moves it, and the hurting ones read it to find where they strike.
 */
#include "game/Effect/EffectAttribute.h"

#include "common/nodes/Vector2D.h"
#include "engine/actions/Actions.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/scene/Map.h"
#include "game/skills/AttackHandler.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"

#include <cmath>

namespace
{
// Flies straight to a point; a skill decides how fast and how far.
class EffectAttributeMove : public EffectAttribute
{
public:
    using EffectAttribute::EffectAttribute;

private:
    void onEnter() override
    {
        constexpr int FastestFlight = 9999;
        Point way{m_info.disX, m_info.disY};
        if (const BaseSkill* skill = m_effect->GetSkill())
        {
            // A skill without a speed of its own, 0 or less, leaves the record's velocity in
            // force.
            if (skill->getSkillInfo().speed > 0) m_velocity = skill->getSkillInfo().speed;
            way = wayOf(*skill, way);
        }
        // Taken once at the start, because IsArrivedTarget later compares each step with this
        // first heading.
        m_direction = fixNormalize(way);
        m_target = m_effect->getPosition() + way;
        // Above 9999 the effect is put on its target at once. Completion is still left to
        // onUpdate, so the attribute does not end inside onEnter.
        if (m_velocity > FastestFlight) m_effect->setPosition(m_target);
    }

    // For ByEffects the direction stays and the length becomes the skill's range: a way of (3, 4)
    // has length 5, so a range of 100 gives (60, 80). A way of length 0 is left alone, as it
    // cannot be scaled. For Burst the way is replaced by the skill's fixed offset, with x mirrored
    // when it faces left.
    static Point wayOf(const BaseSkill& skill, Point way)
    {
        const SkillInfo& info = skill.getSkillInfo();
        const float length = distance(way, {});
        if (skill.getAttackType() == BaseSkill::ByEffects && info.range != 0 && length > 0)
            return way * (info.range / length);
        if (skill.getAttackType() != BaseSkill::Burst) return way;
        return {
            float(skill.getAttackDir() == Avatar::Left ? -info.rangetargetx : info.rangetargetx),
            float(info.rangetargety)};
    }

    void onUpdate(float seconds) override
    {
        const Point next = GetNewPos(seconds);
        const bool arrived = IsArrivedTarget(next);
        m_effect->setPosition(arrived ? m_target : next);
        if (arrived) complete();
    }

    // Aims anew from the present position in every frame. The velocity counts units per second:
    // 300 over a frame of 0.02 s makes a step of 6.
    Point GetNewPos(float seconds) const
    {
        const Point position = m_effect->getPosition();
        return position + getNormalizeVector(position, m_target) * (m_velocity * seconds);
    }

    // The step sweeps over the target, or turns back to it.
    bool IsArrivedTarget(Point next) const
    {
        // A level or upright step would sweep a rectangle without height or width. Each side is
        // therefore at least 1.6, so a step of (10, 0) sweeps 10 by 1.6.
        constexpr float Narrowest = 1.6f;
        const Point position = m_effect->getPosition(), step = next - position;
        const Rect swept{
            std::min(position.x, next.x), std::min(position.y, next.y), std::max(std::abs(step.x), Narrowest),
            std::max(std::abs(step.y), Narrowest)};
        // Steps always aim at the target, so one that has passed it points back, and a component
        // gets the opposite sign to the first heading. Components of 0 do not count as turning.
        return swept.contains(m_target) || step.x * m_direction.x < 0 || step.y * m_direction.y < 0;
    }

    int m_velocity = m_info.velocity;
    Point m_target{m_info.disX, m_info.disY};
    Point m_direction;
};

// The attributes that change the picture alone: a turn, a fade, a flip.
class EffectAttributeLook : public EffectAttribute
{
public:
    using EffectAttribute::EffectAttribute;

private:
    void onEnter() override
    {
        // The record gives milliseconds, the actions take seconds: 1500 becomes 1.5.
        const float seconds = m_info.time / 1000.f;
        switch (GetType())
        {
        case EffectAttributeType::Rotate:
            // A looping turn never calls complete, so the next attribute cannot count on that and
            // needs the delay to start.
            if (m_info.loop)
                return m_effect->RunAction(act::repeatForever(act::rotateBy(seconds, m_info.rotate)));
            return completeAfter(act::rotateBy(seconds, m_info.rotate));
        case EffectAttributeType::FadeIn:
            // Each fade first sets the opacity that it starts from, whatever the effect had
            // before.
            m_effect->SetOpacity(0);
            return completeAfter(act::fadeIn(seconds));
        case EffectAttributeType::FadeOut:
            m_effect->SetOpacity(255);
            return completeAfter(act::fadeOut(seconds));
        default:
            // A flip takes no time and does not call complete.
            m_effect->SetFlipX(m_info.flipx);
            m_effect->SetFlipY(m_info.flipy);
        }
    }

    void completeAfter(Action* action)
    {
        // The callback runs after the action and captures this attribute, which must therefore
        // still exist when the action ends.
        m_effect->RunAction(act::sequence({action, act::call(m_effect, [this] { complete(); })}));
    }
};

// Completes after `sustained` milliseconds; a negative value means no end. Since fractions are
// dropped, frames of 16.7 ms count as 16 each, and a span of 100 ends on the seventh update, at
// 112.
class EffectAttributeSustained : public EffectAttribute
{
public:
    using EffectAttribute::EffectAttribute;

private:
    // Drops the time that updates have already counted while this attribute was waiting.
    void onEnter() override { m_timer = 0; }

    void onUpdate(float seconds) override
    {
        if (m_info.sustained < 0) return;
        m_timer += wholeMilliseconds(seconds);
        if (m_timer >= m_info.sustained) complete();
    }

    int m_timer = 0;
};

// Keeps the effect behind all that stands lower on the screen.
class EffectAttributeAutoZOrder : public EffectAttribute
{
public:
    using EffectAttribute::EffectAttribute;

private:
    void onUpdate(float) override
    {
        const Node* parent = m_effect->getParent();
        if (!parent) return;
        // A smaller y gives a larger order, which draws later: in a parent 1000 high, y 300 gives
        // 700 and y 200 gives 800.
        const int z = int(parent->getContentSize().height - m_effect->getPositionY());
        if (z != m_effect->getZOrder()) m_effect->setZOrder(z);
    }
};

// What the three ways of hurting share. Without an owner and a skill they hit nobody.
class EffectAttributeHurt : public EffectAttribute
{
public:
    using EffectAttribute::EffectAttribute;

protected:
    std::vector<Actor*> hitAt(Point point) const
    {
        std::vector<Actor*> hurt;
        if (m_effect->GetActor() && m_effect->GetSkill())
            AttackHandler::getInstance()->handleAttack(
                m_effect->GetActor(), m_effect->GetSkill(), point, &hurt);
        return hurt;
    }

    void showHits(const std::vector<Actor*>& hurt) const
    {
        if (BaseSkill* skill = m_effect->GetSkill())
            EffectFactory::GetInstance()->CreateUattackEffect(
                hurt, skill, skill->getAttackDir(), m_effect->GetActor());
    }

    // Empties the skill's list of those already hurt, so that the next strike may reach them
    // again.
    void forgetTheHurt() const
    {
        if (BaseSkill* skill = m_effect->GetSkill()) skill->clearHurter();
    }

    Point getSkillOffset() const   // of the effect from the ground that it hits on
    {
        BaseSkill* skill = m_effect->GetSkill();
        return skill ? skill->getEffectOffset(skill->getAttackDir()) : Point();
    }
};

// Hits everybody in reach, again and again.
class EffectAttributeAreaHurt : public EffectAttributeHurt
{
public:
    using EffectAttributeHurt::EffectAttributeHurt;

private:
    void onEnter() override
    {
        // Starts with a full interval, so the first update after entering strikes at once.
        m_sinceHit = m_info.spacetime;
        m_height = getSkillOffset().y;
    }

    void onUpdate(float seconds) override
    {
        if ((m_sinceHit += wholeMilliseconds(seconds)) < m_info.spacetime) return;
        // Subtracting keeps the surplus for the next interval: with a spacing of 500, a count of
        // 516 leaves 16. One update strikes once at most, however long the frame was.
        m_sinceHit -= m_info.spacetime;
        forgetTheHurt();
        const Map* map = Map::getRunningInstance();
        if (!map || !m_effect->getParent()) return;
        // The parent need not be the map, so the position goes through world space into the map's
        // own.
        const Point onMap = map->toNodeSpace(m_effect->getParent()->toWorldSpace(m_effect->getPosition()));
        hitAt(onMap - Point{0, m_effect->isOnMapItself() ? 0 : m_height});
    }

    int64_t m_sinceHit = 0;
    float m_height = 0;
};

// A projectile: hits whom it touches all along its way, each once.
class EffectAttributeFlyHurt : public EffectAttributeHurt
{
public:
    using EffectAttributeHurt::EffectAttributeHurt;

private:
    void onEnter() override
    {
        m_height = getSkillOffset().y;
        m_flown = m_effect->getPosition();
        m_effect->beginFlight();
    }

    // Touches whoever stands on the way since the last frame, however long that is.
    void onUpdate(float) override
    {
        constexpr float Stride = 25;
        // Before onEnter there is no earlier point; the way is then zero and only the present
        // place is tested.
        const Point to = m_effect->getPosition(), from = m_flown.value_or(to), way = to - from;
        // A way of 60 needs three strides of 20, none longer than 25. The minimum of 1 avoids
        // dividing by zero when the effect stands still.
        const int strides = std::max(1, int(std::ceil(distance(from, to) / Stride)));
        // Index 0, the starting point, is tested in the first update only; later it is the end of
        // the previous sweep. The loop and the lines after it use members even when a touch has
        // called complete, so that call must not destroy this attribute at once.
        for (int i = m_isUnderWay ? 1 : 0; i <= strides && !isFinished(); ++i)
            touchAt(from + way * (float(i) / strides));
        m_flown = to;
        m_isUnderWay = true;
    }

    void touchAt(Point place)
    {
        BaseSkill* skill = m_effect->GetSkill();
        if (!skill) return;
        // Lends the skill this projectile's own list of victims for the time of the hit. The
        // second swap below gives it back, so no return may come between the two.
        skill->swapHurters(m_effect->getHurters());   // others of its cast may be in the air
        const std::vector<Actor*> hurt = hitAt(place - Point{getSkillOffset().x, m_height});
        if (!hurt.empty() && skill->getId() == SkillId::IceArrow) burstAt(place);
        skill->swapHurters(m_effect->getHurters());
        if (hurt.empty()) return;
        showHits(hurt);
        if (m_info.removeowen) complete();
    }

    // Strikes once more at the same place with the attack type set to Burst, then restores the old
    // type for the skill's other users. The result is dropped, so showHits covers only those hit
    // directly.
    void burstAt(Point place) const
    {
        BaseSkill* skill = m_effect->GetSkill();
        const int attackType = skill->getAttackType();
        skill->setAttackType(BaseSkill::Burst);
        hitAt(place - Point{0, m_height});
        skill->setAttackType(attackType);
    }

    float m_height = 0;
    std::optional<Point> m_flown;   // up to here
    bool m_isUnderWay = false;
};

// Hits once, after its delay.
class EffectAttributeAreaHurtCount : public EffectAttributeHurt
{
public:
    using EffectAttributeHurt::EffectAttributeHurt;

private:
    void onEnter() override
    {
        m_timer = 0;
        m_fired = false;
    }

    void onUpdate(float seconds) override
    {
        if (m_fired) return;
        m_timer += wholeMilliseconds(seconds);
        if (m_timer < m_info.delay) return;
        Actor* owner = m_effect->GetActor();
        // Leaves m_fired unset, so the strike is tried again in the next update.
        if (!owner || !owner->getAvatar()) return;
        m_fired = true;
        forgetTheHurt();
        showHits(hitAt(m_effect->getPosition()));
    }

    int64_t m_timer = 0;
    bool m_fired = false;
};
}

// Types without a case here go to EffectAttributeLook, which tells turns and fades apart by
// GetType and treats the rest as flips.
std::unique_ptr<EffectAttribute> EffectAttribute::create(Effect* effect, const EffectAttributeInfo& info)
{
    using enum EffectAttributeType;
    switch (info.type)
    {
    case Move:
        return std::make_unique<EffectAttributeMove>(effect, info);
    case Sustained:
        return std::make_unique<EffectAttributeSustained>(effect, info);
    case AreaHurt:
        return std::make_unique<EffectAttributeAreaHurt>(effect, info);
    case FlyHurt:
        return std::make_unique<EffectAttributeFlyHurt>(effect, info);
    case AreaHurtCount:
        return std::make_unique<EffectAttributeAreaHurtCount>(effect, info);
    case AutoZOrder:
        return std::make_unique<EffectAttributeAutoZOrder>(effect, info);
    default:
        return std::make_unique<EffectAttributeLook>(effect, info);
    }
}

void EffectAttribute::Enter()
{
    m_elapsed = 0;
    // Set before onEnter, so the previous attribute no longer sees this one as waiting and cannot
    // start it twice.
    m_state = State::Running;
    onEnter();
}

void EffectAttribute::Update(float seconds)
{
    if (isNextWaiting())
    {
        m_elapsed += wholeMilliseconds(seconds);
        // The delay is this attribute's own, counted here for its successor: with 300 and steps of
        // 16 ms, the next one starts on the 19th update. This comes before onUpdate, which may
        // complete the attribute.
        if (m_elapsed >= m_info.delay) m_next->Enter();
    }
    onUpdate(seconds);
}

void EffectAttribute::enterNext()
{
    if (isNextWaiting()) m_next->Enter();
}

void EffectAttribute::complete()
{
    m_effect->RemoveAttributeCallBack(this);
}
