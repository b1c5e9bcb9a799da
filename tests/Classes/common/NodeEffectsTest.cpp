/*
 * Runs the effects on nodes of a test stage and checks places, scales and pixels after measured
 * steps of time. A counter shows whether an effect has called its closing action, and how often.
 */
#include "common/NodeEffects.h"

#include "engine/actions/Actions.h"
#include "engine/scene/Sprite.h"
#include "tests/Stage.h"

namespace
{
struct NodeEffectsTest : Stage
{
    Node* node = put(scene, Node::create()).at(100, 50).size(200, 100);
    int calls = 0;
    CallAction* count()
    {
        return act::call(node, [this] { ++calls; });
    }
};
}

TEST_F(NodeEffectsTest, OpensTwoViewsSideBySideWithTheirTopsAligned)
{
    Node* second = put(scene, Node::create()).size(100, 40).anchor(1, 1);
    runEffect_OpenTwoView(node, second, 0.5f);
    EXPECT_EQ(node->getPosition(), (Point{380, 270}));
    // The second node hangs by its upper right corner and is 100 wide, so it ends between 430 and
    // 530. That begins 100 right of the first node's place, half that node's width.
    EXPECT_EQ(second->getPosition(), (Point{430, 300}));
    step(0.5f);
    EXPECT_EQ(node->getPosition(), (Point{330, 270}));
    EXPECT_EQ(second->getPosition(), (Point{530, 330}));
}

TEST_F(NodeEffectsTest, ShakesOnceAtATime)
{
    runEffect_ShakeY(node, 8, 0.4f, 2, count());
    step(0.1f);
    // A swing takes a quarter of the given time out and a quarter back, so after 0.1 seconds the
    // node is at its farthest, 8 above 50.
    EXPECT_EQ(node->getPosition(), (Point{100, 58}));
    // Both calls come while the first shake runs and are dropped along with their closing actions,
    // so the count ends at 1.
    runEffect_ShakeY(node, 8, 0.4f, 2, count());   // would shake about this place
    runEffect_ShakeX(node, 8, 0.4f, 2, count());
    // Slightly more than the rest of the 0.4 seconds, so that rounding can't leave the effect
    // unfinished.
    step(0.31f);
    EXPECT_EQ(node->getPosition(), (Point{100, 50}));
    EXPECT_EQ(calls, 1);

    // Zero swings or no node start nothing and call nothing; otherwise the next shake would be
    // refused. Its single swing is over after 0.2 seconds.
    runEffect_ShakeY(node, 8, 0.4f, 0, count());
    runEffect_ShakeY(nullptr, 8, 0.4f, 1, count());
    runEffect_ShakeX(node, 8, 0.4f, 1, count());
    step(0.1f);
    EXPECT_EQ(node->getPosition(), (Point{108, 50}));
    step(0.1f);
    EXPECT_EQ(calls, 2);
}

TEST_F(NodeEffectsTest, PulsesAndThenCallsOnce)
{
    runEffect_ShakeScale(node, 1.5f, 0.4f, 2, count());
    step(0.1f);
    EXPECT_EQ(node->getScale(), 1.5f);
    step(0.29f);
    EXPECT_EQ(calls, 0);
    step(0.02f);
    EXPECT_EQ(node->getScale(), 1);
    EXPECT_EQ(calls, 1);
}

TEST_F(NodeEffectsTest, GreysAPictureAndBringsItsColoursBack)
{
    const uint32_t red = 0xff0000ff;
    Texture* texture = Texture::create(&red, PixelFormat::RGBA8888, 1, 1);
    Node* picture = put(scene, Sprite::createWithTexture(texture)).at(10, 10).scale(10);
    // Greying twice must look like greying once, and clearing once must still bring the colours
    // back. Red gives 76, as its weight in the brightness is 0.299 of 255.
    for (int twice = 0; twice < 2; ++twice)
    {
        setShader_Gray(picture);
        step();
        EXPECT_EQ(pixel(10, 10), Color4(76, 76, 76));
    }
    clearShader(picture);
    step();
    EXPECT_EQ(pixel(10, 10), Color4(255, 0, 0));
    setShader_Gray(nullptr);
}
