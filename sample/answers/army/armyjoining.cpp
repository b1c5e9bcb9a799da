/*
 * Lets the hero look through invented rival armies, apply to them, and found an army of his own.
 * The rivals aren't stored: rival works out the whole record from the id, so lists, descriptions
 * and applications agree with each other. What is kept with the hero is the number of rivals and
 * the times of his applications. Founding checks and takes payment first, then drops the
 * applications and fills in the army that the other answers share. The functions at the end offer
 * the same rivals to other code.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetArmyListProto.pb.h"
#include "proto/GetMyArmyApplyProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

// The other armies, applications to them, and the founding of a new one.

namespace
{
using namespace sample;
using Record = proto::getArmy::Army;

// 1001 lies above 500, the highest id that describe hands to rival, so the new army doesn't share
// an id with a rival described there.
constexpr int FoundingPrice = 50'000, NewArmy = 1001;
constexpr Refusal NeedsSilver{MessageId::CreateArmy, 2}, HasArmy{MessageId::CreateArmy, 3},
    NameTaken{MessageId::CreateArmy, 4};
constexpr Refusal Unknown{MessageId::ApplyToArmy, 2}, AppliedAlready{MessageId::ApplyToArmy, 3},
    NotApplied{MessageId::WithdrawApplication, 2};

struct Rivals
{
    int count = 30;                        // with the ids from 1
    std::map<int, int64_t> applications;   // their times, by the army
};

Rivals& rivals()
{
    return hero().state<Rivals>();
}

Record rival(int id)
{
    // Four armies share a level, from 8 downwards: ids 1 to 4 have 8, id 5 has 7, and from id 29
    // on it stays at 1.
    const int index = id - 1, level = std::max(1, 8 - index / 4);
    Record army;
    army.set_id(id);
    army.set_name(nameOfRival(index));
    army.set_level(level);
    army.set_owner(makeComrade(index * 3 + 2).nickname());
    // Leaves 0, 4, 8, 12 or 16 below the number in the level's rules: index 0 leaves 12, index 2
    // leaves none.
    army.set_armynumber(levelRules("junTuanEXP", level).number("menberUp") - (index + 3) % 5 * 4);
    army.set_develop(level * 310);
    army.set_armyfight(army.armynumber() * (level + 3) * 415);
    if (index % 2 == 0) army.set_description("We ride out every evening, and nobody is left behind.");
    return army;
}

void sendFound(Connection& client, int messageId, const std::string& name, const std::string& leader)
{
    proto::getArmyList::GetArmyList reply;
    for (int id = 1; id <= rivals().count; ++id)
    {
        // Both texts must occur, with case respected. An empty text occurs in every name, which is
        // how the plain list gets all rivals from this search.
        const Record army = rival(id);
        if (army.name().find(name) != name.npos && army.owner().find(leader) != name.npos)
            copyByName(army, *reply.add_armylist());
    }
    client.send(messageId, reply);
}

void search(Connection& client, const std::string& body)
{
    std::string name, leader;
    readTyped(body, name, leader);
    sendFound(client, MessageId::SearchArmy, name, leader);
}

int readId(const std::string& body)
{
    // 0 names no rival, so applyTo and withdraw refuse it if nothing was read.
    int id = 0;
    readTyped(body, id);
    return id;
}

void describe(Connection& client, const std::string& body)
{
    const int id = readId(body);
    // The test for a positive id matters while the hero has no army: his record's id is 0 then,
    // and would match a request for 0.
    if (id > 0 && id == army().record.id()) return sendArmy(client, MessageId::ArmyInfo);
    // Other ids are moved into 1 to 500 rather than refused, so 0 describes rival 1.
    client.send(MessageId::ArmyInfo, rival(std::clamp(id, 1, 500)));
}

void applyTo(Connection& client, const std::string& body)
{
    const int id = readId(body);
    if (id < 1 || id > rivals().count) return client.refuse(Unknown);
    // emplace leaves an existing entry alone, so a second application is refused and the time of
    // the first one stays.
    if (!rivals().applications.emplace(id, wallClockMilliseconds()).second)
        return client.refuse(AppliedAlready);
    client.send(MessageId::ApplyToArmy);
}

void sendApplications(Connection& client, int messageId)
{
    proto::getMyArmyApply::GetMyArmyApply reply;
    for (const auto& [id, time] : rivals().applications)
    {
        auto& application = *reply.add_myarmyapply();
        // The copy brings the fields of equal name; id and time come from the map, whose order
        // makes the list run by army id.
        copyByName(rival(id), application);
        application.set_armyid(id);
        application.set_applytime(time);
    }
    client.send(messageId, reply);
}

void withdraw(Connection& client, const std::string& body)
{
    // erase returns how many entries went, so 0 means there was no application. The answer is the
    // whole list that remains.
    if (!rivals().applications.erase(readId(body))) return client.refuse(NotApplied);
    sendApplications(client, MessageId::WithdrawApplication);
}

void found(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    if (army().record.id() != 0) return client.refuse(HasArmy);
    if (isArmyNameTaken(name)) return client.refuse(NameTaken);
    // Payment is the last check, so no silver goes when the name is taken or the hero has an army
    // already.
    if (!pay(client, Currency::Silver, FoundingPrice, NeedsSilver)) return;

    rivals().applications.clear();
    // The event goes into the army that foundArmy has set up, and the messages follow once that
    // army is complete.
    foundArmy(army(), NewArmy, name, hero().id());
    army().addEvent(OtherEvent, heroInEvent() + " has founded the army.");
    sendMembership(client);
    sendArmy(client, MessageId::CreateArmy);
    sendHerosArmy(client);
}

const Answers answers{
    {MessageId::ArmyList,
     [](Connection& client, const std::string&) { sendFound(client, MessageId::ArmyList, "", ""); }},
    {MessageId::SearchArmy, search},
    {MessageId::ArmyInfo, describe},
    {MessageId::ApplyToArmy, applyTo},
    {MessageId::MyApplications,
     [](Connection& client, const std::string&) { sendApplications(client, MessageId::MyApplications); }},
    {MessageId::WithdrawApplication, withdraw},
    {MessageId::CreateArmy, found}};
const Stagings stagings{
    {"armies", [](Connection&, const Words& words) { rivals().count = words.number(0); }}};
}

std::string sample::nameOfRival(int index)
{
    constexpr const char* first[] = {"Dawn", "Storm", "Red", "Night", "Oak", "Salt"};
    constexpr const char* second[] = {" Guard", " Riders", " Blades", " Ravens", " Watch"};
    // Six and five have no common divisor, so the pairs repeat after 30 names. The number keeps
    // later ones apart: index 1 is Storm Riders, index 31 is Storm Riders 2.
    const std::string round = index < 30 ? "" : " " + std::to_string(index / 30 + 1);
    return std::string(first[index % 6]) + second[index % 5] + round;
}

std::vector<Record> sample::rivalArmies()
{
    std::vector<Record> all;
    for (int id = 1; id <= rivals().count; ++id) all.push_back(rival(id));
    return all;
}

bool sample::isArmyNameTaken(const std::string& name)
{
    // Compares whole names, case included, with the rivals at their current count. The hero's own
    // army isn't among them.
    return std::ranges::count(rivalArmies(), name, &Record::name) > 0;
}
