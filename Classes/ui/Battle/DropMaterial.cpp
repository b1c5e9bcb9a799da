/*
 * Chooses the icon of a drop: an item's by its icon module, money's by amount, so 999 gives
 * 680041, 1000 gives 680042 and 10000 gives 680043.
 */
#include "ui/Battle/DropMaterial.h"

#include "common/Format.h"
#include "game/items/ItemInfo.h"

namespace
{
constexpr int Money = 2990001;
}

std::string getDropIconFile(int itemId, int number)
{
    if (itemId != Money) return formatText("ItemIcon/%d.png", getIconModuleByItemid(itemId));
    if (number <= 999) return "ItemIcon/680041.png";
    return number <= 9999 ? "ItemIcon/680042.png" : "ItemIcon/680043.png";
}

DropMaterial* DropMaterial::create(int, int, int, bool, Point, Point)
{
    NOT_BUILT("what monsters drop");
    return nullptr;
}
