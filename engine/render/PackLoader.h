#pragma once

#include <condition_variable>
#include <functional>
#include <mutex>
#include <string>
#include <vector>

class Image;

// Reads pictures out of packs, one after another, on a thread of its own.
class PackLoader
{
public:
    // Runs on the main thread; null when the pack lacks the picture. It is handed from thread to thread, so
    // it must not hold objects.
    using OnRead = std::function<void(Image* image)>;

    static PackLoader& get();

    void read(const std::string& pack, const std::string& name, OnRead onRead);
    void finish();   // waits until all that was asked for has been handed over

private:
    struct Request
    {
        std::string pack, name;
        OnRead onRead;
    };

    PackLoader();
    void work();
    std::vector<Request> takeRequests();   // waits until there are some

    std::mutex m_mutex;
    std::condition_variable m_hasRequests, m_finished;
    std::vector<Request> m_requests;
    bool m_reading = false;
};
