#pragma once

#include "engine/base/Handler.h"

class Node;

// Calls once, when the node next leaves the scene: before its own onExit, and before its children leave.
void whenLeaving(Node* node, Handler<> call);

void announceLeaving(const Node* node);   // for the node's parent
