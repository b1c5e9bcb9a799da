#include "ui/Skills/SkillDescription.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/SkillTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Skills/SkillProtos.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Color3 Cream{244, 229, 163};
constexpr float Left = 20, UpperY = 243, LowerY = 135;
constexpr int PhysicalStyle = 1;

Label* captioned(int caption, int value, Color3 color)
{
    return label(text(caption) + std::to_string(value), 18, color);
}

Line* damageLine(const SkillProp& skill)
{
    const bool physical = skill.style == PhysicalStyle;
    const PlayerAttribute& attribute = player().playerAttribute;
    const std::string scaled =
        scaledDamageText(physical ? attribute.physicalAttack : attribute.magicAttack, skill.SeniorHurt);
    return Line::create(
        {label(
             scaled + text(SkillText::PointsOf) + text(physical ? SkillText::Physical : SkillText::Magic), 18,
             Green),
         label(text(physical ? SkillText::PhysicalDamage : SkillText::MagicDamage), 18, Cream),
         label(formatText("+%d", skill.baseHurt), 18, Green)});
}

// Only the first of them is shown.
Label* costItemLabel(const std::string& costs)
{
    std::vector<int> ids, counts;
    parseBaseData(ids, counts, costs);
    const BaseProperty_Data* item = counts.empty() ? nullptr : getBasePropData(ids.front());
    if (!item) return nullptr;
    const bool isShort = World::getInstance()->getBackpackItemNum(ids.front()) < counts.front();
    return label(formatText("%sX%d", item->name, counts.front()), 18, isShort ? Red : Cream);
}
}

std::string scaledDamageText(int attack, int tenThousandths)
{
    return formatText("%g", float(int64_t(attack) * tenThousandths) / 10000);
}

SkillDescription*
SkillDescription::create(const Rect& frame, int skillId, int level, Handler<UIGButton*> upgrade)
{
    return created(new SkillDescription, frame, skillId, level, std::move(upgrade));
}

bool SkillDescription::init(const Rect& frame, int skillId, int level, Handler<UIGButton*> upgrade)
{
    const float middle = frame.width / 2;
    const SkillProp skill = getSkillProp(skillId, level);
    addHeading(formatText("%s Lv.%d", skill.name, level), UpperY);
    if (level)
        addLevel(skill, UpperY, 200);
    else
        put(this, label(text(SkillText::NotLearnt), 25, Cream)).at(middle, 198);

    put(this, Sprite::create("dividingStrip_1.png")).at(middle, 168);
    addHeading(text(SkillText::NextLevel), LowerY);
    if (level >= skill.levelCount)
    {
        put(this, label(text(SkillText::Mastered), 25, Cream)).at(middle, 82);
        return true;
    }

    const SkillProp next = getSkillProp(skillId, level + 1);
    addLevel(next, LowerY, 90);
    addRequirements(next);
    m_upgrade = put(this, textButton(text(SkillText::Upgrade), std::move(upgrade), {18, SkillGold}))
                    .anchor(1, 0)
                    .at(frame.width - 20, 10);
    return true;
}

void SkillDescription::addHeading(const std::string& heading, float y)
{
    caption(put(this, Sprite::create("skillUi/box.png")).anchor(0, 0.5f).at(Left, y), heading, 18, SkillGold);
}

void SkillDescription::addLevel(const SkillProp& skill, float headingY, float descriptionY)
{
    put(this, captioned(SkillText::MpCost, skill.mpConsume, SkillGold))
        .anchor(0, 0.5f)
        .at(Left + 230, headingY);
    put(this, captioned(SkillText::Cooldown, skill.cd, SkillGold)).anchor(0, 0.5f).at(Left + 410, headingY);
    Node* damage = skill.type == DamageSkill ? damageLine(skill) : nullptr;
    put(this, Line::create({label(skill.description, 18, Cream), damage}, 6))
        .anchor(0, 0.5f)
        .at(Left, descriptionY);
}

void SkillDescription::addRequirements(const SkillProp& next)
{
    put(this,
        captioned(SkillText::NeedsLevel, next.studyLevel, player().level < next.studyLevel ? Red : SkillGold))
        .anchor(0, 0.5f)
        .at(Left + 630, LowerY);
    put(this, label(text(SkillText::Requirements), 18, Cream)).anchor(0, 0).at(Left, 41);

    Line* costs = put(this, Line::create({}, 50)).anchor(0, 0).at(Left, 10);
    costs->append(captioned(SkillText::NeedsPoints, next.sp, player().techPoint < next.sp ? Red : Cream));
    if (next.costSilver)
        costs->append(captioned(
            SkillText::NeedsSilver, next.costSilver, player().silver < next.costSilver ? Red : Cream));
    costs->append(costItemLabel(next.costItem));
}
