/*
 * Runs a set of timed mines kept in the hero's state: he may hold one, help at one and rob others.
 * Handlers reach the mines through mountain, which first settles those whose time is up, so a
 * request sees no finished mine of his. Occupying, speeding up, helping and inviting change a mine
 * and send a short answer. A robbery starts a fight instead; its kind of ore waits in robbedKind
 * until judge hears who lost.
 */
#include "net/MessageIds.h"
#include "proto/MineNMineProto.pb.h"
#include "proto/NMineListProto.pb.h"
#include "proto/NMineProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Fights.h"
#include "sample/world/Friends.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// Three pages of mines, which others hold, help at and rob.
namespace
{
using namespace sample;

constexpr int Period = 1800, HelpWait = 600, MinesOfAPage = 10, MostHelpers = 2, MostRobbers = 3,
              SecondsForOneGold = 120;
constexpr int RobberyScene = 837, AssistantsTask = 116;

// One mine with its holder. Helpers and robbers are player ids, the hero's own among them when he
// takes part.
struct Mine
{
    int id, kind, ownerId;
    Deadline end;
    std::vector<int> helpers{}, robbers{};
    bool broadcast = false;

    bool isHelpedBy(int player) const { return std::ranges::count(helpers, player) > 0; }
};

// The mines and the hero's allowances. Pointers from find, withId, own and helped lead into the
// vector, so they go stale when a mine is added or erased.
struct Mountain
{
    Mountain()
    {
        // The players are taken by position, up to 39, so there must be at least 40. Mine 6, with
        // i at 5, is of kind 1, ends after 1385 seconds, and has helpers 39 and 34 and robber 0.
        // The remainders by 3 and 4 keep within MostHelpers and MostRobbers.
        for (int i = 0; i < 24; ++i)
        {
            Mine& mine = mines.emplace_back(
                ++lastId, 1 + i * 3 % 5, otherPlayers()[10 + i].id, Deadline(900 + 97 * i));
            for (int helper = 0; helper < i % 3; ++helper)
                mine.helpers.push_back(otherPlayers()[34 + (i + helper) % 6].id);
            for (int robber = 0; robber < i % 4; ++robber) mine.robbers.push_back(otherPlayers()[robber].id);
        }
    }

    Mine* find(auto fits)
    {
        const auto found = std::ranges::find_if(mines, fits);
        return found == mines.end() ? nullptr : &*found;
    }
    Mine* withId(int id)
    {
        return find([=](const Mine& mine) { return mine.id == id; });
    }
    Mine* own()
    {
        return find([](const Mine& mine) { return mine.ownerId == hero().id(); });
    }
    Mine* helped()
    {
        return find([](const Mine& mine) { return mine.isHelpedBy(hero().id()); });
    }

