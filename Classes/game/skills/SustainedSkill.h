#pragma once

#include "game/skills/AnimatedSkill.h"

// A skill whose caster moves, or that hits by a clock of its own and not at a frame. In a new fight it owes a
// blow to those whom it reaches before its echo.
class SustainedSkill : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

    void onEnter() override;
    void onCorrected() override;
    bool isInAttackZoom(Point attackPoint, Actor* target) const override;

protected:
    void strikeIfEnabled();
    void strikeOnTheWay();   // wherever he has passed since the last time or the start of the cast
    bool hasMovedOn() const;

private:
    void preToPlayCallBack() override;
    void onHit() override;

    Point m_struckFrom;
    // Before its echo (the flag is false) the cast notes whom each blow reaches; without a list it hasn't
    // struck yet. Both are set only while that debt is paid: then the zone is the list. An empty list is a
    // blow at nobody, which still brings the caster's own buff.
    bool m_hitEnabled = false;
    std::optional<std::vector<WeakPtr<Actor>>> m_owed;
};
