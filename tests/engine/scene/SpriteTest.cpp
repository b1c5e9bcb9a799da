/*
 * Checks how a sprite shows its picture when it is flipped, turned, tinted, cut or made
 * transparent, and that it can't be created without its picture. Most checks read four corners as
 * letters: upper left, upper right, lower left, lower right.
 */
#include "engine/scene/Sprite.h"

#include "engine/render/SpriteSheets.h"
#include "tests/PictureStage.h"

using SpriteTest = PictureStage;

TEST_F(SpriteTest, ShowsItsPictureAsItIsTurnedCutAndTinted)
{
    Sprite* sprite = put(scene, Sprite::create("corners.png")).at(50, 50);
    EXPECT_EQ(corners(40, 40), "RGBW");
    sprite->setFlipX(true);
    EXPECT_EQ(corners(40, 40), "GRWB");
    sprite->setFlipY(true);
    EXPECT_EQ(corners(40, 40), "WBGR");
    sprite->setFlipX(false);
    sprite->setFlipY(false);
    sprite->setRotation(90);
    EXPECT_EQ(corners(40, 40), "BRWG");
    sprite->setRotation(0);
    sprite->setColor({255, 0, 255});
    // The tint multiplies each channel. Without green, the green corner turns black and the white
    // one magenta.
    EXPECT_EQ(corners(40, 40), "R.BM");
    sprite->setColor(White);

    sprite->setTextureRect({0, 10, 20, 10});
    EXPECT_EQ(sprite->getContentSize(), (Size{20, 10}));
    // The cut counts from the top of the picture, so this is its lower half, with blue on the left
    // and white on the right.
    EXPECT_EQ(corners(40, 45, 20, 10), "BWBW");
    sprite->setTextureRect({0, 0, 0, 20});
    EXPECT_EQ(corners(40, 40), "....");
    sprite->setTexture(nullptr);
    EXPECT_EQ(corners(40, 40), "....");
}

TEST_F(SpriteTest, OpacityLetsTheGroundThrough)
{
    put(scene, Sprite::create("corners.png")).at(50, 50);
    Sprite* cover = put(scene, Sprite::create("corners.png")).at(50, 50).opacity(51);
    cover->setFlipY(true);
    step();
    // Flipped, the cover has blue above the red corner. An opacity of 51 is one fifth, which
    // leaves 204 of the red and adds 51 of blue.
    EXPECT_EQ(pixel(42, 58), Color4(204, 0, 51));
}

TEST_F(SpriteTest, IsNullWithoutItsPicture)
{
    EXPECT_EQ(Sprite::create("missing.png"), nullptr);
    EXPECT_EQ(Sprite::create("missing.png", {0, 0, 5, 5}), nullptr);
    EXPECT_EQ(Sprite::createWithFrameName("missing.png"), nullptr);
    EXPECT_EQ(Sprite::createWithTexture(nullptr), nullptr);
    Sprite* empty = put(scene, Sprite::create());
    EXPECT_EQ(empty->getContentSize(), Size());
    // A sprite without a picture can still be drawn in a frame.
    step();
}
