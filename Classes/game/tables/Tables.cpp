/*
 * Runs one long sequence of loads that fill the containers handed out by World and Music, as well
 * as the tables with their own parse functions. Most go through parseTable, which is given the
 * file, its element names, the target and the text for an empty file. The trailing options vary
 * from table to table, above all in how a row is keyed and in what follows when an id comes twice.
 * The small handlers at the top serve that last case.
 */
#include "game/tables/Tables.h"

#include "common/Texts.h"
#include "engine/base/Log.h"
#include "engine/base/MessageBox.h"
#include "game/tables/ActivityTable.h"
#include "game/tables/AuctionTable.h"
#include "game/tables/BuffTable.h"
#include "game/tables/CJunTuanXmlData.h"
#include "game/tables/CParseData.h"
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
#include "game/tables/StreakTable.h"
#include "game/tables/WesternJourneyTable.h"
#include "game/world/Music.h"
#include "game/world/World.h"

namespace
{
void onSecondCopy(int id)
{
    logLine("error ..parseCopyMonsterCopyId...[%d].", id);
}

void onSecondMap(int id)
{
    logLine("%s", formatText(Text::MapTwice, id).c_str());
}

// A repeated activity id puts up a native message box, while the two handlers above just write to
// the log.
void onSecondActivity(int id)
{
    showNativeMessageBox(formatText(Text::ActivityTwice, id), text(Text::Attention));
}
}

// Results are left in the containers alone; nothing is returned, and no load's outcome is checked
// before the next begins.
void parseTables()
{
    parseTable("config/skillBase.xml", "skills", "skill", World::getSkillPropMap());
    parseTable(
        "config/baseEquip.xml", "BaseEquips", "BaseEquip", World::getBaseEquipMap(),
        "BaseEquip xml file is empty", {"BaseEquip id must first parse"});
    parseTable(
        "config/baseProperty.xml", "BasePropertys", "BaseProperty", World::getBasePropertyMap(),
        "BaseProperty xml file is empty", {"BaseProperty id must first parse"});
    parseTable(
        "config/NPC.xml", "npcs", "npc", World::getNPCMap(), "NPC xml file is empty",
        {"NPC id must first parse"});
    parseCopy();
    parseStore();
    parseTable("config/consumption.xml", "consumptions", "consumption", World::getConsumptionSetVec());
    parseTable(
        "config/gameMonster.xml", "gamemonster", "gamecopy", World::getCopyMonsterMap(), "",
        {.keylessText = "parseCopyMonsterCopyId id must first parse", .again = onSecondCopy});
    parseTable(
        "config/baseMonster.xml", "BaseMonsters", "BaseMonster", World::getBaseMonsterMap(), "",
        {.lastWins = true});
    parseTable("config/mapData.xml", "maps", "map", World::getMapDataMap(), "", {.again = onSecondMap});
    // This form names no row element and passes one object instead of a map. VipHelper loads
    // VipData the same way, whose parse takes the root and walks the lists below it.
    parseTable(
        "config/guide.xml", "guides", World::getGuideData(), "GuideDataParseHandler xml file is empty");
    parseTable("config/constellation.xml", "star", "constellation", World::getStarDataVec());
    // Keyed by monsterId because Music::playMonsterHitMusic and Music::playMonsterDeathMusic look
    // the sounds up by monster.
    parseTable(
        "music/Monster/npcMonsterMusic.xml", "data", "monster", Music::getMonsterMusicMap(),
        "MonsterMusicParseHandler xml file is empty", {.key = "monsterId", .lastWins = true});
    // Keyed by skillID to suit Music::playMonsterSkillMusic. The root and its rows share one
    // element name here, so the same word is passed twice.
    parseTable(
        "music/MonsterSkill/monsterSkillMusic.xml", "monsterSkillMusic", "monsterSkillMusic",
        Music::getMonsterSkillMusicMap(), "MonsterSkillMusicParseHandler xml file is empty",
        {.key = "skillID", .lastWins = true});
    parseTable("config/incantation.xml", "fuwen", World::getXmlRuneData(), "Rune xml file is empty");
    parseTable("config/cult.xml", "cultures", World::getCultureData(), "CULT xml file is empty");
    parseTable(
        "config/openfun.xml", "start", "value", World::getActivityDataMap(), "Activity xml file is empty",
        {.keylessText = "Activity id must first parse", .again = onSecondActivity});
    parseTable(
        "config/auctionSort.xml", "paimaihang", "class", World::getClassifyVec(),
        "AuctionClassifyParseHandler xml file is empty");
    parseTable(
        "config/prompt.xml", "prompts", "prompt", World::getGamePromptMap(),
        "GamePromptParseHandler xml file is empty", {.keyAnywhere = true});
    parseTable("config/Buff.xml", "buffs", "Buff", World::getBuffDataMap(), "Buff.xml file is empty");
    // Has its own function because it drops rows whose win count is no multiple of
    // LianShengData::Step and splits the reward text of the others.
    parseLianShengData(World::getLianShengDataVec());
    parseTable(
        "config/RankIntegralAttrs.xml", "RankIntegralAttrs", "RankIntegralAttr",
        World::getRankIntegraDataMap(), "RankIntegra xml file is empty");
    parseTable(
        "config/emeng.xml", "emeng", "fuben", World::getNightmareCopyMap(), "xml file is empty",
        {.wrongRootText = "xml file have not children node"});
    // Its rows lie one level deeper, inside journey elements, so it walks the file itself. The
    // returned flag isn't looked at: the loads below run whatever it says.
    paresgameWestenJourneyData();
    World::getCJunTuanXmlData().LoadArmyXml();
    parseTable("config/recharge.xml", "recharge", World::getRechargeData(), "Recharge.xml file is empty");
    parseTable(
        "config/undercity.xml", "undercity", "fuben", World::getSweepConsumeMap(),
        "undercity.xml file is empty");
}
