#pragma once

#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <thread>

// The web server of the sample world, on a free port of 127.0.0.1.
//
//     HttpServer server;
//     server.on("/front/login", [](const HttpServer::Fields& fields) { return HttpServer::Reply{"{}"}; });
class HttpServer
{
public:
    using Fields = std::map<std::string, std::string>;   // of the query and of a posted form
    struct Reply
    {
        std::string body;
        int status = 200;
        bool tellsLength = true;
    };
    using Answer = std::function<Reply(const Fields& fields)>;

    HttpServer();
    ~HttpServer();
    std::string address() const;   // "http://127.0.0.1:PORT"

    // Answers a path, whatever the method; a later answer takes the place of an earlier one. Answers run one
    // at a time, so they may share what they remember.
    void on(const std::string& path, Answer answer);

    // What a bad line or server does.
    void stop();
    std::atomic<int> cutAfter = 0;         // bytes of a reply, then the line breaks; 0: never
    std::atomic<int> stallAfter = 0;       // bytes of a reply, then nothing comes until this is 0 again
    std::atomic<int> bytesPerSecond = 0;   // 0: as fast as it goes
    std::atomic<bool> ignoresRanges = false;

private:
    struct Engine;

    std::mutex m_mutex;   // held by whoever answers or registers
    std::map<std::string, Answer> m_answers;
    const std::unique_ptr<Engine> m_engine;
    int m_port;
    std::thread m_thread;
};
