/*
 * Lays out a skill in two blocks: its heading, text and costs at the present level, then below a
 * divider the next level with what it demands. The upper pieces, the divider and the lower heading
 * are each placed by the bounds of what stands above, so the order of the steps in init matters. A
 * skill not yet learnt gets a plain notice in the upper block; one at its highest level gets a
 * notice in the lower block and no button.
 */
#include "ui/Skills/SkillDescription.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/SkillTable.h"
#include "game/world/OwnPlayer.h"
#include "ui/Skills/SkillProtos.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Color3 Wheat{244, 229, 163};
constexpr float Left = 20;
constexpr int PhysicalStyle = 1;

Label* captioned(int caption, int value, Color3 color)
{
    return label(text(caption) + std::to_string(value), 18, color);
}

Line* damageLine(const SkillProp& skill)
{
    // The skill's style, not the player's occupation, picks the attack value and the words for it.
    const bool physical = skill.style == PhysicalStyle;
    const PlayerAttribute& attribute = player().playerAttribute;
    const std::string scaled =
        scaledDamageText(physical ? attribute.physicalAttack : attribute.magicAttack, skill.SeniorHurt);
    return Line::create(
        {label(
             scaled + text(SkillText::PointsOf) + text(physical ? SkillText::Physical : SkillText::Magic), 18,
             Green),
         label(text(physical ? SkillText::PhysicalDamage : SkillText::MagicDamage), 18, Wheat),
         label(formatText("+%d", skill.baseHurt), 18, Green)});
}

// Joins the text and, for a skill of type DamageSkill, its damage; for other types the second
// place is null. The width leaves a margin of Left on both sides.
Line* descriptionOf(const SkillProp& skill, const Rect& frame)
{
    Line* line = Line::create(
        {label(skill.description, 18, Wheat), skill.type == DamageSkill ? damageLine(skill) : nullptr}, 0,
        Line::AtFoot);
    return FittedLine::create(frame.width - 2 * Left, {line});
}

AmountLabel* requirement(const Money& money, int price, const std::string& words)
{
    // The formatter ignores the number it is given and returns the ready words, of which it holds
    // its own copy.
    return AmountLabel::createPrice(
        money.withIcon(""), price,
        {.fontSize = 18, .color = Wheat, .format = [=](int64_t) { return words; }});
}

// Only the first of the items is shown.
AmountLabel* itemRequirement(const std::string& costs)
{
    std::vector<int> ids, counts;
    parseBaseData(ids, counts, costs);
    // A cost string without entries and an item that the table does not have both end in null,
    // which addRequirements appends as it is.
    const BaseProperty_Data* item = counts.empty() ? nullptr : getBasePropData(ids.front());
    if (!item) return nullptr;
    return requirement(
        Money::items(ids.front()), counts.front(), formatText("%sX%d", item->name, counts.front()));
}
}

std::string scaledDamageText(int attack, int tenThousandths)
{
    // One factor becomes a double before the multiplication, as 200000 * 20000 would not fit an
    // int. An attack of 1500 at 12500 gives 1875.
    const double damage = double(attack) * tenThousandths / 10000;
    return formatText(damage < 100'000 ? "%g" : "%.0f", damage);   // %g would write a million as 1e+06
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
    const Rect upper = addHeading(formatText("%s Lv.%d", skill.name, level), frame.height - 10);
    // The cast gives both branches one pointer type, which the conditional operator needs.
    Node* shown = level ? static_cast<Node*>(descriptionOf(skill, frame))
                        : label(text(SkillText::NotLearnt), 25, Wheat);
    put(this, shown).anchor(level ? 0 : 0.5f, 1).at(level ? Left : middle, upper.y - 15);
    if (level) addCosts(skill, upper);

    const std::string divider = "dividingStrip_1.png";
    // Measured from the lower edge of the text, which is known once the text is placed; a longer
    // description so pushes the lower block down.
    const float dividerTop = shown->boundingBox().y - 20;
    put(this, Sprite::create(divider)).anchor(0.5f, 1).at(middle, dividerTop);
    const Rect lower =
        addHeading(text(SkillText::NextLevel), dividerTop - pictureSize(divider, {400, 3}).height - 15);
    // At the highest level there is no next one to ask the table for, so init ends here, before
    // the costs, the requirements and the button.
    if (level >= skill.levelCount)
    {
        put(this, label(text(SkillText::Mastered), 25, Wheat)).anchor(0.5f, 1).at(middle, lower.y - 20);
        return true;
    }

    const SkillProp next = getSkillProp(skillId, level + 1);
    addCosts(next, lower);
    addRequirements(next, frame, lower);
    m_upgrade = put(this, textButton(text(SkillText::Upgrade), std::move(upgrade), {18, SkillGold}))
                    .anchor(1, 0)
                    .at(frame.width - 20, 10);
    return true;
}

Rect SkillDescription::addHeading(const std::string& heading, float top)
{
    Sprite* box = put(this, orRoom(Sprite::create("skillUi/box.png"), {210, 34})).anchor(0, 1).at(Left, top);
    caption(box, heading, 18, SkillGold);
    // Costs and texts are aligned to this box, so it is measured after the box has its place.
    return box->boundingBox();
}

void SkillDescription::addCosts(const SkillProp& skill, const Rect& heading)
{
    const float y = heading.middle().y;
    put(this, captioned(SkillText::MpCost, skill.mpConsume, SkillGold))
        .anchor(0, 0.5f)
        .at(heading.right() + 10, y);
    put(this, captioned(SkillText::Cooldown, skill.cd, SkillGold)).anchor(0, 0.5f).at(Left + 410, y);
}

void SkillDescription::addRequirements(const SkillProp& next, const Rect& frame, const Rect& heading)
{
    constexpr float Foot = 10;
    put(this,
        captioned(SkillText::NeedsLevel, next.studyLevel, player().level < next.studyLevel ? Red : SkillGold))
        .anchor(0, 0.5f)
        .at(Left + 630, heading.middle().y);
    Line* description = descriptionOf(next, frame);
    // Counted up from the foot, with room for two rows as high as the description and 20 more. If
    // all texts are 20 high, the costs stand at 10, the caption at 40 and this at 70.
    put(this, description).at(Left, Foot + 2 * description->getContentSize().height + 20);
    Label* caption = label(text(SkillText::Requirements), 18, Wheat);
    put(this, caption).anchor(0, 0).at(Left, Foot + caption->getContentSize().height + 10);

    Line* costs = put(this, Line::create({}, 50)).at(Left, Foot);
    costs->append(
        requirement(Money::skillPoints(), next.sp, text(SkillText::NeedsPoints) + std::to_string(next.sp)));
    // A price of 0 leaves silver out, whereas skill points are listed even at 0.
    if (next.costSilver)
        costs->append(requirement(
            Money::silver(), next.costSilver,
            text(SkillText::NeedsSilver) + std::to_string(next.costSilver)));
    costs->append(itemRequirement(next.costItem));
}
