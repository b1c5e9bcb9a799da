/*
 * Writes the line that tells what a jewel gives to a piece of equipment. The jewel's id picks a
 * row with the names of its effects, the type of the equipment decides between weapon and armour,
 * and the amount is cut out of the jewel's own effect text.
 */
#include "ui/BlacksmithShop/JewelDescription.h"

#include "common/Texts.h"
#include "common/text/Split.h"
#include "game/records/Enumerations.h"
#include "game/tables/ItemTables.h"

namespace
{
constexpr int AttributeAgainstFatal = 230;

struct JewelKind
{
    int kind;   // an item id without its last two digits
    int onWeapon;
    int onArmour = 0;   // 0: the same as on a weapon, with the same amount
};
constexpr JewelKind JewelKinds[] = {
    {20301, Text::AttributePhysicalAttack, Text::AttributePhysicalDefence},
    {20302, Text::AttributeMagicAttack, Text::AttributeMagicDefence},
    {20303, Text::AttributeHP},
    {20304, Text::AttributeMP},
    {20305, Text::PropertyCritical, AttributeAgainstFatal},
    {20306, Text::AttributePenetrate, Text::AttributeStem},
    {20307, Text::AttributeHit, Text::PropertyAvoid},
};

bool isArmour(const BaseEquip_Data& equip)
{
    // Both ends count as armour, and so does each type numbered between them. Whatever lies
    // outside is treated as a weapon.
    return equip.type >= int(EItemEquipSubclassType::Clothes) &&
           equip.type <= int(EItemEquipSubclassType::Shoes);
}

// The 12 of "physicalAttack(12)".
std::string amountIn(const std::string& effect)
{
    const std::size_t open = effect.find('(');
    if (open == 0 || open == std::string::npos) return "";
    // In the example '(' is at 14 and ')' at 17, which leaves 17 - 14 - 1 = 2 characters. Without
    // a ')' the length is huge and substr() takes the rest of the text.
    return effect.substr(open + 1, effect.find(')', open) - open - 1);
}
}

std::string getJewelDescription(int jewelItemId, int equipItemId)
{
    const BaseProperty_Data* jewel = getBasePropData(jewelItemId);
    const BaseEquip_Data* equip = getBaseEquipData(equipItemId);
    if (!jewel || !equip || jewel->type != int(EItemPropSubclassType::Jewel)) return "";
    // The division drops the last two digits: 2030112 becomes 20301.
    const JewelKind* kind = std::ranges::find(JewelKinds, jewelItemId / 100, &JewelKind::kind);
    if (kind == std::end(JewelKinds)) return "";

    const bool onArmour = kind->onArmour && isArmour(*equip);
    const std::string& name = text(onArmour ? kind->onArmour : kind->onWeapon);
    std::vector<std::string> effects = SplitStr(jewel->fuction, ";");
    // Empty pieces would shift the places: "a(12);;b(8)" must leave b at place 1, where the armour
    // side looks for it.
    std::erase(effects, "");
    const std::size_t side = onArmour ? 1 : 0;
    // With too few effects the name stands alone, without a plus sign.
    return side < effects.size() ? name + "+" + amountIn(effects[side]) : name;
}
