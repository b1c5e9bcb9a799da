#include "common/nodes/TimerView.h"
#include "tests/Stage.h"

using TimerViewTest = Stage;

TEST_F(TimerViewTest, CountsOnceASecondWhileItIsInTheScene)
{
    RefPtr<TimerView> down = TimerView::create(TimerView::CountDown, "Left ", 2, Gold);
    scene->addChild(down);
    TimerView* up = put(scene, TimerView::create(TimerView::CountUp, "", 59, Gold));
    auto text = [](TimerView* view) { return static_cast<Label*>(view->getChildren()[0].get())->getText(); };
    EXPECT_EQ(text(down), "Left 00:02");
    EXPECT_EQ(down->getContentSize(), measureText("Left 00:02", "Arial", 18));
    step(0.9f);
    EXPECT_EQ(text(down), "Left 00:02");
    step(0.2f);
    EXPECT_EQ(text(down), "Left 00:01");
    EXPECT_EQ(text(up), "01:00");

    down->removeFromParent();
    step(1);
    EXPECT_EQ(text(down), "Left 00:01");
    scene->addChild(down);
    for (int i = 0; i < 3; ++i) step(1);
    EXPECT_EQ(text(down), "Left 00:00");
    EXPECT_EQ(TimerView::formatTimeBySecond(3725), "02:05");
    EXPECT_EQ(TimerView::formatTimeBySecond(3600), "00:00");
}
