#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <random>
#include <string>
#include <vector>

class Connection;

// What a tour can have the server do wrong.
class Mischief
{
public:
    void refuseNext(int id, int error) { m_next[id] = error; }   // the next request of that message
    void ignoreNext(int id) { m_next[id] = 0; }
    void slowDown(int milliseconds, int id);   // the answers to that message, or to all if it is 0
    // From now on one reply in five is late, doubled, refused, cut short or full of extreme values; seed 0:
    // none.
    void spoilReplies(unsigned seed);
    // Nothing passes for so long, in either direction, and then everything at once.
    void stall(int milliseconds);
    void stallAgainAndAgain(unsigned seed);   // 0: no more

    bool isStalled();
    bool holds(Connection& client, const std::string& bytes);   // true: they go out after the stall
    void release();   // sends what it has held, once the stall is over
    int delayOf(int id) const;
    bool takesRequest(Connection& client, int id);                          // true: it gets no answer
    bool takesReply(Connection& client, int id, const std::string& body);   // true: it has gone out, somehow

private:
    std::string withExtremes(const std::string& body);
    bool spoilTyped(std::string& body);
    bool spoilMessage(std::string& body);
    int64_t extremeOr(int64_t value);

    std::map<int, int> m_next;     // errors by message
    std::map<int, int> m_delays;   // by message; 0: of all
    bool m_spoilsReplies = false;
    std::mt19937 m_dice;
    int64_t m_stallsFrom = 0, m_stallsUntil = 0;   // milliseconds of the world's time
    std::optional<std::mt19937> m_stallDice;       // for the next stall
    std::vector<std::pair<Connection*, std::string>> m_held;
};
