/*
 * Checks that four files of stores end up in one table, each kind with its own list of goods.
 * parseStore is called again as files are added, and succeeds once the four are there.
 */
#include "game/tables/StoreTable.h"

#include "tests/Assets.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

TEST(StoreTable, HoldsFourKindsOfStores)
{
    Assets assets;
    assets.write(
        "config/store.xm",
        "<stores><store id='1' npc='5' name='a'><item><value>7</value> <value>8</value></item>"
        "<item><value>9</value></item></store>"
        "<store id='2'><more><item><value>7</value></item></more></store>"
        "<store id='3'><more/><item><value>7</value></item></store></stores>");
    EXPECT_FALSE(parseStore());   // nothing behind a missing file counts
    assets.write(
        "config/arenaStore.xm",
        "<stores><table id='5'><value itemId='1' currency='2' currencyNum='3' honour='4'/></table></stores>");
    EXPECT_FALSE(parseStore());
    // Goods come only from the first element within a store: store 1 ignores its second item,
    // store 2 is followed down through more, and store 3 ends at an empty more.
    EXPECT_THAT(getStoreData(1)->goods, ElementsAre(7, 8));
    EXPECT_THAT(getStoreData(2)->goods, ElementsAre(7));
    EXPECT_THAT(getStoreData(3)->goods, IsEmpty());
    // The arena file exists by now, but one that is read before it is still missing.
    EXPECT_EQ(getStoreData(5), nullptr);

    assets.write(
        "config/specialStore.xm", "<stores><table id='1' name='b'/><table id='4' name='c'>"
                                  "<value itemId='1' currencyNum='3'/></table></stores>");
    assets.write(
        "config/zhanhunShop.xm", "<zhshops><table id='6'><value itemId='1' num='2'/></table></zhshops>");
    EXPECT_TRUE(parseStore());
    // Store 1 of the special file does not replace the one already read under that id.
    EXPECT_EQ(getStoreData(1)->name, "a");
    EXPECT_EQ(getStoreData(4)->storeType, StoreData::Special);
    EXPECT_EQ(getStoreData(4)->specialGoods.at(0).currencyNum, 3);
    EXPECT_EQ(getStoreData(5)->arenaGoods.at(0).honour, 4);
    EXPECT_EQ(getStoreData(6)->zhanHunGoods.at(0).num, 2);
}
