#pragma once

#include <chrono>
#include <thread>

// Runs frames until something is so that another thread has to bring about: whether it has become so. On a
// busy machine that thread may wait long for its turn.
template <class Condition, class Frame>
bool outlast(const Condition& isSo, const Frame& runFrame)
{
    for (int frame = 0; frame < 100'000; ++frame)
    {
        if (isSo()) return true;
        runFrame();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return false;
}
template <class Condition>
bool outlast(const Condition& isSo)
{
    return outlast(isSo, [] {});
}
