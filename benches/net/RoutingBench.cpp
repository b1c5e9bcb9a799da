#include "benches/Bench.h"
#include "common/Notices.h"
#include "net/MessageIds.h"
#include "net/NetData.h"
#include "net/NetMediator.h"
#include "net/common/EncoderStandard.h"
#include "net/common/NetHelper.h"
#include "net/common/PackingData.h"
#include "net/common/ReadNetData.h"

// 100,000 replies to the windows that wait for them, against reading them and calling a function for each.
namespace
{
constexpr MessageId::Id Kinds[] = {
    MessageId::TimedWalk, MessageId::Hp, MessageId::FriendOnline, MessageId::QuestProgress};

struct Window : Object
{
    Window()
    {
        for (int notice = 0; notice < 800; ++notice)   // the other windows
        {
            listen(NetNotice::Reply(notice + 1000), &Window::onHp);
            listen(UiNotice::Reply(notice + 1000), &Window::onHp);
        }
        watch(NetNotice::TimedWalk, MessageId::TimedWalk, &Window::onWalk);
        watch(NetNotice::Hp, MessageId::Hp, &Window::onHp);
        watch(UiNotice::FriendOnline, MessageId::FriendOnline, &Window::onFriend);
        watch(UiNotice::QuestProgress, MessageId::QuestProgress, &Window::onQuest);
    }
    void watch(auto notice, int message, void (Window::*handler)(int, Packet))
    {
        listen(notice, handler);
        handlers[message].bind(this, handler);
    }
    void onWalk(int, Packet) { ++walks; }
    void onHp(int, Packet) { ++hits; }
    void onFriend(int, Packet) { ++friends; }
    void onQuest(int, Packet) { ++quests; }

    std::array<Function2<void, int, Packet>, 2048> handlers;   // by message
    int walks = 0, hits = 0, friends = 0, quests = 0;
};

std::unique_ptr<NetData> reply(int number)
{
    CEncoderStandard body;
    body.write(number);
    for (double value : {1.5, 2.5, 3.5, 4.5}) body.write(value);
    CPackingData frame;
    frame.MakeAllOnce(Kinds[number % std::size(Kinds)], body.getAsString(), true, false);
    NetHelper::getInstance()->putBackKey(frame.data(), frame.getDataSize());   // servers use up no key
    auto data = std::make_unique<NetData>(frame.getDataSize());
    data->write(frame.data(), frame.getDataSize());
    return data;
}

const Bench routing("replies", 1.2, [] {
    static std::vector<std::unique_ptr<NetData>> replies;
    for (int i = 0; i < 100'000; ++i) replies.push_back(reply(i));
    static auto& window = *new Window;
    return Comparison{
        [mediator = NetMediator::getInstance()] {
            for (auto& data : replies) mediator->onRecved(nullptr, data.get());
        },
        [] {
            for (auto& data : replies)
            {
                CReadNetData packet;
                packet.readData(data->getData(), data->getCreateTime());
                window.handlers[packet.getHead()](0, packet);
            }
        }};
});
}
