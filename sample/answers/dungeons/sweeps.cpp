/*
 * A sweep is only a record of what is swept, how many rounds it has and when it began; no timer
 * runs. The three starting handlers check and charge the hero, then replace that record. When the
 * client asks or the hero logs in, the rounds due are mostly worked out from the clock, and
 * clearUpTo settles those not yet settled and reports them. A chapter's rounds are also settled
 * one by one, as the client names each dungeon.
 */
#include "net/MessageIds.h"
#include "proto/CopyClearProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Gifts.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Results.h"
#include "sample/world/Rooms.h"
#include "sample/world/Tables.h"

// The three kinds of sweep. The hero has one at a time, which goes on while he is away.
namespace
{
using namespace sample;
using Report = proto::CopyClear::CopyClear;

constexpr Refusal NotCleared{MessageId::SweepDungeon, 1}, NeedsEnergy{MessageId::SweepDungeon, 2},
    FinishingNeedsGold{MessageId::FinishSweep, 1}, NothingToFinish{MessageId::FinishSweep, 2};
constexpr Refusal NoEntries{MessageId::SweepDungeons, 1}, RoomSweepClosed{MessageId::SweepDungeons, 6};
constexpr Refusal ChapterClosed{MessageId::SweepChapter, 1}, ChapterNeedsSilver{MessageId::SweepChapter, 2},
    ChapterNeedsGold{MessageId::SweepChapter, 3};

// What differs between the sweeps: the VIP level from which a round takes one second instead of
// 60, and the message that reports at login.
struct Kind
{
    int fastFromVip;
    MessageId::Id atLogin;
};
// Sweep::kind points at one of these and is compared by address, so a copy of one would not be
// recognised.
constexpr Kind OfDungeon{2, MessageId::OfflineSweep}, OfRoom{3, MessageId::OfflineSweeps},
    OfChapter{6, MessageId::OfflineChapterSweep};

int firstOfChapter(int chapter)
{
    // Any chapter other than 1 is taken as the second.
    return chapter == 1 ? 70001 : 70016;
}

struct Sweep   // hero().state<Sweep>()
{
    // Null means that no sweep is on. secondsEach and secondsLeft read through it, so check it
    // before calling them.
    const Kind* kind = nullptr;
    int dungeon = 0;   // of the next round
    int rounds = 0, done = 0;
    int chapter = 0;
    bool sells = false;
    // Set whenever a Sweep is made, so assigning a new one to sweep() also starts its clock.
    int64_t begin = wallClockMilliseconds(), day = Midnight::today();

