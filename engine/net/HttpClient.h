#pragma once

#include "engine/base/Handler.h"

#include <atomic>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

class Node;
struct HttpResponse;

class HttpRequest : public Object
{
public:
    enum Method
    {
        Get,
        Post
    };

    static HttpRequest* create(const std::string& url, Method method = Get);

    std::string url;
    Method method = Get;
    std::string body;   // of a POST
    std::string tag;    // for the callback to know it by

    // Called once, in failure too, with its target if that is a node. The client keeps the target alive until
    // then.
    Handler<Node*, HttpResponse*> callback;
};

struct HttpResponse
{
    RefPtr<HttpRequest> request;
    bool succeeded = false;   // not without a connection, after a time-out or with an HTTP error status
    int status = 0;           // 0: nothing came back
    std::string body;
};

std::string escapeBlanks(std::string url);   // each becomes %20; versions and file names may have some

// Sends HTTP requests side by side from a thread of its own, and calls back on the main thread.
class HttpClient
{
public:
    // Limits for an answer that is kept in memory: a larger or a slower one fails.
    static constexpr int LargestAnswer = 4 << 20, LongestSeconds = 60;

    static HttpClient& get();

    void setConnectTimeout(int seconds) { m_connectTimeout = seconds; }
    void setTimeout(int seconds) { m_timeout = seconds; }   // for all of a request
    void send(HttpRequest* request);
    bool isBusy() const { return int(m_transfers.size()) > m_answered; }   // some have no answer yet

    // Closes connections and thread, once everything that was sent has been answered. The next request opens
    // them again.
    void release();

    // The end of the program: breaks off what is under way, without a callback.
    void end();

private:
    struct Transfer;

    void work();
    void deliver(int id);

    int m_connectTimeout = 12, m_timeout = LongestSeconds;
    std::map<int, std::unique_ptr<Transfer>> m_transfers;   // not yet answered
    std::atomic<int> m_answered = 0;                        // transfers that the next frame hands over
    int m_lastId = 0;
    bool m_releasing = false;

    std::thread m_worker;
    void* m_connections = nullptr;   // libcurl's
    std::atomic<bool> m_ending = false;
    std::mutex m_mutex;         // guards the list
    std::vector<void*> m_new;   // transfers that the worker has not seen yet
};
