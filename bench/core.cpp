#include <benchmark/benchmark.h>

#include <deque>

#include "core/util/NumberToString.h"
#include "core/util/Timer.h"

// Amounts around ten to the given power.
static void BigNumberText(benchmark::State& state) {
    double base = std::pow(10.0, double(state.range(0)));
    int step = 0;
    for (auto _ : state) benchmark::DoNotOptimize(NumberToString::ToCurrencyString(base * (1 + ++step % 997 / 113.0)));
}
BENCHMARK(BigNumberText)->Arg(2)->Arg(9)->Arg(200);

static void TimerPass(benchmark::State& state) {
    Owner owner;
    int64_t steps = 0;
    std::deque<Scheduler::TimerBuffer> timers;
    for (int i = 0; i < state.range(0); ++i)
        Scheduler::Timer::instance->TimerStart(timers.emplace_back(1e9f), {&owner, [&] { ++steps; }});
    for (auto _ : state) Game::Frame(1 / 60.f);
    state.SetItemsProcessed(steps);
    Game::Close();
}
BENCHMARK(TimerPass)->Arg(100)->Arg(1000);
