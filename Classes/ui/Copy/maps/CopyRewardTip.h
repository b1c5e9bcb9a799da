#pragma once

#include "engine/scene/Node.h"

// Unused.
// The names of what a dungeon may bring, from its place downwards.
class CopyRewardTip : public Node
{
public:
    static CopyRewardTip* create(int copyId);
    bool init(int copyId);
};
