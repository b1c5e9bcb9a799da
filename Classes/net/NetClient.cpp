#include "net/NetClient.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/common/PackingData.h"

namespace
{
constexpr int64_t Second = 1'000'000;   // of clockTicks
constexpr int SendTimeout = 105;
}

int NetClient::connectServer(const char* address, int port)
{
    endWorker();
    m_address = address;
    m_port = port;
    m_sendBuffer.clear();
    m_state = Creating;
    m_status = Nothing;
    auto run = [](void* client) -> void* {
        static_cast<NetClient*>(client)->work();
        return nullptr;
    };
    const int error = pthread_create(&m_thread, nullptr, run, this);
    m_started = error == 0;
    return error;
}

void NetClient::startup()
{
    if (isRuning())
    {
        m_silentUntil = clockTicks() + Second;
        return;
    }
    m_sendBuffer.clear();
    interrupt(Creating);
}

void NetClient::Close()
{
    interrupt(Closed);
}

bool NetClient::isRuning()
{
    return state() == Receiving;
}

bool NetClient::sendData(const char* bytes, unsigned length)
{
    if (!bytes || length == 0 || m_sendBuffer.size() + length > CPackingData::MaxSize || !isRuning())
        return false;
    if (m_sendBuffer.empty()) m_lastSent = clockTicks();
    m_sendBuffer.append(bytes, length);
    return true;
}

NetClient::Traffic NetClient::getTraffic()
{
    std::lock_guard lock(m_mutex);
    if (m_state == Receiving) return m_traffic;
    return {.changing = m_started && m_state != Ending};
}

int NetClient::getRecvCachePackCount()
{
    std::lock_guard lock(m_mutex);
    return m_taken.size() + m_packets.size();
}

int NetClient::getErrorCode()
{
    return errno;
}

void NetClient::update(float)
{
    if (!m_listener) return;
    switch (const int status = m_isReady() ? takeStatus() : Nothing)
    {
    case Nothing:
        break;
    case CreateFailed:
        m_listener->onSocketCreateFaild(this);
        break;
    case ConnectFailed:
        m_listener->onConnectFaild(this);
        break;
    case Connected:
        m_listener->onConnectSuccess(this);
        break;
    default:
        m_listener->onError(this, status);
        return;   // this client may be gone
    }
    sendBuffer();
    recvBuffer();
}

// Gives the worker something else to do, and wakes it from whatever it waits for.
void NetClient::interrupt(State next)
{
    m_taken.clear();
    std::lock_guard lock(m_mutex);
    m_state = next;
    if (m_socket >= 0) shutdown(m_socket, SHUT_RDWR);
    m_interrupted.notify_all();
}

void NetClient::endWorker()
{
    if (!m_started) return;
    interrupt(Ending);
    pthread_join(m_thread, nullptr);
    m_started = false;
}

// The connection is over, or did not come about: ends the worker and has it reported, unless the main thread
// has asked for something else since the step began.
void NetClient::fail(State step, int status)
{
    std::lock_guard lock(m_mutex);
    if (m_state != step && m_state != Closed) return;
    if (m_state == Closed) m_packets.clear();   // who closes it hears no more of them
    m_state = Ending;
    m_status = status;
    if (m_socket >= 0) shutdown(m_socket, SHUT_RDWR);
}

NetClient::State NetClient::state()
{
    std::lock_guard lock(m_mutex);
    return m_state;
}

// A loss is told after all that came before it, however many frames that takes.
int NetClient::takeStatus()
{
    std::lock_guard lock(m_mutex);
    if (m_state == Ending && !(m_taken.empty() && m_packets.empty())) return Nothing;
    return std::exchange(m_status, Nothing);
}

