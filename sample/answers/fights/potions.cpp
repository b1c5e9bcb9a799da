#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetItemCDList.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"
#include "sample/world/Tables.h"

// The potions of a battle, which are asked for by their kind and not as an item of the bag.
namespace
{
using namespace sample;

struct LastDrinks
{
    std::map<int, int64_t> byGroup;
};

void sendCooldowns(Connection& client)
{
    proto::getItemCDList::GetItemCDList list;
    for (const auto& [group, time] : hero().state<LastDrinks>().byGroup)
    {
        auto& cooldown = *list.add_itemcd();
        cooldown.set_cdgroup(group);
        cooldown.set_times(wallClockMilliseconds() - time);
    }
    client.send(MessageId::ItemCooldowns, list);
}

bool drink(Connection& client, const std::string& body)
{
    constexpr int NotThere = 1;
    // The client sends two values for a battle's potion, and three for any other use of an item.
    int kind, number, third;
    if (!readTyped(body, kind, number) || readTyped(body, kind, number, third)) return false;
    const Row* potion = rowOfItem(kind);
    const std::string effect = potion ? potion->text("fuction") : "";
    const bool heals = effect.starts_with("addhp,");
    if ((!heals && !effect.starts_with("addmp,")) || !takeItem(client, kind))
    {
        client.send(MessageId::UseItem, "", NotThere);
        return true;
    }

    const int amount = std::stoi(effect.substr(effect.find(',') + 1));
    client.send(heals ? MessageId::Hp : MessageId::Mp, typed(hero().id(), amount, 0));
    hero().state<LastDrinks>().byGroup[potion->number("cdGroup")] = wallClockMilliseconds();
    sendCooldowns(client);
    client.send(MessageId::UseItem);
    return true;
}

const Claims claims{{MessageId::UseItem, drink}};
}
