#pragma once

#include "engine/scene/Scene.h"

// The scene of the game: the map, the controls and every window are added to it. World::getScene() is the
// one that there is.
class GameScene : public Scene
{
public:
    static GameScene* create();
    ~GameScene() override;
    bool init() override;
};
