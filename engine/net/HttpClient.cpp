/*
 * Runs HTTP transfers through libcurl's multi interface on one worker thread. The main thread
 * prepares a transfer, keeps it in a map and passes its handle over in a list under the mutex. The
 * worker performs it, fills in the response and posts the id back, upon which the main thread
 * takes the transfer out of the map and calls the callback. The worker never looks into the map:
 * it reaches a transfer by the pointer stored in the handle. The thread starts with the first
 * request and stops in `end`.
 */
#include "engine/net/HttpClient.h"

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/scene/Scheduler.h"

#include <curl/curl.h>

namespace
{
std::size_t append(char* data, std::size_t, std::size_t size, void* answer)
{
    std::string& body = *static_cast<std::string*>(answer);
    // A count below `size` makes libcurl break the transfer off with a write error. The limit is 4
    // << 20 = 4,194,304 bytes.
    if (body.size() + size > HttpClient::LargestAnswer) return 0;
    body.append(data, size);
    return size;
}
}

std::string escapeBlanks(std::string url)
{
    for (std::size_t blank; (blank = url.find(' ')) != url.npos;) url.replace(blank, 1, "%20");
    return url;
}

HttpRequest* HttpRequest::create(const std::string& url, Method method)
{
    auto* request = new HttpRequest;
    request->url = url;
    request->method = method;
    request->autorelease();
    return request;
}

// The worker writes status, body and success of the response, and touches no object.
struct HttpClient::Transfer
{
    int id;
    RefPtr<Object> target;
    HttpResponse response;
    std::unique_ptr<CURL, void (*)(CURL*)> handle{curl_easy_init(), curl_easy_cleanup};
};

HttpClient& HttpClient::get()
{
    // Never deleted: destroying a std::thread that is still joinable would end the process.
    static auto& client = *new HttpClient;
    return client;
}

void HttpClient::send(HttpRequest* request)
{
    if (!m_worker.joinable())
    {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        m_connections = curl_multi_init();
        m_worker = std::thread(&HttpClient::work, this);
    }

    const int id = ++m_lastId;
    auto& transfer = *(m_transfers[id] = std::make_unique<Transfer>());
    transfer.id = id;
    transfer.target = request->callback.getTarget();
    transfer.response.request = request;

    CURL* handle = transfer.handle.get();
    curl_easy_setopt(handle, CURLOPT_PRIVATE, &transfer);
    curl_easy_setopt(handle, CURLOPT_URL, escapeBlanks(request->url).c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10L);
    curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);
    if (request->method == HttpRequest::Post)
    {
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request->body.size()));
        // Copies as many bytes as the option before it says, so the order matters: without the
        // size libcurl would stop at the first zero byte.
        curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, request->body.data());
    }
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, append);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, &transfer.response.body);
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, long(m_connectTimeout));
    curl_easy_setopt(handle, CURLOPT_TIMEOUT, long(m_timeout));
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);   // the end waits for no name server

    {
        std::lock_guard lock(m_mutex);
        m_new.push_back(handle);
    }
    curl_multi_wakeup(m_connections);
}

void HttpClient::work()
{
    while (!m_ending)
    {
        {
            std::lock_guard lock(m_mutex);
            for (CURL* handle : m_new) curl_multi_add_handle(m_connections, handle);
            m_new.clear();
        }
        int count;
        curl_multi_perform(m_connections, &count);
        while (CURLMsg* message = curl_multi_info_read(m_connections, &count))
        {
            CURL* handle = message->easy_handle;
            const CURLcode result = message->data.result;
            Transfer* transfer;
            curl_easy_getinfo(handle, CURLINFO_PRIVATE, &transfer);
            long status = 0;
            curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
            transfer->response.status = int(status);
            transfer->response.succeeded = result == CURLE_OK;
            if (result != CURLE_OK)
            {
                const char* url;
                curl_easy_getinfo(handle, CURLINFO_EFFECTIVE_URL, &url);
                // Prints the address up to its question mark, which keeps the query out of the
                // log.
                logLine(
                    "HTTP request to %.*s failed: %s (status %ld)", int(std::strcspn(url, "?")), url,
                    curl_easy_strerror(result), status);
            }
            // Has to precede the post, since `deliver` destroys the handle on the other thread,
            // perhaps at once.
            curl_multi_remove_handle(m_connections, handle);
            runOnMainThread([id = transfer->id] { get().deliver(id); });
            ++m_answered;
        }
        // Sleeps until a socket is ready, for a second at most; `curl_multi_wakeup` cuts this
        // short when `send` has a new handle or `end` wants the thread to stop.
        curl_multi_poll(m_connections, nullptr, 0, 1000, nullptr);
    }
}

void HttpClient::deliver(int id)
{
    // Counts down even for a transfer that was broken off, because the worker counted it when it
    // posted this call.
    --m_answered;
    auto found = m_transfers.find(id);
    if (found == m_transfers.end()) return;   // broken off
    {
        // Out of the map first: the target may go with the transfer, and its destructor may call `release`.
        std::unique_ptr<Transfer> transfer = std::move(found->second);
        m_transfers.erase(found);
        transfer->handle.reset();   // the callback, too, may end libcurl
        const auto& callback = transfer->response.request->callback;
        callback(dynamic_cast<Node*>(transfer->target.get()), &transfer->response);
    }
    if (m_releasing && m_transfers.empty()) end();
}

void HttpClient::release()
{
    m_releasing = true;
    if (m_transfers.empty()) end();
}

void HttpClient::end()
{
    m_releasing = false;
    // Keeps the transfers alive until the worker, which may still be writing to them, has been
    // joined. They are destroyed when the function returns.
    auto brokenOff = std::exchange(m_transfers, {});
    if (!m_worker.joinable()) return;

    m_ending = true;
    curl_multi_wakeup(m_connections);
    m_worker.join();
    m_ending = false;
    m_new.clear();
    for (auto& [id, transfer] : brokenOff)
    {
        curl_multi_remove_handle(m_connections, transfer->handle.get());
        transfer->handle.reset();
    }
    curl_multi_cleanup(m_connections);
    curl_global_cleanup();
}
