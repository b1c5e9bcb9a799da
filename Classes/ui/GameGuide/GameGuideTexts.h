#pragma once

#include "common/Texts.h"

// The texts of the game guide. Each topic has one on its button, and a heading on its page.
namespace GameGuideText
{
enum : int
{
    Title = 988,
    ExperienceHeading = 2341,
    Go = 2342,
    FightHeading = 2343,
    SilverHeading = 2344,
    Fight = 2345,
    Stars = 2347,
    Silver = 2348,
    Experience = 2349,
    Stones = 2350,
    StarsHeading = 2351,
    StonesHeading = 2352,
    Energy = 3119,
    Laier = 3120,
    Mithril = 3122,
    Emblems = 3123,
    WarSouls = 3124,
    EnergyHeading = 3125,
    LaierHeading = 3126,
    MithrilHeading = 3128,
    EmblemsHeading = 3129,
    WarSoulsHeading = 3130,
    Whetstones = 3194,
    SpiritStones = 3195,
    AdvancingStones = 3196,
    Costumes = 3197,
    BoundGold = 3198,
    Crystals = 3199,
    WhetstonesHeading = 3200,
    SpiritStonesHeading = 3201,
    AdvancingStonesHeading = 3202,
    CostumesHeading = 3203,
    BoundGoldHeading = 3204,
    CrystalsHeading = 3205,
};
}
