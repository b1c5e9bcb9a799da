/*
 * Checks a box that scrolls its content and places itself beside a point, and the tip built on it.
 * Content is shown from its top, and a touch beside a tip closes it and still reaches what lies
 * behind.
 */
#include "ui/widgets/lists/ScrollBox.h"

#include "tests/WidgetStage.h"

using ScrollBoxTest = WidgetStage;

TEST_F(ScrollBoxTest, StandsBesideItsPointInsideTheWindow)
{
    // The box keeps 20 units from its point and changes sides where it would leave the window: 800
    // + 20 + 300 is over 960, so x = 800 - 20 - 300 = 480. A box of full width fits on neither
    // side and starts at 0.
    struct
    {
        Point point;
        float width;
        Point place;
    } cases[] = {
        {{100, 100}, 300, {120, 120}},
        {{800, 100}, 300, {480, 120}},
        {{100, 500}, 300, {120, 280}},
        {{100, 100}, 960, {0, 120}},
    };
    for (auto& [point, width, place] : cases)
    {
        ScrollBox* box = ScrollBox::create(point);
        box->setContentSize({width, 200});
        EXPECT_EQ(box->getPosition(), place) << point.x << " " << point.y;
    }
}

TEST_F(ScrollBoxTest, ATipShowsTheTopOfItsContent)
{
    ColorLayer* content = picture(100, 400);
    ScrollBox* tip = showScrollTip({100, 100}, content, -10, {12, 10}, {0, 150});
    // The margins count twice and the height is limited to 150: 100 + 2 * 12 = 124 and 150 + 2 *
    // 10 = 170. The zero leaves the width unlimited.
    EXPECT_EQ(tip->getContentSize(), (Size{124, 170}));
    EXPECT_EQ(tip->getPosition(), (Point{120, 120}));
    EXPECT_EQ(content->toWorldSpace({0, 400}), (Point{132, 280}));
    step();
    press(150, 200);
    slide(150, 215);
    slide(150, 240);
    lift(150, 240);
    EXPECT_EQ(content->toWorldSpace({0, 400}).x, 132);
    EXPECT_GT(content->toWorldSpace({0, 400}).y, 280);

    ColorLayer* small = picture(30, 20);
    ScrollBox* box = put(scene, ScrollBox::create());
    box->setBoxContainer(small);
    box->setContentSize({200, 100});
    // Content lower than the box hangs from its top edge, at 20 + 100 = 120.
    EXPECT_EQ(small->toWorldSpace({0, 20}), (Point{20, 120}));
    EXPECT_EQ(showScrollTip({0, 0}, nullptr, 0, {}), nullptr);
}

TEST_F(ScrollBoxTest, ATouchBesideItClosesItAndGoesOn)
{
    struct Behind : Layer
    {
        bool touchBegan(Touch*) override { return ++touches; }
        int touches = 0;
    };
    Behind* behind = put(scene, created(new Behind));
    behind->takeTouches(0);
    ScrollBox* tip = showScrollTip({100, 100}, picture(100, 100), -10, {10, 10}, {}, scene);
    tap(150, 150);
    EXPECT_TRUE(tip->isRunning());
    EXPECT_EQ(behind->touches, 0);
    tap(50, 50);
    EXPECT_FALSE(tip->isRunning());
    EXPECT_EQ(behind->touches, 1);
}
