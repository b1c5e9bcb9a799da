#pragma once

#include <map>
#include <random>
#include <string>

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
    void mix(unsigned seed);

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
    bool m_mixes = false;
    std::mt19937 m_dice;
};
