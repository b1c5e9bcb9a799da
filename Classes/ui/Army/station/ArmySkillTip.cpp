/*
 * Lists a skill's heading, its effect at the present level, and its effect and requirements at the
 * next, then shows them in a scrolling box at the given point. The window itself spans the screen,
 * so a touch beside the box reaches it and touchEnded can close it. The figures are those handed
 * to create and do not change while the tip is open.
 */
#include "ui/Army/station/ArmySkillTip.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/tables/SkillTable.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/ScrollBox.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr float Width = 360;
constexpr int FontSize = 25;

Node* createHeading(const ArmySkill& skill, int level)
{
    Sprite* ring = orRoom(Sprite::create("op_button.png"), {88, 88});
    put(ring, getSkillSpriteIcon(skill.icon)).center();
    return Line::create({ring, label(formatText("%s   Lv.%d", skill.sName, level), FontSize, Purple)}, 20);
}

void addEffect(Column* lines, int heading, Color3 color, const ArmySkillData& row)
{
    lines->append(stretched("PublicResource/Separator.png", {Width, 0}));
    lines->append(label(text(heading), FontSize, color));
    // The text is 20 narrower than the separator above it, 340 against 360.
    lines->append(paragraph(row.description, Width - 20, FontSize));
}

Label* requirement(int caption, int needed, int owned)
{
    // Having just enough counts as met: level 3 is green where 3 is needed, and 2 is red.
    return label(text(caption) + std::to_string(needed), FontSize, owned >= needed ? Green : Red);
}
}

ArmySkillTip* ArmySkillTip::create(Point point, const ArmySkill& skill, int level, Means means)
{
    return created(new ArmySkillTip, point, skill, level, means);
}

bool ArmySkillTip::init(Point point, const ArmySkill& skill, int level, Means means)
{
    if (!GameWindow::init(getScreenSize())) return false;
    Column* lines = Column::create(10);
    lines->append(createHeading(skill, level));
    // A skill not yet learnt has level 0 and no row, so only the next level appears; at the
    // highest level only this one does.
    if (const ArmySkillData* now = rowOfLevel(skill.levels, level))
        addEffect(lines, ArmyText::ThisLevel, Green, *now);
    if (const ArmySkillData* next = rowOfLevel(skill.levels, int64_t(level) + 1))
    {
        addEffect(lines, ArmyText::NextLevel, Red, *next);
        lines->append(label(text(ArmyText::Requirements), FontSize, Red));
        lines->append(requirement(ArmyText::NeedsLibrary, next->needTSGLev, means.libraryLevel));
        lines->append(requirement(ArmyText::NeedsContribution, next->needGongXian, means.contribution));
    }
    m_box = showScrollTip(point, lines, 0, {6, 10}, {Width, 400}, this);
    return true;
}

void ArmySkillTip::touchEnded(Touch*)
{
    // While the box still has its parent the touch did not dismiss it, and the tip stays. Once it
    // is gone, the window over the screen must go as well, or it would remain with nothing in it.
    if (m_box && m_box->getParent()) return;
    setVisible(false);   // so it leaves no DoubleTapGuard: the next tap is meant for another skill
    close();
}
