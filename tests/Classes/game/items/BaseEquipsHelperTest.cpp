/*
 * Computes equipment values from three small tables and compares them with figures worked out by
 * hand. The fixture writes the tables, parses them and then fetches the helper, in that order,
 * since the helper answers from the parsed tables. An item's id leads to its occupation, level and
 * quality, and those select the row; strengthening then scales what was found. Where no row fits,
 * the answer is 0.
 */
#include "game/items/BaseEquipsHelper.h"

#include "game/tables/Tables.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

using enum EAdditionPropertyType;

namespace
{
struct BaseEquips : testing::Test
{
    BaseEquips()
    {
        // Two rows share level 1, so level alone doesn't settle the choice: item 100001, of
        // quality 1, gets the first with strength 7.
        assets.write(
            "config/equips.xm",
            "<equips><jichu><zsjichu><equip level='1' strength='7' fatal='9'/><equip level='1' strength='8'/>"
            "<equip strength='9' level='2'/></zsjichu></jichu><jichu/>"
            "<fujia><zsfujia><equip level='1' strength='100' physicalAttack='100' avoid='3'/></zsfujia>"
            "<ssfujia><equip level='1' strength='5'/></ssfujia></fujia></equips>");
        assets.write(
            "config/baseEquip.xm",
            "<BaseEquips><BaseEquip id='100001' occupation='1' level='1' quality='1' magicDefend='15'/>"
            "<BaseEquip id='100002' occupation='1' level='1' quality='3'/>"
            "<BaseEquip id='100003' occupation='3' level='1' quality='9'/>"
            "<BaseEquip id='100004' occupation='4' level='2' quality='1'/></BaseEquips>");
        assets.write(
            "config/strengthen.xm", "<qianghua><coefficient><equip lv='2' promote='0.5'/></coefficient>"
                                    "<coefficientWashs><equip promote='1'/></coefficientWashs></qianghua>");
        parseTables();
        helper = BaseEquipsHelper::getInstance();
    }

    Assets assets;
    const BaseEquipsHelper* helper;
};
}

TEST_F(BaseEquips, HaveTheValuesOfTheirClassAndGrade)
{
    EXPECT_EQ(helper->getBaseValue(100001, Strength), 7);
    EXPECT_EQ(helper->getBaseValue(100001, Critical), 0);
    EXPECT_EQ(helper->getAdditionValue(100001, Avoid), 3);
    // Occupation 3 reads ssfujia and so gets 5, not the 100 that zsfujia holds for occupation 1.
    EXPECT_EQ(helper->getAdditionValue(100003, Strength), 5);
    // 100004 has an occupation without a matching row, and 100005 is in no table.
    for (int itemId : {100004, 100005}) EXPECT_EQ(helper->getAdditionValue(itemId, Strength), 0) << itemId;
    for (int property : {-1, 0, 17, 99})
        EXPECT_EQ(helper->getAdditionValue(100001, EAdditionPropertyType(property)), 0) << property;
}

TEST_F(BaseEquips, GrowWithStrengthening)
{
    ITEM_ATTRIBUTE item;
    item.itemId = 100001;
    // Level 2 promotes by 0.5: 15 * 1.5 = 22.5, which comes out as 23. Level 0 leaves the base
    // value, while level 3, without a row, gives 0 rather than the base.
    for (auto [level, value] : {std::pair{0, 15}, {2, 23}, {3, 0}, {-1, 0}})
        EXPECT_EQ(helper->getAbsoluteEquipStrongBaseValue(&item, MagicDefend, level), value) << level;
}

TEST_F(BaseEquips, ExtraPropertiesBeginLowAndHaveALimit)
{
    struct
    {
        int itemId, subclass;
        EAdditionPropertyType property;
        int level;
        float value;
    } const cases[] = {
        {100001, 2, Strength, 0, 9},   // a little more than 8
        {100002, 1, PhysicalAttack, 0, 31}, {100002, 1, PhysicalAttack, 1, 61},
        {100002, 1, PhysicalAttack, 2, 31}, {100002, 1, PhysicalAttack, -1, 0},
        {100002, 0, Strength, 0, 0},        {100002, 11, Strength, 0, 0},
        {100003, 1, Strength, 0, 0},        {100009, 1, Strength, 0, 0},
        {100002, 1, Fight, 0, 0},
    };
    for (auto [itemId, subclass, property, level, value] : cases)
    {
        ITEM_ATTRIBUTE item;
        item.itemId = itemId;
        item.subclass = subclass;
        EXPECT_EQ(helper->getAdditionInitValue(&item, {.propertyType = property}, level), value)
            << itemId << " " << subclass << " " << int(property) << " " << level;
    }

    ITEM_ATTRIBUTE item;
    item.itemId = 100002;
    item.subclass = 1;
    PlayerEquipViceProp extra{.propertyType = PhysicalAttack, .propertyValue = 154, .drillFactor = 150};
    EXPECT_EQ(helper->getAbsoluteStrongAdditionValue(&item, extra), 47);
    EXPECT_FALSE(helper->isReachMaxAdditoinValue(&item, extra));
    // The limit is inclusive: 154 is still below it, 155 has reached it.
    extra.propertyValue = 155;
    EXPECT_TRUE(helper->isReachMaxAdditoinValue(&item, extra));
}
