#pragma once

#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/world/Items.h"

// What the smith's answers share.
namespace sample
{
int itemNumber(int kind, const std::string& attribute);                     // in its row of the tables, or 0
std::vector<std::pair<int, int>> kindsAndCounts(const std::string& list);   // "id,count#id,count"

void setStrongLevel(Item& piece, int level);      // with the values that go with it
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
