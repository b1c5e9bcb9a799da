/*
 * Lets a tour drive the server by questions and answers made of words, one answer to each
 * question. A step sets the world's clock and has the server act; stage runs a staging; the other
 * verbs look up or forget the requests noted so far. These notes come from the two callbacks that
 * the constructor puts into the server, so it has to be built before clients come.
 */
#include "sample/server/TourLine.h"

#include "app/tour/WordLine.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "sample/server/GameServer.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"

#include <chrono>
#include <sstream>

namespace
{
std::atomic<int64_t> tourTime;

timeval tourClock()
{
    // 1234 milliseconds become 1 second and 234000 microseconds.
    return {tourTime / 1000, tourTime % 1000 * 1000};
}

std::string wordOf(const TypedValue& value)
{
    std::ostringstream word;
    // The default of six digits would turn 1234567.5 into 1.23457e+06.
    word.precision(15);
    // A stream would print a char as a letter, not as its number.
    if (const char* byte = std::get_if<char>(&value))
        word << int(*byte);
    else
        std::visit([&](const auto& other) { word << other; }, value);
    return word.str();
}
}

TourLine::TourLine(GameServer& server) : m_server(server)
{
    server.onRequest = [this](int id, const std::string& body) {
        ++m_requests[id].count;
        m_requests[id].lastBody = body;
    };
    server.onUnknown = [this](int id) { m_unknown.push_back(std::to_string(id)); };
}

void TourLine::serve(int socket)
{
    WordLine line(socket);
    while (const auto question = line.read()) line.write(answer(*question));
}

TourLine::Line TourLine::answer(const Line& question)
{
    const std::string& verb = question.at(0);
    // Both at and stoll throw, on a missing word and on one that isn't a number.
    auto number = [&](int place) { return std::stoll(question.at(place)); };
    if (verb == "step") return step(number(1), number(2), number(3));
    if (verb == "stage") return stage(number(1), {question.begin() + 2, question.end()});
    if (verb == "sent") return lastRequest(number(1));
    // This keeps the last bodies and sets just the counts to zero, while the branch below forgets
    // one message altogether.
    if (verb == "touch")
        for (auto& [id, requests] : m_requests) requests.count = 0;
    else
        m_requests.erase(number(1));
    return {};
}

TourLine::Line TourLine::step(int64_t milliseconds, int port, uint64_t bytes)
{
    Connection* client = nullptr;
    m_server.withClient(port, [&](Connection* found) { client = found; });
    // Waits until so many bytes of requests have been handed over, or they would miss this step.
    // It does so outside withClient, since the reader needs the server's lock to queue them.
    while (client && client->isOpen() && client->getBytesRead() < bytes)
        std::this_thread::sleep_for(std::chrono::microseconds(50));
    // Set before the clock is installed and the step runs, so timers and stalls are judged by the
    // new time.
    tourTime = milliseconds;
    setWallClock(tourClock);
    m_server.step();

    // First the bytes sent so far, then 0 for a closed connection or 1 otherwise, also when there
    // is no client. The messages that nobody knew follow, each reported once.
    Line state{std::to_string(client ? client->getBytesSent() : 0), client && !client->isOpen() ? "0" : "1"};
    for (const std::string& id : std::exchange(m_unknown, {})) state.push_back(id);
    return state;
}

TourLine::Line TourLine::stage(int port, const Line& words)
{
    bool known = false;
    m_server.withClient(port, [&](Connection* client) {
        try
        {
            // The first word picks the staging and the rest are its words. An exception leaves
            // known false, so the tour hears 0 and the server goes on.
            known = Stagings::run(words.at(0), client, {{words.begin() + 1, words.end()}});
        } catch (const std::exception& mistake)   // a number that the staging can't do with
        {
            logLine("sample server: %s", mistake.what());
        }
    });
    return {known ? "1" : "0"};
}

TourLine::Line TourLine::lastRequest(int id)
{
    const auto requests = m_requests.find(id);
    // An empty line means that no such request is noted; after a touch the count is 0 but the last
    // body's values still follow.
    if (requests == m_requests.end()) return {};
    Line words{std::to_string(requests->second.count)};
    // A body that isn't made of typed values adds no words, so the count stands alone.
    for (const TypedValue& value : typedValues(requests->second.lastBody).value_or(std::vector<TypedValue>{}))
        words.push_back(wordOf(value));
    return words;
}
