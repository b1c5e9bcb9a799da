/*
 * Runs a client against a sample server in the same process, over real loopback connections. A
 * worker receives in the background, while the listener is called only from the client's update,
 * so the tests decide when frames run and what has piled up before them. Player records each
 * callback as text, in order, and most expectations compare that list. Where time matters, the
 * clock is replaced by a counter in microseconds that the test moves by hand, and it must be put
 * back with a null function at the end.
 */
#include "net/NetClient.h"

#include <gmock/gmock.h>
#include <linux/filter.h>
#include <netinet/in.h>
#include <unistd.h>

#include <thread>

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "net/common/DecoderStandard.h"
#include "net/common/EncoderStandard.h"
#include "net/common/NetHelper.h"
#include "net/common/PackingData.h"
#include "net/common/ReadNetData.h"
#include "proto/ChatProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/GameServer.h"
#include "tests/Packets.h"
#include "tests/Patience.h"

using namespace std::chrono_literals;
using testing::ElementsAre;

namespace
{
constexpr int Echo = 1900;
const Answers answers{{Echo, [](Connection& client, const std::string& body) { client.send(Echo, body); }}};

// A port that is taken, so that nobody else can answer there. Nobody listens at it before `listen`.
class DeafPort
{
public:
    // The address starts with port zero, so the system picks a free port at bind, and getsockname
    // then tells which one. While the socket is bound but not listening, a connection to it is
    // refused at once.
    DeafPort()
    {
        m_address.sin_family = AF_INET;
        m_address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof m_address;
        EXPECT_EQ(bind(m_socket, reinterpret_cast<sockaddr*>(&m_address), size), 0);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&m_address), &size);
    }
    ~DeafPort() { close(m_socket); }
    int port() const { return ntohs(m_address.sin_port); }
    void listen() const { EXPECT_EQ(::listen(m_socket, 1), 0); }
    int accept() const { return ::accept(m_socket, nullptr, nullptr); }

private:
    const int m_socket = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in m_address{};
};

// A client with its listener, which keeps what it hears.
struct Player : INetListener
{
    GameServer& server;
    std::unique_ptr<NetClient> client = std::make_unique<NetClient>(this);
    std::vector<std::string> heard;
    std::function<void()> onPacket = [] {};

    explicit Player(GameServer& server) : server(server)
    {
        client->connectServer("127.0.0.1", server.port());
    }

    void onSocketCreateFaild(NetClient*) override { heard.push_back("no socket"); }
    void onConnectSuccess(NetClient*) override { heard.push_back("connected"); }
    void onConnectFaild(NetClient*) override { heard.push_back("not connected"); }
    // Called from within the client's own update, and it destroys that client. Whoever runs frames
    // afterwards has to check the pointer first.
    void onError(NetClient*, int code) override
    {
        heard.push_back("error " + std::to_string(code));
        client.reset();
    }
    void onRecved(NetClient*, NetData* data) override
    {
        CReadNetData packet;
        packet.readData(data->getData(), data->getCreateTime());
        // The scrambling keys live in the shared NetHelper, so the table has to be stored before
        // the first scrambled frame is made.
        if (packet.getHead() == MessageId::KeyTable)
            NetHelper::getInstance()->setValue(packet.getBody().data(), packet.getBody().size());
        heard.push_back(packet.isReadSuccess() ? packet.getBody() : "unreadable");
        onPacket();
    }

    bool send(int id, const std::string& body, bool scramble = false)
    {
        CPackingData frame;
        frame.MakeAllOnce(id, body, scramble, false);
        const bool taken = client->sendData(frame.data(), frame.getDataSize());
        // Making a scrambled frame uses up a key. If the frame is refused, the server never sees
        // that key used, so it is returned to keep both ends in step.
        if (!taken) NetHelper::getInstance()->putBackKey(frame.data(), frame.getDataSize());
        return taken;
    }

    // Runs frames until so much was heard, and gives it.
    std::vector<std::string> hear(size_t count)
    {
        outlast(
            [&] { return heard.size() >= count; },
            [this] {
                if (client) client->update(0);
            });
        // Leaves the list empty, so the next call counts only what comes after this one.
        return std::exchange(heard, {});
    }

