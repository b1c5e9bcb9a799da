/*
 * Checks where a color layer is drawn and when a layer takes touches. Probe layers add their
 * letter to a string that the fixture owns, so the result of touch() tells who was asked and in
 * which order. A layer registers only when it is both in the running scene and switched on, and
 * the tests vary these two conditions.
 */
#include "engine/scene/Layer.h"

#include "engine/input/TouchDispatcher.h"
#include "tests/Stage.h"

namespace
{
struct LayerTest : Stage
{
    // Claims every touch and writes down its name.
    struct Probe : Layer
    {
        Probe(std::string& touched, char name) : touched(touched), name(name) { autorelease(); }
        void registerWithTouchDispatcher() override
        {
            ++registrations;
            TouchDispatcher::get().addTargeted(this, priority, true);
            Layer::registerWithTouchDispatcher();
            // Emptied before the call, so that a later registration doesn't build the children
            // again.
            if (build) std::exchange(build, nullptr)();
        }
        bool touchBegan(Touch*) override
        {
            touched += name;
            return true;
        }
        std::string& touched;
        char name;
        int registrations = 0, priority = 0;
        std::function<void()> build;
    };

    // Sends one whole touch, beginning and end, and returns the letters of those who were asked.
    std::string touch()
    {
        touched.clear();
        TouchDispatcher::get().begin(0, {1, 1});
        TouchDispatcher::get().end(0, {1, 1});
        return touched;
    }

    // Declared before the layer, which keeps a reference to it, and so destroyed after the fixture
    // lets the layer go.
    std::string touched;
    RefPtr<Probe> layer = new Probe(touched, 'a');
};
}

TEST_F(LayerTest, ColorLayerFillsItsPlace)
{
    // Covers x from 10 to 110 and y from 20 to 70. The pixels read lie two points inside or
    // outside these edges.
    put(scene, ColorLayer::create({255, 0, 0, 255}, 100, 50)).at(10, 20);
    step();
    EXPECT_EQ(pixel(12, 22), Color4(255, 0, 0));
    EXPECT_EQ(pixel(108, 68), Color4(255, 0, 0));
    EXPECT_EQ(pixel(8, 22), Color4(0, 0, 0));
    EXPECT_EQ(pixel(12, 72), Color4(0, 0, 0));
}

TEST_F(LayerTest, TakesTouchesFromEntryToExitWhileSwitchedOn)
{
    layer->setTouchEnabled(true);
    EXPECT_EQ(touch(), "");
    scene->addChild(layer);
    EXPECT_EQ(touch(), "a");
    layer->setTouchEnabled(true);
    // Switching on what is on already doesn't register twice.
    EXPECT_EQ(layer->registrations, 1);

    layer->setTouchEnabled(false);
    EXPECT_EQ(touch(), "");
    layer->setTouchEnabled(true);
    EXPECT_EQ(touch(), "a");
    EXPECT_EQ(layer->registrations, 2);

    layer->removeFromParent();
    // Leaving the scene ends the registration but not the wish, so the layer takes touches again
    // when it comes back.
    EXPECT_TRUE(layer->isTouchEnabled());
    EXPECT_EQ(touch(), "");
    scene->addChild(layer);
    EXPECT_EQ(touch(), "a");
}

TEST_F(LayerTest, ChildrenAreAskedBeforeTheirLayerAlsoThoseBuiltWhileItRegisters)
{
    Probe* inner = new Probe(touched, 'b');
    inner->setTouchEnabled(true);
    layer->build = [&] { layer->addChild(inner); };
    layer->setTouchEnabled(true);
    scene->addChild(layer);
    // The child came in while its layer was entering, and must not be entered a second time with
    // the other children.
    EXPECT_EQ(inner->registrations, 1);
    // "b" claims the touch, so its layer isn't asked at all.
    EXPECT_EQ(touch(), "b");

    // Read only on registration, hence the switching off and on. With -1 the layer comes before
    // its child at 0.
    layer->priority = -1;
    layer->setTouchEnabled(false);
    layer->setTouchEnabled(true);
    EXPECT_EQ(touch(), "a");
}
