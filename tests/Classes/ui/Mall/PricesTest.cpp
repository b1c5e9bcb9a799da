/*
 * Checks how an item's price, name and icon are looked up, and whether bound gold and gold
 * together cover a price. The tables are written as test assets and parsed before the lookup.
 */
#include "ui/Mall/Prices.h"

#include "engine/scene/Sprite.h"
#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

#include <climits>

struct Prices : Stage
{};

TEST_F(Prices, ANewIconTakesThePlaceOfTheOldOne)
{
    Assets assets;
    assets.write("goldIcon.png", Assets::png(1, 1, Color4()));
    assets.write(
        "config/baseProperty.xm",
        "<BasePropertys><BaseProperty id='2000001' name='Stone' buyPrice='30'/></BasePropertys>");
    parseTables();

    PriceType type;
    int price;
    Sprite* icon = nullptr;
    std::string name;
    addjustPrice(2000001, type, price, icon, name);
    EXPECT_EQ(type, PriceType::Silver);
    EXPECT_EQ(price, 30);
    EXPECT_EQ(name, "Stone");
    ASSERT_TRUE(icon);
    // The icon has to be in the scene for the next call to remove it, which the child count shows.
    // Id 7 is not in the table, so no new icon follows.
    put(scene, icon);
    const int before = scene->getChildrenCount();
    addjustPrice(7, type, price, icon, name);
    EXPECT_EQ(scene->getChildrenCount(), before - 1);
    EXPECT_EQ(type, PriceType::None);
    EXPECT_EQ(price, -1);
    EXPECT_EQ(name, "error");
    EXPECT_FALSE(icon);
}

TEST_F(Prices, BoundGoldAndGoldPayTogether)
{
    player().bindGold = 30;
    player().gold = 20;
    EXPECT_TRUE(isEnoughBindGoldAndGold(50));
    EXPECT_FALSE(isEnoughBindGoldAndGold(51));
    // With 20 gold on top, the sum is beyond a 32-bit int and would turn negative if it were added
    // as one.
    player().bindGold = INT_MAX;
    EXPECT_TRUE(isEnoughBindGoldAndGold(INT_MAX));
}
