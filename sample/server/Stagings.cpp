/*
 * Keeps the stagings by their word and runs them for a tour. Constructors fill the table; run
 * looks a word up and calls its staging at once or, if it needs a hero and none is in the game,
 * puts it in a queue that runWaiting empties for the next client.
 */
#include "sample/server/Stagings.h"

#include "engine/base/Log.h"
#include "sample/server/Connection.h"

#include <cstdlib>
#include <map>

namespace
{
std::map<std::string, Stagings::Staging>& offered()
{
    static auto& all = *new std::map<std::string, Stagings::Staging>;
    return all;
}

std::vector<std::pair<Stagings::ForHero, Words>> waiting;
}

int Words::number(std::size_t place, int otherwise) const
{
    // The default is for a missing word; one that isn't a number gives 0.
    return place < all.size() ? std::atoi(all[place].c_str()) : otherwise;
}

std::string Words::text(std::size_t place, const std::string& otherwise) const
{
    return place < all.size() ? all[place] : otherwise;
}

Stagings::Stagings(std::initializer_list<Staging> stagings)
{
    for (const Staging& staging : stagings)
    {
        // emplace leaves an existing entry alone and reports false, which reveals the duplicate.
        if (offered().emplace(staging.word, staging).second) continue;
        logLine("sample server: two features stage \"%s\"", staging.word.c_str());
        std::abort();
    }
}

bool Stagings::run(const std::string& word, Connection* client, const Words& words)
{
    const auto found = offered().find(word);
    if (found == offered().end()) return false;
    const Staging& staging = found->second;
    if (staging.forWorld)
        staging.forWorld(words);
    else if (client && client->inGame)
        staging.forHero(*client, words);
    else
        waiting.emplace_back(staging.forHero, words);
    return true;
}

void Stagings::runWaiting(Connection& client)
{
    client.muted = true;
    // Emptied before the calls, so each staging runs for one client, in the order the tour asked.
    for (auto& [staging, words] : std::exchange(waiting, {})) staging(client, words);
    client.muted = false;
}
