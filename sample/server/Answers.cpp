/*
 * Keeps one table from message number to its claims and its single answer, filled by the two
 * constructors and read by run. Claims are asked in the order they were registered, and the first
 * that says true ends the search; otherwise the answer runs.
 */
#include "sample/server/Answers.h"

#include "engine/base/Log.h"
#include "sample/server/Values.h"

#include <cstdlib>
#include <map>
#include <vector>

namespace
{
struct Message
{
    std::vector<Claims::Claim> claims;
    Answers::Answer answer;
};

std::map<int, Message>& messages()
{
    // Made on first use, so static objects in other source files can register in whatever order
    // they are built.
    static auto& all = *new std::map<int, Message>;
    return all;
}
}

Answers::Answers(std::initializer_list<std::pair<int, Answer>> answers)
{
    for (auto& [id, answer] : answers)
    {
        if (!std::exchange(messages()[id].answer, answer)) continue;
        logLine("sample server: message %d has two answers; one of them should be a claim", id);
        std::abort();
    }
}

Claims::Claims(std::initializer_list<std::pair<int, Claim>> claims)
{
    for (auto& [id, claim] : claims) messages()[id].claims.push_back(claim);
}

bool Answers::run(int id, Connection& client, const std::string& body)
{
    const Message& message = messages()[id];
    for (const Claims::Claim& claim : message.claims)
        if (claim(client, body)) return true;
    // Cleared here, so that a mismatch met in an earlier body or by a claim doesn't count against
    // this answer.
    hasMetOtherType = false;
    if (message.answer) message.answer(client, body);
    return message.answer && !hasMetOtherType;
}
