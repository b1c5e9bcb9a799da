#pragma once

#include "engine/text/Label.h"
#include "ui/widgets/buttons/UIMenuItem.h"

#include <climits>

Rect getNodeRect(const Node* node);   // in its parent; empty for null

// The first child under the finger that the player can see and whose tag lies in the range; or null.
Node* nodeContainsTouchLocation(
    const Touch* touch, Node* node, int lowestTag = INT_MIN, int highestTag = INT_MAX);

// A button for a menu with a text in its middle, which comes along.
UIMenuItem* createMenuItemBtn(
    Label* label, Node* normal, Node* selected, MenuItem::Click click, Node* disabled = nullptr);
