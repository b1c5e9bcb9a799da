/*
 * Checks how a bar turns its value into the width of its fill, and where it puts the head and the
 * descriptions. The tests share one bar of 446 by 24 whose fill is 442 wide when full. Most
 * results are read from the fill or from the bar's children, of which there are two without head
 * and descriptions.
 */
#include "ui/widgets/numbers/ProgressBar.h"

#include "tests/WidgetStage.h"

namespace
{
struct ProgressBarTest : WidgetStage
{
    // Declared before the bar, because members are initialised in this order and the bar is
    // created with it.
    Node* fill = Sprite::create("PlayerAttribute/expSlip.png");
    ProgressBar* bar =
        put(scene, ProgressBar::create(picture(446, 24), fill, 100, 0, {2.5f, 2})).at(100, 100);
};
}

TEST_F(ProgressBarTest, TheBarFollowsTheValue)
{
    const Sprite* picture = Sprite::create("PlayerAttribute/expSlip.png");
    EXPECT_EQ(fill->getContentSize(), picture->getContentSize());   // as it came, until something is set
    // The widths agree with 442 * value / (max - min), kept within 0 and 442: 25 of 100 gives
    // 110.5, and 75 / (100 - 50) is above 1 and gives a full bar. With max equal to min a value
    // above 0 fills it.
    const std::tuple<int, int, int, float> cases[] = {
        {25, 100, 0, 110.5f}, {0, 100, 0, 0},   {-5, 100, 0, 0}, {200, 100, 0, 442},
        {75, 100, 50, 442},   {3, 50, 50, 442}, {0, 50, 50, 0},  {25, 0, 100, 0},
    };
    for (auto [value, max, min, width] : cases)
    {
        bar->setArea(max, min);
        bar->setValue(value);
        EXPECT_EQ(fill->getContentSize().width, width) << value << " of " << min << " to " << max;
        EXPECT_EQ(fill->isVisible(), value > 0);
    }
}

TEST_F(ProgressBarTest, TheHeadRidesOnTheEnd)
{
    bar->setValue(50);
    bar->addHead("1.png");
    bar->addHead("2.png");
    bar->addHead("2.png");
    ASSERT_EQ(bar->getChildrenCount(), 3);
    // Half of 442 is 221, and 12 is half the bar's height. A new head replaces the old one.
    EXPECT_EQ(bar->getChildren().back()->getPosition(), (Point{221, 12}));
    bar->addHead("no such picture.png");
    EXPECT_EQ(bar->getChildrenCount(), 2);
}

TEST_F(ProgressBarTest, DescriptionsStandSideBySideInTheMiddle)
{
    // With false the piece is only noted; the call with true lays out both.
    bar->addDesc("25", 20, White, false);
    EXPECT_EQ(bar->getChildrenCount(), 2);
    bar->addDesc("/100", 16, White, true);
    auto children = bar->getChildren();
    Rect first = children[2]->boundingBox(), second = children[3]->boundingBox();
    EXPECT_EQ(first.right(), second.x);
    // Equal margins left and right: x equals 442 minus the right end.
    EXPECT_EQ(first.x + second.right(), 442);
    EXPECT_EQ(first.y, 2);
    bar->clearDesc();
    EXPECT_EQ(bar->getChildrenCount(), 2);
}
