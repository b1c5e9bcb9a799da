/*
 * Accepts clients and decides when requests are answered and timers run. The reader thread of a
 * connection brings its requests to answer, which at first runs them on the spot, while the thread
 * in work runs the timers. From the first step on, requests queue up, work merely accepts, and
 * step releases held replies, answers what is due and runs the timers. All this happens under
 * m_world, so answers and timers never overlap.
 */
#include "sample/server/GameServer.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "sample/server/Answers.h"

// Non-blocking, so that acceptClients returns when nobody is waiting.
GameServer::GameServer() : m_socket(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0))
{
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* any = reinterpret_cast<sockaddr*>(&address);
    // The port was left at 0, so the system picks a free one; getsockname below reads it back.
    const bool listening = bind(m_socket, any, size) == 0 && listen(m_socket, 8) == 0;
    ASSERT(listening, "the sample server can't listen");
    getsockname(m_socket, any, &size);
    m_port = ntohs(address.sin_port);
    m_thread = std::thread([this] { work(); });
}

GameServer::~GameServer()
{
    // The order matters. Readers must stop waiting on deaf before they can be joined, and the
    // shutdown makes poll report POLLHUP, which ends work. Only then may the clients go, as work
    // walks their list. The lock isn't held, because a reader may still need it to finish its
    // request.
    deaf = false;
    shutdown(m_socket, SHUT_RDWR);
    m_thread.join();
    m_clients.clear();
    close(m_socket);
}

// Accepts clients and runs their timers.
void GameServer::work()
{
    constexpr int Tick = 20;   // milliseconds
    for (pollfd listener{m_socket, POLLIN, 0}; !(listener.revents & POLLHUP); poll(&listener, 1, Tick))
    {
        std::lock_guard lock(m_world);
        acceptClients();
        if (m_stepped) continue;
        for (Connection& client : m_clients) client.runTimers();
    }
}

void GameServer::acceptClients()
{
    // A list keeps its elements in place, and clients stay in it until the server goes, even when
    // closed. So requests, timers and held replies may keep pointers to them.
    for (int client; (client = accept4(m_socket, nullptr, nullptr, SOCK_CLOEXEC)) >= 0;)
        m_clients.emplace_back(*this, client);
}

void GameServer::answer(Connection& client, int id, const std::string& request)
{
    const std::string body = dress::takeOff(request);
    // Waits before taking the lock, so a slow line delays this client's reader and not the others.
    std::this_thread::sleep_for(std::chrono::milliseconds(delay));
    std::lock_guard lock(m_world);
    if (m_stepped)
        m_requests.push_back({&client, id, body});
    else
    {
        onRequest(id, body);
        run({&client, id, body});
    }
}

void GameServer::run(const Request& request)
{
    auto& [client, id, body, heardAt] = request;
    if (mischief.takesRequest(*client, id) || Answers::run(id, *client, body)) return;
    logLine("sample server: no answer reads message %d of %zu bytes", id, body.size());
    onUnknown(id);
}

void GameServer::step()
{
    std::lock_guard lock(m_world);
    m_stepped = true;
    const int64_t now = wallClockMilliseconds();
    mischief.release();
    // The queue is emptied first; requests that must wait longer are pushed into the new one and
    // keep their order.
    for (Request& request : std::exchange(m_requests, {}))
    {
        // Zero marks the first step that sees a request, so onRequest hears it once however long
        // it waits. With a delay of 300, one heard at 1000 is answered in the first step at 1300
        // or later.
        if (!request.heardAt) onRequest(request.id, request.body);
        if (!request.heardAt) request.heardAt = now;
        if (mischief.isStalled() || now < request.heardAt + mischief.delayOf(request.id))
            m_requests.push_back(std::move(request));
        else
            run(request);
    }
    for (Connection& client : m_clients) client.runTimers();
}

void GameServer::withClient(int peerPort, const std::function<void(Connection*)>& call)
{
    std::lock_guard lock(m_world);
    // Takes in a client that has connected since the last tick, so it can be found at once.
    acceptClients();
    // Searched from the newest, since a closed connection stays in the list and its port may have
    // been used again.
    const auto found =
        std::ranges::find(m_clients.rbegin(), m_clients.rend(), peerPort, &Connection::getPeerPort);
    call(found == m_clients.rend() ? nullptr : &*found);
}

void GameServer::send(int id, const std::string& body)
{
    // The mutex is recursive, so an answer or a timer that already holds it may call this.
    std::lock_guard lock(m_world);
    for (Connection& client : m_clients) client.send(id, body);
}

void GameServer::sendBytes(const std::string& bytes)
{
    std::lock_guard lock(m_world);
    for (Connection& client : m_clients) client.sendBytes(bytes);
}

void GameServer::drop()
{
    std::lock_guard lock(m_world);
    for (Connection& client : m_clients) client.drop();
}
