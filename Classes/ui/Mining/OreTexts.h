#pragma once

namespace OreText   // the kinds of mines, from the poorest
{
enum : int
{
    First = 1900,
    Second = 1901,
    Third = 1315,
    Fourth = 1369,
    Fifth = 1902,
};
}
