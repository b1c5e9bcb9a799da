/*
 * Answers questions about a kind of item from its id alone: what type it is, what may be done with
 * it, and which picture, colour and words show it. Where both tables may hold the answer,
 * equipment is looked up first and properties second, so an id found in both counts as equipment.
 * Some answers also depend on the moment: on the player's occupation and level, the running map or
 * the bag. The functions at the end turn enum numbers into colours and texts.
 */
#include "game/items/ItemInfo.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "engine/scene/Sprite.h"
#include "game/costumes/FashionDressManager.h"
#include "game/items/ExplodeInheriteHleper.h"
#include "game/items/ItemAttribute.h"
#include "game/items/SyntheticJewelHelper.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
// The text of a number from 1 on.
template <class Number>
const std::string& choose(Number number, std::initializer_list<int> texts, int otherwise = 0)
{
    // The function returns a reference, so the empty string has to outlive the call.
    static const std::string none;
    // Numbers count from 1 and places from 0. A number of 0 wraps round to the largest size_t and
    // fails the bounds test below, just as one past the end does. So both give the text of
    // otherwise.
    const std::size_t place = std::size_t(number) - 1;
    const int id = place < texts.size() ? texts.begin()[place] : otherwise;
    // A text id of 0 stands for no text and gives the empty string.
    return id ? text(id) : none;
}
}

int getItemTypeById(int itemId)
{
    // The division cuts off the lower digits: 100000 to 199999 are equipment, 2000000 to 2999999
    // are properties.
    if (itemId / 100000 == 1) return int(EItemType::Equipment);
    return itemId / 1000000 == 2 ? int(EItemType::Property) : 0;
}

bool isSpecialProp(int itemId)
{
    // These are 2990000 to 2999999, the end of the range that getItemTypeById counts as
    // properties.
    return itemId / 10000 == 299;
}

std::string getItemNameById(int itemId)
{
    if (const BaseEquip_Data* equip = getBaseEquipData(itemId)) return equip->name;
    const BaseProperty_Data* property = getBasePropData(itemId);
    return property ? property->name : "";
}

EItemQuality getItemQualityById(int itemId)
{
    if (const BaseEquip_Data* equip = getBaseEquipData(itemId)) return EItemQuality(equip->quality);
    const BaseProperty_Data* property = getBasePropData(itemId);
    // An unknown id gets quality 0, which getEItemQualityColorWord words as unknown.
    return EItemQuality(property ? property->quality : 0);
}

bool isEquipCanEquiped(int itemId)
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    // The null test comes first, so an id without a row ends here before its fields are read.
    return equip && equip->occupation == player().occupation && equip->levelFlag <= player().level;
}

bool isItemCanXilian(int itemId)
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    return equip && equip->levelFlag >= 40;
}

bool isItemCanSell(int itemId)
{
    // A sellFlag other than 0 forbids the sale.
    if (const BaseEquip_Data* equip = getBaseEquipData(itemId)) return !equip->sellFlag;
    const BaseProperty_Data* property = getBasePropData(itemId);
    return property && !property->sellFlag;
}

bool isPropCanUse(int itemId)
{
    const BaseProperty_Data* property = getBasePropData(itemId);
    // As with sellFlag, a useFlag other than 0 forbids it.
    if (!property || property->useFlag) return false;
    const Map* map = Map::getRunningInstance();
    // Without a running map the town's rules hold, so healing isn't barred.
    const int type = map ? map->getMapType() : int(Map::Town);
    const bool isFair = type == Map::WorldBoss || type == Map::TimedDuel;   // nobody may heal there
    // The effect is searched for anywhere in the function's text, so a property that heals among
    // other things is barred as well.
    return !isFair || property->fuction.find("addhp") == std::string::npos;
}

bool isItemCanExplode(int itemId)
{
    const ExplodeInheriteHleper& rules = *ExplodeInheriteHleper::getInstance();
    // Properties explode only if the rules list their very id. Equipment is judged below by
    // quality and level instead.
    if (getItemTypeById(itemId) == int(EItemType::Property))
        return std::ranges::count(rules.getExplodeDecomposesProp(), itemId, &DecomposesProp::ID);
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    return equip && equip->quality >= int(EItemQuality::Purple) && equip->levelFlag >= rules.getEquipMinLv();
}

