#pragma once

#include "game/skills/AnimatedSkill.h"

// A skill that hits by a clock of its own and not at a frame. In a new fight the hits before its echo are
// lost.
class SustainedSkill : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

    void onEnter() override;

protected:
    void strikeIfEnabled();

private:
    void preToPlayCallBack() override { m_hitEnabled = !needWaitForSync(); }
    void onHit() override { m_hitEnabled = true; }

    bool m_hitEnabled = false;
};