    // Connects for certain: the server may accept later than the client is connected.
    void enter()
    {
        // Sends the word "connected" itself as an echo. Hearing it a second time proves that the
        // server has accepted the connection and answers.
        send(Echo, hear(1).at(0));
        ASSERT_THAT(hear(1), ElementsAre("connected"));
    }
};
}

TEST(NetClient, PutsPacketsTogetherHoweverTheyAreCut)
{
    GameServer server;
    Player player(server);
    player.enter();
    const std::string large(300, 'x');
    for (int pieceSize : {1, 2, 3, 7, 310, 0})
    {
        // A packet of two bytes, one of six, one with content, one that is longer than its first byte can
        // tell.
        server.pieceSize = pieceSize;
        // A packet starts with its length in two bytes, high byte first, counting what follows:
        // four more header bytes and the content. So 0 7 announces 4 + 3 bytes for "abc", and 1
        // 0x30 is 304, which is 4 + 300. The first packet has length zero and lacks the rest of
        // the header, so it arrives but is unreadable. The pieces cut through lengths, headers and
        // contents alike.
        server.sendBytes(
            std::string("\0\0\0\4\0\0\0\7\0\7\0\0\0\7abc", 17) + std::string("\1\x30\0\0\0\7", 6) + large);
        EXPECT_THAT(player.hear(4), ElementsAre("unreadable", "", "abc", large)) << pieceSize;
    }
}

TEST(NetClient, ExchangesScrambledFrames)
{
    GameServer server;
    Player player(server);
    player.enter();
    player.send(MessageId::KeyTable, "");
    EXPECT_EQ(player.hear(1).at(0).size(), 768u);

    std::vector<std::string> sent;
    for (int i = 0; i < 300; ++i)
    {
        sent.push_back("line " + std::to_string(i));
        // No frame runs between this send and the next one, so this line still takes up room when
        // the large one is tried.
        ASSERT_TRUE(player.send(Echo, sent.back(), true));
        // What finds no room takes no key: the server still understands the next one.
        EXPECT_FALSE(player.send(Echo, std::string(4080, 'x'), true));
        // Echoes are collected after every hundred lines. One wrong key on the way would garble
        // the lines that follow it.
        if (sent.size() == 100)
        {
            EXPECT_EQ(player.hear(100), sent);
            sent.clear();
        }
    }
}

