#pragma once

#include <cstdint>
#include <functional>
#include <string>

// Something that the player pays with. A feature may have one of its own: {"points.png", [] { return ...; }}.
struct Money
{
    std::string icon;
    std::function<int64_t()> owned;

    bool isEnough(int64_t price) const { return owned() >= price; }
    Money withIcon(std::string other) const { return {std::move(other), owned}; }

    static Money gold();
    static Money boundGold();
    static Money anyGold();   // bound gold first, and gold for the rest
    static Money silver();
    static Money starStones();
    static Money skillPoints();
    static Money items(int itemId);   // of that kind, in the bag
};
