/*
 * Steps the display to just under a second, when it is still empty, and then past it, when two
 * texts with a gap of 20 stand centred on its position.
 */
#include "ui/Shell/NetInfo.h"

#include "tests/Stage.h"

using NetInfoTest = Stage;

TEST_F(NetInfoTest, ShowsTrafficAndDelayOnceASecond)
{
    NetInfo* info = put(scene, NetInfo::create()).at(480, 0);
    step(0.9f);
    EXPECT_EQ(info->getContentSize(), Size());
    step(0.2f);
    float traffic = measureText("0kb", "Arial", 18).width, delay = measureText("17ms", "Arial", 18).width;
    EXPECT_EQ(info->getContentSize(), (Size{traffic + 20 + delay, 18}));
    EXPECT_EQ(info->boundingBox().x, 480 - (traffic + 20 + delay) / 2);
}
