/*
 * Reads a stronghold list from its message: nine attackers are cut to five, three defenders stay,
 * and an empty entry counts in the upper list but not in the middle one.
 */
#include "ui/Siege/SiegeRecords.h"

#include "proto/GetFortifiedPointListProto.pb.h"

#include <gtest/gtest.h>

TEST(SiegeRecords, StrongholdsShowFivePlayersAtMost)
{
    proto::getFortifiedPointList::GetFortifiedPointList message;
    message.add_up();
    message.add_current();
    message.add_down()->set_attacknum(9);
    message.mutable_down(0)->set_defendnum(3);
    GetFortifiedPointList points;
    points.parser(message);
    EXPECT_EQ(points.up.size(), 1u);
    EXPECT_EQ(points.middle.size(), 0u);
    ASSERT_EQ(points.down.size(), 1u);
    EXPECT_EQ(points.down[0].attackNum, 5);
    EXPECT_EQ(points.down[0].defendNum, 3);
}
