#pragma once

#include "ui/widgets/lists/TipColumn.h"

struct SkillProp;

// A skill at a level, and what the next level does and takes.
class SkillTip : public TipColumn
{
public:
    static SkillTip* create(int skillId, int level);   // null for an unknown skill
    bool init(int skillId, int level);

private:
    void addHead(const SkillProp& skill, int level);
    void addHeading(int heading, Color3 color);
    void addDescription(const SkillProp& skill);
    void addRequirements(const SkillProp& next);
};

void ShowSkillTip(Point point, int skillId, int level);
void CloseSkillTip();   // unused
