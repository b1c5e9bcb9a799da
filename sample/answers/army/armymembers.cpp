/*
 * Manages who belongs to the hero's army: it lists members, applicants and muted comrades, and
 * carries out admissions, expulsions, appointments, mutes and the handover of the lead. The lists
 * lie in the shared army, and the hero isn't among its comrades; his post and contribution stand
 * in a record of their own. A higher post is a larger number, and findInferior is the common test
 * for acting on a single comrade. Handlers change the army first and then send the answer.
 */
#include "net/MessageIds.h"
#include "proto/GetArmyApplyPlayerProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"

#include <algorithm>
#include <ranges>

// The members of the hero's army, and those who want to become one.

namespace
{
using namespace sample;

constexpr Refusal MayNotDecide{MessageId::AnswerApplicant, 3}, MayNotExpel{MessageId::ExpelMember, 2},
    MayNotAppoint{MessageId::AppointMember, 3}, MayNotMute{MessageId::MuteMember, 2};
constexpr Refusal NoSuchSuccessor{MessageId::HandOverArmy, 2};

// Null unless he stands below the hero.
Comrade* findInferior(int id)
{
    // The result points into the list of comrades, so it holds until that list grows or loses an
    // entry. An unknown id gives null, and so does a post equal to the hero's.
    auto comrade = std::ranges::find(army().comrades, id, &Comrade::playerbaseid);
    return comrade != army().comrades.end() && comrade->position() < army().own().armyposition() ? &*comrade
                                                                                                 : nullptr;
}

void sendMembers(Connection& client, const std::string&)
{
    proto::getArmyMember::GetArmyMember reply;
    for (const Comrade& comrade : army().comrades) *reply.add_armymember() = comrade;
    Comrade& own = *reply.add_armymember();
    // The hero's entry is put together here, after the comrades. The copy brings the fields of
    // equal name; post, fight and contribution lie elsewhere and are set one by one.
    copyByName(hero().base, own);
    own.set_position(army().own().armyposition());
    own.set_fight(hero().base.playerattribute().fight());
    own.set_contribute(army().own().armycontribute());
    client.send(MessageId::ArmyMembers, reply);
}

void sendPlayers(Connection& client, int messageId, const std::vector<Comrade>& players)
{
    proto::getArmyApplyPlayer::GetArmyApplyPlayer reply;
    for (const Comrade& player : players)
    {
        auto& entry = *reply.add_armyapplyplayer();
        copyByName(player, entry);
        // The reply has the nickname under another field, name, so it is set by hand.
        entry.set_name(player.nickname());
    }
    client.send(messageId, reply);
}

void sendApplicants(Connection& client, const std::string&)
{
    sendPlayers(client, MessageId::ArmyApplicants, army().applicants);
}

void sendMuted(Connection& client, const std::string&)
{
    // Filters a copy, so the army keeps its comrades. Starting from the comrades and not from the
    // muted ids leaves out an id whose owner is no longer in the army.
    std::vector<Comrade> muted = army().comrades;
    std::erase_if(
        muted, [](const Comrade& comrade) { return !army().muted.contains(comrade.playerbaseid()); });
    sendPlayers(client, MessageId::MutedMembers, muted);
}

void decide(Connection& client, const std::string& body)
{
    int id = 0, refuses = 0, all = 0;
    readTyped(body, id, refuses, all);
    if (army().own().armyposition() == Soldier) return client.refuse(MayNotDecide);
    // A nonzero all means the whole list and makes the id irrelevant.
    auto isMeant = [=](const Comrade& applicant) { return all || applicant.playerbaseid() == id; };
    // The copying has to come before the erasure, which removes the same applicants whether they
    // are taken in or refused.
    if (!refuses) std::ranges::copy_if(army().applicants, std::back_inserter(army().comrades), isMeant);
    std::erase_if(army().applicants, isMeant);
    client.send(MessageId::AnswerApplicant, typed(id, refuses));
    sendArmy(client, MessageId::Army);
}

void expel(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    const Comrade* comrade = findInferior(id);
    if (!comrade) return client.refuse(MayNotExpel);
    // The event needs the nickname while comrade still points at its entry. After the erasure the
    // pointer would be stale.
    army().addEvent(Membership, "[" + comrade->nickname() + "#2] has been expelled.");
    std::erase_if(army().comrades, [=](const Comrade& one) { return one.playerbaseid() == id; });
    client.send(MessageId::ExpelMember, typed(id));
    sendArmy(client, MessageId::Army);
}

void appoint(Connection& client, const std::string& body)
{
    int id = 0, post = 0;
    readTyped(body, id, post);
    Comrade* comrade = findInferior(id);
    // Two limits apply: the comrade must stand below the hero now, and must still do so in the new
    // post.
    if (!comrade || post >= army().own().armyposition()) return client.refuse(MayNotAppoint);
    comrade->set_position(post);
    client.send(MessageId::AppointMember, typed(id, post));
}

void mute(Connection& client, const std::string& body)
{
    int id = 0, all = 0, mutes = 0;
    readTyped(body, id, all, mutes);
    // Acting on everyone asks for a post other than Soldier, acting on one comrade asks that he
    // stand below the hero. The number mutes counts in the second case alone.
    if (all ? army().own().armyposition() == Soldier : !findInferior(id)) return client.refuse(MayNotMute);
    if (all)
        army().muted.clear();
    else if (mutes)
        army().muted.insert(id);
    else
        army().muted.erase(id);
    client.send(MessageId::MuteMember, body);
}

void setRights(Connection& client, const std::string& body)
{
    int vice = 0, general = 0, soldier = 0;
    readTyped(body, vice, general, soldier);
    army().record.set_vicepower(vice);
    army().record.set_generalpower(general);
    army().record.set_memberpower(soldier);
    sendArmy(client, MessageId::ArmyPermissions);
}

void handOver(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    // The successor is given by nickname, not by id. Where two comrades share a nickname, the
    // first in the list is meant.
    auto successor = std::ranges::find(army().comrades, name, &Comrade::nickname);
    if (!army().isLed() || successor == army().comrades.end()) return client.refuse(NoSuchSuccessor);
    // Both posts change together, so the lead passes on and isn't doubled. The hero drops to
    // Soldier, whatever post the successor had.
    successor->set_position(Leader);
    army().own().set_armyposition(Soldier);
    client.send(MessageId::HandOverArmy);
    sendMembership(client);
}

void fillUp(std::vector<Comrade>& players, int count, int firstNumber)
{
    // Grows or shrinks the list to count. With 3 players, a count of 5 and a first number of 40,
    // the comrades 40 and 41 are added. With 5 players and a count of 3 the loop does nothing, and
    // resize drops the last two.
    for (int number = firstNumber; std::ssize(players) < count; ++number)
        players.push_back(makeComrade(number));
    players.resize(count);
}

// "army muted" N: so many of the comrades, from the last one on.
void stageMuted(Connection&, const Words& words)
{
    // Adds to the ids that are muted already. A number larger than the list takes the whole list.
    for (const Comrade& comrade : army().comrades | std::views::reverse | std::views::take(words.number(0)))
        army().muted.insert(comrade.playerbaseid());
}

const Answers answers{{MessageId::ArmyMembers, sendMembers}, {MessageId::ArmyApplicants, sendApplicants},
                      {MessageId::MutedMembers, sendMuted},  {MessageId::AnswerApplicant, decide},
                      {MessageId::ExpelMember, expel},       {MessageId::AppointMember, appoint},
                      {MessageId::MuteMember, mute},         {MessageId::ArmyPermissions, setRights},
                      {MessageId::HandOverArmy, handOver}};
// The number of members includes the hero, so 10 leaves 9 comrades. Starting at 40 and at 160
// keeps the numbers of the two groups apart for up to 120 added comrades.
const Stagings stagings{
    {"army muted", stageMuted},
    {"army members",
     [](Connection&, const Words& words) { fillUp(army().comrades, words.number(0, 1) - 1, 40); }},
    {"army applicants",
     [](Connection&, const Words& words) { fillUp(army().applicants, words.number(0), 160); }}};
}
