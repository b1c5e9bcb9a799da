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
    bool m_hitEnabled = false;   // the server has echoed the cast, or needn't: blows strike at once
    // Whom the blows before the echo have reached: at the echo they are struck, and nobody else. An empty
    // list is a blow at nobody, which still brings the caster's own buff.
    std::optional<std::vector<WeakPtr<Actor>>> m_owed;
};
