/*
 * Checks how a map's size and its three picture layers are read from a project file, and which
 * layers are refused. The same MapLayerData is read into twice to show that old values do not
 * survive.
 */
#include "game/tables/MapTables.h"

#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(MapTables, ReadThePicturesOfAMap)
{
    Assets assets;
    assets.write(
        "map/1/1.mapproject",
        "<mapdata><mapWidth>900</mapWidth><id>1</id>"
        "<layer1 valid='true'><width>800</width><extension>png</extension></layer1>"
        "<layer2 more='' valid='true'><width>700</width></layer2><layer3 valid='1'/></mapdata>");
    MapLayerData map;
    // A stale height, which must be 0 after reading a file that gives none.
    map.mapHeight = 5;
    EXPECT_TRUE(parseMapLayerData(map, "map/1/1.mapproject"));
    EXPECT_EQ(map.mapWidth, 900);
    EXPECT_EQ(map.mapHeight, 0);
    // The layers are stored from back to front, so layer1 comes last. The names are references and
    // show the second read too.
    auto& [back, middle, front] = map.layers;
    EXPECT_TRUE(front.valid);
    EXPECT_EQ(front.number, 1);
    EXPECT_EQ(front.width, 800);
    EXPECT_EQ(front.extension, "png");
    // layer2 has another attribute before valid, and layer3 says '1' instead of 'true'.
    EXPECT_FALSE(middle.valid);
    EXPECT_EQ(middle.width, 0);
    EXPECT_FALSE(back.valid);

    EXPECT_FALSE(parseMapLayerData(map, "map/2/2.mapproject"));
    EXPECT_FALSE(front.valid);
}

TEST(MapTables, LeaveOutALayerOfAbsurdSize)
{
    Assets assets;
    assets.write(
        "map/1/1.mapproject",
        "<mapdata><layer1 valid='true'><width>99999999</width><height>99999999</height></layer1></mapdata>");
    MapLayerData map;
    parseMapLayerData(map, "map/1/1.mapproject");
    EXPECT_FALSE(map.layers[2].valid);
}
