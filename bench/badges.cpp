// What the red dots of the battle screen cost after a change, for a player who owns all that there is.
#include <benchmark/benchmark.h>

#include "bench/FullAccount.h"
#include "screens/badges/BadgeTree.h"
#include "screens/badges/UI_AlarmPointManager.h"

// A lit dot ends the search early, so he has nothing to pay with, and no spare copies.
static void StartWithNothingToDo() {
    StartPlayer(0);
    UserQuest->QuestID = 100;
    UserData->ClearStage = 600;
    for (auto& item : UserEquipment->EquipmentList) item.ItemCount = 0;
    for (auto& partner : UserPartner->PartnerList) partner.PartnerCount = 0;
}

static void EveryRule(benchmark::State& state) {
    StartWithNothingToDo();
    for (auto _ : state)
        for (auto& node : BadgeTree::Nodes()) benchmark::DoNotOptimize(node.rule && node.rule());
    Game::Close();
}
BENCHMARK(EveryRule)->Name("Badges/every rule")->Unit(benchmark::kMicrosecond);

static void Kept(benchmark::State& state) {
    StartWithNothingToDo();
    auto& badges = *UI_AlarmPointManager::instance;
    for (auto _ : state)
        for (auto& node : BadgeTree::Nodes()) benchmark::DoNotOptimize(badges.IsLit(node.kind));
    Game::Close();
}
BENCHMARK(Kept)->Name("Badges/every kept answer")->Unit(benchmark::kMicrosecond);
