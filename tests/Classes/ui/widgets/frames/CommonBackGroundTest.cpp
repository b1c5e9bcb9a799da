/*
 * Checks a panel that closes when a touch is released on its close button, wherever that touch
 * began. The panel keeps touches on itself from layers behind it, and those beside it too if it is
 * opened that way.
 */
#include "ui/widgets/frames/CommonBackGround.h"

#include "tests/WidgetStage.h"

namespace
{
struct CommonBackGroundTest : WidgetStage
{
    CommonBackGround* open(bool swallowOutside)
    {
        CommonBackGround* frame =
            CommonBackGround::create("commonSmallBG.png", {100, 100, 500, 400}, swallowOutside, -10);
        frame->SetCloseCallBack(owner.get(), &Owner::onClick);
        return put(scene, frame);
    }
    struct Behind : Layer
    {
        // The raised count is never zero here, so it claims the touch as well as counting it.
        bool touchBegan(Touch*) override { return ++touches; }
        int touches = 0;
    };
    // The panel ends at x = 600 and y = 500, which makes this (559, 449), a point on the button
    // near the top right corner.
    const Point close{600 - 81 + 40, 500 - 91 + 40};
};
}

TEST_F(CommonBackGroundTest, ClosesWhereItsButtonIsReleased)
{
    CommonBackGround* frame = open(true);
    press(close.x, close.y);
    lift(300, 300);
    EXPECT_TRUE(frame->isRunning());
    press(300, 300);
    lift(close.x, close.y);
    EXPECT_EQ(called(), "click ");
    EXPECT_EQ(scene->getChildrenCount(), 0);

    frame = open(true);
    EXPECT_TRUE(frame->reset("commonSmallBG.png", {100, 100, 300, 300}));
    frame->SetCloseButtonImage("no such picture.png", "CloseButtonDown.png");
    tap(close.x, close.y);
    EXPECT_EQ(called(), "");
    // The touch area now runs from 0 to 10 both ways, so (20, 20) misses it and (5, 5) hits.
    frame->SetCloseButtonImage(
        "CloseButtonNormal.png", "CloseButtonDown.png", Point{0, 0}, Rect{0, 0, 10, 10});
    tap(20, 20);
    EXPECT_EQ(called(), "");
    tap(5, 5);
    EXPECT_EQ(called(), "click ");
}

TEST_F(CommonBackGroundTest, ClaimsTouchesBesideThePanelWhenItIsToldTo)
{
    Behind* behind = put(scene, created(new Behind));
    behind->takeTouches(0);
    CommonBackGround* frame = open(false);
    tap(300, 300);
    EXPECT_EQ(behind->touches, 0);
    tap(50, 50);
    EXPECT_EQ(behind->touches, 1);
    frame->removeFromParent();
    open(true);
    tap(50, 50);
    EXPECT_EQ(behind->touches, 1);
}
