/*
 * Checks how equipment is turned into one fighting capacity number and how two pieces are ranked
 * by it. The fixture writes a small table of weights and one of base equipment and parses both
 * before each test, so the expected numbers follow from 2.5 per strength, 0.333 per hp and 4 per
 * avoid. The tests go from bare properties to single items, then to comparisons and the player's
 * own items.
 */
#include "game/records/FightingCapacity.h"

#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

namespace
{
struct FightingCapacity : testing::Test
{
    FightingCapacity()
    {
        assets.write(
            "config/sword.xm", "<sword><strength num='2.5'/><hp num='0.333'/><avoid num='4'/></sword>");
        assets.write(
            "config/baseEquip.xm",
            "<BaseEquips><BaseEquip id='100001' strength='100' level='20' quality='3'/>"
            "<BaseEquip id='100002' strength='40' level='41' quality='2'/>"
            "<BaseEquip id='100003' strength='4' level='21' quality='2'/>"
            "<BaseEquip id='100004' strength='4' level='40' quality='1' type='1'/>"
            "</BaseEquips>");
        parseTables();
    }

    Assets assets;
};

ITEM_ATTRIBUTE itemOf(int itemId, int strength)
{
    ITEM_ATTRIBUTE item;
    item.itemId = itemId;
    item.playerEquipProp.strength = strength;
    return item;
}
}

TEST_F(FightingCapacity, SumsUpAllProperties)
{
    PlayerEquipProp properties;
    properties.strength = 10;
    properties.hp = 3;
    properties.mp = 500;
    // Strength gives 25 and hp 0.999, whose fraction is cut off; mp has no weight in the table.
    EXPECT_EQ(getEquipFightByProp(properties), 25);
    properties.hp = -300;
    properties.vicePropertyList.push_back({.propertyType = EAdditionPropertyType::Avoid, .propertyValue = 2});
    properties.inlayPropertyList.push_back(
        {.propertyType = EAdditionPropertyType::Strength, .propertyValue = 2});
    properties.inlayPropertyList.push_back({.propertyType = EAdditionPropertyType(77), .propertyValue = 9});
    // The negative hp takes nothing away and the unknown type 77 adds nothing, which leaves 8 for
    // avoid and 5 for the inlaid strength.
    EXPECT_EQ(getEquipFightByProp(properties), 25 + 8 + 5);
}

TEST_F(FightingCapacity, TheBaseKnowsNoStrengthening)
{
    ITEM_ATTRIBUTE item = itemOf(100001, 999);
    item.playerEquipProp.vicePropertyList.push_back(
        {.propertyType = EAdditionPropertyType::Avoid, .propertyValue = 1});
    item.playerEquipProp.inlayPropertyList.push_back(
        {.propertyType = EAdditionPropertyType::Avoid, .propertyValue = 1});
    // The table's strength of 100 replaces the item's 999, giving 250, and just one of the two
    // avoid entries adds its 4.
    EXPECT_EQ(getEquipBaseFightCapcity(&item), 254);
    item.itemId = 1;
    // An id without a table row falls back to the item's own properties.
    EXPECT_EQ(getEquipBaseFightCapcity(&item), getEquipFightCapcity(&item));
    EXPECT_EQ(getEquipBaseFightCapcity(nullptr), 0);
}

TEST_F(FightingCapacity, ComparesWithGradeAndQuality)
{
    struct
    {
        int first, second, difference;
    } const cases[] = {
        {100001, 0, 25},      {100001, 100002, 0},    // 21 grades below
        {100001, 100003, 15}, {100003, 100001, 15},   // better, although lower; one quality below, but higher
        {100001, 100004, 0},                          // below the top grade
        {100004, 100001, 15}, {100003, 100003, 0},
    };
    for (auto [first, second, difference] : cases)
    {
        // The first item is worth 25 and the second 10, so a difference of 15 means the first
        // counts as better.
        const ITEM_ATTRIBUTE a = itemOf(first, 10), b = itemOf(second, second ? 4 : 0);
        EXPECT_EQ(compareEquipCapcity(&a, second ? &b : nullptr), difference) << first << " " << second;
    }
}

TEST_F(FightingCapacity, OnlyWhatThePlayerCanWearIsBetter)
{
    for (auto [id, itemId] : {std::pair{1, 100003}, {2, 100001}})
    {
        auto item = std::make_unique<ITEM_ATTRIBUTE>();
        item->itemId = itemId;
        World::getInstance()->getPlayerItemsMap()[id] = std::move(item);
    }
    // The first id is what is worn, the second the candidate: 250 - 10. An unknown worn id counts
    // as nothing worn.
    EXPECT_EQ(isNeedEquipeItem(1, 2), 240);
    EXPECT_EQ(isNeedEquipeItem(9, 2), 250);
    EXPECT_EQ(isNeedEquipeItem(1, 9), 0);
    player().occupation = Mage;
    EXPECT_EQ(isNeedEquipeItem(1, 2), 0);
}
