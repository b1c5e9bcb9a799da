#pragma once

#include "game/Effect/Effect.h"

// Plays an effect of Effect.xml on a window or a widget; null when there is no such effect. Only an animation
// takes a z-order, in place of its own.
Effect* putEffect(Node* parent, int effectId, Point place, int z = 0);
