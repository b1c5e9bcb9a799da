/*
 * Runs the HTTP client against small servers on the loopback address and checks what reaches the
 * callback of a request. A test starts a server with a function that makes the replies, sends
 * requests from the fixture, and ticks the scheduler until the window has collected the answers.
 * The replies are made on the server's threads, so flags shared with a test are atomic and are
 * declared before the server, which joins its threads as it goes.
 */
#include "engine/net/HttpClient.h"

#include "engine/scene/Node.h"
#include "engine/scene/Scheduler.h"
#include "tests/Patience.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>

namespace
{
// Answers what `reply` makes of a request, each connection on a thread of its own.
class Server
{
public:
    explicit Server(std::function<std::string(const std::string&)> reply) : m_reply(std::move(reply))
    {
        // The port stays 0 from this initialisation, so the system picks a free one; getsockname
        // then reads it back for the url.
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(m_socket, reinterpret_cast<sockaddr*>(&address), size);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
        listen(m_socket, 10);
        url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        // The socket already listens when this thread starts, so a client may connect as soon as
        // the constructor returns. The loop runs until accept fails, which the destructor brings
        // about.
        m_acceptor = std::thread([this] {
            for (int client; (client = accept(m_socket, nullptr, nullptr)) >= 0;)
                m_connections.emplace_back([this, client] { serve(client); });
        });
    }
    // The order counts: shutdown wakes the blocked accept, joining the acceptor ends all changes
    // to m_connections, and only then can the connections be joined. A reply function that never
    // returns would make this wait for ever.
    ~Server()
    {
        shutdown(m_socket, SHUT_RDWR);
        m_acceptor.join();
        for (std::thread& connection : m_connections) connection.join();
        close(m_socket);
    }

    std::string url;

private:
    void serve(int client)
    {
        std::string request;
        char buffer[4096];
        while (!isWhole(request))
        {
            ssize_t size = recv(client, buffer, sizeof buffer, 0);
            if (size <= 0) break;
            request.append(buffer, size);
        }
        std::string reply = m_reply(request);
        // The flag keeps a client that has already hung up from ending the whole test program with
        // SIGPIPE.
        send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
        close(client);
    }

    // A request without a length ends at its blank line: find returns npos, which is not less than
    // `end`, so the body counts as 0. With "Content-Length: 6" the number begins 16 characters
    // after the match, and the request is whole at end + 4 + 6 bytes.
    static bool isWhole(const std::string& request)
    {
        auto end = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
        std::size_t body = length < end ? std::stoul(request.substr(length + 16)) : 0;
        return end != std::string::npos && request.size() >= end + 4 + body;
    }

    int m_socket = socket(AF_INET, SOCK_STREAM, 0);
    std::function<std::string(const std::string&)> m_reply;
    std::thread m_acceptor;
    std::vector<std::thread> m_connections;   // the acceptor's, until it ends
};

std::string answer(const std::string& status, const std::string& body)
{
    return "HTTP/1.1 " + status + "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) +
           "\r\n\r\n" + body;
}

struct Window : Node
{
    void onAnswer(Node* node, HttpResponse* response)
    {
        EXPECT_EQ(node, this);
        // Copied, so that the test can look at it after the callback has returned.
        answers.push_back(*response);
    }
    std::vector<HttpResponse> answers;
};

class HttpClientTest : public testing::Test
{
protected:
    HttpClientTest() { window->release(); }   // the RefPtr holds it now
    // The body runs before the member `window` is destroyed, so the client ends while the target
    // of its callbacks still exists.
    ~HttpClientTest() override
    {
        HttpClient::get().end();
        drainPool();
    }

    HttpRequest* request(const std::string& url, const std::string& tag = "")
    {
        auto* request = HttpRequest::create(url);
        request->tag = tag;
        request->callback = {window.get(), &Window::onAnswer};
        return request;
    }

    template <class Condition>
    bool until(Condition condition)
    {
        return outlast(condition, [] { Scheduler::get().tick(0.01f); });
    }

    RefPtr<Window> window = new Window;
};
}

TEST_F(HttpClientTest, ReportsEveryOutcomeOnce)
{
    Server server([](const std::string& request) {
        if (request.starts_with("GET /moved"))
            return "HTTP/1.1 302 Found\r\nLocation: /text\r\n\r\n" + std::string();
        if (request.starts_with("GET /text")) return answer("200 OK", std::string("a\0b", 3));
        if (request.starts_with("GET /empty")) return answer("200 OK", "");
        // The header of this answer takes 57 bytes, so a cut at 60 leaves "123" of the four bytes
        // it announces.
        if (request.starts_with("GET /cut")) return answer("200 OK", "1234").substr(0, 60);
        return answer("404 Not Found", "sorry");
    });
    // A transfer that breaks off keeps the part that came, but the 404 loses its "sorry". The
    // redirect reports the status of its target, 200 and not 302, and a request that got no HTTP
    // answer has status 0.
    struct
    {
        std::string url;
        bool succeeded;
        int status;
        std::string body;
    } rows[] = {
        {server.url + "/text", true, 200, std::string("a\0b", 3)},
        {server.url + "/moved", true, 200, std::string("a\0b", 3)},
        {server.url + "/empty", true, 200, ""},
        {server.url + "/cut", false, 200, "123"},
        {server.url + "/none", false, 404, ""},
        {"http://127.0.0.1:1/", false, 0, ""},
        {"no address", false, 0, ""},
        {"file:///etc/hostname", false, 0, ""}};
    for (auto& row : rows)
    {
        window->answers.clear();
        HttpClient::get().send(request(row.url, "tag"));
        ASSERT_TRUE(until([&] { return !window->answers.empty(); })) << row.url;
        HttpResponse& response = window->answers[0];
        EXPECT_EQ(response.request->tag, "tag");
        EXPECT_EQ(response.succeeded, row.succeeded) << row.url;
        EXPECT_EQ(response.status, row.status) << row.url;
        EXPECT_EQ(response.body, row.body) << row.url;
        // One more tick would bring out a second answer to the same request.
        Scheduler::get().tick(0);
        EXPECT_EQ(window->answers.size(), 1u);
    }
}

