#include "game/tables/ConsumptionTable.h"

#include "game/world/SystemSetData.h"
#include "game/world/World.h"

#include <gtest/gtest.h>

TEST(ConsumptionTable, TellsWhatThePlayerWantsToBeAskedAbout)
{
    World::getConsumptionSetVec().resize(3);
    char(&flags)[255] = World::getInstance()->getSystemSetData().consumptionTips;
    struct
    {
        const char* flags;
        int index;
        bool asks;
    } const cases[] = {{"110", -1, false}, {"110", 1, true},   {"110", 2, false},  {"11", -1, true},
                       {"11", 2, false},   {"1110", -1, true}, {"111", -2, false}, {"111", 300, false}};
    for (auto [text, index, asks] : cases)
    {
        std::strcpy(flags, text);
        EXPECT_EQ(consumptionTipsIs(index), asks) << text << " " << index;
    }
    EXPECT_EQ(getConsumptionSet(-1), nullptr);
    EXPECT_EQ(getConsumptionSet(3), nullptr);
}
