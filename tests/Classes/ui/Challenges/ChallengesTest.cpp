/*
 * Checks the data code behind several challenge windows without opening a window or a scene. Each
 * test hands the code a made-up text, protobuf message or XML table and compares what was derived
 * from it: counts per item, a state per stage, idle time, table values. The journey tests go
 * through two helpers, one that builds a journey from a layer and a state and one that flattens
 * its stages into a string.
 */
#include "proto/PlayerTerritoryInfo.pb.h"
#include "proto/PlayerValleysWarProto.pb.h"
#include "ui/Dumplings/DumplingHelper.h"
#include "ui/Territory/TerritoryRecords.h"
#include "ui/WesternJourney/JourneyRecords.h"

#include <gtest/gtest.h>
#include <libxml/parser.h>

namespace
{
// The six stages are added without values of their own, so the states seen after parsing follow
// from the layer and state alone.
PlayerValleysWarData journeyAt(int layer, int state)
{
    proto::PlayerValleysWar::PlayerValleysWar message;
    message.set_currlayer(layer);
    message.set_currstate(state);
    for (int stage = 0; stage < 6; ++stage) message.add_valleysdata();
    PlayerValleysWarData journey;
    journey.parser(message);
    return journey;
}

// One digit per stage in order, so "222133" means that the fourth stage is in state 1.
std::string statesOf(const PlayerValleysWarData& journey)
{
    std::string states;
    for (const FightPlayerData& stage : journey.stages) states += std::to_string(stage.state);
    return states;
}
}

TEST(StageGoods, KeepEachCountWithItsItem)
{
    // The second entry has no comma and so no count, yet it must not take the 3 of its neighbour.
    // Item 2990001 comes twice, and its later count, 8, wins over the 5. The closing # adds no
    // fifth entry.
    const StageGoods goods = parseStageGoods("2990001,5#2990007#2990006,3#2990001,8#");
    ASSERT_EQ(goods.size(), 4u);
    EXPECT_FALSE(goods[1].itemCount);
    EXPECT_EQ(amountOf(goods, AmountItem::Experience), 0);
    EXPECT_EQ(amountOf(goods, AmountItem::Stones), 3);
    EXPECT_EQ(amountOf(goods, AmountItem::Silver), 8);
}

TEST(WesternJourney, StagesFollowTheCurrentOne)
{
    const struct
    {
        // Stages before the current layer are 2 and later ones 3. {3, 2} also opens the stage
        // after the current one: stage 3 becomes 2 and stage 4 becomes 0, hence "222203". On layer
        // 0 the same state leaves the first stage at 0.
        int layer, state;
        const char* states;
    } cases[] = {{0, 0, "033333"}, {0, 1, "133333"}, {0, 2, "003333"}, {3, 1, "222133"}, {3, 2, "222203"}};
    for (const auto& [layer, state, states] : cases) EXPECT_EQ(statesOf(journeyAt(layer, state)), states);
}

TEST(WesternJourney, ARewardOpensTheNextStageIfThereIsOne)
{
    PlayerValleysWarData journey = journeyAt(2, 1);
    EXPECT_TRUE(journey.takeReward(2));
    EXPECT_EQ(statesOf(journey), "222033");
    EXPECT_EQ(journey.currLayer, 3);

    // Stage 5 is the last. Its reward still turns it to 2, but the result is false because no
    // stage follows, and the layer stays at 5. An index without a stage is refused.
    journey = journeyAt(5, 1);
    EXPECT_FALSE(journey.takeReward(INT_MAX));
    EXPECT_FALSE(journey.takeReward(5));
    EXPECT_EQ(statesOf(journey), "222222");
    EXPECT_EQ(journey.currLayer, 5);
}

TEST(Territory, ABuildingIsAtWorkWhileItHasTimeAndALevel)
{
    // Minutes are rounded up: 3661 seconds give 62, while 3660 give exactly 61. Level 0 counts as
    // a level, and only the negative one makes a building with time left idle.
    const struct
    {
        int level, seconds;
        bool isIdle;
        int minutes;
    } cases[] = {
        {0, 0, true, 0}, {0, 1, false, 1}, {3, 3661, false, 62}, {3, 3660, false, 61}, {-1, 60, true, 1}};
    for (const auto& [level, seconds, isIdle, minutes] : cases)
    {
        proto::playerTerritorys::PlayerTerritoryInfo message;
        message.set_level(level);
        message.set_buildtime(seconds);
        OUTPUTTAG building;
        building.parser(message);
        EXPECT_EQ(building.isIdle, isIdle) << level << " " << seconds;
        EXPECT_EQ(building.getMinutesLeft(), minutes);
    }
}

TEST(Dumplings, LaterRowsOfTheTableOverwriteWhatTheyName)
{
    // The second jiaozi row has no exgold, so the value of the first one stays. Fractions are cut
    // towards zero: -3.5 gives -3 and 12.9 gives 12.
    const std::string file = R"(<huodong4><jiaozi exgold="-3.5" second="5"/><other second="1"/>
        <jiaozi foo="7" second="12.9"/></huodong4>)";
    const XmlDocument document(xmlParseMemory(file.data(), int(file.size())));
    DumplingHelper table;
    table.parse(xmlDocGetRootElement(document.get()));
    EXPECT_EQ(table.getSecond(), 12);
    EXPECT_EQ(table.getExgold(), -3);
}
