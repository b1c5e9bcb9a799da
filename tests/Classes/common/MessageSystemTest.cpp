/*
 * Checks the message buses: who is called, in which order and with what, also when observers come,
 * leave or die during a post. Observers write their name and the value to a shared log, so a whole
 * post can be compared as one string. The last tests cover what a notice may carry, partly at
 * compile time.
 */
#include "common/MessageSystem.h"
#include "tests/Packets.h"

#include <gtest/gtest.h>

namespace
{
enum Plain : int
{
};
// The type of a notice picks its bus and what it carries. Plain and Answer share the bus "test",
// so their numbers can collide, which the last test uses.
constexpr Bus<> busOf(Plain)
{
    return "test";
}
enum Answer : int
{
};
constexpr Bus<Packet> busOf(Answer)
{
    return "test";
}

// Writes down its calls, and does something more in the first one.
struct Observer : Object
{
    Observer(std::string& log, std::string name) : log(log), name(std::move(name)) {}

    void onNotice(int value)
    {
        log += name + std::to_string(value) + " ";
        // The action is taken out before it runs, so a post made inside it reaches this observer
        // without starting it again.
        if (auto action = std::exchange(then, nullptr)) action();
    }
    void onOther() { log += name + "! "; }
    void onPacket(const CReadNetData& packet) { log += name + std::to_string(packet.getHead()) + " "; }
    void onCode(int code, const CReadNetData& packet)
    {
        log += name + std::to_string(code + packet.getHead()) + " ";
    }
    void watch(int id) { listen(Plain(id), &Observer::onNotice); }
    void watchOther(int id) { listen(Plain(id), &Observer::onOther); }
    void leave() { MessageSystem::getInstance("test")->removeObserver(this); }

    std::string& log;
    std::string name;
    std::function<void()> then;
};

struct MessageSystemTest : testing::Test
{
    std::string log;
    RefPtr<Observer> a = make("a"), b = make("b"), c = make("c"), d = make("d");

    RefPtr<Observer> make(const char* name)
    {
        RefPtr<Observer> observer = new Observer(log, name);
        // A new object already counts one owner. Giving that up leaves the RefPtr as the sole
        // owner, so that setting it to null destroys the observer.
        observer->release();
        return observer;
    }
    std::string post(int id, int value)
    {
        // The log is emptied first, so the result shows this post alone, including posts made
        // inside it.
        log.clear();
        notify(Plain(id), value);
        return log;
    }
};
}

TEST_F(MessageSystemTest, BusesAreToldApartByTheirNames)
{
    EXPECT_EQ(MessageSystem::getInstance("NET"), MessageSystem::getInstance("NET"));
    EXPECT_NE(MessageSystem::getInstance("NET"), MessageSystem::getInstance("net"));
}

TEST_F(MessageSystemTest, CallsObserversInTheirOrderAsOftenAsTheyRegistered)
{
    EXPECT_EQ(post(1, 5), "");
    // An observer that registers twice is called twice, in the places where it registered. One
    // leave() ends its registrations for both notices.
    for (auto& observer : {b, a, b}) observer->watch(1);
    b->watchOther(2);
    a->watch(2);
    EXPECT_EQ(post(1, 5), "b5 a5 b5 ");
    EXPECT_EQ(post(2, 6), "b! a6 ");
    b->leave();
    EXPECT_EQ(post(1, 5), "a5 ");
    EXPECT_EQ(post(2, 6), "a6 ");
}

TEST_F(MessageSystemTest, ObserversComeAndGoDuringAPost)
{
    // The list in the loop holds copies of the pointers, which are gone once the loop ends, so c
    // can really die below.
    for (auto& observer : {a, b, c}) observer->watch(1);
    a->then = [&] {
        b->leave();
        c = nullptr;   // goes without a word
        d->watch(1);
        a->leave();
        a->leave();
    };
    // Those who left or died before their turn are skipped, while d, who came during the post, is
    // still called in it. Leaving twice does no harm.
    EXPECT_EQ(post(1, 1), "a1 d1 ");
    EXPECT_EQ(post(1, 2), "d2 ");
}

TEST_F(MessageSystemTest, APostInsideAPostSeesTheSameRules)
{
    for (auto& observer : {a, b, c}) observer->watch(1);
    a->then = [&] { notify(Plain(1), 2); };
    b->then = [&] {   // in the inner post
        b->leave();
        a->leave();
        c->leave();
        d->watch(1);
    };
    // The outer post calls a, whose action posts 2 to a and b. There b removes all three and adds
    // d, so the inner post goes on with d2 and the outer one with d1.
    EXPECT_EQ(post(1, 1), "a1 a2 b2 d2 d1 ");
    EXPECT_EQ(post(1, 3), "d3 ");
}

TEST_F(MessageSystemTest, HandlersTakeWhatTheNoticeCarriesOrLess)
{
    struct Window : Observer
    {
        using Observer::Observer;
        void open()
        {
            listen(Answer(1), &Observer::onPacket);
            listen(Answer(1), &Observer::onCode);
            listen(Answer(1), &Observer::onNotice);
            listen(Answer(1), &Observer::onOther);
        }
    };
    Window window(log, "w");
    window.open();
    // The head is 70 and the value 5, so the handler that takes both writes 75. The others take
    // the packet alone, the value alone or nothing.
    notify(Answer(1), 5, packetOf(70));
    EXPECT_EQ(log, "w70 w75 w5 w! ");
}

template <class Notice, class... Values>
concept Postable = requires(Notice notice, const Values&... values)
{
    notify(notice, 0, values...);
};

// A notice must be given exactly what its bus carries: a packet too many, none at all or an int in
// its place does not compile.
static_assert(Postable<Plain> && !Postable<Plain, CReadNetData>);
static_assert(Postable<Answer, CReadNetData> && !Postable<Answer> && !Postable<Answer, int>);

TEST_F(MessageSystemTest, TwoNoticesOfOneNumberThatCarryDifferentThingsAreReported)
{
    struct Window : Observer
    {
        using Observer::Observer;
        void open() { listen(Answer(1), &Observer::onPacket); }
    };
    Window window(log, "w");
    window.open();
    // The observer expects a packet under number 1, but Plain(1) brings none. The process must end
    // with a message before the handler could read a packet that isn't there.
    EXPECT_DEATH(notify(Plain(1)), "two notices share a number");
}
