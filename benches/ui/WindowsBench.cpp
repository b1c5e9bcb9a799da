#include "benches/Bench.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <map>
#include <random>
#include <vector>

// The main thread's time to open the slowest of the veteran's windows a second time, from the touch until it
// is in sight with what the server sent. The real client tells it in a tour. It is measured in frames: a busy
// machine, or another one, is slower at both.
namespace
{
struct Opening
{
    double milliseconds;
    std::string window;
};

std::vector<Opening> secondOpenings()
{
    const auto build = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
    const std::string command = "cd '" + build.string() + "' && ./with-world ./client --fast --tour '" +
                                WINDOWS_TOUR + "' 2>/dev/null";
    FILE* output = popen(command.c_str(), "r");
    if (!output) return {};

    std::vector<Opening> openings;
    std::map<std::string, int> times;
    char line[256], window[128];
    double microseconds = 0;
    while (std::fgets(line, sizeof line, output))
        if (std::sscanf(line, "opened in %lf us: %127[^\n]", &microseconds, window) == 2 &&
            ++times[window] == 2)
            openings.push_back({microseconds / 1000, window});
    if (pclose(output) != 0) openings.clear();
    return openings;
}

double processorMilliseconds()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec * 1000.0 + time.tv_nsec / 1e6;
}

// A piece of work that stays the same, and that took a frame's time, 1/60 s, where the limit was set.
double millisecondsOfAFrame()
{
    std::vector<double> times;
    for (int round = 0; round < 9; ++round)
    {
        std::vector<unsigned> numbers(250'000);
        std::ranges::generate(numbers, std::minstd_rand());
        const double start = processorMilliseconds();
        std::ranges::sort(numbers);
        times.push_back(processorMilliseconds() - start);
    }
    std::ranges::sort(times);
    return times[times.size() / 2];
}

double slowestOpening()
{
    std::vector<Opening> openings = secondOpenings();
    if (openings.empty())
    {
        std::printf("the tour of the windows failed\n");
        return INFINITY;
    }
    std::ranges::sort(openings, std::greater(), &Opening::milliseconds);
    std::printf("the slowest of %zu windows:", openings.size());
    openings.resize(std::min<std::size_t>(openings.size(), 3));
    for (const Opening& opening : openings)
        std::printf("  %s %.1f ms", opening.window.c_str(), opening.milliseconds);
    const double frame = millisecondsOfAFrame();
    std::printf("  a frame %.1f ms\n", frame);
    return openings.front().milliseconds / frame;
}

const Bench windows("windows", 1, Bench::Last, [] { return Comparison{.count = slowestOpening}; });
}
