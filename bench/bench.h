// What a user waits for, measured. A file in bench/ adds a measurement with one statement:
//
//     static const Benchmark copying("copy the largest form", [] {
//         static Form form, other;                  // what stands ready before the clock starts
//         form.copyFrom(other);
//     });
#pragma once

#include <functional>
#include <vector>

struct Benchmark
{
    Benchmark(const char *name, std::function<void()> run) : name(name), run(std::move(run)) { all().push_back(this); }
    Benchmark(const Benchmark &) = delete;

    static std::vector<const Benchmark *> &all()
    {
        static std::vector<const Benchmark *> benchmarks;
        return benchmarks;
    }

    const char *const name;
    const std::function<void()> run;
};
