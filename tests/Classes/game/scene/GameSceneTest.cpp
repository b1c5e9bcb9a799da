/*
 * Checks that a texture loaded for a scene leaves the cache once another scene has taken over.
 */
#include "game/scene/GameScene.h"

#include "engine/render/TextureCache.h"
#include "engine/scene/Sprite.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

struct GameSceneTest : Stage
{};

TEST_F(GameSceneTest, TakesItsTexturesAlong)
{
    Assets assets;
    assets.write("picture.png", Assets::png(1, 1, Color4()));
    GameScene* scene = GameScene::create();
    put(scene, Sprite::create("picture.png"));
    Director::get().runScene(scene);
    step();
    EXPECT_NE(TextureCache::get().find("picture.png"), nullptr);
    Director::get().runScene(Scene::create());
    // The change of scenes is carried out while stepping, so the cache is looked at after two
    // frames.
    steps(2);
    EXPECT_EQ(TextureCache::get().find("picture.png"), nullptr);
}
