#pragma once

// A gate that leads on in a dungeon.
class CopyGateView
{
public:
    static bool isTriggetCopyGate();   // the player has stepped into one, and will be taken away
};
