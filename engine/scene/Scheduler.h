#pragma once

#include "engine/base/Handler.h"

#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

// Calls objects as time passes. Timers never keep their target alive, and end with it.
class Scheduler
{
public:
    static constexpr int Forever = -1;

    static Scheduler& get();

    // Calls every `interval` seconds (0: in every frame) with the time that has passed since the last call,
    // at most once a frame, `repeat` + 1 times in all. The first call comes after the delay, or without one
    // after an interval, and never in the frame that is running. A function that is scheduled already keeps
    // its timer and the time it has counted, and only its interval changes.
    void
    schedule(Handler<float> call, float interval, bool paused = false, int repeat = Forever, float delay = 0);
    void cancel(Object* target, const MethodKey& function);
    void cancelAll(Object* target);   // timers and updates
    void pause(Object* target);
    void resume(Object* target);

    // `update` in every frame, before the timers.
    void scheduleUpdate(Object* target, bool paused = false);
    void cancelUpdate(Object* target);

    void setTimeScale(float scale) { m_timeScale = scale; }   // slows updates, timers and actions alike

    // One frame: what other threads handed over, actions, updates, timers.
    void tick(float seconds);

private:
    struct Timer;

    Timer* find(const Object* target, bool isUpdate, const MethodKey& function);
    void add(Timer timer);
    void cancel(Timer* timer);
    void setPaused(const Object* target, bool paused);
    void run(bool updates, float seconds);

    std::vector<std::unique_ptr<Timer>> m_timers;
    std::unordered_map<const Object*, int> m_counts;   // spares most nodes a walk over the list
    float m_timeScale = 1;
    unsigned m_tick = 0;
};

// Runs a function on the main thread in the next frame. From any thread; the order of the calls is kept.
void runOnMainThread(std::function<void()> function);
