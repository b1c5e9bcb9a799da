#pragma once

#include <atomic>
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <thread>

#include "sample/server/Connection.h"

// The game server of the sample world, on a free port of 127.0.0.1. It answers what the client needs to be
// seen at work, see Answers.
class GameServer
{
public:
    GameServer();
    ~GameServer();
    int port() const { return m_port; }

    // To every client.
    void send(int id, const std::string& body);
    void sendBytes(const std::string& bytes);
    void drop();

    // What a bad line does.
    std::atomic<int> pieceSize = 0;   // bytes that arrive together; 0: whole messages
    std::atomic<int> delay = 0;       // milliseconds before each answer
    std::atomic<bool> deaf = false;   // requests are left lying

    // Hears every request before its answer. Set it before clients come.
    std::function<void(int id, const std::string& body)> onRequest = [](int, const std::string&) {};

    void answer(Connection& client, int id, const std::string& body);

private:
    void acceptClients();

    int m_socket;
    int m_port;
    std::mutex m_world;   // held by whoever answers or sends
    std::list<Connection> m_clients;
    std::thread m_thread;
};
