/*
 * Builds three tabs with a page each and follows two things that can differ: the page that is open
 * and the tab that looks selected. A moving finger changes the look at once, while the page
 * changes when the finger lifts. Opening tabs from code, disabled tabs, listeners and the touches
 * of closed pages are checked on the same three tabs.
 */
#include "ui/widgets/buttons/CTabView.h"

#include "tests/WidgetStage.h"

namespace
{
struct CTabViewTest : WidgetStage
{
    CTabViewTest()
    {
        for (int i = 0; i < 3; ++i)
        {
            pages[i] = Layer::create();
            items[i] = put(tabs, CTabItemSprite::create(picture(90, 40), picture(90, 40, Gold), pages[i]));
            items[i]->setClick({owner.get(), [this, i] { owner->log += std::to_string(i); }});
        }
        tabs->setTabContentSize({300, 200});
        tabs->alignItemsHorizontally(10);
    }
    // Which pages are seen, and which tabs look selected.
    std::string state()
    {
        step();
        std::string shown;
        for (int i = 0; i < 3; ++i)
            if (pages[i]->isRunning() && pages[i]->isVisible()) shown += std::to_string(i);
        // "0:2" means that page 0 is seen while tab 2 looks selected.
        shown += ":";
        // Tabs 90 wide with gaps of 10 repeat every 100 points, so the same spot of each tab is
        // read.
        for (int i = 0; i < 3; ++i)
            if (pixel(120 + i * 100, 320) == Color4(Gold)) shown += std::to_string(i);
        return shown;
    }

    CTabView* tabs = put(scene, CTabView::create()).at(100, 100);
    Layer* pages[3];
    CTabItemSprite* items[3];
};
}

TEST_F(CTabViewTest, OpensTheTabThatAFingerTouchedLast)
{
    EXPECT_EQ(state(), "0:0");
    // The first tab opens without a tap and tells its click for that too.
    EXPECT_EQ(called(), "0");
    press(220, 320);
    EXPECT_EQ(state(), "0:1");
    slide(240, 320);
    slide(320, 320);
    EXPECT_EQ(state(), "0:2");
    // The finger lifts far above the tabs, yet tab 2 opens because it was the last one touched.
    slide(320, 500);
    lift(320, 500);
    EXPECT_EQ(state(), "2:2");
    EXPECT_EQ(called(), "2");

    press(220, 320);
    // A cancelled touch opens nothing, and the look goes back to the open tab.
    TouchDispatcher::get().cancel(0, {220, 320});
    EXPECT_EQ(state(), "2:2");
    tap(320, 320);   // the open one tells it again
    EXPECT_EQ(called(), "2");
}

TEST_F(CTabViewTest, OpensTabsFromCodeButNoDisabledOnes)
{
    tabs->activeCurrentItem(items[1]);
    EXPECT_EQ(state(), "1:1");
    items[2]->setEnabled(false);
    // A disabled tab opens neither from code nor by a tap, and a null item changes nothing.
    tabs->activeCurrentItem(items[2]);
    tap(320, 320);
    tabs->activeCurrentItem(nullptr);
    EXPECT_EQ(state(), "1:1");
}

TEST_F(CTabViewTest, AClosedPageTakesNoTouchAndADisabledTabClosesItsPage)
{
    struct Listener : Owner, TabItemNotify
    {
        void onActiveNotify(CTabItem*) override { log += "opened"; }
    };
    const RefPtr<Listener> listener = created(new Listener);
    // The listener has a log of its own, so the digits that the click callbacks write to the owner
    // don't mix with it.
    items[1]->setNotifier(listener);
    tap(220, 320);
    EXPECT_EQ(listener->log, "opened");
    EXPECT_FALSE(pages[0]->isTouchEnabled());
    EXPECT_TRUE(pages[1]->isTouchEnabled());
    items[1]->setEnabled(false);
    EXPECT_EQ(state(), ":");
}
