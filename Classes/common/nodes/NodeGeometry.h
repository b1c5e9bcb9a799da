#pragma once

#include "engine/scene/Node.h"

// Rectangles of a node; empty ones for null.
Rect getBoundingRect(const Node* node);   // in its own space, scaled, counted from the anchor
Rect getTransRect(const Node* node);      // in its parent's space, unscaled; unused
// As large as its bounding box, from its position in the world.
Rect getNodeToWorldRect(const Node* node);   // unused
Rect getViewRect(const Node* node);          // its bounding box, moved to the world
Point getNodeMidPoint(const Node* node);     // of its bounding box

// Moves a node for one frame, vertically at half the speed. Answers whether it has arrived.
bool updateMoveTo(Node* node, Point target, float speed, float seconds);
