#include "engine/actions/Actions.h"

#include "engine/render/Animation.h"
#include "engine/scene/RadialProgress.h"
#include "tests/PictureStage.h"

using PictureActionsTest = PictureStage;

TEST_F(PictureActionsTest, AnAnimationShowsEachFrameForItsTime)
{
    Animation* animation = Animation::create(0.1f);
    for (Color4 color : {Color4(255, 0, 0), Color4(0, 255, 0), Color4(0, 0, 255)})
    {
        std::string name = std::to_string(color.g) + std::to_string(color.b) + ".png";
        assets.write(name, Assets::png(20, 20, color));
        animation->addFile(name);
        animation->addFile("missing.png");
    }
    Sprite* sprite = put(scene, Sprite::create()).anchor(0, 0);
    sprite->runAction(act::repeatForever(act::animate(animation)));
    std::string shown;
    for (float seconds : {0.02f, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.1f})
    {
        step(seconds);
        shown += letter(pixel(10, 10));
    }
    EXPECT_EQ(shown, "RRGGBBRG");
    EXPECT_EQ(sprite->getContentSize(), (Size{20, 20}));

    sprite->runAction(act::repeatForever(act::animate(Animation::create(0.1f))));   // without frames
    step();
}

TEST_F(PictureActionsTest, ProgressRunsFromThePresentPercentage)
{
    RadialProgress* progress = put(scene, RadialProgress::create(Sprite::create("corners.png")));
    progress->runAction(act::sequence({act::progressTo(0, 40), act::progressTo(7200, 100)}));
    step(3600);
    EXPECT_FLOAT_EQ(progress->getPercentage(), 70);
    step(3600);
    EXPECT_EQ(progress->getPercentage(), 100);
}

TEST_F(PictureActionsTest, SplitRowsSlideOutAndTheirContentStaysAway)
{
    Node* layer = put(scene, Node::create());
    put(layer, Sprite::create("corners.png")).at(480, 320);
    layer->runAction(act::splitRows(1, 2));
    step(0.25f - 1.0f / 60);
    EXPECT_EQ(corners(470 + 240, 310), "RG..");
    EXPECT_EQ(corners(470 - 240 - 16, 310), "..BW");
    step(1);
    EXPECT_EQ(corners(470, 310), "....");
    put(layer, Sprite::create("corners.png")).at(480, 320);
    EXPECT_EQ(corners(470, 310), "RGBW");
}
