/*
 * Runs an httplib server on its own thread and looks up the answer for a request by its path. The
 * answer makes the whole reply under the lock; the body is sent later, outside it and in pieces,
 * which is where cuts, stalls and the slow rate take hold, even in the middle of a reply. The port
 * is bound before the thread starts, so address() holds from the beginning.
 */
#include "sample/http/HttpServer.h"

#include <httplib.h>

#include <algorithm>
#include <chrono>

#include "engine/base/Log.h"

struct HttpServer::Engine : httplib::Server
{};

HttpServer::HttpServer() : m_engine(new Engine), m_port(m_engine->bind_to_any_port("127.0.0.1"))
{
    ASSERT(m_port > 0, "the sample web server can't listen");
    auto answer = [this](const httplib::Request& request, httplib::Response& response) {
        Reply reply{"", 404};
        {
            std::lock_guard lock(m_mutex);
            // If a field comes twice, the map keeps the first.
            if (auto found = m_answers.find(request.path); found != m_answers.end())
                reply = found->second(Fields(request.params.begin(), request.params.end()));
        }
        // Without its ranges the request gets the whole body and status 200.
        if (ignoresRanges) const_cast<httplib::Request&>(request).ranges.clear();
        response.status = !request.ranges.empty() && reply.status == 200 ? 206 : reply.status;
        if (reply.body.empty()) return;
        // Goes out in one piece with no length given; the limits below don't touch it.
        if (!reply.tellsLength)
            return response.set_chunked_content_provider(
                "application/octet-stream", [body = reply.body](size_t, httplib::DataSink& sink) {
                    sink.write(body.data(), body.size());
                    sink.done();
                    return true;
                });
        const size_t size = reply.body.size();
        response.set_content_provider(
            size, "application/octet-stream",
            [this, body = std::move(reply.body),
             sent = size_t(0)](size_t from, size_t length, httplib::DataSink& sink) mutable {
                // Read anew for each piece. The count in sent is of this reply's bytes, while from
                // starts further on when a range was asked for.
                const size_t rate = bytesPerSecond, end = cutAfter;
                if (end && sent >= end) return false;
                if (end) length = std::min(length, end - sent);
                size_t stall;
                // Reads the limit again in each round, so that setting it to 0 ends the wait.
                // After the loop it is 0 or greater than sent, so a piece never has a negative
                // length.
                while ((stall = stallAfter) && sent >= stall)
                    std::this_thread::sleep_for(std::chrono::milliseconds(1));
                if (stall) length = std::min(length, stall - sent);
                // A rate of 20,000 gives pieces of 1001 bytes every 50 milliseconds. The added 1
                // keeps pieces from being empty at rates below 20.
                if (rate) length = std::min(length, rate / 20 + 1);
                sink.write(body.data() + from, length);
                sent += length;
                if (rate) std::this_thread::sleep_for(std::chrono::milliseconds(50));
                return true;
            });
    };
    m_engine->Get(".*", answer);
    m_engine->Post(".*", answer);
    m_engine->set_keep_alive_max_count(1);   // so that no idle line holds up the end
    m_thread = std::thread([this] { m_engine->listen_after_bind(); });
}

HttpServer::~HttpServer()
{
    stop();
}

void HttpServer::stop()
{
    if (!m_thread.joinable()) return;
    // A stalled reply would hold up the end. The server must also be running before it is stopped,
    // as a stop that comes too early could be lost and join() would wait for ever.
    stallAfter = 0;
    while (!m_engine->is_running()) std::this_thread::yield();
    m_engine->stop();
    m_thread.join();
}

std::string HttpServer::address() const
{
    return "http://127.0.0.1:" + std::to_string(m_port);
}

void HttpServer::on(const std::string& path, Answer answer)
{
    // Answers run under this same lock, so an answer must not call on() itself.
    std::lock_guard lock(m_mutex);
    m_answers[path] = std::move(answer);
}
