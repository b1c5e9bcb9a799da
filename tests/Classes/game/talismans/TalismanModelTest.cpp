/*
 * Checks that talisman messages update records in place and that at most one talisman is equipped.
 * The first test sends replies to the World's shared model, the second feeds a model of its own.
 * Both build their messages with talisman().
 */
#include "game/talismans/TalismanModel.h"

#include "net/MessageIds.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "tests/Replies.h"

#include <gtest/gtest.h>

namespace
{
// Derives the figures from the id so that they can be told apart: talisman 4 has fatal 40 and icon
// 7004. It is marked as equipped.
proto::magicWeapon::MagicWeapon talisman(int id, const std::string& cost = "")
{
    proto::magicWeapon::MagicWeapon message;
    message.set_weaponid(id);
    message.set_isequip(1);
    message.set_fatal(id * 10);
    message.mutable_weaponbaseinfo()->set_icon(std::to_string(7000 + id));
    message.mutable_weaponbaseinfo()->add_buffs()->set_buffid(1001);
    message.mutable_costitem()->set_costitem(cost);
    return message;
}

TEST(TalismanModel, AChangeKeepsTheRecordAndAListKeepsWhatItLeavesOut)
{
    TalismanModel& model = *World::getInstance()->getTalismanModel();
    reply(MessageId::TalismanChanged, talisman(4, "11#2,junk,12#3,"));
    const TalismanItemData* first = model.getTalismanDataByItemId(4);
    ASSERT_TRUE(first);
    // "junk" has no count and is skipped, as is the empty part after the last comma.
    ASSERT_EQ(first->growUpCost.items.size(), 2u);
    EXPECT_EQ(first->growUpCost.items[1].itemId, 12);
    EXPECT_EQ(first->growUpCost.items[1].count, 3);

    proto::magicWeapon::PlayerMagicWeapon list;
    *list.add_weapons() = talisman(9);
    reply(MessageId::Talismans, list);
    reply(MessageId::TalismanChanged, talisman(4));
    EXPECT_EQ(model.getTalismanItemInfoMap().size(), 2u);
    // The list held only talisman 9, yet 4 is still there at the same address, so pointers survive
    // both messages.
    EXPECT_EQ(model.getTalismanDataByItemId(4), first);
    EXPECT_TRUE(first->growUpCost.items.empty());
    // Buffs are replaced; appending would make two.
    EXPECT_EQ(first->baseInfo.buffs.size(), 1u);
    EXPECT_EQ(first->getValueByEPropertyType(EAdditionPropertyType::Critical), 40);
    EXPECT_EQ(first->getValueByEPropertyType(EAdditionPropertyType::Hp), -1);
    // The shared model outlives the test and must not pass its talismans on.
    model.clear();
}

TEST(TalismanModel, OneIsEquippedAtATime)
{
    TalismanModel model;
    model.parse(talisman(9));
    model.parse(talisman(4));
    // Both messages say equipped, and the later one wins.
    EXPECT_EQ(model.getEquipTalismanId(), 4);
    model.setTalismanEquipState(9, 1);
    EXPECT_EQ(model.getEquipTalismanHeadId(), 7009);
    model.setTalismanEquipState(5, 1);
    // Equipping an unknown id still takes off talisman 9, so there is no icon to show.
    EXPECT_EQ(model.getEquipTalismanHeadId(), 0);
}
}
