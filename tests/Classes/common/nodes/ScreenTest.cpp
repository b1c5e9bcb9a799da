#include "common/nodes/Screen.h"

#include "tests/Stage.h"

using ScreenTest = Stage;

TEST_F(ScreenTest, TellsTheMarginsInDesignPointsAndClipsInPixels)
{
    struct
    {
        Size frame;
        Point margin;
        Rect clip;   // of (10, 20, 30, 40)
    } cases[] = {
        {{1280, 720}, {88.888889f, 0}, {111.25f, 22.5f, 33.75f, 45}},
        {{800, 480}, {53.333333f, 0}, {47.5f, 15, 22.5f, 30}},
        {{1024, 768}, {0, 40}, {10.666667f, 64, 32, 42.666667f}},
        {{960, 640}, {0, 0}, {10, 20, 30, 40}},
    };
    for (auto& [frame, margin, clip] : cases)   // the last one is the test's own frame
    {
        View::get().setFrameSize(frame.width, frame.height);
        View::get().setDesignSize(960, 640, View::ShowAll);
        EXPECT_EQ(getScreenWidth(), 960);
        EXPECT_EQ(getScreenHeight(), 640);
        EXPECT_FLOAT_EQ(getScreenOffsetX(), margin.x);
        EXPECT_FLOAT_EQ(getScreenOffsetY(), margin.y);
        Rect rect{10, 20, 30, 40};
        displayPosCorrect(rect);
        EXPECT_FLOAT_EQ(rect.x, clip.x);
        EXPECT_FLOAT_EQ(rect.y, clip.y);
        EXPECT_FLOAT_EQ(rect.width, clip.width);
        EXPECT_FLOAT_EQ(rect.height, clip.height);
    }
}
