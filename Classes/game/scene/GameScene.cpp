#include "game/scene/GameScene.h"

#include "engine/render/TextureCache.h"

GameScene* GameScene::create()
{
    return created(new GameScene);
}

GameScene::~GameScene()
{
    removeAllChildren();
    TextureCache::get().removeUnused();   // before the next scene loads its own
}

bool GameScene::init()
{
    if (!Scene::init()) return false;
    fitToView();
    return true;
}
