/*
 * Lists, creates, renames and deletes the heroes of an account and offers names for new ones.
 * Creating and renaming put a name through the same two tests as checkName, since an earlier check
 * reserves nothing. A new hero enters the game at once, while asking for the list leaves it.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"

#include <algorithm>

namespace
{
using namespace sample;

constexpr Refusal CreateTaken{MessageId::CreateRole, 1}, CreateForbidden{MessageId::CreateRole, 2},
    TooManyHeroes{MessageId::CreateRole, 4};
constexpr Refusal UnknownHero{MessageId::DeleteRole, 1}, LeadsArmy{MessageId::DeleteRole, 2};
constexpr Refusal NoDeed{MessageId::RenameRole, 1}, RenameForbidden{MessageId::RenameRole, 2},
    RenameTaken{MessageId::RenameRole, 3};
constexpr Refusal NameTaken{MessageId::SetNickname, 1}, NameForbidden{MessageId::SetNickname, 2};

constexpr std::size_t MostHeroes = 3;
constexpr int DeedOfAName = 2050167;
constexpr int Offered = 3;              // names at a time
constexpr const char* Names[2][9] = {   // of men and of women
    {"Baldwin", "Corvin", "Dunstan", "Evander", "Fenwick", "Godric", "Hadrian", "Ivor", "Jorund"},
    {"Annika", "Brenna", "Cerys", "Delphine", "Eowen", "Fiora", "Gwyneth", "Hestia", "Isaura"}};

// Looks among the other players and the account's own heroes, so a hero's present name counts as
// taken as well.
bool isTaken(const std::string& name)
{
    auto hasIt = [&](const Hero& hero) { return hero.base.nickname() == name; };
    return findPlayer(name) || std::ranges::any_of(account().heroes, hasIt);
}

bool isForbidden(const std::string& name)   // nobody may pass for a game master
{
    // The prefix alone decides, so GMax is refused too.
    return name.empty() || name.starts_with("GM");
}

void listHeroes(Connection& client, const std::string&)
{
    client.leaveGame();
    sendHeroes(client, MessageId::RoleList);
}

void offerNames(Connection& client, const std::string& body)
{
    // Shared by both lists and kept between requests: the first gets names 0 to 2, the next 3 to
    // 5, and after 8 it starts over. Three in a row out of nine are always different.
    static std::size_t next = 0;
    int sex = 0;
    readTyped(body, sex);
    // Only 2 picks the women; any other value, or none, picks the men.
    const auto& names = Names[sex == 2];
    std::string reply = typed(Offered);
    for (int i = 0; i < Offered; ++i) reply += typed(std::string(names[next++ % std::size(names)]));
    client.send(MessageId::RandomNames, reply);
}

void checkName(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    if (isForbidden(name)) return client.refuse(NameForbidden);
    if (isTaken(name)) return client.refuse(NameTaken);
    client.send(MessageId::SetNickname, typed(name));
}

void createHero(Connection& client, const std::string& body)
{
    char kind;
    std::string user, name;
    int sex, occupation;
    // The kind and user are read just to reach the name behind them.
    if (!readTyped(body, kind, user, name, sex, occupation) || isForbidden(name))
        return client.refuse(CreateForbidden);
    if (isTaken(name)) return client.refuse(CreateTaken);
    if (account().heroes.size() >= MostHeroes) return client.refuse(TooManyHeroes);
    enterGame(client, account().create(name, occupation, sex), MessageId::CreateRole);
}

void deleteHero(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    Hero* deleted = account().find(id);
    if (!deleted) return client.refuse(UnknownHero);
    // An army must not lose its leader, so this is asked while the hero still exists.
    if (deleted->state<OwnArmy>().isLed()) return client.refuse(LeadsArmy);
    // Compares with the copied id, because the hero behind the pointer is destroyed on the way.
    account().heroes.remove_if([id](const Hero& hero) { return hero.id() == id; });
    client.send(MessageId::DeleteRole, typed(id));
}

void renameHero(Connection& client, const std::string& body)
{
    std::string name;
    int itemId = 0;
    readTyped(body, name, itemId);
    Item* deed = findItem(itemId);
    if (!deed || deed->itemid() != DeedOfAName) return client.refuse(NoDeed);
    if (isForbidden(name)) return client.refuse(RenameForbidden);
    // Keeping his own name is let through, though isTaken would find the hero himself.
    if (name != hero().base.nickname() && isTaken(name)) return client.refuse(RenameTaken);
    hero().base.set_nickname(name);
    // The deed is used up only after every check has passed, so a refused name costs nothing.
    takeFrom(client, *deed, 1);
    client.send(MessageId::RenameRole, typed(name));
}

const Answers answers{{MessageId::RoleList, listHeroes},   {MessageId::RandomNames, offerNames},
                      {MessageId::SetNickname, checkName}, {MessageId::CreateRole, createHero},
                      {MessageId::DeleteRole, deleteHero}, {MessageId::RenameRole, renameHero}};
}
