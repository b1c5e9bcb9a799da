/*
 * Checks maps built from small files that the tests write themselves: a grid of cells that says
 * where one can walk, and a project that lists the picture layers. The tests cover the rules tied
 * to a map type, finding ways on the grid, damaged grids, scrolling, and how layers are put
 * together from clips. Most go through create(), which writes the grid before it makes the map.
 */
#include "game/scene/Map.h"

#include "game/scene/MapDrama.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

#include <gmock/gmock.h>

namespace
{
class Maps : public Stage
{
protected:
    static constexpr int Id = 7;

    // 3000 x 1000 points, in two rows of cells that are 250 x 250.
    static std::string gridFile(const std::string& cells, char cellSide = char(250), char rowsHigh = 0)
    {
        const char header[20] = {9,          0,        0,        0x0B,     char(0xB8), 0, 0, 3,
                                 char(0xE8), cellSide, cellSide, rowsHigh, 2,          0, 2};
        // The length is passed along because the header contains zero bytes, at which a plain C
        // string would end.
        return std::string(header, sizeof header) + cells;
    }

    // The project calls itself 8 although it belongs to map 7, which shows that clips are looked
    // for under the id in the project.
    void writeProject(const std::string& layers)
    {
        assets.write(
            "map/7/7.mapproject", "<mapdata><mapHeight>1000</mapHeight><id>8</id>" + layers + "</mapdata>");
    }
    static std::string layer(int number, int width, int height, const char* valid = "true")
    {
        const std::string name = "layer" + std::to_string(number);
        return '<' + name + " valid='" + valid + "'><width>" + std::to_string(width) + "</width><height>" +
               std::to_string(height) + "</height><extension>png</extension></" + name + '>';
    }

    Map* create(const std::string& grid = gridFile("\1\1\1\1"), Map::EMapType type = Map::Town)
    {
        assets.write("map/7/7.smap", grid);
        return Map::create(Id, type, 1);
    }

    Assets assets;
};
}

TEST_F(Maps, TypesDecideOnTheRules)
{
    // Each row names the types for which a rule holds; for the other types in the loop below it
    // must not. A new type therefore belongs in the loop and in the rows it fulfils.
    const std::pair<bool (Map::*)() const, std::vector<int>> rules[] = {
        {&Map::IsPVE, {0, 1, 2, 3, 4, 10, 12, 13, 15, 17, 18, 19, 100, 101, 102, 103}},
        {&Map::IsPVP, {-3, -2, 6, 11, 16}},
        {&Map::IsCreateMonsterAI,
         {-2, 0, 2, 3, 6, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 100, 101, 102, 103}},
        {&Map::IsCopyResurrection, {0, 1, 3, 12, 13, 17, 18, 19, 100, 101, 102, 103}},
        {&Map::IsSingleCopyMode, {0, 2, 3, 10, 12, 13, 17, 18, 19, 100, 101, 102, 103}},
        {&Map::IsMultiCopyMode, {-3, -2, 1, 4, 6, 9, 11, 16}},
        {&Map::IsSendMove, {-5, -4, -3, -1, 1, 5, 9, 12, 13, 14, 15, 17, 18, 19}},
        {&Map::IsTrusteeship, {0, 1, 2, 3, 4, 6, 11, 12, 13, 15, 16, 17, 18, 19, 100, 101, 102, 103}},
        {&Map::isCopyActivityMap, {12, 13, 17, 18, 19}},
        {&Map::startsMonstersAtOnce, {0, 2, 3, 10, 12, 13, 14, 15, 17, 18, 19, 100, 101, 102, 103}}};
    for (int type : {-5, -4, -3, -2, -1, 0,  1,  2,  3,  4,   5,   6,   9,  10,
                     11, 12, 13, 14, 15, 16, 17, 18, 19, 100, 101, 102, 103})
    {
        const Map* map = create(gridFile("\1\1\1\1"), Map::EMapType(type));
        for (const auto& row : rules)
            EXPECT_EQ((map->*row.first)(), std::ranges::count(row.second, type) > 0)
                << type << ", rule " << &row - rules;
    }
}

TEST_F(Maps, OnlyAFightAfterPeaceShowsTheBonuses)
{
    // The type of the previous map outlives the map itself, so it is reset to make the test
    // independent of those before.
    Map::resetOldMapType();
    EXPECT_FALSE(create(gridFile("\1\1\1\1"), Map::Skirmish)->IsAddAttributeAdditionUI());
    RefPtr<Map> first = create(gridFile("\1\1\1\1"), Map::StoryDungeon);
    EXPECT_TRUE(first->IsAddAttributeAdditionUI());
    const RefPtr<Map> second = create(gridFile("\1\1\1\1"), Map::StoryDungeon);
    // The first map dies after the second has been made, and must not take the running instance
    // with it.
    first = nullptr;
    step();
    EXPECT_EQ(Map::getRunningInstance(), second);
    EXPECT_FALSE(second->IsAddAttributeAdditionUI());
}

