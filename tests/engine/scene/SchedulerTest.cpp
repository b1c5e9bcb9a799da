/*
 * Checks when timers, updates and actions are called, and how they fare when time jumps, targets
 * die or nodes leave the scene. A Clock writes down the seconds it is given and can run a hook,
 * with which tests cancel, schedule or delete from inside a call. Time passes only through step(),
 * by 1/60 s unless a length is given, and makeUpFor() announces a rest for the next step. The
 * scheduler is shared, so cases that run in a loop cancel their timers before the next one.
 */
#include "engine/actions/Actions.h"
#include "engine/scene/Rest.h"
#include "tests/Stage.h"

#include <thread>

namespace
{
struct Clock : Object
{
    void tick(float seconds)
    {
        // Written down before the hook runs, so the hook can look up its own call.
        times.push_back(seconds);
        if (ticking) ticking();
    }
    // Passes 0, which tells a timer's call from an update with the frame's real length.
    void other() { tick(0); }
    void update(float seconds) override { tick(seconds); }
    std::vector<float> times;
    std::function<void()> ticking;
};

struct SchedulerTest : Stage
{
    RefPtr<Clock> clock = new Clock;
    Scheduler& scheduler = Scheduler::get();

    // Leaves the RefPtr as the only owner, so clearing it destroys the clock.
    SchedulerTest() { clock->release(); }
};
}

TEST_F(SchedulerTest, CallsAtTheTimesThatWereAskedFor)
{
    // The first call comes after the delay, or after one interval if there is none. The repeats
    // are counted on top: 0.15 s with 2 repeats and a delay of 0.45 s gives three calls, at frames
    // 27, 36 and 45.
    struct
    {
        float interval;
        int repeat;
        float delay;
        std::vector<int> frames;   // of 1/60 s, in the first 60
    } cases[] = {
        {0.5f, Scheduler::Forever, 0, {30, 60}},
        {0.15f, 2, 0.45f, {27, 36, 45}},
        {0.2f, 0, 0, {12}},
        {0, 2, 0, {1, 2, 3}},
        {0, 0, 0.1f, {6}},
    };
    for (auto& [interval, repeat, delay, frames] : cases)
    {
        clock->times.clear();
        std::vector<int> called;
        scheduler.schedule({clock.get(), &Clock::tick}, interval, repeat, delay);
        for (int frame = 1; frame <= 60; ++frame)
        {
            std::size_t before = clock->times.size();
            step();
            // Compares counts around each frame to find out in which ones a call came.
            if (clock->times.size() > before) called.push_back(frame);
        }
        EXPECT_EQ(called, frames) << interval << " " << delay;
        scheduler.cancelAll(clock);
    }
}

TEST_F(SchedulerTest, CallsOnceForALongFrameAndKeepsTimeOnUnevenOnes)
{
    scheduler.schedule({clock.get(), &Clock::tick}, 2);
    step(5);
    // Two intervals fit into the 5 s, but there is one call, which gets the whole time. The missed
    // one isn't called later either.
    EXPECT_EQ(clock->times, std::vector<float>{5});
    step(0.5f);
    EXPECT_EQ(clock->times.size(), 1u);

    scheduler.cancelAll(clock);
    scheduler.schedule({clock.get(), &Clock::tick}, 1);
    clock->times.clear();
    for (int i = 0; i < 1000; ++i) step(0.07f);   // 70 s
    // What a call is late by counts towards the next. Otherwise each interval would take 15
    // frames, or 1.05 s, and only 66 calls would come.
    EXPECT_NEAR(clock->times.size(), 70, 1);
}

TEST_F(SchedulerTest, ClocksMakeUpForARest)
{
    // Endless timers of 1 s and 60 s get all their missed calls. The one of 5 s and the one with
    // an end get none.
    struct
    {
        float interval;
        int repeat, calls;   // for four minutes and a half second
    } cases[] = {
        {1, Scheduler::Forever, 240},
        {60, Scheduler::Forever, 4},
        {5, Scheduler::Forever, 0},
        {1, 9, 0},
    };
    for (const auto& [interval, repeat, calls] : cases)
    {
        clock->times.clear();
        scheduler.schedule({clock.get(), &Clock::tick}, interval, repeat);
        makeUpFor(240.5f);
        step();
        EXPECT_EQ(clock->times.size(), calls) << interval << " " << repeat;
        scheduler.cancelAll(clock);
    }

    // A long frame is a rest, too.
    scheduler.schedule({clock.get(), &Clock::tick}, 1);
    clock->times.clear();
    step(0.7f);
    step(3.6f);
    step(0.8f);
    // 0.7 + 3.6 + 0.8 is 5.1 s, so five whole seconds have passed.
    EXPECT_EQ(clock->times.size(), 5u);
    scheduler.cancelAll(clock);

    // What was left over counts, and who has reached his end is called no more.
    scheduler.schedule({clock.get(), &Clock::tick}, 1);
    clock->times.clear();
    makeUpFor(0.5f);
    step(0.6f);
    // 0.5 s of rest and 0.6 s of the frame make one full second together.
    EXPECT_EQ(clock->times.size(), 1u);
    // The first of the 240 calls owed cancels the timer, and the others must not follow.
    clock->ticking = [&] { scheduler.cancelAll(clock); };
    makeUpFor(240);
    step();
    EXPECT_EQ(clock->times.size(), 2u);
}

