#pragma once

#include "engine/base/Color.h"

#include <string>

// How texts outside the mining windows show a kind of ore, 1 to 5. What is beyond counts as the nearest kind.
class CMiningUI
{
public:
    static std::string getMineName(int level);
    static Color3 getMineColor(int level);
};
