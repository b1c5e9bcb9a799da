#pragma once

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <functional>
#include <mutex>
#include <string>
#include <vector>

class Image;

// Reads pictures out of packs, one after another, on a thread of its own.
class PackLoader
{
public:
    // Runs on the main thread; the image is null when the pack lacks it. The function is handed from thread
    // to thread, so it must not hold objects.
    using OnRead = std::function<void(Image* image)>;

    static PackLoader& get();

    void read(const std::string& pack, const std::string& name, OnRead onRead);
    void finish();                                      // waits until all that is due has been handed over
    void setDelay(int64_t ticks) { m_delay = ticks; }   // before a picture is read, as if storage were slow

private:
    struct Request
    {
        std::string pack, name;
        OnRead onRead;
        int64_t due;   // 0: at once, whatever a test does to the clock
    };

    PackLoader();
    void work();
    bool isNextDue() const;
    std::vector<Request> takeRequests();   // waits until some are due

    std::mutex m_mutex;
    std::condition_variable m_hasRequests, m_finished;
    std::deque<Request> m_requests;
    std::atomic<int64_t> m_delay = 0;
    bool m_reading = false;
};
