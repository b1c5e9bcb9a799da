#pragma once

namespace TerritoryText
{
enum : int
{
    PhysicalAttack = 210,
    PhysicalDefence = 214,
    MagicAttack = 216,
    MagicDefence = 218,
    TimeLeft = 1522,
    Minutes = 1948,
    Upgrade = 2810,
    FirstName = 14701,        // of five kinds of buildings
    NextLevelTitle = 14706,   // the name and that level
    HighestTitle = 14707,     // the name
    UpgradeTime = 14708,
    Speed = 14709,   // these two take what it produces
    Cap = 14710,
    BuildTime = 14712,
    BuildCost = 14713,
    Build = 14714,
    UpgradeCost = 14715,
    FirstProduce = 14716,   // of five
    Highest = 14722,
    FinishAtOnce = 14729,   // the minutes left
};
}
