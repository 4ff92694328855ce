// A frame of a full field: the lord on horseback and eight partners against six monsters, who die and pay.
#include <benchmark/benchmark.h>

#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "bench/Session.h"
#include "engine/draw/drawing.h"
#include "records/BackendGameData.h"
#include "records/Rewards.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "tables/BackendChart.h"

namespace {
void FullField(benchmark::State& state, bool isDrawn) {
    Session session;
    LoadLayouts(Files::GameLayouts());
    CreateCharts();
    LoadCharts(Files::DataFolder() + "/content/tables");
    CreateGameData();
    for (auto& [title, table] : GameDataList) table->StartNew();
    UserData->NowStage = 4;
    UserData->HorseRank = UserData->BookRank = 3;
    for (int slot = 0; int partnerID : {1001, 1003, 1021, 2028, 2029, 3016, 3022, 4016}) {
        Rewards::Grant(partnerID, 1);
        UserPartner->UpdatePartnerBatchNum(partnerID, ++slot);
    }
    Make<Battlefield>();
    StageManager::instance->StageStart();

    Drawing drawing;
    auto frame = [&] {
        Game::Frame(1 / 60.f);
        if (isDrawn) Screen::Draw(drawing);
    };
    for (int i = 0; i < 600; ++i) frame();
    for (auto _ : state) frame();
    state.counters["kills/min"] = MonsterKillTrackerManager::instance->KillsInLastMinute();
    Game::Close();
    GameDataList.Clear();
}
BENCHMARK_CAPTURE(FullField, , true)->Name("Fight/drawn")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(FullField, , false)->Name("Fight/unseen")->Unit(benchmark::kMicrosecond);
}
