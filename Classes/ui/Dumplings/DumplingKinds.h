#pragma once

#include "ui/Dumplings/DumplingTexts.h"
#include "ui/widgets/notices/texttip.h"

#include <array>

constexpr int DumplingFestivalId = 18;   // in the requests, whichever activity has led here

struct DumplingKind
{
    int code;   // in the requests
    int name;
    const char* picture;
};

// In the order in which the server counts them.
constexpr std::array<DumplingKind, 3> DumplingKinds{{
    {1, DumplingText::CopperKind, "Dumplings/copper.png"},
    {2, DumplingText::SilverKind, "Dumplings/silver.png"},
    {3, DumplingText::GoldKind, "Dumplings/gold.png"},
}};
using DumplingCounts = std::array<int, DumplingKinds.size()>;

// The festival's tips rise between its plates.
inline void showDumplingTip(const std::string& words, Color3 color, float y = 300)
{
    ShowTexttip(words, color, PlainTip, {380, y});
}
