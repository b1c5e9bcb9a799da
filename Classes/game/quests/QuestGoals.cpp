/*
 * A constant table ties a type of goal to the function that leads the player there, to its icon
 * and to its texts for the tracker, the quest's sheet and the daily list. QuestGoal::of finds the
 * row for a counter, and the row's functions are then called with that same counter, because the
 * ids of monsters, items and dungeons are in the counter and not in the row. The daily functions
 * share the rows but treat dungeons in their own way.
 */
#include "game/quests/QuestGoals.h"

#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/items/ItemInfo.h"
#include "game/quests/GoalTexts.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Npc.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/MonsterTables.h"
#include "game/world/OwnPlayer.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/widgets/frames/WindowScene.h"

namespace
{
using namespace GoalText;
using Counter = PlayerTaskCounter;
using Hub = UIMediator;
using Work = BlacksmithShopTag;

// Ways

void toDungeon(const Counter& counter)
{
    // The walk ends at the portal, whichever dungeon is meant; its id is left in autoTaskTarget.
    walkToNpc(getPortalId());
    player().autoTaskTarget = counter.copyId;
}

void toPortal(const Counter&)
{
    walkToNpc(getPortalId());
}

void toTrader(const Counter& counter)
{
    walkToNpc(counter.copyId);
}

void toStore(const Counter& counter)
{
    ShowShopWithBackpack(counter.copyId);
}

// The table holds plain function pointers, which cannot carry a value of their own. As a template
// argument, the menu gives a separate function for each row.
template <auto Menu>
void toMenu(const Counter&)
{
    press<Menu>();
}

template <Work Tag>
void toSmith(const Counter&)
{
    ShowBlacksmith(Tag);
}

// Names

template <int Text>
std::string words(const Counter&)
{
    // Only the number is fixed in the table. The text is looked up at each call, so the table
    // itself can stay constexpr.
    return text(Text);
}

std::string monster(const Counter& counter)
{
    const BaseMonster* record = getBaseMonster(counter.targetId);
    return record ? record->name : "";
}

std::string item(const Counter& counter)
{
    return getItemNameById(counter.targetId);
}

std::string dungeon(const Counter& counter)
{
    const GameCopyData* record = getGameCopy(counter.copyId);
    return record ? record->name : "";
}

constexpr const char* Flag = "copyFlag";

// A goal that has one name everywhere.
template <int Text>
constexpr QuestGoal feature(int type, void (*go)(const Counter&), const char* icon, int dailyText)
{
    // The same short text serves the tracker and the link, and the verb is 0, so nothing stands
    // before the link.
    return {type, go, icon, words<Text>, 0, words<Text>, dailyText};
}

constexpr QuestGoal state(int type, void (*go)(const Counter&), int verb, QuestGoal::Suggestion suggestion)
{
    // The sheet gets a verb but no link, and without a daily text the daily functions ignore these
    // types. The icon in the suggestion is what makes isToReach true.
    return {type, go, Flag, dungeon, verb, nullptr, 0, suggestion};
}

// Rows are found by their type, so their order is free. Fields that a row leaves out keep the
// defaults of QuestGoal: DungeonRuns, for one, has no link and no daily text, so code that calls
// link has to rule out null first.
constexpr QuestGoal Goals[] = {
    {Counter::Kills, toDungeon, Flag, monster, Kill, monster, DailyKills},
    {Counter::Drops, toDungeon, Flag, item, Collect, item, DailyDrops},
    {Counter::DungeonRuns, toDungeon, Flag, dungeon},
    {Counter::ClearedDungeon, toDungeon, Flag, dungeon, Clear, dungeon, DailyDungeon},
    feature<AnyDungeon>(Counter::AnyDungeon, toPortal, Flag, DailyAnyDungeon),
    feature<Alchemy>(Counter::Alchemy, toMenu<&Hub::onAlchemistMenu>, "LianJin", DailyAlchemy),
    feature<Enhancement>(Counter::Enhancements, toSmith<Work::Enhancement>, "QiangHua", DailyEnhancement),
    feature<Reroll>(Counter::Rerolls, toSmith<Work::Reroll>, "XiLian", DailyReroll),
    feature<Decomposition>(
        Counter::Decompositions, toSmith<Work::Decomposition>, "FenJie", DailyDecomposition),
    feature<Synthesis>(Counter::Syntheses, toSmith<Work::Synthesis>, "HeCheng", DailySynthesis),
    feature<Culture>(Counter::Culture, toMenu<&Hub::onCultureMenu>, "PeiYang", DailyCulture),
    feature<StarSigns>(Counter::StarSigns, toMenu<&Hub::onConstellationMenu>, "XingZuo", DailyStarSigns),
    feature<Runes>(Counter::Runes, toMenu<&Hub::onRunesMenu>, "FuWen", DailyRunes),
    feature<Arena>(Counter::Arena, toMenu<&Hub::onArenaMenu>, "JingJiChang", DailyArena),
    {Counter::UsedItems, toMenu<&Hub::onCharacterMenu>, nullptr, nullptr, Use, item},
    {Counter::WornItems, toMenu<&Hub::onCharacterMenu>, nullptr, nullptr, Wear, item},
    {Counter::StorePurchases, toStore, "ShangCheng", words<Store>, Text::Buy, item},
    feature<UndergroundCity>(
        Counter::UndergroundCity, toMenu<&Hub::onUndergroundCityMenu>, "diXiaCheng", DailyUndergroundCity),
    feature<TrialLand>(Counter::TrialLand, toMenu<&Hub::onLiveChallengeMenu>, "shiLian", DailyTrialLand),
    feature<Inlay>(Counter::Inlays, toSmith<Work::Inlay>, "xiangQian", DailyInlay),
    feature<PeakDuel>(Counter::PeakDuels, toMenu<&Hub::onDianFengDuiJueMenu>, "duiJue", DailyPeakDuel),
    {Counter::TraderPurchases, toTrader, "ShangCheng", words<Trader>, Text::Buy, item},
    {Counter::Inscriptions, toMenu<&Hub::onMingWen>, "mingWen", words<Inscriptions>, Inscribe, item},
    {Counter::Friends, toMenu<&Hub::onSocialMenu>, "shejiao", words<Friends>, MakeFriends},
    {Counter::Army, toMenu<&Hub::onArmyMenu>, "juntuan", words<Army>, JoinArmy},
    {Counter::SecretPurchases, toMenu<&Hub::onSecretShopMenu>, "ShangCheng", words<SecretShop>,
     BuyInSecretShop},
    state(
        Counter::EnhancementLevel, toSmith<Work::Enhancement>, ReachEnhancement,
        {"QiangHua", 0, PiecesEnhancedTo, Level}),
    state(Counter::RuneLevel, toMenu<&Hub::onRunesMenu>, ReachRunes, {"FuWen", 0, RunesOfLevel, Level}),
    state(
        Counter::CultureLevel, toMenu<&Hub::onCultureMenu>, ReachCulture,
        {"PeiYang", 0, AttributesTrainedTo}),
    state(
        Counter::StarSignLevel, toMenu<&Hub::onConstellationMenu>, ReachStarSigns,
        {"XingZuo", 0, SignsLitTo}),
    state(
        Counter::JewelLevel, toSmith<Work::Inlay>, ReachJewels,
        {"XiangQian", Inlaid, JewelsOfLevel, AfterJewelLevel}),
};
// Type 0 lies below Kills, so neither of the range checks below takes it for a dungeon goal.
constexpr QuestGoal UnknownGoal{0, toDungeon, Flag, dungeon};
}

