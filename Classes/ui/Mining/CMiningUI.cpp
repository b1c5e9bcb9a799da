#include "ui/Mining/CMiningUI.h"

#include <algorithm>

Color3 CMiningUI::getMineColor(int level)
{
    constexpr Color3 Colors[] = {{236, 219, 153}, {40, 207, 1}, {29, 139, 255}, {240, 0, 227}, {255, 248, 0}};
    return Colors[std::clamp(level, 1, 5) - 1];
}
