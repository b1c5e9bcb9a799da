#pragma once

#include "net/Refusal.h"
#include "sample/server/Dress.h"

#include <atomic>
#include <functional>
#include <map>
#include <string>
#include <thread>

class GameServer;

// A client's connection to the sample server, with a thread that reads its requests. Frames and scrambling
// are written from the rules alone, so that a client which breaks them is not understood.
class Connection
{
public:
    Connection(GameServer& server, int socket);
    ~Connection();

    // A typed stream or a protobuf message; or an error alone.
    void send(int id, const std::string& body = "", int error = 0);
    void send(int id, const auto& message) requires requires { message.SerializeAsString(); }
    {
        send(id, dress::bodyOf(message));
    }
    void refuse(Refusal refusal) { send(refusal.message, "", refusal.error); }
    void sendFrame(int id, const std::string& body, int error);   // isn't spoilt by Mischief
    void sendBytes(const std::string& bytes);
    void sendKeys();   // the key table; from then on the answers are scrambled
    void drop();

    // Calls back after so many seconds of the world's time, unless the hero has left the game by then.
    void later(double seconds, std::function<void()> call);
    void runTimers();
    void leaveGame();

    int getPeerPort() const { return m_peerPort; }
    bool isOpen() const { return m_open; }
    uint64_t getBytesRead() const { return m_bytesRead; }   // of the requests that the server has been handed
    uint64_t getBytesSent() const { return m_bytesSent; }

    std::string user;                      // empty until he has logged in
    bool inGame = false;                   // with one of his heroes
    bool muted = false;                    // nothing is sent
    std::map<int, std::string> lastSent;   // by message

private:
    void readRequests();
    bool read(char* bytes, size_t count);

    GameServer& m_server;
    const int m_socket;
    int m_peerPort = 0;
    std::atomic<bool> m_open = true;
    std::atomic<uint64_t> m_bytesRead = 0, m_bytesSent = 0;
    bool m_scrambles = false;
    unsigned char m_keyIndex = 0;                             // of the last frame sent
    unsigned m_counter = 0;                                   // grows with each scrambled frame that arrives
    std::multimap<int64_t, std::function<void()>> m_timers;   // by their millisecond
    std::thread m_thread;
};
