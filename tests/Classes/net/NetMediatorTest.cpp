/*
 * Tests the mediator between the game and its connection: logging in, counting bytes, and turning
 * received packets into notices. The mediator is a single shared object, so the fixture deletes
 * its client before and after each test to keep connections from leaking into the next one.
 * HeardNotices collects what is announced, and taking from it also empties it. Packets come either
 * from the sample server through frames or straight from the test through receive.
 */
#include "net/NetMediator.h"

#include "common/Notices.h"
#include "net/MessageIds.h"
#include "net/NetClient.h"
#include "sample/server/GameServer.h"
#include "tests/Notices.h"
#include "tests/Packets.h"
#include "tests/Patience.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;

namespace
{
struct NetMediatorTest : testing::Test
{
    GameServer server;
    HeardNotices heard{"UI", "NET"};
    NetMediator* mediator = NetMediator::getInstance();

    NetMediatorTest() { mediator->deleteClient(); }
    ~NetMediatorTest() override { mediator->deleteClient(); }

    void connect()
    {
        Msg_Request_Login login;
        login.userName = "somebody";
        login.address = "127.0.0.1";
        login.port = server.port();
        mediator->onGetCharacter(login);
        // Drops what the call itself announced, so that later checks see only what the server's
        // answers cause.
        heard.take();
    }
    // Asks by really sending a request: a positive result means that the client took it.
    bool isConnected() { return mediator->sendQuietly(MessageId::Mall, "") > 0; }

    // Runs frames until the condition holds.
    template <class Condition>
    bool until(Condition condition)
    {
        return outlast(condition, [this] { mediator->update(0); });
    }
    std::vector<std::string> hear()
    {
        std::vector<std::string> notices;
        // The condition empties the collection each time it is checked, so the first batch that is
        // not empty has to be kept here.
        until([&] { return !(notices = heard.take()).empty(); });
        return notices;
    }

    void receive(const std::string& frame, NetClient* client = nullptr)
    {
        NetData data(frame.size());
        data.write(frame.data(), frame.size());
        mediator->onRecved(client, &data);
    }
};
}

TEST_F(NetMediatorTest, LogsInAgainAfterALoss)
{
    for (int round = 0; round < 2; ++round)
    {
        // Needed in the second round, which starts from a lost connection and must be able to log
        // in just as the first did.
        mediator->backToLogin();
        connect();
        EXPECT_THAT(hear(), Contains(noticeOf(UiNotice::Login)));
        server.drop();
        EXPECT_TRUE(until([&] { return !isConnected(); }));
    }
}

TEST_F(NetMediatorTest, CountsTheTraffic)
{
    mediator->newClient();
    connect();
    hear();
    // The login has moved bytes already, so only differences from here on are compared.
    const uint64_t sent = mediator->getSendByte(), received = mediator->getRecvByte();
    CEncoderStandard body;
    body.write(7);
    mediator->sendPack(MessageId::Mall, &body, false);
    mediator->sendPack(MessageId::Mall, nullptr, false);
    mediator->sendQuietly(MessageId::Mall, "quiet");
    // A header has six bytes. The int adds five, one for its type and four for its value, which
    // gives 11, and the request without a body gives 6. The quiet one is not counted.
    EXPECT_EQ(mediator->getSendByte() - sent, 11 + 6);
    receive(frameOf(MessageId::Mall, "12345"));
    // Shorter than a header, so it adds nothing to the 6 + 5 bytes of the packet before.
    receive({0, 2, 0, 0});
    EXPECT_EQ(mediator->getRecvByte() - received, 11);

    mediator->deleteClient();
    mediator->sendPack(MessageId::Mall, nullptr, false);
    EXPECT_EQ(mediator->getSendByte() - sent, 11 + 6);
}

TEST_F(NetMediatorTest, OfALongBacklogOnlyTheLastMovementCountsOnceItIsOver)
{
    NetClient client(mediator);
    client.connectServer("127.0.0.1", server.port());
    bool isIn = false;
    outlast([&] {
        // Looks the connection up by the client's own port, as the server may accept it later than
        // the client connects.
        server.withClient(client.getTraffic().port, [&](Connection* connection) { isIn = connection; });
        return isIn;
    });
    // The client gets no updates, so its packets keep waiting, and the count carries over: 49 are
    // sent first, then one more. At 49 both walks are announced at once. At 50 they are held back
    // while the other notice passes, and the next update announces a single walk for the two.
    for (int count = 0; int waiting : {49, 50})
    {
        for (; count < waiting; ++count) server.send(MessageId::Hp, "");
        outlast([&] { return client.getRecvCachePackCount() == waiting; });
        for (auto id : {MessageId::Walk, MessageId::Walk, MessageId::Mp}) receive(frameOf(id), &client);
        if (waiting < 50)
            EXPECT_THAT(
                heard.take(),
                ElementsAre(noticeOf(NetNotice::Walk), noticeOf(NetNotice::Walk), noticeOf(NetNotice::Mp)));
        else
        {
            EXPECT_THAT(heard.take(), ElementsAre(noticeOf(NetNotice::Mp)));
            mediator->update(0);
            EXPECT_THAT(heard.take(), ElementsAre(noticeOf(NetNotice::Walk)));
        }
    }
}
