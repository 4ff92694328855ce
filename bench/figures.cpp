// A frame of 60 figures, a third of them running and a third striking, until it is a list of triangles.
#include <benchmark/benchmark.h>

#include "engine/draw/drawing.h"
#include "engine/motion/figure/wardrobe.h"

namespace {
void Crowd(benchmark::State& state, bool isDrawn) {
    vector<string> looks = Wardrobe::Looks();
    vector<Figure*> strikers;
    for (size_t i = 0; i < 60; ++i) {
        Figure& figure = Object::Create("figure").Add<Figure>();
        figure.object.position = {float(i % 12) - 6, float(i / 12) - 4};
        figure.SetLook(looks[i * looks.size() / 60]);
        if (i % 10 == 0) figure.Wear(Figure::Slot::Horse, "Horse_1");
        if (i % 3 == 1) figure.Play("run");
        if (i % 3 == 2) strikers.push_back(&figure);
    }
    Drawing drawing;
    auto frame = [&] {
        if (size_t turn = Time::frame % 30; turn < strikers.size()) strikers[turn]->Play("Attack");
        Game::Frame(1 / 60.f);
        if (isDrawn) Screen::Draw(drawing);
    };
    for (int i = 0; i < 300; ++i) frame();  // reads the atlases
    for (auto _ : state) frame();
    state.counters["corners"] = double(drawing.corners.size());
    state.counters["batches"] = double(drawing.batches.size());
    Game::Close();
}
BENCHMARK_CAPTURE(Crowd, , true)->Name("Figures/drawn")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Crowd, , false)->Name("Figures/unseen")->Unit(benchmark::kMicrosecond);
}
