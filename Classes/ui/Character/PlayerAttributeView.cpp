/*
 * Builds a three-column table that sets the attributes of a viewed player beside those of the
 * player himself. init lays out box, headings and names once, then walks Rows, reads each
 * attribute from both records and hands the texts to addCell; draw adds the dividing lines. The
 * numbers become text in init, so later changes to either record don't reach an open view.
 */
#include "ui/Character/PlayerAttributeView.h"

#include "common/Texts.h"
#include "game/records/AttributeValue.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr float Width = 420, Height = 485, ColumnWidth = Width / 3;

using enum EAdditionPropertyType;
// The order here is the order on screen. The first row stands at y 375 and each next one 25 lower,
// so the sixteenth ends at y 0; one more would lie below the view.
constexpr std::pair<EAdditionPropertyType, int> Rows[] = {
    {Body, CharacterText::ComparedBody},
    {Strength, CharacterText::ComparedStrength},
    {Sharp, CharacterText::ComparedSharp},
    {Clever, CharacterText::ComparedClever},
    {Hp, CharacterText::ComparedHp},
    {Mp, CharacterText::ComparedMp},
    {PhysicalAttack, Text::AttributePhysicalAttack},
    {PhysicalDefend, Text::AttributePhysicalDefence},
    {MagicAttack, Text::AttributeMagicAttack},
    {MagicDefend, Text::AttributeMagicDefence},
    {Critical, CharacterText::ComparedCritical},
    {Tenacity, CharacterText::ComparedTenacity},
    {Hit, CharacterText::ComparedHit},
    {Avoid, CharacterText::ComparedAvoid},
    {Penetrate, CharacterText::ComparedPenetrate},
    {Stem, CharacterText::ComparedStem},
};
}

PlayerAttributeView* PlayerAttributeView::create(const PlayerData& viewed)
{
    return created(new PlayerAttributeView, viewed);
}

bool PlayerAttributeView::init(const PlayerData& viewed)
{
    setContentSize({Width, Height});
    putBox(this, {0, 0, Width, Height}).z(-1);
    Node* header = putHeadings(this, {0, 0, Width, Height});
    caption(header, text(CharacterText::Comparison), 25);

    const PlayerData& own = player();
    // This label is only measured, for the height of a line of names. The names are then centred
    // in what the header leaves of the top 80: with a header of 40 and names of 24 they stand at
    // 405 + 8 = 413.
    const float nameHeight = label(own.nickName, 20)->getContentSize().height;
    const float namesY = Height - 80 + (80 - header->getContentSize().height - nameHeight) / 2;
    addCell(1, namesY, viewed.nickName, Pale);
    addCell(2, namesY, own.nickName, Pale);
    float y = 375;
    for (const auto& [type, name] : Rows)
    {
        const int his = getAttributeValue(viewed.playerAttribute, type);
        const int mine = getAttributeValue(own.playerAttribute, type);
        addCell(0, y, text(name), Pale);
        // On a tie his value is green and mine pale, since only a strictly smaller value of his
        // turns the colours round.
        addCell(1, y, std::to_string(his), his < mine ? Pale : Green);
        addCell(2, y, std::to_string(mine), his < mine ? Green : Pale);
        y -= 25;
    }
    return true;
}

void PlayerAttributeView::addCell(int column, float y, const std::string& content, Color3 color)
{
    // A column is 140 wide, so column 1 has its middle at 210; the 8 keeps text off the dividing
    // lines.
    put(this, fitted(label(content, 20, color), ColumnWidth - 8))
        .anchor(0.5f, 0)
        .at(ColumnWidth * (column + 0.5f), y);
}

void PlayerAttributeView::draw()
{
    drawLine({4, Height - 80}, {Width - 4, Height - 80}, White);
    for (float x : {ColumnWidth, 2 * ColumnWidth}) drawLine({x, Height - 46}, {x, 4}, White);
}
