/*
 * Checks how the view fits a design of 960 x 640 units into frames of other shapes, and how it
 * times touches. The fixture's frame() sets the frame size and then the design size, after which
 * the tests compare scales, offsets, pixel rectangles and touch positions with worked values. The
 * view is one shared object, so a frame set by a test stays in force until the fixture's
 * destructor puts back 960 x 640.
 */
#include "engine/base/Clock.h"
#include "engine/scene/Layer.h"
#include "tests/Stage.h"

namespace
{
struct ViewTest : Stage
{
    ~ViewTest() override { frame(960, 640); }
    void frame(float width, float height)
    {
        View::get().setFrameSize(width, height);
        // ShowAll is what is asked for, not what must result: on a frame of 1280 x 720 the first
        // test finds NoBorder in force.
        View::get().setDesignSize(960, 640, View::ShowAll);
    }
};
}

TEST_F(ViewTest, CentresTheDesignAreaOnEveryFrame)
{
    // The design grows by the smaller of the two ratios and is centred. In the first case these
    // are 1280 / 960 = 1.3333 and 720 / 640 = 1.125, so it becomes 1080 wide with (1280 - 1080) /
    // 2 = 100 pixels on each side; the scene's x scale is 1.125 / 1.3333 = 0.84375 and its offset
    // 100 / 1.3333 = 75.
    struct
    {
        Size frame;
        int policy;
        Point scale, offset;   // as the scene needs them
        Rect area;             // of the design size, in pixels
    } cases[] = {
        {{1280, 720}, View::NoBorder, {0.84375f, 1}, {75, 0}, {100, 0, 1080, 720}},
        {{800, 480}, View::ShowAll, {0.8333333f, 0.75f}, {40, 0}, {40, 0, 720, 480}},
        {{1024, 768}, View::NoBorder, {1, 0.8888889f}, {0, 35.55556f}, {0, 42.66667f, 1024, 682.6667f}},
        {{1024, 600}, View::NoBorder, {0.8789063f, 1}, {58.125f, 0}, {62, 0, 900, 600}},
    };
    for (auto& [size, policy, scale, offset, area] : cases)
    {
        testing::internal::CaptureStdout();
        frame(size.width, size.height);
        std::string report = testing::internal::GetCapturedStdout();
        EXPECT_EQ(std::count(report.begin(), report.end(), '\n'), 5);
        EXPECT_TRUE(View::IsOpenViewExternMode());
        EXPECT_EQ(View::Getlocal()->getPolicy(), policy);
        EXPECT_FLOAT_EQ(View::GetViewXScale(), scale.x);
        EXPECT_FLOAT_EQ(View::GetViewYScale(), scale.y);
        EXPECT_FLOAT_EQ(View::GetXoffset(), offset.x);
        EXPECT_FLOAT_EQ(View::GetYoffset(), offset.y);
        EXPECT_EQ(Director::get().getVisibleSize(), (Size{960, 640}));

        // What a fitted scene draws, where clips are cut and where touches are felt is one place.
        scene->fitToView();
        Rect viewport = View::get().getViewport();
        for (Point point : {Point{0, 0}, Point{960, 640}, Point{-20, 700}})
        {
            Point drawn = scene->getTransform()(point);
            drawn = {drawn.x * viewport.width / 960, drawn.y * viewport.height / 640};
            Rect clip = View::get().toPixels({point.x, point.y, 0, 0});
            EXPECT_NEAR(drawn.x, clip.x, 1e-3);
            EXPECT_NEAR(drawn.y, clip.y, 1e-3);
            // Touches count y from the top of the frame and drawing counts it from the bottom,
            // hence the flip.
            Point felt = View::get().toWorld({drawn.x, size.height - drawn.y});
            EXPECT_NEAR(felt.x, point.x, 1e-3);
            EXPECT_NEAR(felt.y, point.y, 1e-3);
        }
        Rect whole = View::get().toPixels({0, 0, 960, 640});
        EXPECT_FLOAT_EQ(whole.x, area.x);
        EXPECT_FLOAT_EQ(whole.y, area.y);
        EXPECT_FLOAT_EQ(whole.width, area.width);
        EXPECT_FLOAT_EQ(whole.height, area.height);
    }
}

TEST_F(ViewTest, NeedsNoCorrectionOnAFrameOfTheSameAspect)
{
    // A frame that needs the correction comes first, to show that the next one switches it off.
    frame(1280, 720);
    frame(480, 320);
    EXPECT_FALSE(View::IsOpenViewExternMode());
    EXPECT_EQ(View::Getlocal()->getPolicy(), View::ShowAll);
    EXPECT_EQ(View::GetXoffset(), 0);
    EXPECT_EQ(View::get().getViewport(), (Rect{0, 0, 480, 320}));
    EXPECT_EQ(View::get().toPixels({100, 100, 10, 10}), (Rect{50, 50, 5, 5}));
    // At 480 / 960 = 0.5 pixels a unit, 10 pixels are 20 units, and the top row is the design's
    // upper edge at 640.
    EXPECT_EQ(View::get().toWorld({10, 0}), (Point{20, 640}));

    // A design size without width is ignored.
    View::get().setDesignSize(0, 640, View::ShowAll);
    EXPECT_EQ(View::get().getDesignSize(), (Size{960, 640}));
}

TEST_F(ViewTest, DrawsASmallFrameInItsLowerLeftCorner)
{
    frame(800, 480);   // of the test's 960 x 640 pixels
    scene->fitToView();
    scene->addChild(ColorLayer::create({255, 0, 0, 255}));
    step();
    EXPECT_EQ(pixel(41, 1), Color4(255, 0, 0));
    EXPECT_EQ(pixel(758, 478), Color4(255, 0, 0));
    EXPECT_EQ(pixel(38, 1), Color4(0, 0, 0));
    EXPECT_EQ(pixel(762, 1), Color4(0, 0, 0));
}

TEST_F(ViewTest, ATapAfterALongFrameDoesntCountAsAFingerThatHasRested)
{
    struct Button : Layer
    {
        bool touchBegan(Touch*) override
        {
            scheduleOnce(&Button::rest, 0.4f);
            return true;
        }
        void touchEnded(Touch*) override { unschedule(&Button::rest); }
        void rest() { hasRested = true; }
        bool hasRested = false;
    };
    static int64_t now;
    setClockTicks([] { return now; });
    Button* button = put(scene, created(new Button));
    button->takeTouches(0);
    step();

    now += 600'000;
    View::get().touchBegan(0, {100, 100});
    // The 0.6 s of this frame passed before the finger came down, so they must not count towards
    // the button's 0.4 s.
    step(0.6f);
    View::get().touchEnded(0, {100, 100});
    EXPECT_FALSE(button->hasRested);
    View::get().touchBegan(0, {100, 100});
    steps(30);
    EXPECT_TRUE(button->hasRested);
    View::get().touchEnded(0, {100, 100});
    setClockTicks(nullptr);
}
