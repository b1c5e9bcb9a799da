/*
 * Parses item messages into item records. One template builds the same forged item for two message
 * types, so the tests can compare what each parser overload takes over. Parsing again replaces the
 * lists, and assigning a new value leaves weak pointers to the record intact.
 */
#include "game/items/ItemAttribute.h"

#include "proto/GetArmyStocksProtos.pb.h"
#include "proto/GetPlayerItemProto.pb.h"

#include <gtest/gtest.h>

namespace
{
template <class Item>
Item forged()
{
    Item message;
    message.set_itemid(100001);
    auto* property = message.mutable_playerequipprop()->add_vicepropertylist();
    property->set_propertytype(7);
    property->set_drillfactor(50);
    message.mutable_playerequipprop()->add_inlaypropertylist()->set_inlayid(2000005);
    return message;
}
}

TEST(ItemAttribute, NewsReplaceWhatThereWasAndReachWhoPointsAtIt)
{
    ITEM_ATTRIBUTE item;
    const WeakPtr<ITEM_ATTRIBUTE> icon(&item);
    // The second round shows that lists are replaced: appending would leave two entries.
    for (int i = 0; i < 2; ++i) parserItemAttribute(item, forged<proto::getplayeritem::PlayerItem>());
    ASSERT_EQ(item.playerEquipProp.vicePropertyList.size(), 1u);
    EXPECT_EQ(item.playerEquipProp.vicePropertyList[0].propertyType, EAdditionPropertyType::PhysicalAttack);
    EXPECT_EQ(item.playerEquipProp.vicePropertyList[0].drillFactor, 50);
    ASSERT_EQ(item.playerEquipProp.inlayPropertyList.size(), 1u);
    EXPECT_EQ(item.playerEquipProp.inlayPropertyList[0].inlayId, 2000005);

    // Only the contents change. The object stays where it is, so a pointer to it must not be
    // cleared by the assignment.
    item = ITEM_ATTRIBUTE();
    EXPECT_EQ(icon.get(), &item);
    EXPECT_TRUE(item.playerEquipProp.vicePropertyList.empty());
}

TEST(ItemAttribute, TheArmysWarehouseHidesTheForge)
{
    ITEM_ATTRIBUTE item;
    parserItemAttribute(item, forged<proto::GetArmyStocks::PlayerItem>());
    // The property itself arrives, but the 50 set in the message is read as 0 for this type.
    EXPECT_EQ(item.playerEquipProp.vicePropertyList.at(0).drillFactor, 0);
}
