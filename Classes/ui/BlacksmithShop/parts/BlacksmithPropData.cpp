/*
 * Searches the player's items and sums those in the bag into stacks. Both item searches fetch a
 * list of pointers from the World and strike out what the filter refuses. findStacks() builds on
 * findItems() and adds the counts up by kind and bind state through helperAddPropData().
 */
#include "ui/BlacksmithShop/parts/BlacksmithPropData.h"

#include "common/Saturated.h"
#include "game/items/ItemAttribute.h"
#include "game/world/World.h"

BlacksmithPropData* helperFindPropData(Stacks& stacks, int itemId, int bind)
{
    const auto found = std::ranges::find_if(stacks, [=](auto& stack) { return stack.holds(itemId, bind); });
    // The first match wins. The pointer leads into the vector, so it is good only until a stack is
    // added or removed.
    return found == stacks.end() ? nullptr : &*found;
}

BlacksmithPropData& helperAddPropData(Stacks& stacks, int itemId, int count, int bind)
{
    BlacksmithPropData* stack = helperFindPropData(stacks, itemId, bind);
    // A new stack starts at 0 so that the line below serves both cases: 0 + 5 makes 5, and 3 more
    // make 8. Adding one may move the vector and void earlier references to its stacks.
    if (!stack) stack = &stacks.emplace_back(BlacksmithPropData{itemId, 0, bind});
    stack->count = saturated(int64_t(stack->count) + count);
    return *stack;
}

std::vector<ITEM_ATTRIBUTE*> findItems(const ItemFilter& accepts)
{
    World::Items items;
    World::getInstance()->getAllItems(items);
    // Needs a filter, unlike findEquipment(): calling an empty std::function throws.
    std::erase_if(items, [&](const ITEM_ATTRIBUTE* item) { return !accepts(*item); });
    return items;
}

std::vector<ITEM_ATTRIBUTE*> findEquipment(const ItemFilter& accepts)
{
    World::Items items;
    for (EItemPlace place : {EItemPlace::Worn, EItemPlace::Bag})
        World::getInstance()->getItemsByPlaceAndType(place, EItemType::Equipment, items);
    if (accepts) std::erase_if(items, [&](const ITEM_ATTRIBUTE* item) { return !accepts(*item); });
    return items;
}

Stacks findStacks(const ItemFilter& accepts, bool mergeBinds)
{
    Stacks stacks;
    for (const ITEM_ATTRIBUTE* item : findItems(accepts))
    {
        if (item->itemPlace != EItemPlace::Bag || item->itemType != EItemType::Property) continue;
        // With one bind value for all, 3 bound and 4 unbound items of a kind become one stack of
        // 7; otherwise they stay two stacks.
        const int bind = mergeBinds ? BlacksmithPropData::AnyBind : int(item->isBind);
        helperAddPropData(stacks, item->itemId, item->itemNumber, bind);
    }
    return stacks;
}
