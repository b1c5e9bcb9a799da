#include "sample/world/Growth.h"

#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"

namespace sample
{
namespace
{
void addTo(const std::string& attribute, int amount)
{
    auto& record = *hero().base.mutable_playerattribute();
    const auto* field = record.GetDescriptor()->FindFieldByName(attribute);
    const auto& access = *record.GetReflection();
    if (field) access.SetInt32(&record, field, std::max(0, access.GetInt32(record, field) + amount));
}

void countEquipment(const Item* item, int sign)
{
    if (!item) return;
    const auto& values = item->playerequipprop();
    for (const char* name : {"physicalAttack", "magicAttack", "physicalDefend", "magicDefend", "hp", "mp"})
        raise(
            name,
            sign * values.GetReflection()->GetInt32(values, values.GetDescriptor()->FindFieldByName(name)));
}

// The bag moves the item afterwards.
template <bool PutsOn>
bool changeEquipment(Connection& client, const std::string& body)
{
    int id;
    const Item* item = readTyped(body, id) ? findItem(id) : nullptr;
    if (!item || (!PutsOn && !freeCell(Bag))) return false;
    countEquipment(itemAt(Worn, item->subclass()), -1);
    if (PutsOn) countEquipment(item, 1);
    sendAttributes(client);
    return false;
}

const Claims claims{{MessageId::Equip, changeEquipment<true>}, {MessageId::Unequip, changeEquipment<false>}};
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
}
