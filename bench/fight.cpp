// A frame of the stage scene with a full field, whose monsters die and pay.
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "engine/draw/drawing.h"

namespace {
void FullField(benchmark::State& state, bool isDrawn) {
    WholeGame game;
    game.FillField();
    if (UserData->Money <= 0) throw std::runtime_error("the monsters pay nothing");
    Drawing drawing;
    for (auto _ : state) {
        Game::Frame(1 / 60.f);
        if (isDrawn) Screen::Draw(drawing);
    }
}
BENCHMARK_CAPTURE(FullField, , true)->Name("Fight/drawn")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(FullField, , false)->Name("Fight/unseen")->Unit(benchmark::kMicrosecond);
}
