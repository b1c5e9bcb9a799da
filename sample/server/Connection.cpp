/*
 * Turns the bytes of one client into requests and replies into bytes. A thread reads each frame,
 * unscrambles it if flagged and hands it to GameServer::answer. A reply passes send, which dresses
 * and records it and lets Mischief take it, then sendFrame, which adds the header, then sendBytes,
 * which may cut it into pieces or leave it to a stall. Replies go out plain until sendKeys has
 * run. The timers kept here are run by the server.
 */
#include "sample/server/Connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "sample/server/GameServer.h"

namespace
{
unsigned keyAt(unsigned char index)
{
    // Index 2 gives 81006 % 65536 = 15470.
    return index * 40503u % 65536;
}

// What the packet key gives for a place.
unsigned char keyByte(size_t place)
{
    constexpr std::string_view key = PACKET_KEY;
    unsigned char sum = 0;
    for (char byte : key) sum += byte;
    return key[place % key.size()] ^ sum;
}

void scramble(std::string& bytes, unsigned offset)
{
    // The byte at i is shifted by the bytes left from there and by the offset, then XORed. Stored
    // in a char, only the low eight bits count. The inverse below has to XOR first and subtract
    // afterwards.
    for (size_t i = 0; i < bytes.size(); ++i) bytes[i] = (bytes[i] + bytes.size() - i + offset) ^ keyByte(i);
}

void unscramble(std::string& bytes, unsigned offset)
{
    for (size_t i = 0; i < bytes.size(); ++i)
        bytes[i] = (bytes[i] ^ keyByte(i)) - (bytes.size() - i) - offset;
}

std::string word(int value)
{
    return {char(value >> 8), char(value)};
}
int wordAt(const char* bytes)
{
    return (unsigned char)(bytes[0]) << 8 | (unsigned char)(bytes[1]);
}
}

Connection::Connection(GameServer& server, int socket) : m_server(server), m_socket(socket)
{
    const int on = 1;
    setsockopt(m_socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    sockaddr_in peer{};
    socklen_t size = sizeof peer;
    getpeername(m_socket, reinterpret_cast<sockaddr*>(&peer), &size);
    m_peerPort = ntohs(peer.sin_port);
    m_thread = std::thread([this] { readRequests(); });
}

Connection::~Connection()
{
    // Shutting the socket down wakes a reader blocked in recv, so the join can end. The descriptor
    // is closed last, when the thread no longer uses it.
    drop();
    m_thread.join();
    close(m_socket);
}

void Connection::drop()
{
    m_open = false;
    shutdown(m_socket, SHUT_RDWR);
}

void Connection::later(double seconds, std::function<void()> call)
{
    // At least one millisecond ahead: a call that sets itself again with 0 seconds isn't due in
    // the same pass while the clock stands still.
    m_timers.emplace(wallClockMilliseconds() + std::max<int64_t>(1, seconds * 1000), std::move(call));
}

void Connection::runTimers()
{
    const int64_t now = wallClockMilliseconds();
    while (m_open && !m_timers.empty() && m_timers.begin()->first <= now)
        m_timers.extract(m_timers.begin()).mapped()();
}

void Connection::leaveGame()
{
    inGame = false;
    m_timers.clear();
}

void Connection::send(int id, const std::string& body, int error)
{
    const std::string dressed = dress::putOn(id, body);
    // Recorded before Mischief sees it, so lastSent holds the sound reply even when a spoilt one
    // goes out.
    if (!muted && !error) lastSent[id] = dressed;
    if (muted || (!error && m_server.mischief.takesReply(*this, id, dressed))) return;
    sendFrame(id, dressed, error);
}

void Connection::sendFrame(int id, const std::string& body, int error)
{
    // The message takes the low 11 bits and the error those above: error 2 of message 5 is 4101.
    std::string content = word(error << 11 | id) + body;
    if (m_scrambles) scramble(content, keyAt(++m_keyIndex));
    // The length counts what follows it: flag, key index and content. An empty body gives 4, which
    // is why the reader stops at anything less. The index wraps from 255 to 0.
    sendBytes(word(content.size() + 2) + char(m_scrambles) + char(m_scrambles ? m_keyIndex : 0) + content);
}

void Connection::sendBytes(const std::string& bytes)
{
    if (m_server.mischief.holds(*this, bytes)) return;
    m_bytesSent += bytes.size();
    const size_t piece = m_server.pieceSize ? m_server.pieceSize.load() : bytes.size();
    for (size_t sent = 0; sent < bytes.size(); sent += piece)
    {
        if (sent > 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));   // or they travel together
        ::send(m_socket, &bytes[sent], std::min(piece, bytes.size() - sent), MSG_NOSIGNAL);
    }
}

void Connection::sendKeys()
{
    std::string table;
    // The counter starts at the sum of the keys with even index and then grows by one with each
    // scrambled request; the client has to keep the same count.
    m_counter = 0;
    for (int i = 0; i < 256; ++i)
    {
        table += '\3' + word(keyAt(i));
        if (i % 2 == 0) m_counter += keyAt(i);
    }
    send(MessageId::KeyTable, table);
    // Set after the send, so the table itself goes out plain.
    m_scrambles = true;
}

void Connection::readRequests()
{
    char head[4];   // length, scramble flag and key index
    while (read(head, sizeof head) && wordAt(head) >= 4)
    {
        std::string content(wordAt(head) - 2, '\0');
        if (!read(content.data(), content.size())) break;
        if (head[2]) unscramble(content, keyAt(head[3]) + m_counter++);
        m_server.answer(*this, wordAt(content.data()) & 0x7ff, content.substr(2));
        // Counted after the hand-over: whoever sees the new count, such as TourLine::step, knows
        // that the request has been answered or queued.
        m_bytesRead += sizeof head + content.size();
    }
    drop();
}

bool Connection::read(char* bytes, size_t count)
{
    while (m_server.deaf) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    const int on = 1;   // or the client holds its next request back until a late acknowledgement
    setsockopt(m_socket, IPPROTO_TCP, TCP_QUICKACK, &on, sizeof on);
    return recv(m_socket, bytes, count, MSG_WAITALL) == ssize_t(count);
}
