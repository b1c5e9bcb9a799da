/*
 * Checks when a consumption prompt counts as ticked off, and that sets are only found by an index
 * in range. The flags are characters, '1' for ticked, in the World's shared settings.
 */
#include "game/tables/ConsumptionTable.h"

#include "game/world/SystemSetData.h"
#include "game/world/World.h"

#include <gtest/gtest.h>

TEST(ConsumptionTable, TellsWhatThePlayerIsNotAskedAbout)
{
    World::getConsumptionSetVec().resize(3);
    char(&flags)[255] = World::getInstance()->getSystemSetData().consumptionTips;
    struct
    {
        // Index -1 asks about the three sets together: "110" fails at its third flag, "11" passes
        // with that flag absent, and in "1110" the fourth lies beyond the sets.
        const char* flags;
        int index;
        bool ticked;
    } const cases[] = {{"110", -1, false}, {"110", 1, true},   {"110", 2, false},  {"11", -1, true},
                       {"11", 2, false},   {"1110", -1, true}, {"111", -2, false}, {"111", 300, false}};
    for (auto [text, index, ticked] : cases)
    {
        std::strcpy(flags, text);
        EXPECT_EQ(consumptionTipsIs(index), ticked) << text << " " << index;
    }
    EXPECT_EQ(getConsumptionSet(-1), nullptr);
    EXPECT_EQ(getConsumptionSet(3), nullptr);
}
