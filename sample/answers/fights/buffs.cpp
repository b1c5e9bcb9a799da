/*
 * Tells the client of a buff when an item that gives one is used or a staging asks for it, and
 * keeps no record of it here.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"
#include "sample/world/Tables.h"

// The buffs that items give.
namespace
{
using namespace sample;

void grant(Connection& client, int buffId, double milliseconds)   // with none it ends
{
    client.send(MessageId::BuffAdded, typed(buffId, milliseconds));
}

// The bag goes on to use the item up.
bool drink(Connection& client, const std::string& body)
{
    constexpr std::string_view GivesBuff = "addbuff,";
    int id;
    const Item* item = readTyped(body, id) ? findItem(id) : nullptr;
    const Row* row = item ? rowOfItem(item->itemid()) : nullptr;
    const std::string effect = row ? row->text("fuction") : "";
    // The number after the comma is the buff's key: "addbuff,12" looks for 12 in config/Buff, and
    // an unknown one grants nothing.
    if (!effect.starts_with(GivesBuff)) return false;
    if (const Row* buff = table("config/Buff").find(std::stoi(effect.substr(GivesBuff.size()))))
        grant(client, buff->number("id"), buff->number("buffTime"));
    return false;
}

void stageBuff(Connection& client, const Words& words)
{
    // The staging gives seconds, while the client is told milliseconds: 5 becomes 5000.
    grant(client, words.number(0), words.number(1) * 1000.0);
}

const Claims claims{{MessageId::UseItem, drink}};
const Stagings stagings{{"buff", stageBuff}};
}
