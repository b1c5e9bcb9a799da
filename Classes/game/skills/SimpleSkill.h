#pragma once

#include "game/skills/AnimatedSkill.h"

// A monster's skill plays as the monster faces, never waits for the server, and stays where it is cast.
class MonsterSkill : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

    void update(float seconds) override {}

protected:
    Avatar::EDirection getCastFacing() const override { return getFacing(); }
    void onAttackFrame() override { strike(); }
    void onHit() override {}
};

// Every skill that has no class of its own: a blow, or a shot. A few place their effects in their own way.
class SimpleSkill : public MonsterSkill
{
public:
    using MonsterSkill::MonsterSkill;

    Point getEffectOffset(int direction) override { return getGuideOffset(direction); }

private:
    void showBeginEffects() override;
    void onAttackFrame() override;
    void showBlowEffects();
    void showHurtingEffects();
    void showAtWeaponAndFeet();
    void raisePillars();
    Point getAttackPoint();
};
