/*
 * Lets the hero raise his talismans, break them through to a higher quality and put one of them
 * out. The state is a map of talismans by id and the id of the one that is out. Requests change
 * that state, and describe turns a talisman into the message that the client gets. The bonus reads
 * the same message, so the figures shown and the figures counted agree.
 */
#include "net/MessageIds.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"

// Everybody has the first talisman. The veteran has five, and the first is out. Every fifth level wants a
// breakthrough to the next quality.
namespace
{
using namespace sample;

constexpr int LevelsInQuality = 5, SilverDust = 2050161, GoldDust = 2050162;
constexpr int Buffs[] = {7201, 7202, 7203, 7204};

struct Kind
{
    const char *name, *description;
};
constexpr Kind Kinds[] = {
    {"Moon charm", "Cool as a winter's night."}, {"Sun disc", "It never quite goes out."},
    {"Jade leaf", "From a tree of stone."},      {"Storm bell", "It rings before the thunder."},
    {"Ember heart", "A dragon's last breath."},
};

struct Talisman
{
    // Quality 2 ends at level 10, so a talisman {2, 10} must break through, while {4, 17} may
    // still grow to 20.
    bool needsBreakUp() const { return level >= quality * LevelsInQuality; }
    int silver() const { return 4000 * level; }
    int starStones() const { return 15 * level; }

    // The order matters: the braces above and below give the quality first, then the level.
    int quality, level;
};

struct Talismans
{
    explicit Talismans(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        byId.insert({{2, {2, 10}}, {3, {4, 17}}, {4, {7, 32}}, {5, {11, 51}}});
        out = 1;
    }

    std::map<int, Talisman> byId{{1, {1, 1}}};
    // The id of the talisman that is out, or 0 for none; ids begin at 1.
    int out = 0;
};

Talismans& owned()
{
    return hero().state<Talismans>();
}

proto::magicWeapon::MagicWeapon describe(int id)
{
    // Throws for an id the hero lacks, so callers pass one that is known to be in the map.
    const Talisman& talisman = owned().byId.at(id);
    // The kinds repeat after five: id 7 gives 6 % 5 = 1, the Sun disc.
    const int kind = (id - 1) % std::size(Kinds);
    proto::magicWeapon::MagicWeapon weapon;
    weapon.set_weaponid(id);
    weapon.set_playerbaseid(hero().id());
    weapon.set_quality(talisman.quality);
    weapon.set_level(talisman.level);
    weapon.set_isequip(id == owned().out);
    weapon.set_physicalattack(12 * talisman.level);
    weapon.set_magicattack(12 * talisman.level);
    weapon.set_physicaldefend(7 * talisman.level);
    weapon.set_magicdefend(7 * talisman.level);
    weapon.set_fatal(4 * talisman.level);
    weapon.set_tenacity(3 * talisman.level);

    auto& base = *weapon.mutable_weaponbaseinfo();
    base.set_name(Kinds[kind].name);
    base.set_descripe(Kinds[kind].description);
    base.set_icon(std::to_string(7001 + kind));
    base.set_star(kind + 1);
    // The first kind has one buff, the fourth and fifth have four. They ask for qualities 1, 4, 7
    // and 10.
    for (int i = 0; i < std::min<int>(kind + 1, std::size(Buffs)); ++i)
    {
        auto& buff = *base.add_buffs();
        buff.set_quality(1 + 3 * i);
        buff.set_buffid(Buffs[i]);
    }

    auto& cost = *weapon.mutable_costitem();
    // While a breakthrough is due, evolve refuses, and -1 stands in place of both prices.
    cost.set_silver(talisman.needsBreakUp() ? -1 : talisman.silver());
    cost.set_star(talisman.needsBreakUp() ? -1 : talisman.starStones());
    const std::string count = "#" + std::to_string(talisman.quality);
    // At quality 2 this reads "2050161#2,2050162#2", the same amounts that breakUp takes.
    cost.set_costitem(std::to_string(SilverDust) + count + "," + std::to_string(GoldDust) + count);
    return weapon;
}

void sendTalismans(Connection& client, const std::string&)
{
    proto::magicWeapon::PlayerMagicWeapon talismans;
    for (const auto& [id, talisman] : owned().byId) *talismans.add_weapons() = describe(id);
    client.send(MessageId::Talismans, talismans);
    countBonuses(client);
}

// These give the number of their refusal, or 0.
int evolve(Connection& client, Talisman& talisman)
{
    if (talisman.needsBreakUp()) return 2;
    // The star stones are checked before the silver is paid, so a hero short of either loses
    // nothing.
    if (amountOf(Currency::StarStones) < talisman.starStones()) return 4;
    if (!pay(client, Currency::Silver, talisman.silver())) return 3;
    pay(client, Currency::StarStones, talisman.starStones());
    ++talisman.level;
    return 0;
}

int breakUp(Connection& client, Talisman& talisman)
{
    if (!talisman.needsBreakUp()) return 2;
    // The scarcer dust decides. At quality 2, one silver and five gold dusts give 4; having none
    // of either one gives 3.
    if (const int fewest = std::min(countInBag(SilverDust), countInBag(GoldDust)); fewest < talisman.quality)
        return fewest ? 4 : 3;
    for (int dust : {SilverDust, GoldDust}) takeItem(client, dust, talisman.quality);
    ++talisman.quality;
    return 0;
}

template <MessageId::Id Id, auto Grow>
void grow(Connection& client, const std::string& body)
{
    int id = 0;
    // The id is looked up before operator[] is used, which would otherwise add an empty talisman
    // to the map.
    const int error = readTyped(body, id) && owned().byId.contains(id) ? Grow(client, owned().byId[id]) : 1;
    if (!error) client.send(MessageId::TalismanChanged, describe(id));
    client.send(Id, typed(id, 0), error);
    countBonuses(client);
}

void use(Connection& client, const std::string& body)
{
    int id = 0, action = 0;
    if (!readTyped(body, id, action) || !owned().byId.contains(id))
        return client.send(MessageId::UseTalisman, "", 1);
    // Action 0 puts this talisman out in place of the former one; another action leaves none out,
    // whichever id was named.
    owned().out = action == 0 ? id : 0;
    client.send(MessageId::UseTalisman, typed(id, action));
    countBonuses(client);
}

void stageMany(Connection& client, const Words& words)
{
    // Insert leaves the talismans he already has as they are. Id 12 gets quality 12 % 11 + 1 = 2.
    for (int id = 1; id <= words.number(0); ++id) owned().byId.insert({id, {id % 11 + 1, 3}});
    sendTalismans(client, "");
}

void stageFirst(Connection& client, const Words&)
{
    owned() = Talismans(hero());
    sendTalismans(client, "");
}

const Bonus bonus([](Bonus::Sum& sum) {
    if (!owned().out) return;
    const proto::magicWeapon::MagicWeapon talisman = describe(owned().out);
    sum.add(talisman);
    // The fourth talisman at quality 7 gives three of its four buffs; the last waits for quality
    // 10.
    for (const auto& buff : talisman.weaponbaseinfo().buffs())
        if (buff.quality() <= talisman.quality()) sum.addBuff(buff.buffid());
});
const Answers answers{
    {MessageId::Talismans, sendTalismans},
    {MessageId::EvolveTalisman, grow<MessageId::EvolveTalisman, evolve>},
    {MessageId::BreakTalisman, grow<MessageId::BreakTalisman, breakUp>},
    {MessageId::UseTalisman, use}};
const Stagings stagings{{"talismans", stageMany}, {"first talismans", stageFirst}};
}
