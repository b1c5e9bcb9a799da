#pragma once

#include "engine/scene/Node.h"

// The scene to which windows are added: the world's, or before there is one whatever runs.
Node* windowScene();

// Adds a window to this scene, unless another one has its tag there; then the window is dropped. With tag -1
// any number of windows may be there.
void addNodeToScene(Node* node, int tag);
