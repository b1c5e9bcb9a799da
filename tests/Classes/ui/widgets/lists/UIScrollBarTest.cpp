/*
 * Checks two scroll bars against a vertical view 400 high: the lump must show which part of the
 * content is visible, and dragging it must move the content. The lowest offset shows the top of
 * the content and puts the lump at the top; offset 0 shows the bottom. The bars catch up with the
 * view in a frame, so a step comes between a change of the view and a look at the lump.
 */
#include "ui/widgets/lists/UIScrollBar.h"

#include "tests/WidgetStage.h"
#include "ui/widgets/lists/UISimpleScrollBar.h"

namespace
{
struct UIScrollBarTest : WidgetStage
{
    UIScrollBarTest()
    {
        view->setDirection(ScrollView::Vertical);
        view->setTouchPriority(-10);
        setContent(4000);
    }
    void setContent(float height)
    {
        view->setContentSize({200, height});
        // The lowest offset depends on the content's height, so the size has to be set first.
        view->setContentOffset(view->getMinOffset());
        step();
    }
    // The lower and the upper end of the lump, in the bar.
    std::pair<float, float> lump(UIScrollBar* bar)
    {
        Rect box = bar->getChildren().back()->boundingBox();
        return {box.y, box.top()};
    }

    ScrollView* view = put(scene, ScrollView::create({200, 400})).at(100, 100);
};
}

TEST_F(UIScrollBarTest, FollowsTheView)
{
    UIScrollBar* bar = put(scene, UIScrollBar::create(view));
    EXPECT_EQ(bar->getPosition(), (Point{300, 100}));
    step();
    auto [bottom, top] = lump(bar);
    // The lump stops short of the bar's end by this much; the same gap is expected at the bottom.
    const float cap = 400 - top;
    // The view shows 400 of 4000, a tenth, and a tenth of the bar's 400 is 40.
    EXPECT_EQ(top - bottom, 40);
    view->setContentOffset({0, 0});
    step();
    EXPECT_EQ(lump(bar).first, cap);

    setContent(1000000);   // the lump is never smaller than its grip
    // In proportion the lump would be 400 * 400 / 1000000 = 0.16 high.
    EXPECT_EQ(lump(bar).second, 400 - cap);
    EXPECT_GT(lump(bar).second - lump(bar).first, 20);
    // Content that fits into the view, even none at all, makes the lump fill the whole way between
    // the gaps.
    for (float height : {0.0f, 300.0f, 400.0f})
    {
        setContent(height);
        EXPECT_EQ(lump(bar), std::pair(cap, 400 - cap)) << height;
    }

    view->setDirection(ScrollView::Both);
    EXPECT_EQ(UIScrollBar::create(view), nullptr);
    EXPECT_EQ(UIScrollBar::create(nullptr), nullptr);
}

TEST_F(UIScrollBarTest, ADraggedLumpScrolls)
{
    UIScrollBar* bar = put(scene, UIScrollBar::create(view));
    step();
    press(310, 300);   // beside the lump
    slide(310, 150);
    lift(310, 150);
    EXPECT_EQ(view->getContentOffset(), view->getMinOffset());

    press(310, 465);
    slide(310, 450);
    slide(310, 300);
    step();
    // The lowest offset is 400 - 4000 = -3600, so half the way is -1800.
    EXPECT_NEAR(view->getContentOffset().y, view->getMinOffset().y / 2, 1);
    auto [bottom, top] = lump(bar);
    EXPECT_NEAR((bottom + top) / 2, 200, 1);   // under the finger
    // Far below the bar, the offset stops at its end.
    slide(310, 0);
    EXPECT_EQ(view->getContentOffset(), (Point{0, 0}));
    // Leaving the bar sideways ends the drag; coming back with the same finger doesn't take it up
    // again.
    slide(350, 300);   // leaves it
    slide(310, 300);
    lift(310, 300);
    EXPECT_EQ(view->getContentOffset(), (Point{0, 0}));
}

TEST_F(UIScrollBarTest, TheSimpleOneFollowsToo)
{
    // 18 high.
    UISimpleScrollBar* bar =
        put(scene, UISimpleScrollBar::create(view, "BoxFrame.png", "RadioButtonPoint.png"));
    step();
    Node* lump = bar->getChildren()[1];
    const float top = 400 - lump->getContentSize().height;
    EXPECT_EQ(lump->getPositionY(), top);
    view->setContentOffset({0, 0});
    step();
    EXPECT_EQ(lump->getPositionY(), 0);
    // Content smaller than the view leaves this lump at the top, and unlike the other bar's it
    // isn't stretched.
    setContent(100);
    EXPECT_EQ(lump->getPositionY(), top);
    EXPECT_EQ(UISimpleScrollBar::create(view, "BoxFrame.png", "no such picture.png"), nullptr);
}
