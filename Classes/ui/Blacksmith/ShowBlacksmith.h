#pragma once

#include "ui/widgets/Layers.h"

enum class BlacksmithShopTag : int
{
    Smithy,
    Enhancement,
    Reroll,
    Synthesis,
    Inlay,
    Inheritance,
    GemConversion,
    Decomposition,
};

// Opens one of the blacksmith's windows if its feature is open, perhaps with an item of the player in it. The
// conversion of gems takes the kind of an item instead.
void ShowBlacksmith(
    BlacksmithShopTag tag, int touchPriority = -1, int playerItemId = 0,
    int windowTag = SceneTag::FeaturePanel);
