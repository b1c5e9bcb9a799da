/*
 * Draws a sprite twice into an off-screen target, then shows the target's texture to check its
 * contents, its orientation and clearing.
 */
#include "engine/scene/RenderTarget.h"

#include "engine/scene/Sprite.h"
#include "tests/PictureStage.h"

using RenderTargetTest = PictureStage;

TEST_F(RenderTargetTest, HoldsWhatIsDrawnIntoItTheRightWayUp)
{
    // The sprite's own position alone counts in the target; with this offset it would fall outside
    // the 50 by 20 points.
    Node* parent = put(scene, Node::create()).at(300, 300);
    Sprite* sprite = put(parent, Sprite::create("corners.png")).anchor(0, 0);
    RefPtr<RenderTarget> target = RenderTarget::create(50, 20);
    target->draw(sprite);
    sprite->setPosition(30, 0);
    target->draw(sprite);
    sprite->removeFromParent();

    Sprite* picture = put(scene, Sprite::createWithTexture(target->getTexture())).anchor(0, 0);
    EXPECT_EQ(corners(0, 0), "RGBW");
    EXPECT_EQ(corners(30, 0), "RGBW");
    // The gap between the copies, from 20 to 30, stays empty.
    EXPECT_EQ(corners(20, 0, 10), "....");
    target->clear();
    EXPECT_EQ(corners(0, 0), "....");
    EXPECT_EQ(picture->getContentSize(), (Size{50, 20}));

    EXPECT_EQ(RenderTarget::create(0, 20), nullptr);
    EXPECT_EQ(RenderTarget::create(5000, 20), nullptr);
}
