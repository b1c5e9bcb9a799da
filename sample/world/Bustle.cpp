/*
 * Keeps a client busy with messages it hasn't asked for. The staging "busy" seeds the dice and
 * starts a chain: goOn waits a random while, stir lets one random thing happen, and goOn is called
 * again. Some events are run as other stagings by name, some change what the hero owns, and the
 * rest repeat a message that this connection has sent before, as it was or with its rows changed.
 * The rolls come from one generator, so what happens depends on the seed and on the order in which
 * roll is called.
 */
#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"

#include <google/protobuf/unknown_field_set.h>

#include <algorithm>
#include <random>

// What the others do, whatever the player is at: messages that he hasn't asked for.

namespace sample
{
namespace
{
// They tell how things stand, and may come again at any time.
constexpr int States[] = {MessageId::ServerClock,
                          MessageId::Energy,
                          MessageId::Silver,
                          MessageId::Gold,
                          MessageId::BoundGold,
                          MessageId::Level,
                          MessageId::Attributes,
                          MessageId::SkillSlots,
                          MessageId::EnergyPurchases,
                          MessageId::VipTable,
                          MessageId::FightNotice,
                          MessageId::SystemSettings,
                          MessageId::LoginDays,
                          MessageId::SevenDayRewards,
                          MessageId::FriendList,
                          MessageId::Alchemist,
                          MessageId::StarSummoning,
                          MessageId::QuestList,
                          MessageId::ActivityText,
                          MessageId::SpecialActivity,
                          MessageId::HolidayFlag,
                          MessageId::WarPoints,
                          MessageId::MilitaryRank,
                          MessageId::BidsChanged,
                          MessageId::Titles,
                          MessageId::FirstRecharge,
                          MessageId::DailyRecharge,
                          MessageId::Army,
                          MessageId::ArmyMembers,
                          MessageId::ArmyMembership,
                          MessageId::Costumes,
                          MessageId::RoomList,
                          MessageId::ActivityList,
                          MessageId::DailyTasks,
                          MessageId::Mall};

constexpr int CommonItem = 2010101;

std::mt19937 dice;
int running = 0;   // its seed; 0: nobody stirs

// Gives 0 to sides - 1. The number of sides must not be 0, as the remainder would then be
// undefined.
int roll(int sides)
{
    return int(dice() % sides);
}

// With its rows in another order, or without one of them.
std::string changed(const std::string& body)
{
    using google::protobuf::UnknownField;
    // The body is read without its message type: each field is known by its number and wire type
    // alone, so this works for whatever message is passed in.
    google::protobuf::UnknownFieldSet fields, others;
    std::map<int, std::vector<std::string>> lists;
    // A body that can't be parsed goes back untouched.
    if (!fields.ParseFromString(body)) return body;
    // Strings, nested messages and other length-delimited fields are gathered by number; the
    // remaining fields keep their order and come first in the result. Protobuf readers accept
    // fields in a new order, as long as the rows of one number keep theirs.
    for (int i = 0; i < fields.field_count(); ++i)
        if (const UnknownField& field = fields.field(i); field.type() == UnknownField::TYPE_LENGTH_DELIMITED)
            lists[field.number()].emplace_back(field.length_delimited());
        else
            others.AddField(field);
    for (auto& [number, rows] : lists)
    {
        // Rows A, B, C become B, C, A, and one time in two A is then dropped. A field that occurs
        // once is neither moved nor dropped.
        if (rows.size() > 1) std::ranges::rotate(rows, rows.begin() + 1);
        if (rows.size() > 1 && roll(2)) rows.pop_back();
        for (const std::string& row : rows) others.AddLengthDelimited(number, row);
    }
    std::string result;
    (void)others.SerializeToString(&result);
    return result;
}

void tellAgain(Connection& client)
{
    const int id = States[roll(int(std::size(States)))];
    const auto last = client.lastSent.find(id);
    // A message that hasn't been sent yet can't be repeated, and the turn passes in silence. Two
    // times in three the old body goes out as it was, otherwise a changed one.
    if (last != client.lastSent.end())
        client.sendFrame(id, roll(3) ? last->second : changed(last->second), 0);
}

void stir(Connection& client)
{
    // Rolled before the event is chosen, whether or not it needs a name. The list of players must
    // not be empty, since roll can't take 0 sides.
    const std::string& name = otherPlayers()[roll(int(otherPlayers().size()))].name;
    const auto stage = [&](const std::string& word, std::vector<std::string> words) {
        Stagings::run(word, &client, {std::move(words)});
    };
    // Chat has two of the fourteen sides, 2 to 9 have an event each, and 10 to 13 fall to the
    // default.
    switch (roll(14))
    {
    case 0:
    case 1:
        return stage("chat", {std::to_string(1 + roll(6)), name, "Who comes along?"});
    case 2:
        return stage(roll(2) ? "comes online" : "goes offline", {name});
    case 3:
        return give(client, Currency(roll(4)), 1 + roll(20));
    case 4:
        return stage("experience", {"1"});
    case 5:
        roll(2) ? giveItem(client, CommonItem) : takeItem(client, CommonItem);
        return;
    case 6:
        return stage(roll(2) ? "rooms" : "arena rooms", {"1"});
    case 7:
        return stage("room count", {std::to_string(1 + roll(40)), std::to_string(roll(4))});
    case 8:
        return stage("bids changed", {});
    case 9:
        // One time in four, which makes a mail about one stir in 56.
        if (!roll(4)) stage("mail", {name, "A word", "See you at the gate."});
        return;
    default:
        return tellAgain(client);
    }
}

void goOn(Connection& client, int seed, int pause)
{
    // The wait is 0 to 2 * pause - 1 milliseconds, so pause is roughly the average: 200 gives 0 to
    // 399. It must be above 0.
    client.later(roll(2 * pause) / 1000.0, [=, &client] {
        // A chain carries its own seed and ends at its next step once "busy" has set another, or
        // 0.
        if (running != seed) return;
        stir(client);
        goOn(client, seed, pause);
    });
}

// "busy" SEED MS: so many milliseconds lie between two messages.
void stageBustle(Connection& client, const Words& words)
{
    running = words.number(0);
    dice.seed(running);
    if (running) goOn(client, running, words.number(1, 200));
}

const Stagings stagings{{"busy", stageBustle}};
}
}
