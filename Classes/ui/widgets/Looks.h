#pragma once

#include "engine/scene/Sprite.h"

inline constexpr Size FingerSize{60, 60};

// For a picture that takes touches, or by which others are placed: without it there is an empty one of its
// usual size.
Sprite* orRoom(Sprite* picture, Size usual = FingerSize);

// What a button shows at rest: the first of its looks that is there, or room for a finger, so that a window
// can be closed all the same.
Node* lookAtRest(std::initializer_list<Node*> looks);

// Of the text on a button, which greys with it.
inline constexpr int ButtonTextTag = 12001;
