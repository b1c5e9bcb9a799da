#pragma once

#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <iomanip>
#include <optional>
#include <sstream>
#include <string>
#include <vector>

// Lines of quoted words on a socket: how a tour and the sample world talk. Each side waits for the other's
// line.
class WordLine
{
public:
    using Words = std::vector<std::string>;
    static constexpr char Variable[] = "CLIENT_TOUR_LINE";   // of the environment: the client's socket

    explicit WordLine(int socket) : m_socket(socket) {}

    void write(const Words& words)
    {
        std::ostringstream quoted;
        for (const std::string& word : words) quoted << std::quoted(word) << ' ';
        std::string line = quoted.str();
        std::replace(line.begin(), line.end(), '\n', ' ');
        line += '\n';
        send(m_socket, line.data(), line.size(), MSG_NOSIGNAL);
    }

    std::optional<Words> read()   // nothing when the other side is gone
    {
        std::string line;
        while (!line.ends_with('\n'))
        {
            char bytes[1024];
            const ssize_t count = TEMP_FAILURE_RETRY(recv(m_socket, bytes, sizeof bytes, 0));
            if (count <= 0) return {};
            line.append(bytes, count);
        }
        Words words;
        std::istringstream quoted(line);
        for (std::string word; quoted >> std::quoted(word);) words.push_back(word);
        return words;
    }

private:
    int m_socket;
};
