// Runs the benchmarks whose names contain the argument, or all, and prints the microseconds that each takes.
#include "bench.h"

#include <QApplication>
#include <QElapsedTimer>

#include <algorithm>
#include <cstdio>
#include <cstring>

/// The middle one of all runs in half a second, so that a busy machine disturbs little.
static double microseconds(const Benchmark &benchmark)
{
    benchmark.run();
    std::vector<qint64> times;
    QElapsedTimer all, one;
    all.start();
    do {
        one.start();
        benchmark.run();
        times.push_back(one.nsecsElapsed());
    } while (all.elapsed() < 500);
    const auto middle = times.begin() + qsizetype(times.size() / 2);
    std::nth_element(times.begin(), middle, times.end());
    return double(*middle) / 1000;
}

int main(int argc, char *argv[])
{
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    const QApplication app(argc, argv);
    const char *wanted = argc > 1 ? argv[1] : "";
    for (const Benchmark *benchmark : Benchmark::all()) {
        if (std::strstr(benchmark->name, wanted))
            std::printf("%10.1f us  %s\n", microseconds(*benchmark), benchmark->name);
    }
}
