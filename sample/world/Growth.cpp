#include "sample/world/Growth.h"

#include "game/tables/PropertyNames.h"
#include "sample/world/Items.h"
#include "sample/world/Tables.h"

#include <google/protobuf/message.h>

namespace sample
{
namespace
{
using Attributes = proto::playerbase::PlayerAttribute;

const auto* fieldOf(const std::string& attribute)   // null for an unknown one
{
    return Attributes::descriptor()->FindFieldByName(attribute == "fatal" ? "critical" : attribute);
}

void addTo(const std::string& attribute, int amount)
{
    Attributes& record = *hero().base.mutable_playerattribute();
    const auto& access = *record.GetReflection();
    if (const auto* field = fieldOf(attribute))
        access.SetInt32(&record, field, std::max(0, access.GetInt32(record, field) + amount));
}

auto& bonuses()
{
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

const OnEnter begin(OnEnter::Record, [](Connection&) { hero().state<Counted>(); });

// "physicalAttack(6);physicalDefend(4)": the second is for armour.
void addJewel(Bonus::Sum& sum, int kind, bool isOnArmour)
{
    const Row* jewel = rowOfItem(kind);
    std::string effect = jewel ? jewel->text("fuction") : "";
    if (isOnArmour) effect.erase(0, effect.find(';') + 1);
    if (const std::size_t open = effect.find('('); open != effect.npos)
        sum[effect.substr(0, open)] += std::stoi(effect.substr(open + 1));
}

const Bonus equipment([](Bonus::Sum& sum) {
    constexpr int Clothes = 2, Shoes = 7;
    for (const auto& [id, item] : hero().items)
    {
        if (item.itemplace() != Worn) continue;
        const auto& values = item.playerequipprop();
        sum.add(values);
        for (const auto& extra : values.vicepropertylist())
            sum[std::string(PropertyNames[extra.propertytype() - 1])] += extra.propertyvalue();
        for (const auto& hole : values.inlaypropertylist())
            addJewel(sum, hole.inlayid(), item.subclass() >= Clothes && item.subclass() <= Shoes);
    }
});
}

int worthOf(const std::string& attribute, int amount)
{
    return attribute == "hp" || attribute == "mp" ? amount / 2 : 4 * amount;
}

void raise(const std::string& attribute, int amount)
{
    addTo(attribute, amount);
    if (attribute == "hp") addTo("maxHp", amount);
    if (attribute == "mp") addTo("maxMp", amount);
    addTo("fight", worthOf(attribute, amount));
}

Bonus::Bonus(std::function<void(Sum&)> add)
{
    bonuses().push_back(std::move(add));
}

void Bonus::Sum::add(const google::protobuf::Message& record)
{
    std::vector<const google::protobuf::FieldDescriptor*> fields;
    record.GetReflection()->ListFields(record, &fields);
    for (const auto* field : fields)
        if (fieldOf(field->name())) (*this)[field->name()] += record.GetReflection()->GetInt32(record, field);
}

void countBonuses(Connection& client)
{
    Bonus::Sum& before = hero().state<Counted>().sum;
    Bonus::Sum now = Counted().sum;
    if (now == before) return;
    for (const auto& [attribute, amount] : before) now.try_emplace(attribute);
    for (const auto& [attribute, amount] : now) raise(attribute, amount - before[attribute]);
    before = now;
    sendAttributes(client);
}
}