// Sends what the socket takes; the rest stays for the next update.
void NetClient::sendBuffer()
{
    if (m_sendBuffer.empty() || clockTicks() < m_silentUntil) return;
    std::unique_lock lock(m_mutex);
    if (m_state != Receiving) return;
    const ssize_t sent =
        send(m_socket, m_sendBuffer.data(), m_sendBuffer.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
    const bool full = sent < 0 && (errno == EAGAIN || errno == EINTR);
    if (sent > 0) m_traffic.sent += sent;
    lock.unlock();

    if (sent > 0)
    {
        m_sendBuffer.erase(0, sent);
        m_lastSent = clockTicks();
    }
    else if (!full)
        fail(Receiving, sent);
    else if (clockTicks() - m_lastSent >= m_patience * Second)
        fail(Receiving, SendTimeout);
}

// Hands packets over, for a frame's time at most.
void NetClient::recvBuffer()
{
    const int64_t start = clockTicks();
    while (m_isReady() && hasPackets())
    {
        NetData packet = std::move(m_taken.front());
        m_taken.pop_front();
        m_listener->onRecved(this, &packet);
        if (clockTicks() - start > Second / 60) break;
    }
}

bool NetClient::hasPackets()
{
    if (!m_taken.empty()) return true;
    std::lock_guard lock(m_mutex);
    if (m_state == Receiving || m_state == Ending) m_taken.swap(m_packets);
    return !m_taken.empty();
}

void NetClient::work()
{
    for (State now; (now = state()) != Ending;)
    {
        if (now == Creating) Create();
        if (now == Connecting) Connect();
        if (now == Receiving) Recv();
        if (now == Closed) fail(Closed, ConnectFailed);   // closed before there was a connection
    }
    logLine("recv thread exit");
    std::lock_guard lock(m_mutex);
    if (m_socket >= 0) close(m_socket);
    m_socket = -1;
}

void NetClient::advance(State step, State next, Status status)
{
    std::lock_guard lock(m_mutex);
    if (m_state != step) return;
    m_state = next;
    m_status = status;
}

void NetClient::Create()
{
    const int created = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int reuse = 1;
    const linger discard{1, 0};
    const unsigned silence = m_patience * 1000;   // after which a line that died without a word is lost, too
    setsockopt(created, SOL_SOCKET, SO_REUSEADDR, &reuse, sizeof reuse);
    setsockopt(created, SOL_SOCKET, SO_LINGER, &discard, sizeof discard);
    setsockopt(created, IPPROTO_TCP, TCP_USER_TIMEOUT, &silence, sizeof silence);
    {
        std::lock_guard lock(m_mutex);
        if (m_socket >= 0) close(m_socket);
        m_socket = created;
        m_packets.clear();
    }
    m_incomplete.reset();
    m_lengthByte = -1;
    if (created < 0)
        fail(Creating, CreateFailed);
    else
        advance(Creating, Connecting, Nothing);
}

void NetClient::Connect()
{
    sockaddr_in server{};
    server.sin_family = AF_INET;
    server.sin_port = htons(m_port);
    server.sin_addr.s_addr = inet_addr(m_address.c_str());

    int error;
    {
        // Under the mutex, so that an interruption is either seen here or cuts the attempt off.
        std::lock_guard lock(m_mutex);
        if (m_state != Connecting) return;
        error = connect(m_socket, reinterpret_cast<sockaddr*>(&server), sizeof server) == 0 ? 0 : errno;
    }
    if (error == EINPROGRESS)
    {
        socklen_t size = sizeof error;
        if (!waitFor(POLLOUT))
            error = ETIMEDOUT;
        else
            getsockopt(m_socket, SOL_SOCKET, SO_ERROR, &error, &size);
    }
    if (error) return fail(Connecting, ConnectFailed);
    sockaddr_in own{};
    socklen_t size = sizeof own;
    getsockname(m_socket, reinterpret_cast<sockaddr*>(&own), &size);
    m_traffic = {.port = ntohs(own.sin_port)};
    advance(Connecting, Receiving, Connected);
}

void NetClient::Recv()
{
    ssize_t count;
    for (;;)
    {
        char bytes[4096];
        count = recv(m_socket, bytes, sizeof bytes, 0);
        if (count > 0)
            cut(bytes, count);
        else if (count < 0 && (errno == EAGAIN || errno == EINTR))
            waitFor(POLLIN);
        else
            break;
    }
    {
        // Waits a second before it reports the loss, unless the main thread connects anew or ends the worker.
        std::unique_lock lock(m_mutex);
        m_traffic.changing = true;
        m_interrupted.wait_for(
            lock, std::chrono::seconds(1), [this] { return m_state == Creating || m_state == Ending; });
    }
    fail(Receiving, count);
}

bool NetClient::waitFor(short event)
{
    pollfd socket{m_socket, event, 0};
    return TEMP_FAILURE_RETRY(poll(&socket, 1, m_patience * 1000)) > 0;
}

// Cuts the stream into packets: each begins with the length of what follows, in two bytes.
void NetClient::cut(const char* bytes, int count)
{
    const char* end = bytes + count;
    while (bytes < end)
    {
        if (m_incomplete)
            bytes = end - m_incomplete->write(bytes, end - bytes);
        else if (m_lengthByte < 0)
            m_lengthByte = uint8_t(*bytes++);
        else
        {
            const char length[] = {char(m_lengthByte), *bytes++};
            m_incomplete.emplace((m_lengthByte << 8 | uint8_t(length[1])) + 2);
            m_incomplete->write(length, 2);
            m_lengthByte = -1;
        }
        if (!m_incomplete || !m_incomplete->isReady()) continue;
        std::lock_guard lock(m_mutex);
        m_packets.push_back(std::move(*m_incomplete));
        m_incomplete.reset();
    }
    std::lock_guard lock(m_mutex);
    m_traffic.received += count;
}
