#include "engine/base/Handler.h"

#include <gtest/gtest.h>

namespace
{
struct Probe : Object
{
    explicit Probe(int& deaths) : deaths(deaths) {}
    ~Probe() override { ++deaths; }
    bool init(bool works) { return works; }
    void none() { calls += "none "; }
    void number(int value) { calls += std::to_string(value) + " "; }
    void both(int value, const std::string& text) { calls += std::to_string(value) + text + " "; }
    void dieNow() { delete this; }

    int& deaths;
    std::string calls;
};
}

TEST(Object, LivesUntilThePoolIsDrainedAndNoLonger)
{
    int deaths = 0;
    Probe* probe = created(new Probe(deaths), true);
    WeakPtr<Probe> weak = probe;
    EXPECT_EQ(deaths, 0);
    drainPool();
    EXPECT_EQ(deaths, 1);
    EXPECT_FALSE(weak);

    EXPECT_EQ(created(new Probe(deaths), false), nullptr);
    EXPECT_EQ(deaths, 2);

    RefPtr<Probe> kept = created(new Probe(deaths), true);
    drainPool();
    EXPECT_EQ(deaths, 2);
    EXPECT_EQ(kept->getReferenceCount(), 1);
}

TEST(Object, PoolForgetsWhatIsDestroyedWhileListed)
{
    int deaths = 0;
    delete created(new Probe(deaths), true);
    drainPool();
    EXPECT_EQ(deaths, 1);
}

TEST(Object, WeakPointerReadsNullInsideTheDestructor)
{
    struct Last : Object
    {
        ~Last() override { seenByOthers = self.get(); }
        WeakPtr<Last> self = this;
        Last*& seenByOthers;
        explicit Last(Last*& seen) : seenByOthers(seen) {}
    };
    Last* seen = reinterpret_cast<Last*>(1);
    (new Last(seen))->release();
    EXPECT_EQ(seen, nullptr);
}

TEST(Object, MayBeHeldAndLetGoInItsDestructor)
{
    struct Last : Object
    {
        explicit Last(int& deaths) : deaths(deaths) {}
        ~Last() override
        {
            ++deaths;
            RefPtr<Last> held = this;
        }
        int& deaths;
    };
    int deaths = 0;
    (new Last(deaths))->release();
    EXPECT_EQ(deaths, 1);
}

TEST(Handler, PassesAsManyArgumentsAsTheFunctionTakes)
{
    int deaths = 0;
    RefPtr<Probe> probe = created(new Probe(deaths), true);
    using Calls = Handler<int, std::string>;
    Calls(probe.get(), &Probe::none)(1, "a");
    Calls(probe.get(), &Probe::number)(2, "b");
    Calls(probe.get(), &Probe::both)(3, "c");
    Calls(probe.get(), [&](int value) { probe->number(value * 2); })(2, "d");
    EXPECT_EQ(probe->calls, "none 2 3c 4 ");
}

TEST(Handler, SkipsATargetThatIsGoneAndBearsOneThatDiesInTheCall)
{
    int deaths = 0;
    auto* probe = new Probe(deaths);
    Handler<> call(probe, &Probe::dieNow);
    call();
    EXPECT_EQ(deaths, 1);
    call();
    EXPECT_EQ(deaths, 1);
}
