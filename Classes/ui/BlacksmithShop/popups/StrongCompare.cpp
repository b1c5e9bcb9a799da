/*
 * Shows a piece as it is and, to its right, as it would be one strengthening level higher. Each
 * call removes the old blocks and builds them anew.
 */
#include "ui/BlacksmithShop/popups/StrongCompare.h"

#include "common/Saturated.h"
#include "ui/BlacksmithShop/BlacksmithTexts.h"
#include "ui/BlacksmithShop/StrongPreview.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// In the order of EBasePropertyType
constexpr int Captions[] = {
    Text::AttributeStrength,       Text::AttributeBody,        Text::AttributeClever,
    Text::AttributeSharp,          Text::AttributeHP,          Text::AttributeMP,
    Text::AttributePhysicalAttack, Text::AttributeMagicAttack, Text::AttributePhysicalDefence,
    Text::AttributeMagicDefence};
}

void StrongCompare::refereshStrongItemInfo(const ITEM_ATTRIBUTE* item)
{
    removeAllChildren();
    if (!item) return;
    addBlock(*item, -200);
    FakeStrongValue preview;
    const int next = saturated(int64_t(item->playerEquipProp.strongLevel) + 1);
    // If no values can be worked out for the next level, the present block stands alone.
    if (calcualteStrongValue(item, next, preview)) addBlock(preview.m_item, 60);
}

void StrongCompare::addBlock(const ITEM_ATTRIBUTE& item, float x)
{
    Label* level = label("+" + std::to_string(item.playerEquipProp.strongLevel), 18, Green);
    put(this, Line::create({label(item.name, 18, Blue), level}, 10)).anchor(0, 0.5f).at(x + 18, 0);

    float y = 0;
    // The type rises for each caption, even one that isn't shown, so the first always goes with
    // type 1. y falls only for values above 0, which leaves no gaps: the first shown line is at
    // -28, the second at -56.
    for (int type = 0; int caption : Captions)
        if (const int value = baseValueOf(item.playerEquipProp, EBasePropertyType(++type)); value > 0)
            put(this, label(text(caption) + text(SmithText::Colon) + std::to_string(value), 18, Green))
                .anchor(0, 0.5f)
                .at(x, y -= 28);
}
