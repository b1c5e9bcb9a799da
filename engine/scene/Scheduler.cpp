#include "engine/scene/Scheduler.h"

#include "engine/actions/ActionManager.h"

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
}

void runOnMainThread(std::function<void()> function)
{
    std::lock_guard lock(handedOver().mutex);
    handedOver().functions.push_back(std::move(function));
}

struct Scheduler::Timer
{
    Handler<float> call;
    const Object* target;   // to compare, also when it is gone
    bool isUpdate;
    bool paused;
    float interval;
    float delay;     // before the first call
    int calls;       // still to come, or Forever
    unsigned tick;   // in which it was scheduled
    float passed = 0;
    bool cancelled = false;

    bool isFor(const Object* object) const { return !cancelled && target == object && call.getTarget(); }
};

Scheduler& Scheduler::get()
{
    static auto& scheduler = *new Scheduler;
    return scheduler;
}

Scheduler::Timer* Scheduler::find(const Object* target, bool isUpdate, const MethodKey& function)
{
    if (!m_counts.contains(target)) return nullptr;
    for (auto& timer : m_timers)
        if (timer->isFor(target) && timer->isUpdate == isUpdate && timer->call.getKey() == function)
            return timer.get();
    return nullptr;
}

void Scheduler::add(Timer timer)
{
    ++m_counts[timer.target];
    timer.tick = m_tick;
    m_timers.push_back(std::make_unique<Timer>(std::move(timer)));
}

void Scheduler::cancel(Timer* timer)
{
    if (!timer || timer->cancelled) return;
    timer->cancelled = true;
    auto count = m_counts.find(timer->target);
    if (--count->second == 0) m_counts.erase(count);
}

void Scheduler::schedule(Handler<float> call, float interval, bool paused, int repeat, float delay)
{
    const Object* target = call.getTarget();
    if (!target) return;
    if (Timer* timer = find(target, false, call.getKey()))
    {
        timer->interval = interval;
        return;
    }
    int calls = repeat == Forever ? Forever : repeat + 1;
    add({std::move(call), target, false, paused, interval, delay > 0 ? delay : interval, calls, 0});
}

void Scheduler::cancel(Object* target, const MethodKey& function)
{
    cancel(find(target, false, function));
}

void Scheduler::scheduleUpdate(Object* target, bool paused)
{
    Handler<float> call(target, &Object::update);
    if (!find(target, true, call.getKey())) add({call, target, true, paused, 0, 0, Forever, 0});
}

void Scheduler::cancelUpdate(Object* target)
{
    cancel(find(target, true, MethodKey(&Object::update)));
}

void Scheduler::cancelAll(Object* target)
{
    if (!m_counts.contains(target)) return;
    for (auto& timer : m_timers)
        if (timer->target == target) cancel(timer.get());
}

void Scheduler::setPaused(const Object* target, bool paused)
{
    if (!m_counts.contains(target)) return;
    for (auto& timer : m_timers)
        if (timer->target == target) timer->paused = paused;
}

void Scheduler::pause(Object* target)
{
    setPaused(target, true);
}

void Scheduler::resume(Object* target)
{
    setPaused(target, false);
}

void Scheduler::tick(float seconds)
{
    ++m_tick;
    seconds *= m_timeScale;
    runHandedOver();
    ActionManager::get().tick(seconds);
    run(true, seconds);
    run(false, seconds);
    for (auto& timer : m_timers)
        if (!timer->call.getTarget()) cancel(timer.get());
    std::erase_if(m_timers, [](auto& timer) { return timer->cancelled; });
}

void Scheduler::run(bool updates, float seconds)
{
    for (std::size_t i = 0; i < m_timers.size(); ++i)   // calls may add more
    {
        Timer* timer = m_timers[i].get();
        if (timer->isUpdate != updates || timer->cancelled || timer->paused || timer->tick == m_tick)
            continue;
        timer->passed += seconds;
        if (timer->passed < timer->delay) continue;
        timer->delay = timer->interval;
        if (timer->calls != Forever && --timer->calls == 0) cancel(timer);   // the call may schedule it anew
        timer->call(std::exchange(timer->passed, 0.0f));
    }
}
