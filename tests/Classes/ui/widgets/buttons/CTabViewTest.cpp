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
            pages[i] = Node::create();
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
        shown += ":";
        for (int i = 0; i < 3; ++i)
            if (pixel(120 + i * 100, 320) == Color4(Gold)) shown += std::to_string(i);
        return shown;
    }

    CTabView* tabs = put(scene, CTabView::create()).at(100, 100);
    Node* pages[3];
    CTabItemSprite* items[3];
};
}

TEST_F(CTabViewTest, OpensTheTabThatAFingerTouchedLast)
{
    EXPECT_EQ(state(), "0:0");
    EXPECT_EQ(called(), "0");
    press(220, 320);
    EXPECT_EQ(state(), "0:1");
    slide(240, 320);
    slide(320, 320);
    EXPECT_EQ(state(), "0:2");
    slide(320, 500);
    lift(320, 500);
    EXPECT_EQ(state(), "2:2");
    EXPECT_EQ(called(), "2");

    press(220, 320);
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
    tabs->activeCurrentItem(items[2]);
    tap(320, 320);
    tabs->activeCurrentItem(nullptr);
    EXPECT_EQ(state(), "1:1");
}