TEST_F(SchedulerTest, EachLambdaHasATimerOfItsOwn)
{
    int calls = 0;
    for (int added : {1, 10}) scheduler.schedule({clock.get(), [&, added] { calls += added; }}, 1);
    step(1);
    // Both lambdas have the same target and the same type. If they shared one timer, the sum would
    // be 1 or 10.
    EXPECT_EQ(calls, 11);
}

TEST_F(SchedulerTest, SchedulingAgainOnlyChangesTheInterval)
{
    scheduler.schedule({clock.get(), &Clock::tick}, 1);
    step(0.3f);
    scheduler.schedule({clock.get(), &Clock::tick}, 0.5f);
    step(0.3f);
    ASSERT_EQ(clock->times.size(), 1u);
    // The 0.3 s already waited are kept, so the new interval of 0.5 s is over after the second
    // step, and there is still one timer.
    EXPECT_NEAR(clock->times[0], 0.6f, 1e-6);
}

TEST_F(SchedulerTest, CallsMayCancelAndSchedule)
{
    RefPtr<Clock> second = new Clock;
    second->release();
    // Cancels the timer that is just being called and one whose turn comes later in the same
    // frame, then adds a new one.
    clock->ticking = [&] {
        scheduler.cancelAll(clock);
        scheduler.cancelAll(second);
        scheduler.schedule({clock.get(), &Clock::other}, 0);
    };
    scheduler.schedule({clock.get(), &Clock::tick}, 0);
    scheduler.schedule({second.get(), &Clock::tick}, 0);
    step();
    EXPECT_EQ(clock->times.size(), 1u);   // the new one waits for the next frame
    step();
    EXPECT_EQ(clock->times.size(), 2u);
    EXPECT_TRUE(second->times.empty());
}

TEST_F(SchedulerTest, TargetsMayDieAnyTimeAndAreNotKeptAlive)
{
    auto* suicidal = new Clock;   // never counted, deleted by hand
    // Deletes the target in the middle of its own call, after which the scheduler must not touch
    // it.
    suicidal->ticking = [&] { delete std::exchange(suicidal, nullptr); };
    scheduler.schedule({suicidal, &Clock::tick}, 0);
    step();
    EXPECT_EQ(suicidal, nullptr);

    WeakPtr<Clock> weak = clock.get();
    scheduler.schedule({clock.get(), &Clock::tick}, 0);
    scheduler.scheduleUpdate(clock);
    clock = nullptr;
    // A timer and an update still name the clock, yet neither counts as an owner. The step that
    // follows meets them without their target.
    EXPECT_FALSE(weak);
    step();
}

TEST_F(SchedulerTest, ANodesTimersStandStillOutsideTheScene)
{
    struct Ticking : Node
    {
        void tick() { ++ticks; }
        void update(float) override { ++updates; }
        int ticks = 0, updates = 0;
    };
    RefPtr<Ticking> node = new Ticking, free = new Ticking;
    node->release();
    free->release();
    node->schedule(&Ticking::tick);
    node->scheduleUpdate();
    scheduler.schedule({free.get(), &Ticking::tick}, 0);
    step();
    EXPECT_EQ(node->ticks, 0);
    EXPECT_EQ(free->ticks, 1);   // the full form doesn't ask for a scene
    scene->addChild(node);
    step();
    // With false the timers are kept: they rest outside the scene and go on when the node returns.
    node->removeFromParent(false);
    step();
    EXPECT_EQ(node->ticks, 1);
    EXPECT_EQ(node->updates, 1);
    scene->addChild(node);
    step();
    EXPECT_EQ(node->ticks, 2);
    // Stops the timers of the children too, and going out and in again doesn't start them.
    scene->pause();
    step();
    EXPECT_EQ(node->ticks, 2);
    node->removeFromParent();
    scene->addChild(node);
    step();
    EXPECT_EQ(node->ticks, 2);
    EXPECT_EQ(node->updates, 2);
}

TEST_F(SchedulerTest, RunsWhatThreadsHandOverThenActionsUpdatesAndTimers)
{
    std::string order;
    clock->ticking = [&] { order += clock->times.back() == 0 ? "timer " : "update "; };
    // Set up in nearly the reverse of the expected order, so the result can't come from the order
    // of the calls here.
    scheduler.schedule({clock.get(), &Clock::other}, 0);
    scheduler.scheduleUpdate(clock);
    scene->runAction(act::call(scene, [&] { order += "action "; }));
    // The thread has finished before the step, so both functions are waiting, and they run in the
    // order they were handed over.
    std::thread([&] {
        runOnMainThread([&] { order += "first "; });
        runOnMainThread([&] { order += "second "; });
    }).join();
    step();
    EXPECT_EQ(order, "first second action update timer ");
}

TEST_F(SchedulerTest, TheTimeScaleSlowsActionsAndTimers)
{
    scheduler.setTimeScale(0.2f);
    scheduler.schedule({clock.get(), &Clock::tick}, 0.4f);
    scene->runAction(act::moveTo(0.4f, {100, 0}));
    // One second counts as 0.2 s: half of the move, and not yet enough for the timer.
    step(1);
    EXPECT_TRUE(clock->times.empty());
    EXPECT_NEAR(scene->getPositionX(), 50, 1e-3);
    // Slightly more than a second, so that rounding can't leave the total just short of 0.4 s.
    step(1.01f);
    scheduler.setTimeScale(1);
    EXPECT_EQ(clock->times.size(), 1u);
    EXPECT_EQ(scene->getPositionX(), 100);
}
