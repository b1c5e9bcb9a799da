#include "app/Window.h"
#include "benches/Bench.h"
#include "engine/base/Log.h"
#include "engine/scene/View.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace
{
struct Row
{
    std::string name;
    double limit;
    std::function<Comparison()> prepare;
    std::optional<Comparison> comparison = {};
    std::map<std::string, double> medians = {};   // of "ours" and "floor", in microseconds

    const Comparison& get()
    {
        if (!comparison) comparison = prepare();
        return *comparison;
    }
};

std::vector<Row>& rows()
{
    static std::vector<Row> all;
    return all;
}

// Keeps the medians and leaves the printing to the table.
class Medians : public benchmark::BenchmarkReporter
{
public:
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override
    {
        for (const Run& run : runs)
        {
            if (run.aggregate_name != "median") continue;
            std::string name = run.run_name.function_name;
            std::size_t slash = name.rfind('/');
            for (Row& row : rows())
                if (row.name == name.substr(0, slash))
                    row.medians[name.substr(slash + 1)] = run.GetAdjustedCPUTime();
        }
    }
};

void measure(Row& row, const char* side, std::function<void()> Comparison::*work)
{
    benchmark::RegisterBenchmark(
        (row.name + "/" + side).c_str(),
        [&row, work](benchmark::State& state) {
            auto& run = row.get().*work;
            for (auto _ : state) run();
        })
        ->Unit(benchmark::kMicrosecond)
        ->Repetitions(15)
        ->MinTime(0.02)
        ->ReportAggregatesOnly();
}
}

Bench::Bench(const char* name, double limit, Turn turn, std::function<Comparison()> prepare)
{
    static std::size_t early = 0;   // rows that stand before the last ones
    rows().insert(turn == Last ? rows().end() : rows().begin() + early++, {name, limit, std::move(prepare)});
}

// Arguments: the names of the rows to run, or none for all. Fails when a limit is passed.
int main(int argc, char** argv)
{
    setLogEnabled(false);
    new Window(960, 640, "bench");   // for the whole program
    View::get().setDesignSize(960, 640, View::ShowAll);

    std::vector<std::string> wanted(argv + 1, argv + argc);
    if (!wanted.empty())
        std::erase_if(
            rows(), [&](const Row& row) { return std::ranges::find(wanted, row.name) == wanted.end(); });
    // Both sides of a row in turn, so that a noisy moment hits them alike.
    char program[] = "bench", interleave[] = "--benchmark_enable_random_interleaving=true";
    char* arguments[] = {program, interleave};
    int count = 2;
    benchmark::Initialize(&count, arguments);
    Medians medians;

    bool kept = true;
    std::printf("%-16s %12s %12s %8s %8s\n", "name", "ours", "floor", "ratio", "limit");
    for (Row& row : rows())
    {
        const bool counted = bool(row.get().count);   // prepared only now: rows may share what they change
        if (!counted)
        {
            measure(row, "ours", &Comparison::ours);
            measure(row, "floor", &Comparison::floor);
            benchmark::RunSpecifiedBenchmarks(&medians);
            benchmark::ClearRegisteredBenchmarks();
        }
        double ours = counted ? row.get().count() : row.medians["ours"];
        double floor = counted ? 1 : row.medians["floor"];
        double ratio = ours / floor;
        kept = kept && ratio <= row.limit;
        std::printf(
            "%-16s %9.1f %s %9.1f %s %8.2f %8.2f%s\n", row.name.c_str(), ours, counted ? "  " : "us", floor,
            counted ? "  " : "us", ratio, row.limit, ratio <= row.limit ? "" : "  over");
    }
    return kept ? 0 : 1;
}
