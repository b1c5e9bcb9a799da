/*
 * Supplies the other players of the world, the attributes and models that go with a level or
 * class, and the dice. The players are made once from the table of names and formulas on the
 * index, so they are the same in each run. Heroes draw on the same attributesAt and lookOf.
 */
#include "sample/world/Players.h"

#include <random>

namespace sample
{
namespace
{
std::mt19937 dice;

// Men and women in turn.
constexpr const char* Names[] = {
    "Borin",  "Selene", "Garrick", "Isolde", "Thanh",  "Mirabel Rowntree", "Oswin", "Yen",     "Dagfinn",
    "Rowena", "Cedric", "Thalia",  "Khoa",   "Brynja", "Edmund",           "Noor",  "Fenwick", "Hanh",
    "Ragnar", "Elowen", "Tobias",  "Sigrid", "Minh",   "Odette",           "Ulric", "Petra",   "Jorund",
    "Kaida",  "Leoric", "Wren",    "Hakon",  "Trinh",  "Corvin",           "Maren", "Duc",     "Astrid",
    "Emrys",  "Zora",   "Quentin", "Ylva"};

std::vector<OtherPlayer> makePlayers()
{
    std::vector<OtherPlayer> players;
    for (int i = 0; i < int(std::size(Names)); ++i)
    {
        // Drops by 1 and 2 in turn: 72, 71, 69, 68, down to 14 for the last name.
        const int level = 72 - i * 3 / 2;
        players.push_back(
            {.id = 101 + i,
             .name = Names[i],
             .occupation = 1 + (i + i / 6) % 3,   // or every army would be of one class
             .sex = 1 + i % 2,
             .level = level,
             .vipLevel = std::max(0, 8 - i / 3 - i % 2),
             .fight = attributesAt(level).fight() + i * 37 % 11 * 150,
             .online = i % 4 != 3});
    }
    return players;
}

const OtherPlayer* find(const auto& value, auto member)
{
    const auto found = std::ranges::find(otherPlayers(), value, member);
    // The address stays good, since the list isn't changed after it is made.
    return found == otherPlayers().end() ? nullptr : &*found;
}
}

const std::vector<OtherPlayer>& otherPlayers()
{
    static const auto& players = *new std::vector(makePlayers());
    return players;
}

const OtherPlayer* findPlayer(int id)
{
    return find(id, &OtherPlayer::id);
}

const OtherPlayer* findPlayer(const std::string& name)
{
    return find(name, &OtherPlayer::name);
}

std::array<int, 2> lookOf(int occupation, int sex)
{
    // Class 1 and sex 2 give 21204 for the body and 21205 for the weapon.
    const int body = 20004 + occupation * 1000 + sex * 100;
    return {body, body + 1};
}

proto::playerbase::PlayerAttribute attributesAt(int level)
{
    proto::playerbase::PlayerAttribute values;
    values.set_strength(12 + 4 * level);
    values.set_body(values.strength());
    values.set_clever(values.strength());
    values.set_sharp(values.strength());
    values.set_hp(900 + 100 * level);
    values.set_maxhp(values.hp());
    values.set_mp(280 + 20 * level);
    values.set_maxmp(values.mp());
    values.set_physicalattack(50 + 10 * level);
    values.set_magicattack(50 + 10 * level);
    values.set_physicaldefend(15 + 5 * level);
    values.set_magicdefend(15 + 5 * level);
    values.set_critical(4 * level);
    values.set_tenacity(3 * level);
    values.set_penetrate(2 * level);
    values.set_stem(2 * level);
    values.set_hit(20 + 5 * level);
    values.set_avoid(2 * level);
    values.set_fight(300 + 200 * level);
    // What it takes to leave this level, not the sum of all levels so far.
    values.set_levelexp(100 * level * level + 100);
    return values;
}

int roll(int lowest, int highest)
{
    // For 1 to 6 the remainder is 0 to 5. The highest must not be below the lowest: one less would
    // make the divisor 0.
    return lowest + int(dice() % unsigned(highest - lowest + 1));
}

void rollAnew()
{
    // Back to the default seed, so the same calls of roll give the same numbers again.
    dice.seed();
}
}
