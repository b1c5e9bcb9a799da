/*
 * Rates a finished dungeon, hands out its rewards and sells revivals during the fight.
 * finishDungeon builds the result in the hero's DungeonRun, where takeAllBoxes later finds the
 * boxes, and keeps the best grade in DungeonProgress. The deaths that reviveForPay counts use up
 * the free revivals and also worsen the grade. The lookups at the end read the dungeon table,
 * whose rows lie in groups.
 */
#include "sample/world/Results.h"

#include "common/text/NumberText.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
using Result = proto::CopyResult::CopyResult;

constexpr int PhoenixFeather = 2050101;
constexpr int FreeRevivals = 3, RevivalPrice = 10, AllBoxesPrice = 6;
constexpr Refusal CannotRevive{MessageId::Revive, 1}, AllBoxesNeedGold{MessageId::TakeAllResults, 1};

constexpr int DungeonsWithStory[] = {10041, 30102}, LastStory = 11;

// Points and grade are separate. 125 seconds are two full minutes and leave 500 - 200 = 300 points
// for time, which never fall below 0. The grade is better the lower it is: with one death those
// 125 seconds give 1 + 2 + 2 = 5, and 7 is the worst.
void addFeats(Result& result, const Fight& fight, const DungeonRun& run)
{
    const int seconds = int((wallClockMilliseconds() - run.begin) / 1000);
    result.set_killnumber(fight.kills);
    result.set_maxhit(fight.combo);
    result.set_gametime(seconds);
    result.set_killadd(40 * fight.kills);
    result.set_hitadd(15 * fight.combo);
    result.set_timeadd(std::max(500 - seconds / 60 * 100, 0));
    result.set_finalscore(result.killadd() + result.hitadd() + result.timeadd());
    result.set_scorelevel(std::min(1 + 2 * run.deaths + seconds / 60, 7));
}

// The hero goes in front of the others, so box 0 is his and finishDungeon can give him its item.
// Goods repeat when there are fewer than boxes, and must not be empty because of the modulo. Boxes
// beyond the last owner keep player id 0.
void addBoxes(Result& result, const std::vector<int>& goods, const Fight& fight)
{
    std::vector<Fighter> owners = fight.others;
    owners.insert(owners.begin(), fight.hero);
    for (std::size_t i = 0; i < (fight.type == Map::Room ? 8 : 4); ++i)
    {
        auto& box = *result.add_copyresultinfo();
        box.set_itemid(goods[i % goods.size()]);
        box.set_number(1);
        box.set_boxtype(int(i % 4) + 1);
        box.set_isself(i == 0);
        if (i >= owners.size()) continue;
        box.set_playerbaseid(owners[i].playerbaseid());
        box.set_playername(owners[i].name());
    }
}

void takeAllBoxes(Connection& client, const std::string&)
{
    if (hero().base.playervip().level() == 0 && !payAnyGold(client, AllBoxesPrice, AllBoxesNeedGold)) return;
    // His own box was given by finishDungeon. Marking the others as his keeps them from being
    // given twice.
    for (auto& box : *hero().state<DungeonRun>().result.mutable_copyresultinfo())
    {
        if (!box.isself()) giveOrMail(client, box.itemid(), box.number());
        box.set_isself(true);
    }
    client.send(MessageId::TakeAllResults);
}

int freeRevivalsLeft()
{
    return std::max(FreeRevivals - hero().state<DungeonRun>().deaths, 0);
}

void sendRevivalTerms(Connection& client, const std::string&)
{
    constexpr int Unlimited = -1;
    client.send(MessageId::ReviveInfo, typed(freeRevivalsLeft(), Unlimited));
}

