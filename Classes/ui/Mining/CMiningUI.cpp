/*
 * Looks up the text and the colour of an ore kind in one fixed table, so that both getters agree
 * on the kind a level stands for.
 */
#include "ui/Mining/CMiningUI.h"

#include "common/Texts.h"
#include "ui/Mining/OreTexts.h"

#include <algorithm>

namespace
{
struct Ore
{
    // The number of a text, which is looked up on each call.
    int name;
    Color3 color;
};

const Ore& oreOf(int level)
{
    static constexpr Ore Ores[] = {
        {OreText::First, {236, 219, 153}},
        {OreText::Second, {40, 207, 1}},
        {OreText::Third, {29, 139, 255}},
        {OreText::Fourth, {240, 0, 227}},
        {OreText::Fifth, {255, 248, 0}}};
    // Kinds count from 1 and the array from 0: level 0 gives the first entry, level 9 the fifth.
    // The array is static, so the reference stays valid.
    return Ores[std::clamp(level, 1, 5) - 1];
}
}

std::string CMiningUI::getMineName(int level)
{
    return text(oreOf(level).name);
}

Color3 CMiningUI::getMineColor(int level)
{
    return oreOf(level).color;
}
