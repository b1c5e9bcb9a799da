#include "common/nodes/NodeEffects.h"

#include "engine/actions/Actions.h"
#include "engine/render/Animation.h"
#include "engine/scene/Sprite.h"
#include "tests/PictureStage.h"

namespace
{
struct NodeEffectsTest : PictureStage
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
    EXPECT_EQ(second->getPosition(), (Point{430, 300}));
    step(0.5f);
    EXPECT_EQ(node->getPosition(), (Point{330, 270}));
    EXPECT_EQ(second->getPosition(), (Point{530, 330}));
}

TEST_F(NodeEffectsTest, ShakesOnceAtATime)
{
    runEffect_ShakeY(node, 8, 0.4f, 2, count());
    step(0.1f);
    EXPECT_EQ(node->getPosition(), (Point{100, 58}));
    runEffect_ShakeY(node, 8, 0.4f, 2, count());   // would shake about this place
    runEffect_ShakeX(node, 8, 0.4f, 2, count());
    step(0.31f);
    EXPECT_EQ(node->getPosition(), (Point{100, 50}));
    EXPECT_EQ(calls, 1);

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

TEST_F(NodeEffectsTest, PlaysNumberedPictures)
{
    assets.write("7.png", Assets::png(10, 10, Color4(255, 0, 0)));
    assets.write("8.png", Assets::png(10, 10, Color4(0, 255, 0)));
    Sprite* sprite = put(scene, createAnimWithFile("%d.png", 7, 9, 10, true)).at(105, 100);
    std::string seen;
    for (int i = 0; i < 4; ++i)
    {
        step(0.09f);
        seen += letter(pixel(105, 105));
    }
    EXPECT_EQ(seen, "RGRG");

    Animation* animation = Animation::create(1);
    for (const char* file : {"7.png", "8.png"}) animation->addFile(file);
    EXPECT_FALSE(isAnimPlayAtFrame(sprite, 0));
    sprite->setUserData(animation);
    sprite->setFrame(animation->getFrames()[1]);
    EXPECT_FALSE(isAnimPlayAtFrame(sprite, 0));
    EXPECT_TRUE(isAnimPlayAtFrame(sprite, 1));
    EXPECT_FALSE(isAnimPlayAtFrame(sprite, 1));
    EXPECT_FALSE(isAnimPlayAtFrame(sprite, 2));
    put(scene, createAnimWithFrameFile("%d", 2, 1, 10, true));   // without frames
    step();
}

TEST_F(NodeEffectsTest, OutlinesPictures)
{
    // A white square with a transparent margin of 2 pixels
    assets.write("dot.png", Assets::png(14, 14, [](int x, int y) {
                     return std::min({x, y, 13 - x, 13 - y}) < 2 ? Color4(0, 0, 0, 0) : Color4();
                 }));
    Sprite* sprite = put(scene, Sprite::create("dot.png")).anchor(0, 0).at(100, 100);
    auto row = [&](int y) {
        step();
        std::string letters;
        for (int x = 96; x < 118; ++x) letters += letter(pixel(x, y));
        return letters;
    };
    setShader_Outline(sprite, 4, Color4(Red));
    EXPECT_EQ(row(107), "..RRRRWWWWWWWWWWRRRR..");
    EXPECT_EQ(row(99), "...RRRRRRRRRRRRRRRR...");

    clearShader(sprite);
    put(scene, createStroke(sprite, 4, {0, 0, 255})).z(-1);
    EXPECT_EQ(row(107), "..BBBBWWWWWWWWWWBBBB..");
    EXPECT_EQ(sprite->getPosition(), (Point{100, 100}));
}

TEST_F(NodeEffectsTest, DrawsShapes)
{
    struct Shapes : Node
    {
        void draw() override
        {
            drawNodeRect(this, Color4(Red));
            visitNodeRect(this, Color4(Green));
            drawSolidRhombus({200, 100}, {40, 20}, Color4(Red));
            drawRhombus({300, 100}, {40, 20});
        }
    };
    put(scene, created(new Shapes)).size(20, 20).anchor(0.5f, 0.5f).at(100, 100);
    step();
    std::string seen;
    for (Point place :
         {Point{91, 91}, {91, 109}, {101, 101}, {109, 109}, {220, 108}, {203, 108}, {320, 109}, {320, 100}})
        seen += letter(pixel(int(place.x), int(place.y)));
    EXPECT_EQ(seen, "RRGGR.W.");
}
