#include "benches/Bench.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <map>
#include <vector>

// The main thread's milliseconds to open the slowest of the veteran's windows a second time, from the touch
// until it is in sight with what the server sent. The real client tells them in a tour.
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
    std::printf("\n");
    return openings.front().milliseconds;
}

const Bench windows("windows", 1000.0 / 60, Bench::Last, [] { return Comparison{.count = slowestOpening}; });
}