const QuestGoal& QuestGoal::of(const PlayerTaskCounter& counter)
{
    // Compares the type field of each row with the counter's number. The result refers to a
    // constant that lives as long as the program, so it may be kept, unlike a pointer to a quest.
    const QuestGoal* goal = std::ranges::find(Goals, counter.counterType, &QuestGoal::type);
    return goal == std::end(Goals) ? UnknownGoal : *goal;
}

bool QuestGoal::beginsInTown() const
{
    // Relies on the enum's numbers: Kills to AnyDungeon are 1 to 5, and all five lead to the
    // portal. A type inserted among them would count as well. The trader is an NPC to walk to, so
    // his type is added by hand.
    return (type >= Counter::Kills && type <= Counter::AnyDungeon) || type == Counter::TraderPurchases;
}

bool QuestGoal::isInDungeon() const
{
    return type >= Counter::Kills && type <= Counter::DungeonRuns;
}

bool QuestGoal::linksToItem() const
{
    // Compares function pointers: a row qualifies when its link is made by item. Drops uses that
    // function too and has to be excluded by name.
    return link == item && type != Counter::Drops;
}

std::string describeDailyGoal(const PlayerTaskCounter& counter)
{
    const QuestGoal& goal = QuestGoal::of(counter);
    const int done = counter.counterNumber, needed = counter.totoalNumber;
    if (!goal.dailyText) return "";
    // A daily task names its dungeon by targetId alone, other quests by copyId.
    if (goal.type == Counter::ClearedDungeon)
        return formatText(goal.dailyText, getCopyMonsterData(counter.targetId).name, done, needed);
    // The types that get past this line are Kills and Drops. DungeonRuns, whose link is null, has
    // already left for want of a daily text, so the call of link below is sound.
    if (!goal.isInDungeon()) return formatText(goal.dailyText, done, needed);
    const std::string name = goal.link(counter);
    return name.empty() ? "" : formatText(goal.dailyText, name, done, needed);
}

void goToDailyGoal(const PlayerTaskCounter& counter)
{
    const QuestGoal& goal = QuestGoal::of(counter);
    if (!goal.dailyText) return;
    // Goes to the portal directly instead of through the row, so autoTaskTarget is not set from
    // copyId, which does not name the dungeon of a daily task. TraderPurchases would pass this
    // test too, but it has no daily text and never gets here.
    if (goal.beginsInTown())
        toPortal(counter);
    else if (goal.type == Counter::Syntheses)
        ShowBlacksmith(Work::Synthesis, 0, Node::NoTag);
    else
        goal.go(counter);
}

int getPortalId()
{
    // The first NPC with that function wins, and entries without an object are skipped.
    for (const auto& [id, npc] : GameMediator::getInstance()->getNpcs())
        if (npc && npc->getFunctionId() == Npc::DungeonEntrance) return npc->getId();
    return 0;
}

void walkToNpc(int npcId)
{
    windowScene()->removeChildByTag(SceneTag::OnHook);
    if (Player* hero = Player::getLocalPlayer()) hero->moveTo(npcId);
}
