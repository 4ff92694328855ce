#include <benchmark/benchmark.h>

namespace {
constexpr int crowd = 10'000;
constexpr float frame = 1 / 60.f;

class Walker : public Component {
    void Update() override { _walked += Time::delta; }
    float _walked = 0;
};

struct BareWalker {
    virtual ~BareWalker() = default;
    virtual void Update() { walked += Time::delta; }
    float walked = 0;
};

class Sleeper : public Component {
public:
    Routine Sleep() { co_await Seconds(1e9); }
};

void UpdateEngine(benchmark::State& state) {
    for (int i = 0; i < crowd; ++i) Object::Create("walker").Add<Walker>();
    Game::Frame(frame);
    Game::Frame(frame);
    for (auto _ : state) Game::Frame(frame);
    Game::Close();
}

void UpdateBare(benchmark::State& state) {
    vector<std::unique_ptr<BareWalker>> walkers;
    for (int i = 0; i < crowd; ++i) walkers.push_back(std::make_unique<BareWalker>());
    for (auto _ : state)
        for (auto& walker : walkers) walker->Update();
}

// A frame with so many waiting routines.
void Routines(benchmark::State& state, int count) {
    for (int i = 0; i < count; ++i) Object::Create("sleeper").Add<Sleeper>().Sleep();
    Game::Frame(frame);
    Game::Frame(frame);
    for (auto _ : state) Game::Frame(frame);
    Game::Close();
}
}

BENCHMARK(UpdateEngine)->Name("Update/engine");
BENCHMARK(UpdateBare)->Name("Update/bare");
BENCHMARK_CAPTURE(Routines, engine, crowd);
BENCHMARK_CAPTURE(Routines, none, 0);
