/*
 * Keeps the hero's army and answers the requests about its record, texts, level, name and end. The
 * handlers check rank and means first, then change the state behind army() and send the result.
 * The derived fields of the record, such as its strength and rank, are worked out anew in
 * armyRecord, through which sendArmy goes. The hero's base has its own copy of the army's id and
 * name, so a change to either must be followed by sendHerosArmy.
 */
#include "sample/world/Army.h"

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerBaseArmyProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Friends.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

#include <algorithm>
#include <ranges>

// The army's record, its texts, its name and its end.

namespace sample
{
namespace
{
constexpr int IronWolves = 1000, Buildings = 5, TopLevel = 10, RenamePrice = 200;
constexpr int64_t Hour = 3'600'000;
constexpr Refusal NotInArmy{MessageId::Army, 1}, MayNotWrite{MessageId::ChangeArmyText, 3},
    MayNotDissolve{MessageId::DissolveArmy, 3};
constexpr Refusal MayNotRename{MessageId::RenameArmy, 3}, RenameNeedsGold{MessageId::RenameArmy, 7},
    NameTaken{MessageId::RenameArmy, 8};
constexpr Refusal NoCharter{MessageId::RenameArmyByItem, 1},
    CharterNeedsLeader{MessageId::RenameArmyByItem, 2}, CharterNameTaken{MessageId::RenameArmyByItem, 3};

// Counts down so that the oldest event comes first, as the list requires. With a count of 12 the
// first is a joining 60 hours ago, by comrade 25, and the last a gift of 5 gold 5 hours ago.
void addHistory(OwnArmy& army, int count)
{
    for (int number = count; number > 0; --number)
    {
        const bool joins = number % 3 == 0;   // then it is one of the later comrades
        const std::string name = "[" + makeComrade((joins ? number + 13 : number) % 39).nickname();
        if (joins)
            army.addEvent(Membership, name + "#1] has joined the army.");
        else if (number % 3 == 1)
            army.addEvent(Donation, name + "#3] has given " + std::to_string(number * 5) + " gold.");
        else
            army.addEvent(Membership, name + "#2] has left the army.");
        // addEvent has stamped the event with the present, so the time is set back afterwards.
        army.events.back().set_eventtime(wallClockMilliseconds() - number * 5 * Hour);
    }
}

void sendRecord(Connection& client, const std::string&)
{
    if (army().record.id() == 0) return client.refuse(NotInArmy);
    sendArmy(client, MessageId::Army);
}

void changeTexts(Connection& client, const std::string& body)
{
    if (army().own().armyposition() == Soldier) return client.refuse(MayNotWrite);
    // Reads straight into the record, so the check of the rank has to come first.
    readTyped(body, *army().record.mutable_description(), *army().record.mutable_notice());
    sendArmy(client, MessageId::ChangeArmyText);
}

void upgrade(Connection& client, const std::string&)
{
    if (!raiseArmy()) return client.refuse(ArmyNeedsFunds);
    sendArmy(client, MessageId::UpgradeArmy);
}

// Payment is the last check, so a rename refused for rank or name costs nothing. payAnyGold is
// handed the refusal for a lack of gold, hence the bare return.
void renameForGold(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    if (!army().isLed()) return client.refuse(MayNotRename);
    if (isArmyNameTaken(name)) return client.refuse(NameTaken);
    if (!payAnyGold(client, RenamePrice, RenameNeedsGold)) return;
    army().record.set_name(name);
    sendArmy(client, MessageId::RenameArmy);
    sendHerosArmy(client);
}

void renameByCharter(Connection& client, const std::string& body)
{
    std::string name;
    int itemId = 0;
    readTyped(body, name, itemId);
    Item* charter = findItem(itemId);
    if (!charter) return client.refuse(NoCharter);
    if (!army().isLed()) return client.refuse(CharterNeedsLeader);
    if (isArmyNameTaken(name)) return client.refuse(CharterNameTaken);
    // Taken after the last check, so that a refused name doesn't use up the item.
    takeFrom(client, *charter, 1);
    army().record.set_name(name);
    client.send(MessageId::RenameArmyByItem);
    sendHerosArmy(client);
}

void quit(Connection& client, const std::string&)
{
    // The answer goes out before leaveArmy announces the empty army.
    client.send(MessageId::LeaveArmy);
    leaveArmy(client);
}

void dissolve(Connection& client, const std::string&)
{
    // A leader has to be alone: as long as there is one comrade, the army can't be dissolved.
    if (!army().isLed() || !army().comrades.empty()) return client.refuse(MayNotDissolve);
    client.send(MessageId::DissolveArmy);
    leaveArmy(client);
}

// Holds a copy of the army between the stagings "no army" and "former army". Unless the first has
// run, the second brings back an empty army.
struct FormerArmy
{
    OwnArmy army;
};

void stageNoArmy(Connection& client, const Words&)
{
    // Has to be copied first, because leaveArmy empties the army.
    hero().state<FormerArmy>().army = army();
    leaveArmy(client);
}

void stageFormerArmy(Connection& client, const Words&)
{
    army() = hero().state<FormerArmy>().army;
    sendHerosArmy(client);
}

const OnEnter fillIn(OnEnter::Record, [](Connection&) { hero().base.set_armyid(army().record.id()); });
const Answers answers{
    {MessageId::Army, sendRecord},
    {MessageId::ArmyEvents,
     [](Connection& client, const std::string&) {
         sendEvents(client, MessageId::ArmyEvents, army().events);
     }},
    {MessageId::ChangeArmyText, changeTexts},
    {MessageId::UpgradeArmy, upgrade},
    {MessageId::RenameArmy, renameForGold},
    {MessageId::RenameArmyByItem, renameByCharter},
    {MessageId::LeaveArmy, quit},
    {MessageId::DissolveArmy, dissolve}};
const Stagings stagings{
    {"no army", stageNoArmy},
    {"former army", stageFormerArmy},
    {"army events", [](Connection&, const Words& words) { addHistory(army(), words.number(0)); }},
    {"army membership", [](Connection& client, const Words&) { sendMembership(client); }}};
}

OwnArmy::OwnArmy(Hero& hero)
{
    if (!hero.isVeteran()) return;
    // Has to come first, since it resets the whole object: values set before it would be lost.
    foundArmy(*this, IronWolves, hero.base.armyname(), hero.id());
    record.set_level(7);
    record.set_develop(9'800);
    record.set_armygold(48'200);
    record.set_notice("We meet at the old mill at eight. Bring potions!");
    record.set_description("Old friends who hunt together. Everybody from level 20 on is welcome.");
    own().set_armycontribute(2'400);
    own().set_usecontribute(1'500);
    own().set_contributeranking(4);
    for (auto& building : *buildings.mutable_armyactivity())
    {
        building.set_level(3);
        building.set_exp(4'200);
    }
    // Players whose army bears this name become comrades, and the first four without an army
    // become applicants.
    for (int number = 0; number < std::ssize(otherPlayers()); ++number)
    {
        const std::string itsArmy = armyOf(otherPlayers()[number]);
        if (itsArmy == record.name()) comrades.push_back(makeComrade(number));
        if (itsArmy.empty() && applicants.size() < 4) applicants.push_back(makeComrade(number));
    }
    // Needs at least two comrades, so at least two of the other players must belong to the army
    // named in the hero's base.
    comrades[0].set_position(Vice);
    comrades[1].set_position(General);
    addHistory(*this, 12);
}

void OwnArmy::addEvent(EventKind kind, const std::string& event)
{
    auto& added = events.emplace_back();
    added.set_type(kind);
    added.set_event(event);
    added.set_eventtime(wallClockMilliseconds());
}

OwnArmy& army()
{
    return hero().state<OwnArmy>();
}

// Begins from an empty army, so comrades, applicants and events of an earlier one are gone. The
// hero becomes its leader, and buildings of types 1 to 5 start at level 1.
void foundArmy(OwnArmy& army, int id, const std::string& name, int heroId)
{
    army = {};
    army.record.set_id(id);
    army.record.set_name(name);
    army.record.set_level(1);
    army.record.set_vicepower(47);
    army.record.set_generalpower(5);
    army.own().set_playerbaseid(heroId);
    army.own().set_armyposition(Leader);
    for (int type = 1; type <= Buildings; ++type)
    {
        auto& building = *army.buildings.add_armyactivity();
        building.set_type(type);
        building.set_level(1);
    }
}

// The cost is that of the present level, so it is read before the level rises. What is left over
// stays: with 1,200 given and 1,000 needed, 200 remain. False, with nothing changed, at level 10
// or when too little has been given.
bool raiseArmy()
{
    auto& record = army().record;
    const int needed = levelRules("junTuanEXP", record.level()).number("levNeedEXP");
    if (record.level() == TopLevel || record.develop() < needed) return false;
    record.set_develop(record.develop() - needed);
    record.set_level(record.level() + 1);
    army().addEvent(Upgrade, "The army has reached level " + std::to_string(record.level()) + ".");
    return true;
}

// Goes round the players again when the number exceeds them. With forty players, 45 is player 5 in
// round 1: the id is 10,000 higher, the name ends in 2, the level is 1 lower and the fight 10
// lower. The number must not be negative.
Comrade makeComrade(int number)
{
    const int known = int(otherPlayers().size()), round = number / known;
    const OtherPlayer& player = otherPlayers()[number % known];
    Comrade comrade;
    comrade.set_playerbaseid(player.id + round * 10'000);
    comrade.set_nickname(player.name + (round > 0 ? std::to_string(round + 1) : ""));
    comrade.set_sex(player.sex);
    comrade.set_occupation(player.occupation);
    comrade.set_level(player.level - round);
    comrade.set_fight(player.fight - round * 10);
    comrade.set_contribute(40 * player.level - round);
    // The time grows with the square of the number: an offline comrade 3 was last seen 10 hours
    // ago. 0 stands for online.
    comrade.set_offlinetime(player.online ? 0 : wallClockMilliseconds() - (number * number + 1) * Hour);
    return comrade;
}

// Level weighs far more than members: level 7 with 10 members gives 14,350, and one more level is
// worth about 57 members.
int prosperityOf(const proto::getArmy::Army& army)
{
    return army.level() * 2'000 + army.armynumber() * 35;
}

// Returns the live record, not a copy, after bringing it up to date. The owner and the strength
// start from the hero, so repeated calls don't add up; a comrade who leads then replaces him as
// owner.
const proto::getArmy::Army& armyRecord()
{
    auto& record = army().record;
    record.set_owner(hero().base.nickname());
    record.set_armynumber(int(army().comrades.size()) + 1);
    record.set_armyfight(hero().base.playerattribute().fight());
    for (const Comrade& comrade : army().comrades)
    {
        if (comrade.position() == Leader) record.set_owner(comrade.nickname());
        record.set_armyfight(record.armyfight() + comrade.fight());
    }
    // Depends on the number of members set above. Rivals with equal prosperity don't push the army
    // down: with two stronger ones it ranks third.
    const int prosperity = prosperityOf(record);
    record.set_armyrank(1 + int(std::ranges::count_if(rivalArmies(), [=](const auto& rival) {
                            return prosperityOf(rival) > prosperity;
                        })));
    return record;
}

void sendArmy(Connection& client, int messageId)
{
    client.send(messageId, armyRecord());
}

void sendMembership(Connection& client)
{
    proto::getPlayerBaseArmy::PlayerBaseArmy membership;
    // The two types come from different packages, so the fields are matched by name.
    copyByName(army().own(), membership);
    client.send(MessageId::ArmyMembership, membership);
}

void sendHerosArmy(Connection& client)
{
    hero().base.set_armyid(army().record.id());
    hero().base.set_armyname(army().record.name());
    client.send(MessageId::ArmyChanged, typed(army().record.id(), army().record.name()));
    countBonuses(client);   // its library's skills are for members
}

// The empty record has id 0 and no name, and sendHerosArmy carries both into the hero's base and
// to the client.
void leaveArmy(Connection& client)
{
    army() = {};
    sendHerosArmy(client);
}

std::string heroInEvent()
{
    return "[" + hero().base.nickname() + "#3]";
}

void sendEvents(Connection& client, int messageId, const std::vector<proto::getArmyEven::ArmyEvent>& events)
{
    proto::getArmyEven::GetArmyEvent reply;
    // Kept with the oldest first but sent with the newest first.
    std::for_each(events.rbegin(), events.rend(), [&](const auto& event) { *reply.add_armyevent() = event; });
    client.send(messageId, reply);
}

// The section must exist in the table, as the result is dereferenced unchecked.
const Row& armyRules(const std::string& section)
{
    return *table("config/juntuan").child(section);
}

// A level outside 1 to 10 gets the nearest row: 0 reads that of level 1, and 12 that of level 10.
const Row& levelRules(const std::string& building, int level)
{
    return *armyRules("jianzhuEXP").child(building)->find(std::clamp(level, 1, TopLevel), "level");
}
}
