/*
 * Decides by table what each tab may work on. The menu value picks an Offer, whose two filters
 * choose the pieces of equipment and the stacks, and whose order says how the stacks are arranged.
 * The lists are gathered anew on each call, and recount uses the same filter and merging as
 * getStacks, so that a single updated stack agrees with the full list.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopModel.h"

#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "ui/Tooltip/TooltipSections.h"

namespace
{
bool always(const ITEM_ATTRIBUTE&)
{
    return true;
}

bool never(const ITEM_ATTRIBUTE&)
{
    return false;
}

bool isStone(const ITEM_ATTRIBUTE& item)
{
    return item.subclass == int(EItemPropSubclassType::StrengtheningStone);
}

bool isJewel(const ITEM_ATTRIBUTE& item)
{
    return item.subclass == int(EItemPropSubclassType::Jewel);
}

bool isJewelOrStone(const ITEM_ATTRIBUTE& item)
{
    return isJewel(item) || isStone(item);
}

bool isNoNewbieEquip(const ITEM_ATTRIBUTE& item)
{
    return !isNewbieEquip(item.itemId);
}

bool isDecomposable(const ITEM_ATTRIBUTE& item)
{
    return item.itemPlace == EItemPlace::Bag && isItemCanExplode(item.itemId);
}

struct Offer
{
    enum StackOrder
    {
        FromTheBest,
        AsTheyCame,
        Merged   // as they came, bound and unbound together
    };

    // Both filters are called without a null check, so a tab that offers nothing of a sort needs
    // never here.
    bool (*equipment)(const ITEM_ATTRIBUTE&);
    bool (*stacks)(const ITEM_ATTRIBUTE&);
    StackOrder order = FromTheBest;
};

// By BlacksmithShopMenu
constexpr Offer Offers[] = {
    {always, isStone},
    {always, never},
    {always, isJewel},
    {isNoNewbieEquip, never},
    {never, isJewelOrStone, Offer::Merged},
    {isDecomposable, isDecomposable, Offer::AsTheyCame},
};

// Compared from the left and sorted in descending order. The binding is negated so that of two
// otherwise equal items the unbound one (0) comes before the bound one (-1).
auto rankOf(int itemId, int level, int bind)
{
    return std::tuple(getItemQualityById(itemId), itemId, level, -bind);
}
}

std::vector<ITEM_ATTRIBUTE*> BlacksmithShopModel::getEquipment() const
{
    std::vector<ITEM_ATTRIBUTE*> items = findEquipment(Offers[int(m_menu)].equipment);
    // Only the part from the first bag item on is sorted, which relies on findEquipment listing
    // the worn pieces first. Without a bag item this is the end, and nothing is sorted.
    const auto firstOfBag = std::ranges::find(items, EItemPlace::Bag, &ITEM_ATTRIBUTE::itemPlace);
    std::ranges::stable_sort(firstOfBag, items.end(), std::greater(), [](const ITEM_ATTRIBUTE* item) {
        return rankOf(item->itemId, item->playerEquipProp.strongLevel, int(item->isBind));
    });
    return items;
}

Stacks BlacksmithShopModel::getStacks() const
{
    const Offer& offer = Offers[int(m_menu)];
    Stacks stacks = findStacks(offer.stacks, offer.order == Offer::Merged);
    if (offer.order == Offer::FromTheBest)
        std::ranges::sort(
            stacks, std::greater(), [](auto& stack) { return rankOf(stack.itemId, 0, stack.bind); });
    return stacks;
}

std::optional<BlacksmithPropData> BlacksmithShopModel::recount(const ITEM_ATTRIBUTE& item, bool isGoing) const
{
    const Offer& offer = Offers[int(m_menu)];
    if (item.itemType != EItemType::Property || !offer.stacks(item)) return std::nullopt;

    // The item that goes is left out by its address, not its id. If stacks of 20 and 5 share an id
    // and the 5 goes, the 20 still count.
    auto counts = [&](const ITEM_ATTRIBUTE& other) {
        return other.itemId == item.itemId && !(isGoing && &other == &item);
    };
    Stacks stacks = findStacks(counts, offer.order == Offer::Merged);
    // The count of 0 adds nothing to the sum; the call serves to get the stack for this id and
    // binding.
    return helperAddPropData(stacks, item.itemId, 0, int(item.isBind));
}