void reviveForPay(Connection& client, const std::string&)
{
    if (!currentFight()) return client.refuse(CannotRevive);
    const bool isFree = hero().level() <= 10 || freeRevivalsLeft() > 0;
    // Tried in this order: a free revival, a feather, then gold. Only a failed payment refuses,
    // and payAnyGold sends that refusal itself.
    if (!isFree && !takeItem(client, PhoenixFeather) && !payAnyGold(client, RevivalPrice, CannotRevive))
        return;
    // Counted before revive, so that the number sent with it is what remains after this one. Paid
    // revivals count too.
    ++hero().state<DungeonRun>().deaths;
    revive(client, hero().id(), freeRevivalsLeft());
}

// From the client the result's message only says that the boxes are open.
const Answers answers{
    {MessageId::DungeonResult, Answers::none},
    {MessageId::TakeAllResults, takeAllBoxes},
    {MessageId::ReviveInfo, sendRevivalTerms},
    {MessageId::Revive, reviveForPay}};
}

// The veteran has cleared all around Ironhold, some of Greenwood and the first two nightmares.
DungeonProgress::DungeonProgress(Hero& hero)
{
    if (!hero.isVeteran()) return;
    // Ids without a row are skipped. The grades run through 1 to 7: 10011 gets 1001 % 7 + 1 = 1,
    // 10021 gets 2.
    for (int id = 10011; id <= 10171; id += 10)
        if (rowOfDungeon(id)) scores[id] = id / 10 % 7 + 1;
    scores[70001] = scores[70002] = 1;
    openedBoxes = {10021, 10031};
}

const Row* rowOfDungeon(int id)
{
    for (const Row& group : table("config/gameCopy").children)
        if (const Row* dungeon = group.find(id)) return dungeon;
    return nullptr;
}

// A dungeon's own attribute goes before its group's, which only fills in when the dungeon has
// none. Sorting by id undoes the order of the groups.
std::vector<const Row*> dungeonsWith(const std::string& attribute, int value)
{
    std::vector<const Row*> dungeons;
    for (const Row& group : table("config/gameCopy").children)
        for (const Row& dungeon : group.children)
            if (dungeon.number(attribute, group.number(attribute)) == value) dungeons.push_back(&dungeon);
    std::ranges::sort(dungeons, {}, [](const Row* dungeon) { return dungeon->number("id"); });
    return dungeons;
}

std::vector<int> goodsOf(const Row& dungeon)
{
    std::vector<int> goods = GetIntInfo(dungeon.text("goods"));
    for (int& kind : goods) kind = kindFor(hero(), kind);
    // unique drops only neighbours that are equal, so the variants for the classes must stand side
    // by side in the table.
    goods.erase(std::ranges::unique(goods).begin(), goods.end());   // one for each class
    return goods;
}

void finishDungeon(Connection& client, int dungeonId)
{
    const Row* dungeon = rowOfDungeon(dungeonId);
    if (!dungeon || !currentFight()) return;
    DungeonRun& run = hero().state<DungeonRun>();
    Result& result = run.result = {};
    addFeats(result, *currentFight(), run);
    addBoxes(result, goodsOf(*dungeon), *currentFight());
    result.set_exp(dungeon->number("exp"));
    result.set_money(dungeon->number("gold"));

    // The first clearing stores its grade; later ones can only lower it. 5 and then 3 leaves 3,
    // and a 6 after that changes nothing.
    int& best =
        hero().state<DungeonProgress>().scores.try_emplace(dungeonId, result.scorelevel()).first->second;
    best = std::min(best, result.scorelevel());
    if (std::ranges::count(DungeonsWithStory, dungeonId))
        client.send(MessageId::ResultStory, typed(LastStory));
    client.send(MessageId::DungeonResult, result);
    countForQuests(client, PlayerTaskCounter::ClearedDungeon, dungeonId);
    countForQuests(client, PlayerTaskCounter::AnyDungeon);
    if (currentFight()->type == Map::Room) countForQuests(client, PlayerTaskCounter::UndergroundCity);
    give(client, Currency::Silver, result.money());
    giveOrMail(client, result.copyresultinfo(0).itemid());
    gainExperience(client, result.exp());
}
}