TEST_F(Maps, TheGridCountsFromTheTop)
{
    // The upper row is 3, 2 and the lower 0, 1. The odd cells can be walked on, the even ones
    // cannot.
    Map* map = create(gridFile({3, 2, 0, 1}));
    EXPECT_EQ(map->getContentSize(), (Size{3000, 1000}));
    EXPECT_TRUE(map->isWalkable({10, 990}));
    EXPECT_TRUE(map->isWalkable({260, 740}));
    // After the two blocked cells come points on the left and upper edges and one below both rows,
    // which count as blocked too.
    for (Point blocked : {Point{260, 990}, {10, 740}, {0, 990}, {10, 1000}, {260, 10}})
        EXPECT_FALSE(map->isWalkable(blocked)) << blocked.x << ' ' << blocked.y;
    // The second cell bars the way, so the walk ends in the middle of the first: 125 across and
    // 1000 - 125 up.
    EXPECT_EQ(map->findFarPoint({10, 990}, {400, 990}), (Point{125, 875}));
}

TEST_F(Maps, ADamagedGridIsMissing)
{
    // In turn: nothing, too few bytes for a header, three cells instead of four, cells without a
    // width, and a number of rows that the cells cannot fill.
    for (const std::string& grid :
         {std::string(), std::string("short"), gridFile("\1\1\1"), gridFile("\1\1\1\1", 0),
          gridFile("\1\1\1\1", 10, -1)})
    {
        Map* map = create(grid);
        std::list<Point> path;
        EXPECT_FALSE(map->findPath({10, 990}, {300, 700}, path));
        // The path still holds the start, so a caller must go by the result and not by whether the
        // list is empty.
        EXPECT_THAT(path, testing::ElementsAre(Point{10, 990}));
        EXPECT_FALSE(map->isWalkable({10, 990}));
        EXPECT_EQ(map->findNearPoint({1, 2}), (Point{1, 2}));
    }
}

TEST_F(Maps, TheViewFollowsAndTheFarLayerLags)
{
    writeProject(layer(3, 1980, 400));
    Map* map = create();
    const Node* far = map->getChildren().at(0);
    // The view is 960 x 640, so the map moves by at most 3000 - 960 = 2040 and 1000 - 640 = 360.
    // The far layer can move just 1980 - 960 = 1020, half as much, and is therefore pushed forward
    // by half the way.
    const struct
    {
        Point followed, map;
        float far;
    } cases[] = {
        {{480, 160}, {0, 0}, 0}, {{1480, 260}, {-1000, -100}, 500}, {{2990, 990}, {-2040, -360}, 1020}};
    for (const auto& row : cases)
    {
        map->adjustViewTo(row.followed);
        EXPECT_EQ(map->getPosition(), row.map);
        EXPECT_EQ(far->getPosition(), (Point{row.far, 1000}));
    }
    map->setScrollable(false);
    map->adjustViewTo({0, 0});
    EXPECT_EQ(map->getPositionX(), -2040);
}

TEST_F(Maps, LayersAreLaidFromClips)
{
    writeProject(layer(3, 100, 40) + layer(2, 50, 50, "no") + layer(1, 4100, 30));
    assets.write("map/8/clip/layer1/0_0.png", Assets::png(2048, 30, {9, 9, 9, 255}));
    assets.write("map/8/clip/layer1/0_2.png", Assets::png(4, 20, {9, 9, 9, 255}));

    const auto layers = create()->getChildren();
    // Layer 2 is not valid and is left out, while layer 3 counts although it has no clips.
    ASSERT_EQ(layers.size(), 2u);
    EXPECT_EQ(layers[1]->getZOrder(), 1000);
    const auto clips = layers[1]->getChildren();
    ASSERT_EQ(clips.size(), 2u);
    // Clips are 2048 wide, so number 2 starts at 4096 even though number 1 is missing. It is 20
    // high in a layer of 30 and hangs from the top, hence 10.
    EXPECT_EQ(clips[1]->getPosition(), (Point{4096, 10}));   // behind the gap

    const auto landscape = MapDrama::create(Id)->getChildren();
    ASSERT_EQ(landscape.size(), 2u);
    // The layer of height 40 hangs from the top of the map: 1000 - 40.
    EXPECT_EQ(landscape[0]->getPosition(), (Point{0, 960}));
}
