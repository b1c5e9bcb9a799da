#pragma once

#include "ui/widgets/frames/GameWindow.h"

struct ArmySkill;

// What an army's skill does now and at its next level, and what that takes. A touch beside it only closes it.
class ArmySkillTip : public GameWindow
{
public:
    struct Means
    {
        int libraryLevel, contribution;
        bool operator==(const Means&) const = default;
    };

    static ArmySkillTip* create(Point point, const ArmySkill& skill, int level, Means means);
    bool init(Point point, const ArmySkill& skill, int level, Means means);

    void touchEnded(Touch* touch) override;

private:
    WeakPtr<Node> m_box;   // goes by itself when a touch begins beside it
};