bool isItemCanBeSynthesisMaterial(int itemId)
{
    for (const CombineBase& group : SyntheticJewelHelper::getInstance()->getCombinBase())
        for (const CombineType& type : group.combineTypeList)
            for (const CombineData& recipe : type.combineDataList)
                if (std::ranges::count(recipe.materials, itemId, &CombineMaterial::id))
                {
                    // Only equipment has an occupation to match. A product without a row in that
                    // table suits every player.
                    const BaseEquip_Data* product = getBaseEquipData(recipe.productID);
                    return !product || product->occupation == player().occupation;
                }
    return false;
}

int getItemNum(EItemPlace place, int itemId)
{
    World::Items items;
    World::getInstance()->getItemsByPlaceAndItemId(place, itemId, items);
    // One kind may fill several cells. Their numbers are added up in 64 bits, so the sum can't
    // overflow before saturated() narrows it to an int.
    int64_t number = 0;
    for (const ITEM_ATTRIBUTE* item : items) number += item->itemNumber;
    return saturated(number);
}

int getIconModuleByItemid(int itemId)
{
    if (const BaseEquip_Data* equip = getBaseEquipData(itemId)) return equip->iconModule;
    const BaseProperty_Data* property = getBasePropData(itemId);
    if (!property) return 0;
    // A module of -1 means that the property table has no picture of its own for the item, and the
    // costumes are asked for it.
    if (property->module != -1) return property->module;
    return FashionDressManager::getInstance()->getIconModuleByItemId(itemId);
}

Sprite* getItemSprite(int itemId)
{
    // An unknown id has module 0, so ItemIcon/0.png is tried for it first. When no sprite comes
    // back, the picture for unknown items takes its place.
    Sprite* icon = Sprite::create(formatText("ItemIcon/%d.png", getIconModuleByItemid(itemId)));
    return icon ? icon : orRoom(Sprite::create("ItemIcon/unknow_item.png"), {78, 78});
}

Color3 getEItemQualityColor(EItemQuality quality)
{
    switch (quality)
    {
    case EItemQuality::Grey:
        return White;
    case EItemQuality::Green:
        return Green;
    case EItemQuality::Blue:
        return Blue;
    case EItemQuality::Purple:
        return Purple;
    case EItemQuality::Gold:
        return Gold;
    // Orange quality is drawn in red, though its word from getEItemQualityColorWord is still that
    // for orange.
    case EItemQuality::Orange:
        return Red;
    }
    return Black;
}

std::string getEItemQualityColorWord(EItemQuality quality)
{
    using namespace Text;
    // The order of the list has to follow the enum's numbers from 1, since choose() goes by place
    // alone.
    return choose(
        quality, {QualityGrey, QualityGreen, QualityBlue, QualityPurple, QualityGold, QualityOrange},
        QualityUnknown);
}

std::string getEPropertyTypeName(EAdditionPropertyType property)
{
    using namespace Text;
    // Fight is answered apart from the list, which covers only the numbers 1 to 16. A type outside
    // both gives an empty string; number 5, for example, gives PropertyHp.
    if (property == EAdditionPropertyType::Fight) return text(PropertyFight);
    return choose(
        property,
        {AttributeStrength, AttributeBody, AttributeClever, AttributeSharp, PropertyHp, PropertyMp,
         AttributePhysicalAttack, PropertyMagicAttack, AttributePhysicalDefence, PropertyMagicDefence,
         PropertyCritical, PropertyTenacity, AttributePenetrate, AttributeStem, AttributeHit, PropertyAvoid});
}

std::string getEItemEquipSubclassTypeName(EItemEquipSubclassType subclass)
{
    using namespace Text;
    return choose(
        subclass, {SlotWeapon, SlotClothes, SlotTrousers, SlotHat, SlotBelt, SlotHandguard, SlotShoes,
                   SlotNecklace, SlotRing, SlotWaist});
}

std::string getEBindStatusDescription(EBindStatus status)
{
    using namespace Text;
    return choose(status, {BindsWhenPickedUp, BindsWhenWorn, BindsWhenUsed, Bound});
}
