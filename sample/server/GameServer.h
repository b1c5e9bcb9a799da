#pragma once

#include <atomic>
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "sample/server/Connection.h"
#include "sample/server/Mischief.h"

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
    Mischief mischief;

    // Hear every request before its answer, and those that nobody knows. Set them before clients come.
    std::function<void(int id, const std::string& body)> onRequest = [](int, const std::string&) {};
    std::function<void(int id)> onUnknown = [](int) {};

    void answer(Connection& client, int id, const std::string& body);

    // For a tour: from the first call on the server acts only here, between two frames of the client. It
    // answers what has come, and does what is due.
    void step();
    // Runs while no answer does, with the client at that port or else with null.
    void withClient(int peerPort, const std::function<void(Connection* client)>& call);

private:
    struct Request
    {
        Connection* client;
        int id;
        std::string body;
        int64_t heardAt = 0;   // milliseconds; 0: it has just come
    };

    void work();
    void acceptClients();
    void run(const Request& request);

    int m_socket;
    int m_port;
    std::recursive_mutex m_world;   // held by whoever answers or sends
    std::list<Connection> m_clients;
    bool m_stepped = false;
    std::vector<Request> m_requests;   // that wait for the next step
    std::thread m_thread;
};
