// What a frame of a backdrop costs the processor, and what it asks of the graphics card.
#include "battle/backdrop/BackgroundScrolling.h"

#include <benchmark/benchmark.h>

#include "engine/draw/drawing.h"

static void Sector(benchmark::State& state) {
    LoadLayouts(Files::GameLayouts());
    Make<BackgroundScrolling>()->Init(Text("Stage_0{0}", state.range(0)));
    Drawing drawing;
    Screen::Draw(drawing);
    for (auto _ : state) Screen::Draw(drawing);
    state.counters["quads"] = double(drawing.corners.size()) / 4;
    state.counters["batches"] = double(drawing.batches.size());
    Game::Close();
}
BENCHMARK(Sector)->Name("Backdrop/sector")->DenseRange(1, 6)->Unit(benchmark::kMicrosecond);

// And where there is none. The time of all threads together.
static void Pixels(benchmark::State& state) {
    LoadLayouts(Files::GameLayouts());
    Make<BackgroundScrolling>()->Init(Text("Stage_0{0}", state.range(0)));
    Drawing drawing;
    Screen::Draw(drawing);
    for (auto _ : state) drawing.Rasterize([](int, const Pixel*) {});
    Game::Close();
}
BENCHMARK(Pixels)->Name("Backdrop/pixels")->DenseRange(1, 6)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);
