#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// Unused.
// Shows the items of the player's welfare, and lets him take them.
class ArmyWelfare : public DialogFrame
{
public:
    static ArmyWelfare* create(int contributeRanking, int armyLevel);
    bool init(int contributeRanking, int armyLevel);
};
