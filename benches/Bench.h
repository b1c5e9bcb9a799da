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
    Bench(const char* name, double limit, std::function<Comparison()> prepare);
};
