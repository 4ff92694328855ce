// Whole frames of 1920 x 1080 without a graphics card: the stalls of what is shown first, and a night of power saving.
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>

#include "battle/stage/StageManager.h"
#include "bench/WholeGame.h"
#include "engine/draw/display.h"
#include "records/quest/UserQuest.h"

namespace {
double Milliseconds(clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

double ResidentMegabytes() {
    double all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * double(getpagesize()) / (1 << 20);
}

struct Shown : WholeGame {
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface{
        SDL_CreateRGBSurfaceWithFormat(0, 1920, 1080, 32, SDL_PIXELFORMAT_XRGB8888), SDL_FreeSurface};
    Display display{SDL_CreateSoftwareRenderer(surface.get())};
    Drawing drawing;

    Shown() {
        UserQuest->QuestID = 100;  // which opens every tab
        UserData->ClearStage = 100;
        FillField();
        Frames(30);
    }
    // What the main thread has spent on each, with the deed in the first.
    vector<double> Frames(int count, const std::function<void()>& deed = {}) {
        vector<double> frames;
        for (int i = 0; i < count; ++i) {
            double start = Milliseconds(CLOCK_THREAD_CPUTIME_ID);
            if (deed && i == 0) deed();
            Game::Frame(1.f / float(Device::frameRate));
            Screen::Draw(drawing);
            display.Show(drawing);
            frames.push_back(Milliseconds(CLOCK_THREAD_CPUTIME_ID) - start);
        }
        return frames;
    }
};

// Tells the worst frame in ordinary ones, and whose it was. Run it alone: other benchmarks leave pages and letters
// behind.
void FirstSights(benchmark::State& state) {
    for (auto _ : state) {
        Shown game;
        vector<double> farming = game.Frames(60);
        std::ranges::sort(farming);
        double ordinary = farming[farming.size() / 2], worst = 0;
        auto watch = [&](string_view name, int count, const std::function<void()>& deed) {
            double longest = std::ranges::max(game.Frames(count, deed));
            LogDebug(Text("{0}: {1:.1f} ms", name, longest));
            if (longest > worst) state.SetLabel(string(name));
            worst = std::max(worst, longest);
        };
        for (string_view window :
             {"UI_ThronePopup", "UI_InvenPopup", "UI_PartnerPopup", "UI_PartnerBatchPopupVer02", "UI_SkillPopup",
              "UI_SpawnPopup", "UI_DungeonPopup", "UI_StageListPopup", "UI_GuildPopup", "UI_CostumePopup",
              "UI_ShopPopup", "UI_DailyRewardPopup", "UI_PassPopup", "UI_MissionPopup", "UI_RankingPopup",
              "UI_DoGamPopup", "UI_DragonPopup"}) {
            watch(window, 20, [&] { UI->ShowPopupUI(window); });
            game.Frames(5, [] { UI->CloseAllPopupUI(); });
        }
        state.counters["MB"] = ResidentMegabytes();
        watch("another land", 240, [] {
            UserData->NowStage = 34;
            StageManager::instance->RestartNormalStage();
        });
        state.counters["ordinary ms"] = ordinary;
        state.counters["worst/ordinary"] = worst / ordinary;
    }
}
BENCHMARK(FirstSights)->Name("Window/first sights")->Iterations(1)->Unit(benchmark::kMillisecond);

// One second of play, by the time of all threads.
void OneSecond(benchmark::State& state, bool savesPower) {
    Shown game;
    if (savesPower) game.Frames(30, [] { UI->ShowPopupUI("UI_PowerSavePopup"); });
    for (auto _ : state) game.Frames(Device::frameRate);
}
BENCHMARK_CAPTURE(OneSecond, , false)->Name("Window/farming")->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OneSecond, , true)->Name("Window/power save")->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);
}
