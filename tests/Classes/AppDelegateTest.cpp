#include "AppDelegate.h"

#include "engine/scene/View.h"

#include <gtest/gtest.h>

TEST(AppDelegate, ASurfaceThatIsMadeAgainLaunchesNothing)
{
    const Size before = View::get().getFrameSize();
    AppDelegate::get().surfaceCreated(1280, 720);
    AppDelegate::get().surfaceCreated(800, 480);
    EXPECT_EQ(View::get().getFrameSize(), (Size{1280, 720}));
    View::get().setFrameSize(before.width, before.height);
}
