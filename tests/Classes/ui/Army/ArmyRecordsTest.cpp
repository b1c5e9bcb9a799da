/*
 * Checks how server messages are merged into the army's records. Skills already on display are
 * updated in place and the others are collected as new, while warehouse items are kept by their
 * id.
 */
#include "ui/Army/ArmyRecords.h"

#include "proto/GetArmyStocksProtos.pb.h"
#include "proto/GetPlayerArmySkillListProto.pb.h"

#include <gtest/gtest.h>

TEST(ArmyRecords, ShownSkillsRiseWhereTheyStand)
{
    std::deque<PlayerArmySkill> shown{{1, 5}, {2, 5}};
    proto::getPlayerArmySkillList::GetPlayerArmySkillList message;
    for (int id : {2, 3})
    {
        auto* skill = message.add_playerarmyskill();
        skill->set_skillid(id);
        skill->set_skilllevel(6);
    }
    GetPlayerArmySkillList added;
    // Skill 2 rises from 5 to 6 within shown, and skill 3, which is not there, goes into added.
    added.parser(shown, message);
    EXPECT_EQ(shown[0].skillLevel, 5);
    EXPECT_EQ(shown[1].skillLevel, 6);
    ASSERT_EQ(added.playerArmySkill.size(), 1u);
    EXPECT_EQ(added.playerArmySkill[0].skillId, 3);
}

TEST(ArmyRecords, TheWarehouseKeepsOneRecordForAnItem)
{
    proto::GetArmyStocks::GetArmyStocksProto message;
    for (int number : {1, 2})
    {
        auto* item = message.add_addplayeritemlist();
        item->set_playeritemid(9);
        item->set_itemnumber(number);
    }
    // Both entries have the id 9, so the later number, 2, replaces the 1.
    GetArmyStocksProto stocks;
    stocks.parser(message);
    ASSERT_EQ(stocks.addPlayerItemList.size(), 1u);
    EXPECT_EQ(stocks.addPlayerItemList[9].itemNumber, 2);
}
