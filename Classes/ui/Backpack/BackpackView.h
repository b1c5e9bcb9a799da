#pragma once

// The player's bag. There is at most one on the screen.
class BackpackView
{
public:
    static void closeBackpackView();   // if it is open
};
