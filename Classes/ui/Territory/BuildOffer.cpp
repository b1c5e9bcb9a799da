/*
 * Fills a message box with what a building yields and, below the highest level, with the gain,
 * time and cost of the next one. show makes the node and hands it to the box as content; init
 * copies the record first, because the methods that add lines and the button all read m_building.
 * A tap on the button sends StartBuilding and closes the box.
 */
#include "ui/Territory/BuildOffer.h"

#include "common/Texts.h"
#include "engine/scene/Sprite.h"
#include "game/tables/ItemTables.h"
#include "net/Requests.h"
#include "ui/Territory/TerritoryTexts.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Line.h"

using namespace TerritoryText;

namespace
{
constexpr float LinesX = 230, LineGap = 7;
constexpr int FontSize = 16;

bool canRise(const OUTPUTTAG& building)
{
    return building.level < OUTPUTTAG::HighestLevel;
}
}

void BuildOffer::show(const OUTPUTTAG& building)
{
    const std::string title = canRise(building)
                                  ? formatText(NextLevelTitle, building.getName(), building.level + 1)
                                  : formatText(HighestTitle, building.getName());
    ShowMsgBox(created(new BuildOffer, building), title, MsgBox::NoButton);
}

bool BuildOffer::init(const OUTPUTTAG& building)
{
    m_building = building;
    setContentSize({480, 250});
    // The bool counts as 0 or 1: a building at level 2 shows the picture of level 3, while one at
    // level 5 keeps its own.
    put(this, Sprite::create(building.getPicture(building.level + canRise(building)))).at(115, 125);

    Column* lines = put(this, Column::create(LineGap)).anchor(0, 1).at(LinesX, 250);
    addYields(lines);
    if (canRise(building))
    {
        addPrice(lines);
        addButton();
    }
    else
        put(this, label(text(Highest), 25, Red))
            .anchor(0, 0.5f)
            .at(LinesX, building.type == BonusBuilding ? 118 : 138);
    return true;
}

void BuildOffer::addYields(Column* lines) const
{
    using Yield = OUTPUTTAG::Yield;
    // The bonus building has four lines of attack and defence where the others have two, which is
    // why the texts and the button below are placed differently for it.
    if (m_building.type == BonusBuilding)
    {
        addYield(lines, PhysicalAttack, &Yield::physicalAttack);
        addYield(lines, PhysicalDefence, &Yield::physicalDefend);
        addYield(lines, MagicAttack, &Yield::magicAttack);
        addYield(lines, MagicDefence, &Yield::magicDefend);
        return;
    }
    addYield(lines, Speed, &Yield::speed);
    addYield(lines, Cap, &Yield::maxProduce);
}

// The member pointer picks the same field from both yields. With 120 now and 150 next, the line
// shows 120 followed by a green +30; at the highest level the green part is left out.
void BuildOffer::addYield(Column* lines, int format, int OUTPUTTAG::Yield::*value) const
{
    const int64_t now = m_building.yield.*value, next = m_building.nextYield.*value;
    // The format receives the name of the produce, found by counting on from FirstProduce: kind
    // index 2 gives text 14718.
    const std::string name = formatText(format, text(FirstProduce + m_building.getKindIndex()));
    Line* line = Line::create({label(name + formatText(" : %d ", now), FontSize, White)});
    if (canRise(m_building)) line->append(label(formatText(" +%d ", next - now), FontSize, Green));
    lines->append(line);
}

void BuildOffer::addPrice(Column* lines) const
{
    // Level 0 means that nothing stands there yet, so the words speak of building instead of
    // upgrading.
    const bool isNew = m_building.level == 0;
    const std::string time = formatText(
        "%s : %d%s", text(isNew ? BuildTime : UpgradeTime), m_building.nextRiseTime, text(Minutes));
    lines->append(label(time, FontSize, Purple));

    Label* heading = label(formatText("%s : ", text(isNew ? BuildCost : UpgradeCost)), FontSize, Purple);
    lines->append(heading);
    const auto [width, height] = heading->getContentSize();
    // The items hang from the heading's top right corner and run downwards beside it. They are its
    // children, so the outer column doesn't count them as lines of its own.
    Column* items = put(heading, Column::create(LineGap)).anchor(0, 1).at(width, height);
    // A cost whose item has no base data is left out of the list.
    for (const auto& [id, count] : m_building.cost)
        if (const BaseProperty_Data* item = getBasePropData(id))
            items->append(label(formatText("%s+%d", item->name, count), FontSize, Purple));
}

void BuildOffer::addButton()
{
    // The button lies 30 lower for the bonus building, beneath the node's bottom edge, to clear
    // the longer list. Its touch priority is one less than the box's, so that it is asked before
    // the box.
    put(this, textButton(text(m_building.level == 0 ? Build : Upgrade), {this, &BuildOffer::build}, {25}))
        .anchor(0.5f, 0)
        .at(LinesX + 125, m_building.type == BonusBuilding ? -30 : 0)
        .priority(MsgBox::TouchPriority - 1);
}

void BuildOffer::build()
{
    // The message goes out first, as closing the box may release this node along with m_building.
    tell(MessageId::StartBuilding, int(m_building.type));
    if (auto* box = dynamic_cast<MsgBox*>(getParent())) box->close();
}
