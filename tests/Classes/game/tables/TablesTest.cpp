/*
 * Loads the sample world once and checks that its tables have rows and that the ids in those rows
 * lead to existing records and icons. Unlike tests with their own small files, it depends on the
 * assets folder, so a data change can break it. parseTables must run first, since the checks read
 * the shared World and Music tables.
 */
#include "game/tables/Tables.h"

#include "engine/base/MessageBox.h"
#include "engine/files/Files.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ActivityTable.h"
#include "game/tables/AuctionTable.h"
#include "game/tables/BuffTable.h"
#include "game/tables/CJunTuanXmlData.h"
#include "game/tables/ConsumptionTable.h"
#include "game/tables/CultureTable.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/GuideTables.h"
#include "game/tables/ItemTables.h"
#include "game/tables/MapTables.h"
#include "game/tables/MonsterTables.h"
#include "game/tables/NPCTable.h"
#include "game/tables/RankTable.h"
#include "game/tables/RechargeTable.h"
#include "game/tables/RuneTables.h"
#include "game/tables/SkillTable.h"
#include "game/tables/StoreTable.h"
#include "game/tables/WesternJourneyTable.h"
#include "game/world/Music.h"
#include "game/world/World.h"

#include <gtest/gtest.h>

// Every table of the sample world is there, and what its rows name can be found.
TEST(Tables, OfTheSampleWorldFitTogether)
{
    Files::get().setAssetsFolder("assets");
    // Static, so the lambda can count without a capture and the counter outlives the test, should
    // the display function stay set.
    static int boxes = 0;
    setMessageBoxDisplay([](const std::string&, const std::string&) { ++boxes; });
    parseTables();
    // A message box during parsing means that something was reported as wrong.
    EXPECT_EQ(boxes, 0);

    const std::pair<const char*, std::size_t> sizes[] = {
        {"activities", World::getActivityDataMap().size()},
        {"equipment", World::getBaseEquipMap().size()},
        {"monsters", World::getBaseMonsterMap().size()},
        {"buffs", World::getBuffDataMap().size()},
        {"sweeps", World::getSweepConsumeMap().size()},
        {"nightmares", World::getNightmareCopyMap().size()},
        {"prompts", World::getGamePromptMap().size()},
        {"ranks", World::getRankIntegraDataMap().size()},
        {"classes", World::getClassifyVec().size()},
        {"consumptions", World::getConsumptionSetVec().size()},
        {"signs", World::getStarDataVec().size()},
        {"journey", World::getWesternJourneyDataVec().size()},
        {"army", World::getCJunTuanXmlData().boons.size()},
        {"culture", World::getCultureData().maxima.size()},
        {"guide", World::getGuideData().story.size()},
        {"recharge", World::getRechargeData().accumulation.size()},
        {"rune masters", World::getXmlRuneData().keepers.size()},
        {"sounds", Music::getMonsterMusicMap().size()},
        {"skill sounds", Music::getMonsterSkillMusicMap().size()},
    };
    // An empty equipment table, for example, would otherwise pass unnoticed, as the loop over its
    // icons would check nothing. EXPECT goes on after a failure, so one run names all the empty
    // tables.
    for (auto& [name, size] : sizes) EXPECT_GT(size, 0u) << name;

    // An item id may belong to either of two separate tables, so one hit is enough. The second
    // argument only tells in the message who named the item.
    auto expectItem = [](int id, const auto& where) {
        EXPECT_TRUE(getBaseEquipData(id) || getBasePropData(id)) << id << " in " << where;
    };
    // The picture is named after the icon number, which is looked up from the item id and may
    // differ from it.
    auto expectIcon = [](int id) {
        const std::string icon = "ItemIcon/" + std::to_string(getIconModuleByItemid(id)) + ".png";
        EXPECT_TRUE(Files::get().exists(icon)) << icon << " of " << id;
    };
    for (auto& [id, item] : World::getBaseEquipMap()) expectIcon(id);
    for (auto& [id, item] : World::getBasePropertyMap()) expectIcon(id);
    for (auto& [id, store] : World::getStoreMap())
    {
        // An npc of 0 means that the store has none; the prior skill and the map below are treated
        // in the same way.
        EXPECT_TRUE(!store->npc || getNPCData(store->npc)) << store->name;
        // A store fills the list of its kind, so all four are walked without asking for the type.
        for (int item : store->goods) expectItem(item, store->name);
        for (const auto& goods : store->specialGoods) expectItem(goods.itemId, store->name);
        for (const auto& goods : store->arenaGoods) expectItem(goods.itemId, store->name);
        for (const auto& goods : store->zhanHunGoods) expectItem(goods.itemId, store->name);
    }
    for (auto& [id, skill] : World::getSkillPropMap())
        EXPECT_TRUE(!skill->priorSkill || World::getSkillPropMap().find(skill->priorSkill)) << skill->name;
    for (auto& [id, copy] : World::getGameCopyMap())
        EXPECT_TRUE(!copy->mapid || getMapData(copy->mapid)) << copy->name;
    for (auto& [id, copy] : World::getCopyMonsterMap())
    {
        // Monsters are grouped under the id of their dungeon, so that dungeon must exist as well.
        EXPECT_TRUE(getGameCopy(id)) << copy->name;
        for (auto& [monster, data] : copy->monsters) EXPECT_TRUE(getBaseMonster(monster)) << data->name;
    }
    // What is used up together with an item must itself be an item.
    for (auto& [id, item] : World::getBasePropertyMap())
        for (const ConsumeItem& used : item->consume) expectItem(used.id, item->name);
}
