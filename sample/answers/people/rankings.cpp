/*
 * Builds five ranking boards from the hero's own data and generated rivals. Each handler collects
 * its records, from everybody() or allArmies(), and hands them to sendBoard with a sort key and
 * two setters of the message type; sendBoard sorts, numbers and sends them. The stagings change
 * the Rankings kept in the hero's state, which is read anew for each request, so they take effect
 * from the next board on.
 */
#include "net/MessageIds.h"
#include "proto/RangeArmyBattleProto.pb.h"
#include "proto/RangeArmyProsperityProto.pb.h"
#include "proto/RangeFightProto.pb.h"
#include "proto/RangeLevelProto.pb.h"
#include "proto/RangeSilverProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/world/Army.h"
#include "sample/world/Friends.h"
#include "sample/world/Tables.h"

// The five rankings: the hero among the other players, and his army among its rivals.

namespace
{
using namespace sample;
using ArmyRecord = proto::getArmy::Army;

struct Rankings
{
    // Without a staging there is one entry for each of the other players.
    int others = int(otherPlayers().size());
    std::set<int> empty;   // by their messages
};

struct Ranked
{
    int id;
    std::string name, army;
    int level, fight, silver;
};

std::vector<Ranked> everybody()
{
    const auto& own = hero().base;
    // The hero goes in first, so the stable sort of sendBoard puts him ahead of players with the
    // same value.
    std::vector<Ranked> all{
        {hero().id(), own.nickname(), own.armyname(), own.level(), own.playerattribute().fight(),
         own.silver()}};
    for (int number = 0; number < hero().state<Rankings>().others; ++number)
    {
        const Comrade other = makeComrade(number);
        // 37 and 101 have no common factor, so the first 101 players get different sums, in mixed
        // order: number 3 gives 111 % 101 + 1 = 11, thus 1,303,830.
        const int silver = (number * 37 % 101 + 1) * 118'530;
        // The staged number may exceed the list of other players; the modulo then starts again at
        // its first army.
        const std::string armyName = armyOf(otherPlayers()[number % otherPlayers().size()]);
        all.push_back(
            {other.playerbaseid(), other.nickname(), armyName, other.level(), other.fight(), silver});
    }
    return all;
}

std::vector<ArmyRecord> allArmies()
{
    std::vector<ArmyRecord> all = rivalArmies();
    // An id of 0 means that the hero has no army, and the board then shows the rivals alone.
    if (army().record.id() != 0) all.push_back(armyRecord());
    return all;
}

// sendBoard picks one of the two overloads by the type of the record. The entry types differ from
// board to board but share the names of these setters.
void describe(auto& entry, const Ranked& player)
{
    entry.set_playerbaseid(player.id);
    entry.set_name(player.name);
    entry.set_army(player.army);
}

void describe(auto& entry, const ArmyRecord& army)
{
    entry.set_arm_id(army.id());
    entry.set_army(army.name());
    entry.set_owner(army.owner());
    entry.set_level(army.level());
    entry.set_armynumber(army.armynumber());
    entry.set_armynumbertotel(levelRules("junTuanEXP", army.level()).number("menberUp"));
}

// Board and Entry are deduced from the pointer to the add method. valueOf may be a data member, a
// getter or a free function, since both the sort and std::invoke take each of them.
template <class Board, class Entry, class Record, class ValueOf>
void sendBoard(
    Connection& client, int messageId, std::vector<Record> records, ValueOf valueOf, Entry* (Board::*add)(),
    void (Entry::*setValue)(int32_t))
{
    // A board staged as empty is still sent, just without entries, so the client gets its answer.
    if (hero().state<Rankings>().empty.contains(messageId)) records.clear();
    std::ranges::stable_sort(records, std::greater(), valueOf);
    Board board;
    for (int rank = 1; const Record& record : records)
    {
        Entry& entry = *(board.*add)();
        describe(entry, record);
        (entry.*setValue)(std::invoke(valueOf, record));
        // The change lies between -3 and 3, but never below 1 - rank: the first gets at least 0,
        // the second at least -1.
        entry.set_rangechange(std::max((rank * 5 + messageId) % 7 - 3, 1 - rank));
        // Marks the ranks 5, 16, 27 and so on.
        entry.set_isnew(rank % 11 == 5);
        // Raised last, because the lines above need the rank of this entry.
        entry.set_range(rank++);
    }
    client.send(messageId, board);
}

void sendLevels(Connection& client, const std::string&)
{
    using namespace proto::rangeLevel;
    sendBoard(
        client, MessageId::LevelRanking, everybody(), &Ranked::level, &RangeLevel::add_rangelevellist,
        &RangeLevelVo::set_level);
}

void sendFights(Connection& client, const std::string&)
{
    using namespace proto::rangeFight;
    sendBoard(
        client, MessageId::FightRanking, everybody(), &Ranked::fight, &RangeFight::add_rangefightlist,
        &RangeFightVo::set_fight);
}

void sendSilver(Connection& client, const std::string&)
{
    using namespace proto::rangeSilver;
    sendBoard(
        client, MessageId::SilverRanking, everybody(), &Ranked::silver, &RangeSilver::add_rangesilverlist,
        &RangeSilverVo::set_silver);
}

void sendProsperity(Connection& client, const std::string&)
{
    using namespace proto::rangeArmyProsperity;
    sendBoard(
        client, MessageId::ArmyProsperityRanking, allArmies(), prosperityOf,
        &RangeArmyProsperity::add_rangearmyprosperitylist, &RangeArmyProsperityVo::set_prosperity);
}

void sendArmyBattles(Connection& client, const std::string&)
{
    using namespace proto::rangeArmyBattle;
    sendBoard(
        client, MessageId::ArmyFightRanking, allArmies(), &ArmyRecord::armyfight,
        &RangeArmyBattle::add_rangearmybattlelist, &RangeArmyBattleVo::set_battle);
}

const Answers answers{
    {MessageId::LevelRanking, sendLevels},
    {MessageId::FightRanking, sendFights},
    {MessageId::SilverRanking, sendSilver},
    {MessageId::ArmyProsperityRanking, sendProsperity},
    {MessageId::ArmyFightRanking, sendArmyBattles}};

// "ranked" N: so many players beside the hero; "empty board" MESSAGE
const Stagings stagings{
    {"ranked", [](Connection&, const Words& words) { hero().state<Rankings>().others = words.number(0); }},
    {"empty board",
     [](Connection&, const Words& words) { hero().state<Rankings>().empty.insert(words.number(0)); }}};
}