    std::vector<Mine> mines;
    // lastId only grows, so an id is not used twice, even after its mine is gone.
    int lastId = 0, minesLeft = 3, robberiesLeft = 5;
    Deadline nextHelp;
    // Zero means that no reward is waiting. The kind is kept here so that judge need not find the
    // mine again.
    int robbedKind = 0;   // while he fights for it
};

const Row& section(const char* name)
{
    return *table("config/wajinkuang").child(name);
}

int yieldOf(int kind)
{
    const auto& levels = section("LevelReward").children;
    // Levels are taken as rising by one from the first row: if that is 10, a hero of level 12 uses
    // row 2. The clamp gives lower heroes the first row and higher ones the last.
    const int index = std::clamp<int>(hero().level() - levels[0].number("level"), 0, levels.size() - 1);
    // Kinds count from 1, the rows from 0. The reward is a percentage: money 1,000 and reward 150
    // yield 1,500. The division comes last, to lose as little as possible.
    return levels[index].number("money") * section("Ores").children[kind - 1].number("reward") / 100;
}

// When its time is up, the hero's mine is paid for and gone. The others dig on, without him.
Mountain& mountain(Connection& client)
{
    Mountain& all = hero().state<Mountain>();
    // Must come before the erasing below, which removes the mine that tells what to pay.
    if (const Mine* own = all.own(); own && own->end.secondsLeft() == 0)
        give(client, Currency::Silver, yieldOf(own->kind));
    for (Mine& mine : all.mines)
    {
        // His own mine is passed over, so that it keeps its zero and is erased. The others start a
        // new period.
        if (mine.end.secondsLeft() > 0 || mine.ownerId == hero().id()) continue;
        mine.end.setIn(Period);
        std::erase(mine.helpers, hero().id());
    }
    // This moves the mines behind the erased one, so a pointer taken before a call of mountain
    // must not be used after it.
    std::erase_if(all.mines, [](const Mine& mine) { return mine.end.secondsLeft() == 0; });
    return all;
}

Mine* mineOf(Connection& client, const std::string& body)
{
    // An id that cannot be read stays 0 and finds nothing, as ids start at 1.
    int id = 0;
    readTyped(body, id);
    return mountain(client).withId(id);
}

OtherPlayer playerOf(int id)
{
    const OtherPlayer* other = findPlayer(id);
    // Whoever is not among the other players is taken to be the hero.
    return other ? *other : heroAsPlayer();
}

void describePlayer(auto& message, int id)
{
    const OtherPlayer player = playerOf(id);
    message.set_playerbaseid(id);
    message.set_nickname(player.name);
    message.set_occupation(player.occupation);
    message.set_sex(player.sex);
}

// A template, since the messages for one mine and for the state share these setters but no type.
void describeMine(auto& message, const Mine& mine)
{
    message.set_id(mine.id);
    message.set_orelevel(mine.kind);
    message.set_leftts(mine.end.secondsLeft());
    message.set_playerbaseid(mine.ownerId);
    message.set_nickname(playerOf(mine.ownerId).name);
    message.set_level(playerOf(mine.ownerId).level);
    message.set_armyname(
        mine.ownerId == hero().id() ? hero().base.armyname() : armyOf(playerOf(mine.ownerId)));
    for (int helper : mine.helpers) describePlayer(*message.add_helpers(), helper);
}

void describeWorkplace(proto::mineNMine::NMine& message, const Mine& mine)
{
    describeMine(message, mine);
    // Adds the owner's occupation and sex, which describeMine leaves out.
    describePlayer(message, mine.ownerId);
    for (int robber : mine.robbers) describePlayer(*message.add_robbers(), robber);
    message.set_broadcast(mine.broadcast);
}

void sendState(Connection& client, const std::string& = "")
{
    Mountain& all = mountain(client);
    proto::mineNMine::Info state;
    state.set_lastminenum(all.minesLeft);
    state.set_lastrobnum(all.robberiesLeft);
    state.set_lasthelpts(all.nextHelp.secondsLeft());
    // Each part is set only if there is such a mine; otherwise the client finds the field absent.
    if (all.own()) describeWorkplace(*state.mutable_nmine(), *all.own());
    if (all.helped()) describeWorkplace(*state.mutable_helpnmine(), *all.helped());
    client.send(MessageId::MiningState, state);
}

// A page below 1 is that of his own mine, or else the first.
void sendPage(Connection& client, const std::string& body)
{
    Mountain& all = mountain(client);
    // Rounded up: 24 mines make (24 + 9) / 10 = 3 pages. No mines still make one page, which keeps
    // the clamp below valid.
    const int count = int(all.mines.size()), pages = std::max(1, (count + MinesOfAPage - 1) / MinesOfAPage);
    int page = 0;
    readTyped(body, page);
    // The difference of the pointers is the position in the list: 24 gives 24 / 10 + 1, page 3.
    if (page < 1 && all.own()) page = int(all.own() - all.mines.data()) / MinesOfAPage + 1;
    page = std::clamp(page, 1, pages);

    proto::nMineList::NMineList reply;
    reply.set_page(page);
    reply.set_total(pages);
    // The last page may be short: page 3 of 24 mines runs from 20 to 23.
    for (int i = (page - 1) * MinesOfAPage; i < std::min(count, page * MinesOfAPage); ++i)
    {
        auto& entry = *reply.add_nmine();
        entry.set_id(all.mines[i].id);
        entry.set_type(all.mines[i].kind);
        entry.set_playerbaseid(all.mines[i].ownerId);
        entry.set_nickname(playerOf(all.mines[i].ownerId).name);
    }
    client.send(MessageId::MiningPage, reply);
}

void sendMine(Connection& client, const std::string& body)
{
    const Mine* mine = mineOf(client, body);
    if (!mine) return client.refuse({MessageId::MineInfo, 1});
    proto::nMine::NMine reply;
    describeMine(reply, *mine);
    // Here the robbers go out as bare ids, not described as in describeWorkplace.
    for (int robber : mine->robbers) reply.add_robbers(robber);
    client.send(MessageId::MineInfo, reply);
}

void occupy(Connection& client, const std::string& body)
{
    Mountain& all = mountain(client);
    const auto& ores = section("Ores").children;
    int kind = 0;
    // The kind is used as an index right after, so it must lie within the ores.
    if (!readTyped(body, kind) || kind < 1 || kind > std::ssize(ores))
        return client.refuse({MessageId::OccupyMine, 1});
    if (all.minesLeft == 0) return client.refuse({MessageId::OccupyMine, 3});
    if (all.own()) return client.refuse({MessageId::OccupyMine, 4});
    // Payment is the last check. Nothing has changed before it, so a refusal leaves no trace.
    if (!payAnyGold(client, ores[kind - 1].number("price"), {MessageId::OccupyMine, 2})) return;
    --all.minesLeft;
    all.mines.emplace_back(++all.lastId, kind, hero().id(), Deadline(Period));
    client.send(MessageId::OccupyMine, "");
    countForAssistant(client, AssistantsTask);
}

void speedUp(Connection& client, const std::string& body)
{
    Mine* mine = mineOf(client, body);
    if (!mine) return client.refuse({MessageId::SpeedUpMining, 1});
    if (mine->ownerId != hero().id()) return client.refuse({MessageId::SpeedUpMining, 4});
    // One gold for each 120 seconds begun, and at least one: 1,800 seconds cost 16, 119 cost 1.
    if (!payAnyGold(client, mine->end.secondsLeft() / SecondsForOneGold + 1, {MessageId::SpeedUpMining, 2}))
        return;
    // The silver is not given here; mountain pays it at a later call, when it finds no time left.
    mine->end = {};
    client.send(MessageId::SpeedUpMining, "");
}

void help(Connection& client, const std::string& body)
{
    Mountain& all = mountain(client);
    Mine* mine = mineOf(client, body);
    if (!mine) return client.refuse({MessageId::HelpMining, 1});
    if (mine->helpers.size() >= MostHelpers) return client.refuse({MessageId::HelpMining, 4});
    // He helps at one mine at a time, and the wait below runs even if that mine ends sooner.
    if (all.helped()) return client.refuse({MessageId::HelpMining, 6});
    if (all.nextHelp.secondsLeft() > 0) return client.refuse({MessageId::HelpMining, 8});
    mine->helpers.push_back(hero().id());
    all.nextHelp.setIn(HelpWait);
    client.send(MessageId::HelpMining, "");
}

// Who is asked by name comes at once.
void invite(Connection& client, const std::string& body)
{
    int id = 0, guest = 0;
    Mine* mine = readTyped(body, id, guest) ? mountain(client).withId(id) : nullptr;
    if (!mine || mine->ownerId != hero().id()) return client.refuse({MessageId::InviteToMining, 1});
    // Guest 0 is a call to everybody. A named guest joins only if he is known, a place is free and
    // he does not help there yet; the answer is the same either way.
    if (guest == 0) mine->broadcast = true;
    if (findPlayer(guest) && mine->helpers.size() < MostHelpers && !mine->isHelpedBy(guest))
        mine->helpers.push_back(guest);
    client.send(MessageId::InviteToMining, "");
}

void sendIdleFriends(Connection& client, const std::string&)
{
    const Mine* own = mountain(client).own();
    std::string ids;
    // Without a mine of his own, every friend who is online counts as idle. The ids follow one
    // another with no count in front.
    for (const OtherPlayer& player : otherPlayers())
        if (isFriend(player.id) && player.online && !(own && own->isHelpedBy(player.id)))
            ids += typed(player.id);
    client.send(MessageId::MiningFriends, ids);
}

// The owner defends his mine with a tenth of his HP.
void rob(Connection& client, const std::string& body)
{
    constexpr int RobotId = -1;
    Mountain& all = mountain(client);
    Mine* mine = mineOf(client, body);
    if (all.robberiesLeft == 0) return client.refuse({MessageId::RobMine, 2});
    if (!mine) return client.refuse({MessageId::RobMine, 3});
    if (mine->ownerId == hero().id()) return client.refuse({MessageId::RobMine, 4});
    if (mine->robbers.size() >= MostRobbers) return client.refuse({MessageId::RobMine, 5});
    if (std::ranges::count(mine->robbers, hero().id())) return client.refuse({MessageId::RobMine, 6});
    // The attempt is counted before the fight, so a lost one uses it up too.
    --all.robberiesLeft;
    mine->robbers.push_back(hero().id());
    client.send(MessageId::RobMine, "");

    OtherPlayer owner = playerOf(mine->ownerId);
    // Changes only the copy for the fight; the mine keeps its owner's id. Judge needs no more than
    // an id that differs from the hero's.
    owner.id = RobotId;
    Fight fight{
        .type = Map::NewFight,
        .mapId = MapId::Arena,
        .sceneId = RobberyScene,
        .seconds = 180,
        .hero = heroAsFighter({400, 140})};
    fight.others = {asFighter(owner, {500, 140}, OtherCamp)};
    fight.others[0].set_hp(fight.others[0].hp() / 10);
    // Set before the fight starts, because judge finds no reward at zero.
    all.robbedKind = mine->kind;
    startFight(client, fight);
}

// The client says who lies dead, perhaps more than once.
bool judge(Connection& client, const std::string& body)
{
    constexpr Refusal NoArenaReward{MessageId::ArenaReward, 1};
    // Any other fight is left alone: false passes the message on.
    if (!currentFight() || currentFight()->sceneId != RobberyScene) return false;
    client.refuse(NoArenaReward);   // which ends his wait for one
    // Taking the kind resets it, so a second report of the same death pays nothing and ends below.
    const int kind = std::exchange(mountain(client).robbedKind, 0);
    int loser = 0;
    if (!kind || !readTyped(body, loser)) return true;
    // The loot is a tenth of the mine's yield at the hero's own level: 150 of 1,500.
    if (loser != hero().id()) give(client, Currency::Silver, yieldOf(kind) / 10);
    client.send(MessageId::MineRobbed, typed(int(loser != hero().id())));
    return true;
}

const Answers answers{
    {MessageId::MiningState, sendState},
    {MessageId::MiningPage, sendPage},
    {MessageId::MineInfo, sendMine},
    {MessageId::OccupyMine, occupy},
    {MessageId::SpeedUpMining, speedUp},
    {MessageId::HelpMining, help},
    {MessageId::InviteToMining, invite},
    {MessageId::RobMine, rob},
    {MessageId::MiningFriends, sendIdleFriends}};
const Claims claims{{MessageId::ArenaReward, judge}};
const Stagings stagings{{"mines left", [](Connection& client, const Words& words) {
                             mountain(client).minesLeft = words.number(0);
                         }}};
}
