#pragma once

#include "engine/scene/Node.h"
#include "game/Effect/Effect.h"
#include "game/skills/BaseSkill.h"

#include <array>
#include <deque>

class Map;

// The world boss never moves: what it does happens on the map.
class BossSkill : public BaseSkill
{
public:
    using BaseSkill::BaseSkill;

    void onEnter() override;

protected:
    virtual void start(Map& map) = 0;
    Effect* showHurtingEffect(EffectChildType type, int effectId, Point place);
    void hitAt(Point place);
};

// A giant fist comes down where the hero stood a second before.
class FistAttack : public BossSkill
{
public:
    FistAttack(int id, Actor* actor, Avatar* avatar);

    void onExit() override;

private:
    void start(Map& map) override;
    void onImpact();

    const RefPtr<Node> m_fist, m_shadow;
};

// Six stones fall around the hero, each after its shadow.
class StoneAttack : public BossSkill
{
public:
    StoneAttack(int id, Actor* actor, Avatar* avatar);

    static Point getRandPoint(const Map& map, Point centre, int range);
    void onExit() override;

private:
    void start(Map& map) override;
    void showShadow();
    void dropStone();
    void removeShadow();

    std::deque<Point> m_landingPoints;
    std::deque<WeakPtr<Node>> m_shadows;
};

// The boss leans forward and blows three clouds across the arena.
class FogAttack : public BossSkill
{
public:
    FogAttack(int id, Actor* actor, Avatar* avatar);

    void update(float seconds) override;

private:
    void start(Map& map) override;
    void blow();

    std::array<RefPtr<Node>, 3> m_clouds;
    std::array<Point, 3> m_struckFrom;   // where each was at its last blow
    bool m_blown = false, m_rotationDone = false;
};

// Its effects know where to strike, and play on after the cast.
class LightningSkill : public BossSkill
{
public:
    using BossSkill::BossSkill;

private:
    static constexpr Point m_targetPoint{0, 0};

    void start(Map& map) override;
};
