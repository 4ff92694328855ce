// A frame of 2,000 moving sprites and 300 changing labels without a graphics card. The engine's time is that of all its
// threads.
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <filesystem>
#include <map>
#include <span>

#include "engine/draw/atlas.h"
#include "engine/draw/display.h"

namespace {
struct Crowd {
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, 1920, 1080, 32, SDL_PIXELFORMAT_XRGB8888);
    string folder = std::filesystem::temp_directory_path() / Text("bench-sprites-{0}", SDL_GetPerformanceCounter());
    Drawing drawing;
    vector<Object*> sprites;
    vector<Label*> labels;
    int frame = 0;

    Crowd() {
        Bitmap(256, 256, {200, 120, 60, 200}).Save(folder + "/page.rgba");
        Files::Write(folder + "/index.json", R"({"pages": ["page.rgba"], "sprites": {"crowd":
            {"page": 0, "rect": [0, 0, 48, 48], "size": [56, 56], "bounds": [0, 0, 56, 56]}}})");
        Atlas::Add(folder + "/index.json");
        for (int i = 0; i < 2000; ++i) {
            sprites.emplace_back(&Object::Create("sprite"))->Add<SpriteRenderer>().sprite = {"crowd"};
        }
        Object& canvas = Object::Create("canvas");
        canvas.Add<Canvas>();
        canvas.box.flow = Box::Flow::grid;
        canvas.box.columns = 15;
        for (int i = 0; i < 300; ++i) {
            labels.emplace_back(&Object::Create("label", &canvas).Add<Label>())->edgeWidth = 6;
        }
        DrawNext();
    }
    ~Crowd() {
        Game::Close();
        SDL_FreeSurface(surface);
        std::filesystem::remove_all(folder);
    }
    void DrawNext() {
        ++frame;
        for (int i = 0; i < int(sprites.size()); ++i)
            sprites[i]->position = {float((i * 37 + frame) % 150 - 75) / 10, float(i * 53 % 80 - 40) / 10};
        for (int i = 0; i < int(labels.size()); ++i) labels[i]->text = Text("{0}만", 1000 + (i * 7 + frame) % 9000);
        Screen::Draw(drawing);
    }
};

void Engine(benchmark::State& state) {
    Crowd crowd;
    Display display(SDL_CreateSoftwareRenderer(crowd.surface));
    for (auto _ : state) {
        crowd.DrawNext();
        display.Show(crowd.drawing);
    }
}
BENCHMARK(Engine)->Name("Sprites/engine")->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

// The same copies straight through SDL, worked out beforehand.
void Bare(benchmark::State& state) {
    struct Copy {
        SDL_Texture* texture;
        SDL_Rect from;
        SDL_FRect to;
        Pixel color;
    };
    Crowd crowd;
    const Drawing& drawing = crowd.drawing;
    SDL_Renderer* renderer = SDL_CreateSoftwareRenderer(crowd.surface);
    std::map<Texture*, SDL_Texture*> textures;
    vector<Copy> copies;
    for (auto& batch : drawing.batches) {
        const Texels& page = batch.texture->Read();
        SDL_Texture*& texture = textures[batch.texture];
        if (!texture) {
            // In the screen's order of channels, for which SDL has its fastest copy.
            vector<uint32_t> pixels;
            for (auto [r, g, b, a] : std::span(page.pixels, page.width * page.height))
                pixels.push_back(a << 24 | r << 16 | g << 8 | b);
            texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, 0, page.width, page.height);
            SDL_UpdateTexture(texture, nullptr, pixels.data(), page.width * 4);
            SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
            SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
        }
        auto across = [&](float share) { return int(std::lround(share * float(page.width))); };
        auto down = [&](float share) { return int(std::lround(share * float(page.height))); };
        size_t end = drawing.EndOf(batch, &Drawing::Batch::firstCorner, drawing.corners.size());
        for (size_t i = batch.firstCorner; i < end; i += 4) {
            auto &first = drawing.corners[i], &last = drawing.corners[i + 2];
            Vec2 source = last.source - first.source, size = last.place - first.place;
            copies.push_back({texture,
                              {across(first.source.x), down(first.source.y), across(source.x), down(source.y)},
                              {first.place.x, first.place.y, std::round(size.x), std::round(size.y)},
                              first.color});
        }
    }
    for (auto _ : state) {
        SDL_RenderClear(renderer);
        for (auto& [texture, from, to, color] : copies) {
            SDL_SetTextureColorMod(texture, color.r, color.g, color.b);
            SDL_RenderCopyF(renderer, texture, &from, &to);
        }
        SDL_RenderPresent(renderer);
    }
    SDL_DestroyRenderer(renderer);
}
BENCHMARK(Bare)->Name("Sprites/bare")->Unit(benchmark::kMillisecond);

// What is left to the processor where a graphics card paints.
void Triangles(benchmark::State& state) {
    Crowd crowd;
    for (auto _ : state) crowd.DrawNext();
}
BENCHMARK(Triangles)->Name("Sprites/triangles")->Unit(benchmark::kMillisecond);
}
