#pragma once

#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/world/Items.h"

// What the smith's answers share.
namespace sample
{
int itemNumber(int kind, const std::string& attribute);                     // in its row of the tables, or 0
std::vector<std::pair<int, int>> kindsAndCounts(const std::string& list);   // "id,count#id,count"

// What a piece is worth follows from its level, and from the type and the factor of each extra property.
void setStrongLevel(Item& piece, int level);
int valueOfExtra(const Item& piece, int type, int factor);
void addExtra(Item& piece, int type, int factor);
void makeWorthRolling(Item& piece);   // equipment that can be rolled anew has extra properties
void setJewel(proto::getplayeritem::PlayerEquipInlay& hole, const Item& piece, int jewel);   // 0 takes it out
void workedOn(Connection& client, Item& piece);   // binds it if it was waiting for that, and tells the client

void countWork(Connection& client, int goalType);   // for his quests and his assistant

// For an answer that gives its error, or 0, and has no more to say.
template <MessageId::Id Id, int (*Work)(Connection&, const std::string&)>
void answerWithError(Connection& client, const std::string& body)
{
    const int error = Work(client, body);
    client.send(Id, "", error);
}
}
