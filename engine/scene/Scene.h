#pragma once

#include "engine/scene/Node.h"

// The top of the tree. Its own transform only fits the world to the screen: the renderer applies it last, and
// `toWorldSpace` and its like leave it out.
class Scene : public Node
{
public:
    static Scene* create();
    Scene();
    bool init() override;
    void visit() override;

    // Brings the design area, undistorted, to the middle of a frame of any aspect.
    void fitToView();
};
