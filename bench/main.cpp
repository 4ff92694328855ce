// An error or missing content ends the run: such a benchmark does not measure what it says.
#include <benchmark/benchmark.h>

int main(int count, char** arguments) {
    Owner bench;
    auto fail = [](const string& what) {
        LogError(what);
        std::_Exit(1);
    };
    Game::OnError += {&bench, [fail](const Game::Failure& failure) { fail(failure.ToString()); }};
    OnMissingContent += {&bench, fail};
    benchmark::Initialize(&count, arguments);
    if (benchmark::ReportUnrecognizedArguments(count, arguments)) return 1;
    benchmark::RunSpecifiedBenchmarks();
}
