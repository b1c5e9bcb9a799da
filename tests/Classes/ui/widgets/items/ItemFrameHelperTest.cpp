/*
 * Checks the countdown that a shared helper writes on item icons. Icons join a group, the group
 * has a full length in seconds, and a report tells how many milliseconds of it have passed. The
 * helper outlives each test, so its data is cleared at the end.
 */
#include "ui/widgets/items/ItemFrameHelper.h"

#include "engine/base/Clock.h"
#include "tests/Cooldown.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/items/ItemFrame.h"

namespace
{
int64_t ticks = 0;

struct ItemFrameHelperTest : WidgetStage
{
    ItemFrameHelperTest()
    {
        setClockTicks([] { return ticks; });
        helper->addCdgroupWithCd(Group, 30);
        helper->addCdgroupWithCd(Group, 40);   // too late
    }
    ~ItemFrameHelperTest() override
    {
        helper->clearData();
        setClockTicks(nullptr);
    }
    ItemFrame* add(int group = Group)
    {
        ItemFrame* frame = put(scene, ItemFrame::create(2010101, 1));
        frame->requestAddToCdListener(group);
        return frame;
    }
    static std::string secondsOf(ItemFrame* frame)
    {
        for (auto& child : frame->getChildren())
            if (auto* label = dynamic_cast<NumberLabel*>(child.get()); label && label->isVisible())
                return label->getText();
        return "";
    }
    void pass(float seconds)
    {
        // The helper's clock counts microseconds and has to move along with the scene's time, or
        // the two would disagree.
        ticks += int64_t(seconds * 1e6f);
        wait(seconds);
    }

    static constexpr int Group = 3;
    ItemFrameHelper* helper = ItemFrameHelper::getInstance();
};
}

TEST_F(ItemFrameHelperTest, CountsDownOnAllIconsOfAGroup)
{
    ItemFrame *first = add(), *other = add(4);
    EXPECT_EQ(secondsOf(first), "");
    reportCooldown(Group, 12500);
    reportCooldown(4, 1000);   // nobody has told how long that takes
    // 30 - 12.5 = 17.5 s are left, rounded up to 18; after another 1.1 s it is 16.4, shown as 17.
    EXPECT_EQ(secondsOf(first), "18");
    EXPECT_EQ(secondsOf(other), "");
    pass(1.1f);
    EXPECT_EQ(secondsOf(first), "17");
    ItemFrame* second = add();
    EXPECT_EQ(secondsOf(second), "17");

    second->removeFromParent();
    pass(17.5f);
    EXPECT_EQ(secondsOf(first), "");
    reportCooldown(Group, 0);
    EXPECT_EQ(secondsOf(first), "");   // it has been told once
    // An icon that joins brings the running cooldown to the whole group, so the first icon shows
    // it as well.
    add();
    EXPECT_EQ(secondsOf(first), "30");
    helper->clearData();
    EXPECT_EQ(secondsOf(add()), "");
}
