#pragma once

#include <functional>

// One row of the table: our way beside the least that must be done, each a frame's (or a run's) work. Times
// are processor time of the main thread.
struct Comparison
{
    std::function<void()> ours = {}, floor = {};
    std::function<double()> count = {};   // instead of both: a plain number, whose floor is 1
};

// static Bench sprites("sprites", 4, [] { return Comparison{...}; });
// The function prepares what is measured; it runs once, with a window of 960 x 640 open and the log off.
struct Bench
{
    // A row that plays in a scene leaves the game's observers behind, so it runs after those that measure the
    // buses.
    enum Turn
    {
        Any,
        Last
    };
    Bench(const char* name, double limit, std::function<Comparison()> prepare)
        : Bench(name, limit, Any, prepare)
    {}
    Bench(const char* name, double limit, Turn turn, std::function<Comparison()> prepare);
};
