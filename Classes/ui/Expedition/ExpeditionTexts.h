#pragma once

namespace ExpeditionText
{
enum : int
{
    Title = 1610,
    FirstTier = 1611,   // of seven
    Progress = 1618,
    Tier = 1619,   // its number
    Goods = 1620,
    Pass = 1621,   // these two stand above the next one on a button
    Fight = 1622,
    Stage = 1623,
    RestAbove = 1624,
    RestBelow = 1625,
    Passing = 1626,
};
}
