#include "sample/server/Answers.h"

#include <unordered_map>

#include "engine/base/Log.h"

static std::unordered_map<int, Answers::Answer>& all()
{
    static std::unordered_map<int, Answers::Answer> answers;
    return answers;
}

Answers::Answers(std::initializer_list<std::pair<int, Answer>> answers)
{
    for (auto& [id, answer] : answers) all()[id] = answer;
}

void Answers::run(int id, Connection& client, const std::string& body)
{
    auto found = all().find(id);
    if (found != all().end())
        found->second(client, body);
    else
        logLine("sample server: no answer to message %d of %zu bytes", id, body.size());
}