    int secondsEach() const { return hero().base.playervip().level() >= kind->fastFromVip ? 1 : 60; }
    int secondsGone() const { return int((wallClockMilliseconds() - begin) / 1000); }
    int secondsLeft() const { return std::max(rounds * secondsEach() - secondsGone(), 0); }
    // With 10 rounds of 60 seconds and 150 seconds gone, 2 are due and secondsLeft is 450.
    int roundsDue() const { return kind ? std::min(secondsGone() / secondsEach(), rounds) : 0; }
};

Sweep& sweep()
{
    return hero().state<Sweep>();
}

void addReward(Connection& client, proto::CopyClear::CopyClearInfo& round, int item)
{
    // Ids below 2,000,000 are equipment. If the hero chose to sell, equipment is marked as sold in
    // the report and not given to him; other items still are.
    const bool isEquipment = item < 2'000'000;
    auto& reward = *round.add_rewarditemlist();
    reward.set_type(isEquipment ? 1 : 2);
    reward.set_id(item);
    reward.set_number(1);
    reward.set_issell(isEquipment && sweep().sells);
    if (!reward.issell()) giveOrMail(client, item);
}

void payForRound(Connection& client)
{
    Sweep& running = sweep();
    // The energy goes round by round as rounds are settled; sweepDungeon only checks that there is
    // enough.
    if (running.kind == &OfDungeon) pay(client, Currency::Energy, 1);
    // Marks the nightmare as cleared and moves on to the next, so whatever needs this round's
    // dungeon must run before.
    if (running.kind == &OfChapter) hero().state<DungeonProgress>().scores[running.dungeon++] = 1;
    // A room's round that is settled on a later day takes nothing from that day's entries.
    if (running.kind != &OfRoom || running.day != Midnight::today()) return;
    DailyEntries& entries = entriesTo(running.dungeon);
    // The conditional picks which counter goes down: the entries left first, then the purchases.
    // With 1 and 2 of them, three rounds lead to 0 and 2, 0 and 1, 0 and 0.
    --(entries.left > 0 ? entries.left : entries.purchasesLeft);
}

void countKills(Connection& client, int dungeonId)
{
    // No fight takes place, so each monster in every room is counted as killed.
    if (const Row* dungeon = table("config/gameMonster").find(dungeonId))
        for (const Row& room : dungeon->children)
            for (const Row& monster : room.children)
                countForQuests(client, PlayerTaskCounter::Kills, monster.number("id"), dungeonId);
}

Report clearUpTo(Connection& client, int rounds)
{
    Sweep& running = sweep();
    Report report;
    // done is kept in the sweep, so no round is rewarded twice. If rounds is not above done, the
    // report lists no rounds but still tells the time left.
    for (; running.done < rounds; ++running.done)
    {
        const Row& dungeon = *rowOfDungeon(running.dungeon);
        const std::vector<int> goods = goodsOf(dungeon);
        auto& round = *report.add_copyclearlist();
        // In a chapter this is the dungeon's place, since a sweep may begin midway: 70003 in
        // chapter 1 is 3. Otherwise it is the round's own number, from 1.
        round.set_times(
            1 + (running.chapter ? running.dungeon - firstOfChapter(running.chapter) : running.done));
        round.set_exp(dungeon.number("exp"));
        round.set_silver(dungeon.number("gold"));
        // Two goods in turn: of three, the first round gives 0 and 1, the second 1 and 2, the
        // third 2 and 0. The list must not be empty, for the remainder divides by its size.
        for (int i = 0; i < 2; ++i) addReward(client, round, goods[(running.done + i) % goods.size()]);
        give(client, Currency::Silver, round.silver());
        gainExperience(client, round.exp());
        countKills(client, running.dungeon);
        countForQuests(client, PlayerTaskCounter::ClearedDungeon, running.dungeon);
        countForQuests(client, PlayerTaskCounter::AnyDungeon);
        if (running.kind == &OfRoom) countForQuests(client, PlayerTaskCounter::UndergroundCity);
        // Last in the round, because for a chapter it changes running.dungeon.
        payForRound(client);
    }
    report.set_copyid(running.dungeon);
    report.set_areaid(running.chapter);
    report.set_remaintime(running.kind ? running.secondsLeft() : 0);
    report.set_isfinished(running.done == running.rounds);
    return report;
}

Answers::Answer reportAs(int replyId)
{
    return [=](Connection& client, const std::string&) {
        client.send(replyId, clearUpTo(client, sweep().roundsDue()));
    };
}

Answers::Answer stopAs(int replyId)
{
    // Doesn't call clearUpTo, so the hero keeps just what earlier reports have settled.
    return [=](Connection& client, const std::string&) {
        sweep() = {};
        client.send(replyId);
    };
}

void sweepDungeon(Connection& client, const std::string& body)
{
    int dungeon = 0, rounds = 0, sells = 0;
    readTyped(body, dungeon, rounds, sells);
    const int energy = amountOf(Currency::Energy);
    if (!hero().state<DungeonProgress>().scores.contains(dungeon)) return client.refuse(NotCleared);
    // With no number of rounds given, the sweep takes as many as there is energy: 37 energy makes
    // 37 rounds. At least one must be affordable.
    if (energy < std::max(rounds, 1)) return client.refuse(NeedsEnergy);
    sweep() = {
        .kind = &OfDungeon, .dungeon = dungeon, .rounds = rounds > 0 ? rounds : energy, .sells = sells == 1};
    client.send(MessageId::SweepDungeon);
}

void finishAtOnce(Connection& client, const std::string&)
{
    if (sweep().kind != &OfDungeon) return client.refuse(NothingToFinish);
    // Two gold for each round not yet settled: 10 rounds with 4 done cost 12.
    if (!payAnyGold(client, 2 * (sweep().rounds - sweep().done), FinishingNeedsGold)) return;
    client.send(MessageId::FinishSweep, clearUpTo(client, sweep().rounds));
}

void sweepRoomDungeon(Connection& client, const std::string& body)
{
    constexpr int Once = 1, WithPurchases = -1;
    int dungeon = 0, mode = 0;
    readTyped(body, dungeon, mode);
    const Row* costs = table("config/undercity").find(dungeon);
    if (!costs) return client.refuse(RoomSweepClosed);

    const DailyEntries& entries = entriesTo(dungeon);
    const int bought = mode == WithPurchases ? entries.purchasesLeft : 0;
    // With 2 entries left and 1 purchase, Once makes 1 round, WithPurchases 3, and any other mode
    // 2.
    const int rounds = mode == Once ? std::min(entries.left, 1) : entries.left + bought;
    if (rounds == 0) return client.refuse(NoEntries);
    const int price = rounds * costs->number("price") + bought * priceOfEntry(dungeon);
    const int silver = rounds * costs->number("silver");
    // Silver is checked before the gold is taken, so that a lack of it costs no gold; it is paid
    // last.
    if (amountOf(Currency::Silver) < silver) return client.refuse(RoomSweepClosed);
    if (!payAnyGold(client, price, RoomSweepClosed)) return;
    pay(client, Currency::Silver, silver);
    sweep() = {.kind = &OfRoom, .dungeon = dungeon, .rounds = rounds};
    client.send(MessageId::SweepDungeons);
}

void sweepChapter(Connection& client, const std::string& body)
{
    int chapter = 0, upTo = 0;
    readTyped(body, chapter, upTo);
    int next = firstOfChapter(chapter);
    // Dungeons cleared already are skipped. In chapter 1 with upTo 5 the end is 70006; if 70001
    // and 70002 are cleared, next is 70003 and three rounds remain.
    const int end = next + upTo;
    while (next < end && hero().state<DungeonProgress>().scores.contains(next)) ++next;
    if (next >= end || !rowOfDungeon(end - 1)) return client.refuse(ChapterClosed);

    int price = 0, silver = 0;
    for (const Row& nightmare : table("config/emeng").children)
    {
        if (nightmare.number("id") < next || nightmare.number("id") >= end) continue;
        price += nightmare.number("price");
        silver += nightmare.number("silver");
    }
    if (amountOf(Currency::Silver) < silver) return client.refuse(ChapterNeedsSilver);
    if (!payAnyGold(client, price, ChapterNeedsGold)) return;
    pay(client, Currency::Silver, silver);
    sweep() = {.kind = &OfChapter, .dungeon = next, .rounds = end - next, .chapter = chapter};
    client.send(MessageId::SweepChapter);
}

void clearNightmare(Connection& client, const std::string& body)
{
    int dungeon = 0;
    readTyped(body, dungeon);
    // The clock plays no part here: naming the dungeon that is next settles one round, and any
    // other settles none.
    const bool isNext = sweep().kind == &OfChapter && dungeon == sweep().dungeon;
    client.send(
        MessageId::ChapterSweepResult, clearUpTo(client, std::min(sweep().done + isNext, sweep().rounds)));
}

void reportAtLogin(Connection& client)
{
    const Kind* kind = sweep().kind;
    if (!kind) return;
    // Rounds that came due while the hero was away are settled here. A finished sweep is then
    // dropped, so the next login doesn't report it again; an unfinished one goes on.
    const int due = std::min(sweep().secondsGone() / sweep().secondsEach(), sweep().rounds);
    client.send(kind->atLogin, clearUpTo(client, due));
    if (sweep().done == sweep().rounds) sweep() = {};
}

void wakeNightmares(Connection& client, const Words&)
{
    // The nightmares share the score map with the other dungeons, and are told apart by ids from
    // 70001 up.
    std::erase_if(hero().state<DungeonProgress>().scores, [](const auto& score) {
        return score.first >= firstOfChapter(1);
    });
    if (sweep().kind != &OfChapter) return;
    sweep() = {};
    client.send(MessageId::ChapterSweepEnd);
}

const Answers answers{
    {MessageId::SweepTask, [](Connection& client, auto&) { client.send(MessageId::SweepTask, typed(2)); }},
    {MessageId::SweepDungeon, sweepDungeon},
    {MessageId::SweepResult, reportAs(MessageId::SweepResult)},
    {MessageId::StopSweep, stopAs(MessageId::StopSweep)},
    {MessageId::FinishSweep, finishAtOnce},
    {MessageId::SweepDungeons, sweepRoomDungeon},
    {MessageId::SweepsResult, reportAs(MessageId::SweepsResult)},
    {MessageId::StopSweeps, stopAs(MessageId::StopSweeps)},
    {MessageId::SweepChapter, sweepChapter},
    {MessageId::ChapterSweepResult, clearNightmare}};
const OnEnter report(OnEnter::Arrived, reportAtLogin);
const Stagings stagings{{"nightmares return", wakeNightmares}};
}
