/*
 * Answers questions about an item from its id, the item tables and the player, and turns server
 * numbers into texts and colours. The kind comes from the id's range alone, while wearing, selling
 * and using also need the parsed tables. Ids without a row and numbers without a name get a
 * neutral answer instead of an error.
 */
#include "game/items/ItemInfo.h"

#include "common/Multilanguage.h"
#include "engine/files/Files.h"
#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(ItemInfo, TheKindFollowsFromTheNumber)
{
    // Each range is tested at both ends: 100000 to 199999 is kind 1, 2000000 to 2999999 is kind 2,
    // and the rest here, negative ids included, is 0.
    const std::pair<int, int> cases[] = {{-100001, 0}, {99999, 0},   {100000, 1},  {199999, 1}, {200000, 0},
                                         {1999999, 0}, {2000000, 2}, {2999999, 2}, {3000000, 0}};
    for (auto [itemId, type] : cases) EXPECT_EQ(getItemTypeById(itemId), type) << itemId;
    EXPECT_FALSE(isSpecialProp(2989999));
    EXPECT_TRUE(isSpecialProp(2990001));
}

TEST(ItemInfo, TellsWhatThePlayerCanDo)
{
    Assets assets;
    // The sell and use flags forbid: rows without them can be sold or used, those with 1 can't.
    assets.write(
        "config/baseEquip.xm",
        "<BaseEquips><BaseEquip id='100001' occupation='2' levelFlag='40' iconModule='5'/>"
        "<BaseEquip id='100002' occupation='1' levelFlag='39' sellFlag='1'/></BaseEquips>");
    assets.write(
        "config/baseProperty.xm", "<BasePropertys><BaseProperty id='2000001' module='6' fuction='addhp'/>"
                                  "<BaseProperty id='2000002' useFlag='1' sellFlag='1'/></BasePropertys>");
    parseTables();
    player().occupation = Mage;
    player().level = 40;

    struct
    {
        int itemId;
        bool wear, roll, sell, use;
        int icon;
    } const cases[] = {
        {100001, true, true, true, false, 5},
        {100002, false, false, false, false, 0},
        {2000001, false, false, true, true, 6},
        {2000002, false, false, false, false, 0},
        {7, false, false, false, false, 0}};
    for (auto [itemId, wear, roll, sell, use, icon] : cases)
    {
        EXPECT_EQ(isEquipCanEquiped(itemId), wear) << itemId;
        EXPECT_EQ(isItemCanXilian(itemId), roll) << itemId;
        EXPECT_EQ(isItemCanSell(itemId), sell) << itemId;
        EXPECT_EQ(isPropCanUse(itemId), use) << itemId;
        EXPECT_EQ(getIconModuleByItemid(itemId), icon) << itemId;
    }
    // One level below the item's 40 is already too low.
    player().level = 39;
    EXPECT_FALSE(isEquipCanEquiped(100001));
}

TEST(ItemInfo, NamesWhatTheServerCallsByNumber)
{
    Files::get().setAssetsFolder("assets");
    // These are the game's own texts, loaded from the assets folder, so rewording them there
    // changes what is expected below.
    Multilanguage::getInstance()->loadStrings();
    using enum EAdditionPropertyType;
    EXPECT_EQ(getEPropertyTypeName(Strength), "Brawn");
    EXPECT_EQ(getEPropertyTypeName(Avoid), "Dodge");
    EXPECT_EQ(getEPropertyTypeName(Fight), "Power");
    for (int property : {-1, 0, 17}) EXPECT_EQ(getEPropertyTypeName(EAdditionPropertyType(property)), "");
    EXPECT_EQ(getEItemEquipSubclassTypeName(EItemEquipSubclassType::Trousers), "Trousers");
    EXPECT_EQ(getEBindStatusDescription(EBindStatus(0)), "");
    EXPECT_EQ(getEBindStatusDescription(EBindStatus(4)), "Bound");
    EXPECT_EQ(getEItemQualityColorWord(EItemQuality::Orange), "Orange");
    // 0 and 7 lie on either side of the known qualities and share one fallback, in word and
    // colour.
    for (int quality : {0, 7})
    {
        EXPECT_EQ(getEItemQualityColorWord(EItemQuality(quality)), "Unknown");
        EXPECT_EQ(getEItemQualityColor(EItemQuality(quality)), Black);
    }
}
