#pragma once

#include "engine/scene/Node.h"

class UIGButton;
struct SkillProp;

inline constexpr Color3 SkillGold{244, 201, 0};

// A skill at the player's level of it, and below that the next level with all that it takes.
class SkillDescription : public Node
{
public:
    static SkillDescription* create(const Rect& frame, int skillId, int level, Handler<UIGButton*> upgrade);
    bool init(const Rect& frame, int skillId, int level, Handler<UIGButton*> upgrade);

    UIGButton* getUpgradeButton() const { return m_upgrade; }   // null at the highest level

private:
    Rect addHeading(const std::string& heading, float top);
    void addCosts(const SkillProp& skill, const Rect& heading);
    void addRequirements(const SkillProp& next, const Rect& frame, const Rect& heading);

    UIGButton* m_upgrade = nullptr;
};

std::string scaledDamageText(int attack, int tenThousandths);
