/*
 * Gives the hero buffs defined by the test and looks at the row of icons made for them: which
 * buffs get an icon, where it stands and when it blinks. A buff must be defined before it is added
 * to the hero, and the layer is created after both. The icon's second child is the picture whose
 * visibility tells the blinking.
 */
#include "ui/Shell/buffs/BufferIconLayer.h"

#include "game/buffs/BufferManager.h"
#include "game/tables/BuffTable.h"
#include "game/tables/Table.h"
#include "tests/SkillStage.h"

namespace
{
struct BufferIconLayerTest : SkillStage
{
    // The buff table is static and outlives the test, so it is emptied here.
    ~BufferIconLayerTest() override { World::getBuffDataMap() = {}; }

    // Returns the record inside the table, so a caller can still change it, as with the picture
    // number 77 below.
    static BuffData& define(int id, int time)
    {
        BuffData& data = *World::getBuffDataMap().add(id);
        data.id = data.buffType = id;
        data.buffIcon = 1001;
        data.buffTime = time;
        data.ifDeBuff = BuffData::Kept;
        return data;
    }
    static bool showsPicture(Node* icon) { return icon->getChildren()[1]->isVisible(); }
};
}

TEST_F(BufferIconLayerTest, ABuffWithoutItsPictureTakesNoPlace)
{
    enter(Map::StoryDungeon);
    Player* hero = addPlayer(HeroId, {500, 150});
    // No picture belongs to 77. The first buff therefore gets no icon, and the second stands at 0
    // instead of leaving a gap.
    define(1, 2000).buffIcon = 77;
    define(2, 60000);
    for (int id : {1, 2}) hero->getBufferManager()->AddBuffer(id, true, 0);
    BufferIconLayer* icons = put(map, BufferIconLayer::create());
    ASSERT_EQ(icons->getChildrenCount(), 1);
    EXPECT_EQ(icons->getChildren()[0]->getPositionX(), 0);
}

TEST_F(BufferIconLayerTest, AnIconBlinksBeforeItsOwnBuffEndsHoweverLongTheIds)
{
    enter(Map::StoryDungeon);
    Player* hero = addPlayer(HeroId, {500, 150});
    // The short buff has 2 seconds left and blinks from the start, hidden now and visible 0.2
    // seconds later; the one of 60 seconds stays steady. Ids of seven and nine digits must each
    // find their own remaining time.
    for (const auto& [id, time] : {std::pair{2050167, 2000}, {300000000, 60000}})
    {
        define(id, time);
        hero->getBufferManager()->AddBuffer(id, true, 0);
    }
    BufferIconLayer* icons = put(map, BufferIconLayer::create());
    ASSERT_EQ(icons->getChildrenCount(), 2);
    Node *ending = icons->getChildren()[0].get(), *lasting = icons->getChildren()[1].get();
    step();
    EXPECT_FALSE(showsPicture(ending));
    EXPECT_TRUE(showsPicture(lasting));
    wait(0.2f);
    EXPECT_TRUE(showsPicture(ending));
}
