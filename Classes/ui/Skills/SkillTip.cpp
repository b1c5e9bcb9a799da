/*
 * Builds the tip for a skill: a head with icon, cooldown and MP cost, then the present level and
 * the next one, as far as they exist. At level 0 the present part is left out, and at the highest
 * level the next part with its requirements. ShowSkillTip and CloseSkillTip use one tag, so
 * closing needs no pointer to the tip.
 */
#include "ui/Skills/SkillTip.h"

#include "common/Texts.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/tables/SkillTable.h"
#include "game/world/OwnPlayer.h"
#include "ui/Skills/SkillProtos.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int TipTag = 137;

Line* valueRow(int caption, const std::string& value, bool isShort = false)
{
    return Line::create({label(text(caption), 20, Green), label(value, 20, isShort ? Red : Pale)}, 20);
}
}

void ShowSkillTip(Point point, int skillId, int level)
{
    // create gives null when the skill's record has id 0, and then no tip appears.
    if (SkillTip* tip = SkillTip::create(skillId, level)) tip->show(point, TipTag, TouchPriority::MessageBox);
}

void CloseSkillTip()
{
    TipColumn::close(TipTag);
}

SkillTip* SkillTip::create(int skillId, int level)
{
    return created(new SkillTip, skillId, level);
}

bool SkillTip::init(int skillId, int level)
{
    const SkillProp skill = getSkillProp(skillId, level);
    if (!skill.id || !TipColumn::init()) return false;

    addHead(skill, level);
    if (level)
    {
        addHeading(SkillText::TipThisLevel, Green);
        addDescription(skill);
    }
    if (level < skill.levelCount)
    {
        // Asked for within the level count alone: at level 4 of 5 this looks up 5, and at 5 it is
        // not reached.
        const SkillProp next = getSkillProp(skillId, level + 1);
        addHeading(SkillText::TipNextLevel, Red);
        addDescription(next);
        addRequirements(next);
    }
    return true;
}

void SkillTip::addHead(const SkillProp& skill, int level)
{
    Column* lines = Column::create();
    lines->append(label(formatText("%s  Lv.%d", skill.name, level), 25, Purple));
    // An empty node, 5 high, as extra space between the name and the values.
    lines->append(Placed(Node::create()).size(0, 5));
    lines->append(valueRow(SkillText::TipCooldown, std::to_string(skill.cd)));
    lines->append(valueRow(SkillText::TipMpCost, std::to_string(skill.mpConsume)));

    Sprite* ring = orRoom(Sprite::create("op_button.png"), {88, 88});
    put(ring, getSkillSpriteIcon(skill.icon)).center();
    // The head is as high as the taller of texts and ring, so that its row has room for both.
    const float height = std::max(lines->getContentSize().height, ring->getContentSize().height);
    Node* head = Placed(Node::create()).size(Width, height);
    // The ring is placed within this expression, because the texts start 10 beyond its right edge.
    put(head, lines).at(getNodeRect(put(head, ring).anchor(0, 0)).right() + 10, 0);
    addRow(head);
}

void SkillTip::addHeading(int heading, Color3 color)
{
    addSeparator();
    addRow(label(text(heading), 25, color));
}

void SkillTip::addDescription(const SkillProp& skill)
{
    addRow(paragraph(skill.description, Width, 25));
    if (skill.type != DamageSkill) return;

    // The kind of damage goes by the player's occupation here, while SkillDescription goes by the
    // skill's style.
    const bool isMage = player().occupation == Mage;
    const std::string& kind = text(isMage ? SkillText::TipMagicDamage : SkillText::TipPhysicalDamage);
    // SeniorHurt counts hundredths of a percent: 1205 splits into 12 and 5 and is shown as
    // +12.05%, where %02d supplies the zero.
    addRow(FittedLine::create(
        Width, {label(kind + std::to_string(skill.baseHurt), 25, Blue),
                label(formatText("+%d.%02d%%", skill.SeniorHurt / 100, skill.SeniorHurt % 100), 25, Green)}));
}

void SkillTip::addRequirements(const SkillProp& next)
{
    addHeading(SkillText::TipRequirements, Red);
    // The value turns red when the player has less than the next level asks for; an equal amount
    // is enough.
    addRow(valueRow(SkillText::TipLevel, std::to_string(next.studyLevel), player().level < next.studyLevel));
    addRow(valueRow(SkillText::TipPoints, std::to_string(next.sp), player().techPoint < next.sp));
    // A prior skill of 0 means that none is needed. The row shows just the name, so the record for
    // level 0 will do.
    addRow(valueRow(
        SkillText::TipPriorSkill,
        next.priorSkill ? getSkillProp(next.priorSkill, 0).name : text(SkillText::None)));
}
