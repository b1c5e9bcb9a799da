#pragma once

#include "engine/base/Handler.h"
#include "engine/base/OwnerList.h"

class Node;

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
    //
    // A timer of 1 or 60 seconds without end is a countdown: after a rest in the background, or a frame of
    // more than a second, it is called for each interval that has passed.
    //
    // `restsWith` is null, or the target itself, if that is a node: then the timer stands still while the
    // node is paused or outside the running scene.
    void schedule(
        Handler<float> call, float interval, int repeat = Forever, float delay = 0,
        const Node* restsWith = nullptr);
    void scheduleOnce(Handler<float> call, float delay) { schedule(std::move(call), delay, 0); }
    void cancel(Object* target, const MethodKey& function);
    void cancelAll(Object* target);   // timers and updates

    // `update` in every frame, before the timers.
    void scheduleUpdate(Object* target, const Node* restsWith = nullptr);
    void cancelUpdate(Object* target);

    void setTimeScale(float scale) { m_timeScale = scale; }   // slows updates, timers and actions alike

    int countTimers() const { return int(m_timers.size()); }   // updates too

    // One frame: what other threads handed over, actions, updates, timers.
    void tick(float seconds);

private:
    struct Timer
    {
        const Object* owner;   // to compare, also when it is gone
        Handler<float> call;
        bool isUpdate;
        const Node* restsWith;   // the target, or null
        float interval = 0;
        float delay = 0;       // before the first call, if not the interval
        int calls = Forever;   // still to come
        float passed = 0;      // since the last call
        float late = 0;        // by which that call came too late
        bool removed = false;
    };

    Timer* find(Object* target, bool isUpdate, const MethodKey& function);
    void run(Timer& timer, float seconds);

    OwnerList<Timer> m_timers;
    float m_timeScale = 1;
};

// Runs a function on the main thread in the next frame. From any thread; the order of the calls is kept.
void runOnMainThread(std::function<void()> function);
