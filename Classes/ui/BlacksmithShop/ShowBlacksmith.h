#pragma once

#include "ui/widgets/Layers.h"

class Node;

enum class BlacksmithShopTag : int
{
    Smithy,   // the scene that leads to all others
    Enhancement,
    Reroll,
    Synthesis,
    Inlay,
    Inheritance,
    GemConversion,
    Decomposition,
};

// Opens one of the blacksmith's windows over whatever is open, perhaps with an item of the player in it. The
// conversion of gems takes the kind of an item instead. Null when the player is told that it is locked.
Node* ShowBlacksmith(BlacksmithShopTag tag, int playerItemId = 0, int windowTag = SceneTag::FeaturePanel);

// The inheritance, with the giver and the heir in their slots.
Node* ShowInherit(int sourceItemId, int targetItemId);
