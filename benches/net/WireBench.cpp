#include "benches/Bench.h"
#include "engine/base/Log.h"
#include "net/NetClient.h"
#include "net/common/EncoderStandard.h"
#include "net/common/NetHelper.h"
#include "net/common/PackingData.h"
#include "net/common/ReadNetData.h"
#include "proto/ChatProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/GameServer.h"

#include <benchmark/benchmark.h>
#include <unistd.h>

// Chat lines of 200 bytes and requests with as long a text, against bare loops that copy the bytes once, XOR
// them and parse the same message.
namespace
{
constexpr int Count = 50000;

std::string chatLine()
{
    proto::chat::CHAT line;
    line.set_channel(2);
    line.set_sender("Somebody");
    line.set_senderid(1234567);
    line.set_sex(1);
    line.set_chattime(1'700'000'000'000);
    line.set_content(std::string(200 - 2 - 10 - 4 - 2 - 7 - 3, 'x'));
    return line.SerializeAsString();
}

void copyAndXor(const std::string& from, char* to)
{
    constexpr char key[] = "abcd";
    for (size_t i = 0; i < from.size(); ++i) to[i] = from[i] ^ key[i % 4];
}

void sendLines(Connection& client, const std::string&)
{
    const std::string line = chatLine();
    for (int i = 0; i < Count; ++i) client.send(200, line);
}

constexpr int Wanted = 1901;
const Answers answers{{Wanted, sendLines}};

struct Receiver : INetListener
{
    GameServer server;
    NetClient client{this};
    int read = 0;

    Receiver()
    {
        client.connectServer("127.0.0.1", server.port());
        send(4);
        while (read < 1) client.update(0), usleep(1000);
    }
    void onSocketCreateFaild(NetClient*) override {}
    void onConnectSuccess(NetClient*) override {}
    void onConnectFaild(NetClient*) override {}
    void onError(NetClient*, int) override {}
    void onRecved(NetClient*, NetData* data) override
    {
        CReadNetData packet;
        packet.readData(data->getData(), data->getCreateTime());
        proto::chat::CHAT message;
        if (packet.getHead() == 4)
            NetHelper::getInstance()->setValue(packet.getBody().data(), 768);
        else
            ASSERT(message.ParseFromString(packet.getBody()), "not read");
        ++read;
    }

    void receive()
    {
        read = 0;
        send(Wanted);
        while (read + client.getRecvCachePackCount() < Count) usleep(100000);
        while (read < Count) client.update(0);
    }
    void send(int id)
    {
        CPackingData request;
        request.MakeAllOnce(id, nullptr, false, false);
        while (!client.sendData(request.data(), request.getDataSize())) usleep(1000);
        client.update(0);
    }
};

Bench receiving("receive", 1.3, [] {
    std::string frame(200, 0);
    copyAndXor(chatLine(), frame.data());
    auto floor = [frames = std::vector<std::string>(Count, frame)] {
        std::string copy(200, 0);
        for (const std::string& frame : frames)
        {
            copyAndXor(frame, copy.data());
            proto::chat::CHAT message;
            ASSERT(message.ParseFromString(copy), "not read");
        }
    };
    return Comparison{[r = std::make_shared<Receiver>()] { r->receive(); }, floor};
});

// A chat request, from its values to the frame.
Bench sending("request", 2, [] {
    const std::string text(200, 'x');
    auto ours = [text] {
        for (int i = 0; i < Count; ++i)
        {
            CEncoderStandard body;
            body.write(2);
            body.write(text);
            CPackingData frame;
            frame.MakeAllOnce(200, body.getAsString(), true, false);
            benchmark::DoNotOptimize(frame);
        }
    };
    auto floor = [text] {
        std::string copy(text.size(), 0);
        for (int i = 0; i < Count; ++i) copyAndXor(text, copy.data());
        benchmark::DoNotOptimize(copy);
    };
    return Comparison{ours, floor};
});
}
