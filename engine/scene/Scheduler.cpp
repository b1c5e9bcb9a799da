#include "engine/scene/Scheduler.h"

#include "engine/actions/ActionManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Rest.h"

#include <mutex>

namespace
{
struct HandedOver
{
    std::mutex mutex;
    std::vector<std::function<void()>> functions;
};

HandedOver& handedOver()
{
    static auto& queue = *new HandedOver;
    return queue;
}

void runHandedOver()
{
    std::vector<std::function<void()>> functions;
    {
        std::lock_guard lock(handedOver().mutex);
        functions.swap(handedOver().functions);
    }
    for (auto& function : functions) function();
}

float rest = 0;          // for which countdowns have yet to make up
int64_t lastFrame = 0;   // in ticks

bool isCountdown(const auto& timer)
{
    return timer.calls == Scheduler::Forever && (timer.interval == 1 || timer.interval == 60);
}

void makeUp(auto& timer, float seconds, auto pass)
{
    const float interval = timer.interval;
    for (; isCountdown(timer) && seconds > 0 && !timer.removed; seconds -= interval)
        pass(std::min(seconds, interval));
}
}

void makeUpFor(float seconds)
{
    rest += seconds;
}

float secondsSinceFrame()
{
    return (clockTicks() - lastFrame) / 1e6f;
}

void runOnMainThread(std::function<void()> function)
{
    std::lock_guard lock(handedOver().mutex);
    handedOver().functions.push_back(std::move(function));
}

Scheduler& Scheduler::get()
{
    static auto& scheduler = *new Scheduler;
    return scheduler;
}

// A lambda has no key: nothing finds its timer again, and another one doesn't take its place.
Scheduler::Timer* Scheduler::find(Object* target, bool isUpdate, const MethodKey& function)
{
    if (function == MethodKey()) return nullptr;
    for (Timer* timer : m_timers.of(target))
        if (timer->call.getTarget() && timer->isUpdate == isUpdate && timer->call.getKey() == function)
            return timer;
    return nullptr;
}

void Scheduler::schedule(Handler<float> call, float interval, int repeat, float delay, const Node* restsWith)
{
    Object* target = call.getTarget();
    if (!target) return;
    if (Timer* timer = find(target, false, call.getKey()))
        timer->interval = interval;
    else
        m_timers.add(
            {target, std::move(call), false, restsWith, interval, delay,
             repeat == Forever ? Forever : repeat + 1});
}

void Scheduler::cancel(Object* target, const MethodKey& function)
{
    if (Timer* timer = find(target, false, function)) m_timers.remove(*timer);
}

void Scheduler::scheduleUpdate(Object* target, const Node* restsWith)
{
    Handler<float> call(target, &Object::update);
    if (!find(target, true, call.getKey())) m_timers.add({target, std::move(call), true, restsWith});
}

void Scheduler::cancelUpdate(Object* target)
{
    if (Timer* timer = find(target, true, MethodKey(&Object::update))) m_timers.remove(*timer);
}

void Scheduler::cancelAll(Object* target)
{
    for (Timer* timer : m_timers.of(target)) m_timers.remove(*timer);
}

void Scheduler::tick(float seconds)
{
    seconds *= m_timeScale;
    std::size_t known = m_timers.size();   // what is scheduled from now on waits for the next tick
    // A phone may take more than a second to build a scene: countdowns make up for it as for a rest.
    const bool isLong = seconds > 1;
    if (const float missed = std::exchange(rest, 0.0f) + (isLong ? seconds : 0))
        m_timers.walk(
            known, [&](Timer& timer) { makeUp(timer, missed, [&](float passed) { run(timer, passed); }); });
    runHandedOver();
    lastFrame = clockTicks();
    ActionManager::get().tick(seconds);
    for (bool updates : {true, false})
        m_timers.walk(known, [&](Timer& timer) {
            if (timer.isUpdate == updates && !(isLong && isCountdown(timer))) run(timer, seconds);
        });
    m_timers.sweep();
}

void Scheduler::run(Timer& timer, float seconds)
{
    if (!timer.call.getTarget()) return m_timers.remove(timer);
    if (timer.restsWith && !timer.restsWith->isTicking()) return;
    timer.passed += seconds;
    float wait = timer.delay > 0 ? timer.delay : timer.interval - timer.late;
    if (timer.passed < wait) return;

    // A late call lets the next one come earlier, so that countdowns keep time; whole intervals are lost.
    timer.late = timer.passed - wait < timer.interval ? timer.passed - wait : 0;
    timer.delay = 0;
    if (timer.calls != Forever && --timer.calls == 0)
        m_timers.remove(timer);   // the call may schedule it anew
    timer.call(std::exchange(timer.passed, 0.0f));
}
