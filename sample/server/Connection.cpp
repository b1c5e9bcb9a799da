#include "sample/server/Connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>

#include "sample/server/GameServer.h"

namespace
{
unsigned keyAt(unsigned char index)
{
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
    m_thread = std::thread([this] { readRequests(); });
}

Connection::~Connection()
{
    drop();
    m_thread.join();
    close(m_socket);
}

void Connection::drop()
{
    shutdown(m_socket, SHUT_RDWR);
}

void Connection::send(int id, const std::string& body, int error)
{
    std::string content = word(error << 11 | id) + body;
    if (m_scrambles) scramble(content, keyAt(++m_keyIndex));
    sendBytes(word(content.size() + 2) + char(m_scrambles) + char(m_scrambles ? m_keyIndex : 0) + content);
}

void Connection::sendBytes(const std::string& bytes)
{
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
    m_counter = 0;
    for (int i = 0; i < 256; ++i)
    {
        table += '\3' + word(keyAt(i));
        if (i % 2 == 0) m_counter += keyAt(i);
    }
    send(4, table);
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
    }
    drop();
}

bool Connection::read(char* bytes, size_t count)
{
    while (m_server.deaf) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    return recv(m_socket, bytes, count, MSG_WAITALL) == ssize_t(count);
}