// What the sample world answers from the first request to a chat line.
TEST(NetClient, LogsInAndChats)
{
    GameServer server;
    Player player(server);
    player.enter();
    player.send(MessageId::KeyTable, "");
    player.hear(1);
    const std::string none;
    player.send(
        MessageId::Login, typed(std::string("somebody"), none, none, none, 1, 0, none, 0, none, none), true);
    // The second of the two answers begins with the server's clock as a double, in milliseconds.
    // It may differ from the local clock by a minute.
    std::string start = player.hear(2).at(1);
    CDecoderStandard time;
    time.initWithString(start);
    double now = 0;
    EXPECT_TRUE(time.read(now));
    EXPECT_NEAR(now, wallClockMilliseconds(), 60'000);

    CEncoderStandard request;
    request.write(2);
    request.write(std::string("hello"));
    player.send(MessageId::Chat, request.getAsString(), true);
    proto::chat::CHAT line;
    EXPECT_TRUE(line.ParseFromString(player.hear(1).at(0)));
    EXPECT_EQ(line.channel(), 2);
    // The content comes back with a space in front.
    EXPECT_EQ(line.content(), " hello");
}

TEST(NetClient, SpreadsABurstOverSeveralFrames)
{
    GameServer server;
    Player player(server);
    player.enter();
    for (int i = 0; i < 50; ++i) server.send(Echo, std::to_string(i));
    // Without any update the packets only pile up, so all fifty are waiting when the single frame
    // below begins.
    outlast([&] { return player.client->getRecvCachePackCount() == 50; });

    static int64_t now;
    setClockTicks([] { return now; });
    // Each packet seems to take 6 ms. After two of them 12 ms are gone and the frame still goes
    // on; after the third it is 18 ms and the rest stays for later frames.
    player.onPacket = [] { now += 6000; };
    player.client->update(0);
    setClockTicks(nullptr);
    EXPECT_THAT(player.heard, ElementsAre("0", "1", "2"));
    EXPECT_EQ(player.client->getRecvCachePackCount(), 47);
}

TEST(NetClient, HandsOverWhatCameBeforeTheConnectionWasLost)
{
    GameServer server;
    Player player(server);
    player.enter();
    static int64_t now;
    setClockTicks([] { return now; });
    player.onPacket = [] { now += 20'000; };   // one takes more than a frame
    for (const char* text : {"why", "farewell"}) server.send(Echo, text);
    // The length 1 1 announces 257 bytes but only 16 follow, so this packet can never be completed
    // and must not be heard.
    server.sendBytes("\1\1half of a packet");
    server.drop();
    // Waits until the loss is known while both packets are still queued. Since one frame hands
    // over one packet here, the error has to keep its place behind them over several frames.
    outlast([&] { return !player.client->isRuning(); });
    EXPECT_THAT(player.hear(3), ElementsAre("why", "farewell", "error 0"));
    setClockTicks(nullptr);
}

TEST(NetClient, KeepsPacketsAndTheLossBehindThemUntilItsListenerIsReady)
{
    static bool isReady;
    // Set here and not only at the declaration, because a static keeps its value if the test is
    // repeated in one process.
    isReady = true;
    GameServer server;
    Player player(server);
    player.client = std::make_unique<NetClient>(&player, [] { return isReady; });
    player.client->connectServer("127.0.0.1", server.port());
    player.enter();
    isReady = false;
    server.send(Echo, "farewell");
    server.drop();
    // Frames do run while the listener is not ready, so it is the check that holds the packet and
    // the error back, not a lack of updates.
    outlast([&] { return !player.client->isRuning(); }, [&] { player.client->update(0); });
    player.client->update(0);
    EXPECT_TRUE(player.heard.empty());
    isReady = true;
    EXPECT_THAT(player.hear(2), ElementsAre("farewell", "error 0"));
}

TEST(NetClient, StartsAfreshOnTheSameClient)
{
    GameServer server;
    Player player(server);
    player.enter();
    player.send(Echo, "never sent");
    server.sendBytes("\1\1half of a packet");
    // Gives the half packet time to arrive, so that the new connection starts with something left
    // over on both sides: an unsent frame and an incomplete packet. Neither may show up in what is
    // heard next.
    std::this_thread::sleep_for(20ms);

    // The first worker still runs.
    player.client->connectServer("127.0.0.1", server.port());
    EXPECT_THAT(player.hear(1), ElementsAre("connected"));
    player.send(Echo, "first");
    EXPECT_THAT(player.hear(1), ElementsAre("first"));

    // After a close, startup connects again to the address used last.
    player.client->Close();
    player.client->startup();
    EXPECT_THAT(player.hear(1), ElementsAre("connected"));
    player.send(Echo, "second");
    EXPECT_THAT(player.hear(1), ElementsAre("second"));

    // Bound but not listening, so the attempt is refused. From then on the client takes no more
    // frames.
    const DeafPort deaf;
    player.client->connectServer("127.0.0.1", deaf.port());
    EXPECT_THAT(player.hear(1), ElementsAre("not connected"));
    EXPECT_FALSE(player.send(Echo, "nobody is there"));
}

// The frames go on, and what they ask for follows after a second.
TEST(NetClient, StartsWithASecondOfSilence)
{
    static int64_t now;
    setClockTicks([] { return now; });
    GameServer server;
    Player player(server);
    player.enter();
    // On a running client this reports no new connection. It only holds back what is sent: the
    // frame is accepted into the queue at once but leaves a second later.
    player.client->startup();
    EXPECT_TRUE(player.send(Echo, "hello"));
    now += 999'999;
    // Fifty real milliseconds are enough for an echo over loopback, so silence means that nothing
    // was sent. The clock stands one microsecond short of the second.
    for (int frame = 0; frame < 50; ++frame)
    {
        player.client->update(0);
        std::this_thread::sleep_for(1ms);
    }
    EXPECT_TRUE(player.heard.empty());
    now += 1;
    EXPECT_THAT(player.hear(1), ElementsAre("hello"));
    setClockTicks(nullptr);
}

TEST(NetClient, MayBeClosedWhileItHandsOverAPacket)
{
    GameServer server;
    Player player(server);
    player.enter();
    // Closes from inside the callback, in the middle of handing over. The packet behind is
    // dropped, yet the end of the connection is still reported.
    player.onPacket = [&] { player.client->Close(); };
    for (const char* text : {"last", "too late"}) server.send(Echo, text);
    EXPECT_THAT(player.hear(2), ElementsAre("last", "error 0"));
}

TEST(NetClient, WaitsForAPeerThatDoesNotReadWithoutHoldingUpFrames)
{
    GameServer server;
    Player player(server);
    player.enter();
    server.deaf = true;
    player.send(Echo, "0");   // the server reads this one before it is deaf

    // Until neither the system nor the queue takes more.
    std::vector<std::string> sent{"0"};
    // One refusal may only mean that the queue is full for the moment, so the count starts again
    // whenever a frame is taken. Twenty in a row, with a frame run after each, mean that the
    // system's buffers are full as well.
    for (int refused = 0; refused < 20;)
    {
        const std::string text = std::to_string(sent.size()) + std::string(2000, '.');
        const bool taken = player.send(Echo, text);
        if (taken) sent.push_back(text);
        refused = taken ? 0 : refused + 1;
        player.client->update(0);   // if it waited for the server, the test would never end
    }
    server.deaf = false;
    // Each text begins with its own number, so a lost, doubled or swapped frame would show, and so
    // would a refused one that was sent after all.
    EXPECT_EQ(player.hear(sent.size()), sent);
}

TEST(NetClient, GivesUpWhenNothingLeavesForAMinute)
{
    static int64_t now;
    setClockTicks([] { return now; });
    GameServer server;
    Player player(server);
    player.enter();
    server.deaf = true;
    // The clock stands still while the buffers fill, so the last byte leaves at a known time: 59
    // seconds later nothing is reported, at 60 the client gives up.
    for (int refused = 0; refused < 20; player.client->update(0))
        refused = player.send(Echo, std::string(4000, '.')) ? 0 : refused + 1;
    now += 59'000'000;
    player.client->update(0);
    player.client->update(0);
    EXPECT_TRUE(player.heard.empty());
    now += 1'000'000;
    EXPECT_THAT(player.hear(1), ElementsAre("error 105"));
    setClockTicks(nullptr);
}

// Whatever reaches the other end is lost there, and nothing comes back.
TEST(NetClient, GivesUpALineThatDiesWithoutAWord)
{
    GameServer server;
    Player player(server);
    const DeafPort port;
    port.listen();
    constexpr int Patience = 1;
    player.client = std::make_unique<NetClient>(
        &player, [] { return true; }, Patience);
    player.client->connectServer("127.0.0.1", port.port());
    // Blocks until the client's connection is there. The filter has to be in place before anything
    // is sent.
    const int peer = port.accept();
    // A filter that returns zero keeps no byte of any packet. The peer then neither acknowledges
    // data nor refuses it, and the client can notice the loss only by running out of patience.
    sock_filter dropAll{BPF_RET | BPF_K, 0, 0, 0};
    const sock_fprog filter{1, &dropAll};
    if (setsockopt(peer, SOL_SOCKET, SO_ATTACH_FILTER, &filter, sizeof filter) != 0)
        GTEST_SKIP() << "some systems let only root silence a line";
    EXPECT_THAT(player.hear(1), ElementsAre("connected"));
    player.send(Echo, "hello?");
    EXPECT_THAT(player.hear(1), ElementsAre("error -1"));
    close(peer);
}

// The process would end here if the system's signal for a broken pipe were let through.
TEST(NetClient, ReportsASendToAConnectionThatIsGone)
{
    auto server = std::make_unique<GameServer>();
    Player player(*server);
    player.enter();
    server.reset();
    // An early send may still succeed, so it is repeated each frame until the error arrives. The
    // error destroys the client inside update, and the condition is checked before the next send
    // could use it.
    outlast(
        [&] { return !player.client; },
        [&] {
            player.send(Echo, "hello?");
            player.client->update(0);
        });
    EXPECT_THAT(player.heard, ElementsAre("error -1"));
}
