/*
 * Keeps the hero's attributes in step with what his features add. Each Bonus registers a function
 * when it is constructed; count runs them all into a new sum, compares it with the one kept in the
 * hero's state and puts only the difference into his record. This happens when he enters, at a new
 * level and whenever a feature calls countBonuses, which also tells the client if anything has
 * changed.
 */
#include "sample/world/Growth.h"

#include "common/text/ToFloat.h"
#include "game/tables/PropertyNames.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"
#include "sample/world/Tables.h"

#include <google/protobuf/message.h>

#include <regex>

namespace sample
{
namespace
{
using google::protobuf::Message;

// Null when the record lacks it. Some call "fatal" otherwise.
const auto* fieldOf(const Message& record, int attribute)
{
    const std::string name = nameOfAttribute(attribute);
    const auto& fields = *record.GetDescriptor();
    const auto* field = fields.FindFieldByName(name);
    return field || name != "fatal" ? field : fields.FindFieldByName("critical");
}

Gain gainIn(const Message& record)
{
    Gain gain;
    for (int attribute = 1; attribute <= int(std::size(PropertyNames)); ++attribute)
        if (const auto* field = fieldOf(record, attribute))
            gain[attribute] = record.GetReflection()->GetInt32(record, field);
    return gain;
}

auto& bonuses()
{
    // Made on first use, so a Bonus in any source file can register during static initialisation,
    // whatever the order. It is never destroyed, so nothing can outlive it.
    static auto& all = *new std::vector<std::function<void(Bonus::Sum&)>>;
    return all;
}

struct Counted   // hero().state<Counted>()
{
    Counted()
    {
        for (auto& add : bonuses()) add(sum);
    }

    Bonus::Sum sum;
};

bool count()   // whether anything has changed
{
    Bonus::Sum& before = hero().state<Counted>().sum;
    Bonus::Sum now = Counted().sum;
    if (now == before) return false;

    auto& record = *hero().base.mutable_playerattribute();
    // Only the difference is added because the record already contains the old sum: 120 with 20
    // before and 35 now becomes 135. gainIn returns a copy, so writing to the record doesn't
    // disturb the loop.
    for (const auto& [attribute, value] : gainIn(record))
        record.GetReflection()->SetInt32(
            &record, fieldOf(record, attribute), value + now.gain[attribute] - before.gain[attribute]);
    // Follows the loop because that has just changed HP and MP, and the maximum is to match them.
    record.set_maxhp(record.hp());
    record.set_maxmp(record.mp());
    record.set_fight(record.fight() + now.worth - before.worth);
    // Without this the same difference would be added again at the next count.
    before = now;
    return true;
}

const OnEnter begin(OnEnter::Record, [](Connection&) { count(); });
const OnNewLevel grow([](Connection& client, int) { countBonuses(client); });   // with what goes by the level

const Bonus equipment([](Bonus::Sum& sum) {
    for (const auto& [id, item] : hero().items)
    {
        if (item.itemplace() != Worn) continue;
        const auto& values = item.playerequipprop();
        // Base values, extras and jewels are gathered first and added as one thing, so the worth
        // is rounded down once: 1.6 and 1.6 make 3, where separately they would make 2.
        Gain piece = gainIn(values);
        for (const auto& extra : values.vicepropertylist())
            piece[extra.propertytype()] += extra.propertyvalue();
        for (const auto& hole : values.inlaypropertylist())
            piece[hole.propertytype()] += hole.propertyvalue();
        sum.add(piece);
    }
});
}

std::string nameOfAttribute(int attribute)
{
    // Attributes are numbered from 1, so 0 must not get here.
    return std::string(PropertyNames[attribute - 1]);
}

int attributeCalled(const std::string& name)
{
    // An unknown name gives the number after the last attribute, not 0.
    return int(std::ranges::find(PropertyNames, name) - PropertyNames) + 1;
}

int worthOf(const Gain& gain)
{
    float sum = 0;
    for (auto [attribute, amount] : gain)
        if (amount > 0)
            sum +=
                float(amount) * ToFloat(table("config/sword").child(nameOfAttribute(attribute))->text("num"));
    return int(sum);
}

Bonus::Bonus(std::function<void(Sum&)> add)
{
    bonuses().push_back(std::move(add));
}

void Bonus::Sum::add(const Gain& thing)
{
    for (auto [attribute, amount] : thing) gain[attribute] += amount;
    worth += worthOf(thing);
}

void Bonus::Sum::add(const Message& thing)
{
    add(gainIn(thing));
}

void Bonus::Sum::addBuff(int id)
{
    constexpr int ByPercent = 15;
    static const std::regex effect(
        "'type':(\\d+),'param':\\{'changeAttribute':(\\d+),'changeValue':(\\d+)\\}");
    const Row* buff = table("config/Buff").find(id);
    const std::string effects = buff ? buff->text("buffDate") : "";
    // Percentages are taken of the level's plain attributes, not of the hero's present ones, so
    // bonuses don't build on each other.
    Gain gain, ofLevel = gainIn(attributesAt(hero().level()));
    for (std::sregex_iterator found(effects.begin(), effects.end(), effect), end; found != end; ++found)
    {
        const int type = std::stoi((*found)[1]), attribute = std::stoi((*found)[2]);
        const int value = std::stoi((*found)[3]);
        // With 250 at his level, a value of 10 adds 25 by percent and otherwise 10. A buff without
        // a row has no effects to match and adds nothing.
        gain[attribute] += type == ByPercent ? ofLevel[attribute] * value / 100 : value;
    }
    add(gain);
}

void countBonuses(Connection& client)
{
    if (count()) sendAttributes(client);
}
}
