#pragma once

#include "game/skills/AnimatedSkill.h"

// A skill that hits by a clock of its own and not at a frame. In a new fight it owes a blow to those whom it
// reaches before its echo.
class SustainedSkill : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

    void onEnter() override;
    bool isInAttackZoom(Point attackPoint, Actor* target) const override;

protected:
    void strikeIfEnabled();

private:
    void preToPlayCallBack() override;
    void onHit() override;

    bool m_hitEnabled = false;
    std::optional<std::vector<WeakPtr<Actor>>> m_owed;   // whom it has struck at before that, if it has
};
