#pragma once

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

    // A typed stream or a protobuf message; or a refusal, by its number.
    void send(int id, const std::string& body, int error = 0);
    void sendBytes(const std::string& bytes);
    void sendKeys();   // the key table; from then on the answers are scrambled
    void drop();

    std::string user;   // empty until he has logged in

private:
    void readRequests();
    bool read(char* bytes, size_t count);

    GameServer& m_server;
    const int m_socket;
    bool m_scrambles = false;
    unsigned char m_keyIndex = 0;   // of the last frame sent
    unsigned m_counter = 0;         // grows with each scrambled frame that arrives
    std::thread m_thread;
};
