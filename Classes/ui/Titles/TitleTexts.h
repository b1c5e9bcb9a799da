/*
 * Gives the text ids for attribute names and title messages. Their order isn't that of the
 * attribute types; getTitleAttributeName() maps those.
 */
#pragma once

namespace TitleText
{
enum : int
{
    UnknownTitle = 267,
    UnknownTitleCaption = 268,
    Strength = 2060,
    Sharp = 2061,
    Clever = 2062,
    Body = 2063,
    Hp = 2064,
    Mp = 2065,
    PhysicalAttack = 2066,
    MagicAttack = 2067,
    PhysicalDefence = 2068,
    MagicDefence = 2069,
    Critical = 2070,
    Avoid = 2071,
    Tenacity = 2072,
    Penetrate = 2073,
    Stem = 2074,
    Hit = 2075,
    TableMissing = 2076,
    TableEmpty = 2077,
    TableWrong = 2078,
};
}
