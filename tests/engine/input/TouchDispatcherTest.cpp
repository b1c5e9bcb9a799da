#include "engine/input/TouchDispatcher.h"

#include "engine/scene/Layer.h"
#include "tests/Stage.h"

namespace
{
// Writes down what it hears: "a:began a:ended", calls to an untargeted one in capitals.
struct Ear : Node, TouchDelegate
{
    Ear(std::string& heard, char name, bool claims = true) : heard(heard), name(name), claims(claims)
    {
        autorelease();
    }
    void note(const char* what) { heard += std::string(heard.empty() ? "" : " ") + name + ":" + what; }
    bool touchBegan(Touch* touch) override
    {
        note("began");
        if (onBegan) onBegan();
        return claims;
    }
    void touchMoved(Touch*) override { note("moved"); }
    void touchEnded(Touch*) override { note("ended"); }
    void touchCancelled(Touch*) override { note("cancelled"); }
    void touchesBegan(Touch*) override { note("BEGAN"); }
    void touchesMoved(Touch*) override { note("MOVED"); }
    void touchesEnded(Touch*) override { note("ENDED"); }

    std::string& heard;
    char name;
    bool claims;
    std::function<void()> onBegan;
};

struct TouchDispatcherTest : Stage
{
    TouchDispatcher& dispatcher = TouchDispatcher::get();
    std::string heard;

    Ear* ear(char name, bool claims = true)
    {
        kept.push_back(new Ear(heard, name, claims));
        return static_cast<Ear*>(kept.back().get());
    }
    std::string tap()
    {
        heard.clear();
        dispatcher.begin(0, {100, 100});
        dispatcher.end(0, {100, 100});
        return heard;
    }

    std::vector<RefPtr<Node>> kept;
};
}

TEST_F(TouchDispatcherTest, AsksTargetedFirstThenByNumberThenTheLatest)
{
    Ear *a = ear('a', false), *b = ear('b', false), *c = ear('c', false), *d = ear('d');
    dispatcher.addUntargeted(d, -1);
    dispatcher.addTargeted(a, 0, true);
    dispatcher.addTargeted(b, 0, true);
    dispatcher.addTargeted(c, -5, true);
    EXPECT_EQ(tap(), "c:began b:began a:began d:BEGAN d:ENDED");

    dispatcher.addTargeted(c, 7, true);   // it is registered already
    dispatcher.remove(a);
    dispatcher.addTargeted(a, 0, true);
    EXPECT_EQ(tap(), "c:began a:began b:began d:BEGAN d:ENDED");

    dispatcher.setPriority(c, 1);
    EXPECT_EQ(tap(), "a:began b:began c:began d:BEGAN d:ENDED");
}

TEST_F(TouchDispatcherTest, OnlyAClaimSwallows)
{
    Ear *a = ear('a'), *b = ear('b'), *c = ear('c');
    dispatcher.addTargeted(a, 0, false);
    dispatcher.addTargeted(b, 1, true);
    dispatcher.addTargeted(c, 2, true);
    dispatcher.addUntargeted(c, -9);
    EXPECT_EQ(tap(), "a:began b:began a:ended b:ended");
    b->claims = false;
    EXPECT_EQ(tap(), "a:began b:began c:began a:ended c:ended");
    c->claims = false;
    EXPECT_EQ(tap(), "a:began b:began c:began c:BEGAN a:ended c:ENDED");
}

TEST_F(TouchDispatcherTest, HoldsMovesBackUntilTheGestureHasLeftItsPlace)
{
    dispatcher.addTargeted(ear('a'), 0, true);
    dispatcher.begin(0, {100, 100});
    dispatcher.move(0, {110, 100});   // not more than 10 points
    dispatcher.move(0, {111, 100});   // crosses the distance
    EXPECT_EQ(heard, "a:began");
    dispatcher.move(0, {100, 100});
    EXPECT_EQ(heard, "a:began a:moved");

    dispatcher.begin(1, {500, 500});   // joins the gesture
    dispatcher.move(1, {501, 500});
    EXPECT_EQ(heard, "a:began a:moved a:began a:moved");
    dispatcher.end(0, {100, 100});
    dispatcher.cancel(1, {501, 500});
    EXPECT_EQ(heard, "a:began a:moved a:began a:moved a:ended a:cancelled");

    heard.clear();
    dispatcher.begin(0, {100, 100});
    dispatcher.move(0, {105, 100});
    EXPECT_EQ(heard, "a:began");
    dispatcher.end(0, {105, 100});
}

TEST_F(TouchDispatcherTest, ChangesDuringADispatchCountAtOnce)
{
    Ear *a = ear('a', false), *b = ear('b'), *late = ear('l');
    dispatcher.addTargeted(b, 1, false);
    dispatcher.addTargeted(a, 0, false);
    a->onBegan = [&] {
        dispatcher.remove(b);
        dispatcher.addTargeted(late, 2, false);
    };
    EXPECT_EQ(tap(), "a:began");   // neither who has left nor who is new

    a->onBegan = nullptr;
    late->onBegan = [&] {   // ends registered, but its claim is gone
        dispatcher.remove(late);
        dispatcher.addTargeted(late, 2, false);
    };
    EXPECT_EQ(tap(), "a:began l:began");
    EXPECT_EQ(tap(), "a:began l:began");
}

TEST_F(TouchDispatcherTest, KeepsManagersAliveButNoNodes)
{
    struct Manager : Object, TouchDelegate
    {
        explicit Manager(int& deaths) : deaths(deaths) {}
        ~Manager() override
        {
            ++deaths;
            TouchDispatcher::get().remove(this);
        }
        int& deaths;
    };
    int deaths = 0;
    auto* manager = new Manager(deaths);
    dispatcher.addTargeted(manager, 0, true);
    manager->release();
    EXPECT_EQ(deaths, 0);
    dispatcher.remove(manager);
    EXPECT_EQ(deaths, 1);

    dispatcher.addTargeted(ear('a'), 0, true);
    kept.clear();
    drainPool();
    EXPECT_EQ(tap(), "");
}

TEST_F(TouchDispatcherTest, ATouchIsOneObjectWithBothPlaces)
{
    struct Probe : Node, TouchDelegate
    {
        bool touchBegan(Touch* touch) override
        {
            seen = touch;
            return true;
        }
        void touchEnded(Touch* touch) override
        {
            EXPECT_EQ(touch, seen);
            EXPECT_EQ(touch->getLocation(), (Point{-20, 600}));
            seen = nullptr;
        }
        Touch* seen = nullptr;
    };
    RefPtr<Probe> probe = new Probe;
    probe->autorelease();
    dispatcher.addTargeted(probe, 0, true);
    dispatcher.begin(0, {5, 5});
    dispatcher.end(0, {-20, 600});
    EXPECT_EQ(probe->seen, nullptr);
}