TEST_F(HttpClientTest, GivesUpWhatIsTooLargeToKeep)
{
    Server server([](const std::string&) { return answer("200 OK", std::string(20'000'000, 'x')); });
    HttpClient::get().send(request(server.url));
    ASSERT_TRUE(until([&] { return !window->answers.empty(); }));
    EXPECT_FALSE(window->answers[0].succeeded);
    EXPECT_LE(window->answers[0].body.size(), HttpClient::LargestAnswer);
}

TEST_F(HttpClientTest, PostsTheBodyByteByByte)
{
    Server server([](const std::string& request) {
        // The first five characters of the request are "POST ", so one comparison covers the
        // method and the body: 5 + 6 = 11 bytes, with the zero byte among them.
        return answer("200 OK", request.substr(0, 5) + request.substr(request.find("\r\n\r\n") + 4));
    });
    HttpRequest* post = request(server.url);
    post->method = HttpRequest::Post;
    post->body = std::string("x=%s\0y", 6);
    HttpClient::get().send(post);
    // The body has to be fixed at the moment of sending; this text must not reach the server.
    post->body = "changed after it was sent";
    ASSERT_TRUE(until([&] { return !window->answers.empty(); }));
    EXPECT_EQ(window->answers[0].body, std::string("POST x=%s\0y", 11));
}

TEST_F(HttpClientTest, ASilentServerHoldsUpNoOtherRequest)
{
    // No reply leaves before the second request has arrived, so a client that sent one request
    // after the other would wait here in vain.
    std::atomic<bool> asked = false;
    Server server([&](const std::string& request) {
        if (request.starts_with("GET /second")) asked = true;
        while (!asked) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return answer("200 OK", "");
    });
    HttpClient::get().send(request(server.url + "/first"));
    HttpClient::get().send(request(server.url + "/second"));
    EXPECT_TRUE(until([&] { return window->answers.size() == 2; }));
    // If the check above failed, a server thread may still be waiting for this, and the server's
    // destructor would never get past joining it.
    asked = true;
}

// A window that closed while it waited goes with its answer, and releases the client as it goes.
TEST_F(HttpClientTest, ReleasingInADestructorLosesNoOtherRequest)
{
    struct Closed : Node
    {
        explicit Closed(std::string& events) : events(events) {}
        ~Closed() override
        {
            events += "gone ";
            HttpClient::get().release();
        }
        void onAnswer() { events += "answered "; }
        std::string& events;
    };
    std::atomic<bool> closedIsGone = false;
    Server server([&](const std::string& request) {
        while (request.starts_with("GET /late") && !closedIsGone)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return answer("200 OK", "");
    });
    std::string events;
    auto* closed = new Closed(events);
    HttpRequest* last = request(server.url);
    last->callback = {closed, &Closed::onAnswer};
    HttpClient::get().send(last);
    HttpClient::get().send(request(server.url + "/late"));
    // With this reference gone and the pool drained, the node lives on through the waiting request
    // alone, so neither event may have happened yet.
    closed->release();
    drainPool();
    EXPECT_EQ(events, "");

    // The node is destroyed after its answer, while the late request is still held back by the
    // server; that request must survive the release of the client in the destructor.
    EXPECT_TRUE(until([&] { return events == "answered gone "; })) << events;
    closedIsGone = true;
    EXPECT_TRUE(until([&] { return window->answers.size() == 1; }));

    // The client takes new requests even after it was released.
    HttpClient::get().send(request(server.url));
    EXPECT_TRUE(until([&] { return window->answers.size() == 2; }));
}

TEST_F(HttpClientTest, TheEndBreaksOffWhatIsUnderWay)
{
    std::atomic<bool> ended = false;
    Server server([&](const std::string&) {
        while (!ended) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return answer("200 OK", "");
    });
    HttpClient::get().send(request(server.url));
    Scheduler::get().tick(0);
    HttpClient::get().end();   // if it waited for the answer, the test would never end
    ended = true;
    Scheduler::get().tick(0);
    EXPECT_TRUE(window->answers.empty());
    drainPool();
    // Only the fixture's reference is left, so the request that was broken off has let go of its
    // window.
    EXPECT_EQ(window->getReferenceCount(), 1);
}
