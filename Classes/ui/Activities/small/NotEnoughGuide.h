#pragma once

#include <string>

enum class E_UNDERCONSUMPTION_TYPE   // what the player lacks
{
    StarStone,
    Silver,
    Stone,
    Energy,
    Laier,
    Essence,
    Mithril,
    Emblem,
    WarSoul,
};

// Opens a list of the places where the player gets more of it, unless one is open.
void NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE kind, std::string text);

namespace GuideLink   // the ids of entries that are no features
{
constexpr int DungeonMap = 1, Quests = 2;
}

// Opens what an entry of the handbook leads to: a GuideLink, or the feature with that id.
void followGuideLink(int id);
