#pragma once

// Unused.
// The room in the player's bag.
class BackpackHelper
{
public:
    static BackpackHelper* getInstance();

    int getEmptySlotNum() const;
};
