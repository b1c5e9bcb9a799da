#pragma once

#include <functional>
#include <vector>

struct ITEM_ATTRIBUTE;

// A stack: all items of one kind and bind state, in however many cells of the bag they lie.
struct BlacksmithPropData
{
    static constexpr int AnyBind = -1;

    int itemId = 0, count = 0, bind = 0;

    bool holds(int otherId, int otherBind) const
    {
        return itemId == otherId && (bind == AnyBind || bind == otherBind);
    }
};

using Stacks = std::vector<BlacksmithPropData>;
using ItemFilter = std::function<bool(const ITEM_ATTRIBUTE&)>;

BlacksmithPropData* helperFindPropData(Stacks& stacks, int itemId, int bind);   // null when there is none
BlacksmithPropData& helperAddPropData(Stacks& stacks, int itemId, int count, int bind);

// What the filter accepts of the player's things, in the order in which he got them.
std::vector<ITEM_ATTRIBUTE*> findItems(const ItemFilter& accepts);
std::vector<ITEM_ATTRIBUTE*> findEquipment(const ItemFilter& accepts = {});   // what he wears, then the bag's
Stacks findStacks(const ItemFilter& accepts, bool mergeBinds = false);        // in the bag
