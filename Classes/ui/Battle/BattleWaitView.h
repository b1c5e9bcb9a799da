#pragma once

#include "engine/scene/Layer.h"

class NumberLabel;

// Holds a fight of several players until all are there, and counts 3, 2, 1 around its place. Meanwhile
// neither the hero nor the monsters move.
class BattleWaitView : public Layer
{
public:
    static BattleWaitView* create(bool waitsForOthers);   // or else it counts as soon as the server answers

    void onStartDirect();
    void onExitDirect() { removeFromParent(); }
};
