#pragma once

#include <map>
#include <string>
#include <vector>

class GameServer;

// The sample world's end of the line on which a tour directs it. Each question is a line of quoted words, and
// gets one as its answer:
//
//     step MILLISECONDS PORT BYTES    the time of day, and the client's connection with what it has sent
//                                     -> what the server has sent there, 0 once it has ended that, unknown
//                                     messages
//     stage PORT WORD ...             -> 1, or 0 when nobody offers the word
//     touch                           a step that may bring requests begins
//     sent ID                         -> nothing, or how many such requests came since then, and the last
//                                     one's values
//     forget ID
class TourLine
{
public:
    explicit TourLine(GameServer& server);
    void serve(int socket);   // until the other end is closed

private:
    using Line = std::vector<std::string>;

    Line answer(const Line& question);
    Line step(int64_t milliseconds, int port, uint64_t bytes);
    Line stage(int port, const Line& words);
    Line lastRequest(int id);

    GameServer& m_server;
    struct Requests
    {
        int count = 0;   // since the last touch
        std::string lastBody;
    };
    std::map<int, Requests> m_requests;   // by message, since it was forgotten
    Line m_unknown;
};
