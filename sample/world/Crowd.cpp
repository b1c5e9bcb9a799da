/*
 * Fills the hero's town with made-up players and keeps them moving. gatherCrowd writes the first
 * ones into the message for the town; stirCrowd then takes the extra one away and starts stir,
 * which books itself again each second to make strollers walk and to replace the one who has been
 * there longest. The crowd holds just ids and places: comer works out the rest from a running
 * number, so that findStroller can describe somebody who has already left. stirCrowd needs
 * gatherCrowd to have run before it, since it takes the last of the crowd for the extra one.
 */
#include "sample/world/Crowd.h"

#include "net/MessageIds.h"
#include "proto/AddSceneProto.pb.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Towns.h"

#include <deque>
#include <random>

namespace sample
{
namespace
{
// An id less FirstId is the number that comer takes.
constexpr int FirstId = 1001;
constexpr char Player = 0, FacingLeft = 2, FacingRight = 6;
constexpr const char* Names[] = {"Ansgar", "Liesel", "Bao", "Ottilie", "Gunnar", "Mai", "Piers", "Svea"};
constexpr int NameCount = std::size(Names);

struct Stroller
{
    int id;
    Spot spot;
};

// Outlives the scene: gatherCrowd goes by it and doesn't reset it.
std::size_t wanted = 4;
std::deque<Stroller> crowd;   // who came first is first
// The next number to give out. It doesn't go down when somebody leaves the street, so ids aren't
// used twice in one town.
int comers = 0;
std::minstd_rand dice;

// They keep to the near side of the street, so that a straight walk never crosses a fountain.
Spot anywhere()
{
    // x lies from 160 to 2059, y from 35 to 70. The braces fix the order of the two rolls.
    return {160 + int(dice() % 1900), 35 + int(dice() % 36)};
}

// Depends on nothing but the number, so that the same player comes out whenever he is looked up.
OtherPlayer comer(int number)
{
    // Number 0 is Ansgar, 8 is Ansgar 2 and 16 is Ansgar 3, so that a name leads to one number.
    const std::string again = number < NameCount ? "" : ' ' + std::to_string(number / NameCount + 1);
    // Product first, then remainder: number 1 gives 29, number 4 gives 12 + 68 % 55 = 25. Levels
    // stay within 12 to 66.
    const int level = 12 + number * 17 % 55;
    return {
        .id = FirstId + number,
        .name = Names[number % NameCount] + again,
        .occupation = 1 + (number + 1) % 3,
        .sex = 1 + number % 2,
        .level = level,
        .vipLevel = number % 3 * 2,
        .fight = attributesAt(level).fight(),
        .online = true};
}

void describeComer(auto& player, Spot spot)
{
    const OtherPlayer who = comer(comers++);
    crowd.push_back({who.id, spot});
    player.set_playerbaseid(who.id);
    player.set_nickname(who.name);
    player.set_occupation(who.occupation);
    player.set_sex(who.sex);
    player.set_level(who.level);
    player.set_vip(who.vipLevel);
    player.set_fight(who.fight);
    for (int part : lookOf(player.occupation(), player.sex())) player.add_partlist(part);
    player.set_movex(spot.x);
    player.set_movey(spot.fromTop());
}

void come(Connection& client, Spot spot)
{
    proto::AddScene::AddScene message;
    describeComer(*message.mutable_sceneplayer(), spot);
    client.send(MessageId::AddPlayer, message);
}

void go(Connection& client)
{
    client.send(MessageId::RemovePlayer, typed(crowd.front().id));
    crowd.pop_front();
}

void walk(Connection& client, Stroller& stroller, Spot to, char facing)
{
    // Set as soon as he starts, so the next walk's facing is judged from where this one ends.
    stroller.spot = to;
    const int scene = sceneOn(hero().state<Whereabouts>().town);
    client.send(MessageId::Walk, typed(stroller.id, Player, short(to.x), short(to.fromTop()), facing, scene));
}

void stir(Connection& client, int second)
{
    constexpr int Rest = 8, Stay = 30;   // seconds
    // Each walks once in eight seconds, and neighbours at different times, since ids follow one
    // another and 3 has no factor in common with 8. Id 1001 walks when second is 5 (3003 + 5 = 376
    // * 8), id 1002 when it is 2.
    for (Stroller& stroller : crowd)
        if (wanted > 0 && (stroller.id * 3 + second) % Rest == 0)
        {
            const Spot to = anywhere();
            walk(client, stroller, to, to.x < stroller.spot.x ? FacingLeft : FacingRight);
        }
    // One goes and one comes, so the number stays the same. With nobody wanted this is skipped,
    // which leaves a passer-by in an empty town where he is.
    if (second % Stay == 0 && wanted > 0)
    {
        go(client);
        come(client, anywhere());
    }
    laterInScene(client, 1, [&client, second] { stir(client, second + 1); });
}

void stageCrowd(Connection& client, const Words& words)
{
    wanted = std::max(words.number(0), 0);
    // Outside a town the number is only noted, for the next gatherCrowd.
    if (!isInTown()) return;
    while (crowd.size() > wanted) go(client);
    while (crowd.size() < wanted) come(client, anywhere());
}

// "passer-by" X Y X Y FACING, in an empty town: somebody comes at the first place, walks to the second, and
// faces that way there.
void stagePasserBy(Connection& client, const Words& words)
{
    come(client, {words.number(0), words.number(1)});
    // The lambda holds a copy of the stroller, because the crowd may have changed by then; mutable
    // lets walk write the new place into that copy.
    laterInScene(
        client, 0.5, [&client, words, comer = crowd.back()]() mutable {   // once his figure is loaded
            walk(client, comer, {words.number(2), words.number(3)}, char(words.number(4, FacingRight)));
        });
}

const Stagings stagings{{"crowd", stageCrowd}, {"passer-by", stagePasserBy}};
}

void gatherCrowd(proto::InitScene::InitScene& town)
{
    crowd.clear();
    comers = 0;
    // The same seed for each town, so the same number of comers stand at the same places.
    dice.seed(7);
    while (crowd.size() < wanted) describeComer(*town.add_sceneplayerlist(), anywhere());
    // One more, whom stirCrowd removes while the client still loads the town.
    describeComer(*town.add_sceneplayerlist(), {700, 50});
}

std::optional<OtherPlayer> findStroller(int id)
{
    return id >= FirstId ? std::optional(comer(id - FirstId)) : std::nullopt;
}

std::optional<OtherPlayer> findStroller(const std::string& name)
{
    for (int number = 0; number < comers; ++number)
        if (comer(number).name == name) return comer(number);
    return std::nullopt;
}

void stirCrowd(Connection& client)
{
    // The number is given back too, so that the next comer gets it and a search by name doesn't
    // find one who was never really there.
    client.send(MessageId::RemovePlayer, typed(crowd.back().id));
    crowd.pop_back();
    --comers;
    // Counting from 1 keeps the first tick from replacing somebody at once, as 0 would.
    laterInScene(client, 2, [&client] { stir(client, 1); });
}
}
