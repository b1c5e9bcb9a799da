#pragma once

#include "ui/BlacksmithShop/parts/BlacksmithPropData.h"

#include <optional>

enum class BlacksmithShopMenu
{
    Enhancement,
    Inheritance,
    Inlay,
    Reroll,
    Synthesis,
    Decomposition,
};

// What a tab of the blacksmith offers of the player's things, and in which order.
class BlacksmithShopModel
{
public:
    explicit BlacksmithShopModel(BlacksmithShopMenu menu) : m_menu(menu) {}

    std::vector<ITEM_ATTRIBUTE*> getEquipment() const;   // the worn pieces, then the bag's from the best
    Stacks getStacks() const;

    // The stack of an item that has come, has changed or is about to go; none when the tab has no use for it.
    std::optional<BlacksmithPropData> recount(const ITEM_ATTRIBUTE& item, bool isGoing) const;

private:
    const BlacksmithShopMenu m_menu;
};
