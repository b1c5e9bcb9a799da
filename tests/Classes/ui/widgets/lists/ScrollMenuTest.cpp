/*
 * Checks a row of items that scrolls sideways and has one selected item. Each change logs "-" with
 * the tag that was left and "+" with the tag that was taken. Arrows at both sides scroll to the
 * next item's edge, and scrolling stops at the ends.
 */
#include "ui/widgets/lists/ScrollMenu.h"

#include "tests/WidgetStage.h"

namespace
{
struct ScrollMenuTest : WidgetStage
{
    ScrollMenuTest()
    {
        menu->setItemGap(0);
        for (int i = 0; i < 6; ++i)
        {
            ScrollMenuItem* item =
                ScrollMenuItem::create(picture(100, 50), picture(100, 50, Gold), picture(100, 50, Red));
            item->setTag(i);
            // Set before the item is appended, because the first one is selected right away and
            // reports "+0".
            item->setHandleTarget(
                owner.get(),
                [this](ScrollMenuItem* item) { owner->log += "+" + std::to_string(item->getTag()); },
                [this](ScrollMenuItem* item) { owner->log += "-" + std::to_string(item->getTag()); });
            menu->appendItem(item);
        }
    }
    float offset()   // once it has settled
    {
        wait(1);
        return view->getContentOffset().x;
    }

    ScrollMenu* menu = put(scene, ScrollMenu::create()).at(100, 100);
    // Relies on the scroll view being the menu's first child; the cast doesn't check it.
    ScrollView* view = static_cast<ScrollView*>(menu->getChildren()[0].get());
};
}

TEST_F(ScrollMenuTest, OneItemIsSelected)
{
    EXPECT_EQ(called(), "+0");
    // Three items of 100 are in sight from x = 100 to 400, so 250 is item 1 and 450 is outside.
    tap(250, 120);
    EXPECT_EQ(called(), "-0+1");
    tap(250, 120);
    press(150, 120);
    lift(157, 120);   // moved too far
    tap(450, 120);    // its item is out of sight
    EXPECT_EQ(called(), "");
    menu->getItemByIndex(1)->setEnable(false);
    tap(250, 120);
    EXPECT_EQ(called(), "");
    step();
    EXPECT_EQ(pixel(250, 120), Color4(Red));
    tap(350, 120);
    // No "-1" comes first, as item 1 has been disabled meanwhile.
    EXPECT_EQ(called(), "+2");
    EXPECT_EQ(menu->getItemByIndex(6), nullptr);
    EXPECT_EQ(menu->getItemByIndex(-1), nullptr);
}

TEST_F(ScrollMenuTest, ArrowsScrollByOneItem)
{
    // The arrows are hit 27 units outside the view, at x = 427 and x = 73.
    const float right = 300 + 17 + 110, left = -17 + 90;
    tap(right, 120);
    EXPECT_EQ(offset(), -100);
    // Halfway through an item, an arrow goes to the nearest edge in its direction: -200 to the
    // right, -100 to the left.
    view->setContentOffset({-150, 0});
    tap(right, 120);
    EXPECT_EQ(offset(), -200);
    view->setContentOffset({-150, 0});
    tap(left, 120);
    EXPECT_EQ(offset(), -100);
    tap(left, 120);
    tap(left, 120);   // it is hidden at the start
    EXPECT_EQ(offset(), 0);
    menu->scrollToIndex(5);
    // Item 5 starts at 500, but 600 of items in a view of 300 can't scroll beyond -300.
    EXPECT_EQ(offset(), -300);
    tap(right, 120);
    EXPECT_EQ(offset(), -300);
    menu->setScrollButtonVisible(false);
    tap(left, 120);
    EXPECT_EQ(offset(), -300);
}

TEST_F(ScrollMenuTest, ShowsAsManyItemsAsItIsTold)
{
    menu->setViewSizeByItemNumber(4);
    EXPECT_EQ(menu->getContentSize(), (Size{400, 50}));
    // Seven places are more than the six items, so there is nothing to scroll.
    menu->setViewSizeByItemNumber(7);
    menu->scrollToIndex(1);
    EXPECT_EQ(offset(), 0);
}
