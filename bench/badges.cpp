// What the red dots cost after a change, for a player who owns all that there is.
#include <benchmark/benchmark.h>

#include "bench/FullAccount.h"
#include "screens/badges/BadgeTree.h"
#include "screens/quests/guide/Waiting.h"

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
        for (auto& node : BadgeTree::Nodes())
            if (node.rule && node.kind != AlarmPoint::PostMenuButton) benchmark::DoNotOptimize(node.rule());
    Game::Close();
}
BENCHMARK(EveryRule)->Name("Badges/every rule")->Unit(benchmark::kMicrosecond);

static void AfterGold(benchmark::State& state) {
    StartWithNothingToDo();
    for (auto _ : state) benchmark::DoNotOptimize(BadgeTree::NodeOf(AlarmPoint::CommandMenu)->rule());
    Game::Close();
}
BENCHMARK(AfterGold)->Name("Badges/the lord's menu, after gold")->Unit(benchmark::kMicrosecond);

static void EveryLight(benchmark::State& state) {
    StartWithNothingToDo();
    for (auto _ : state)
        for (auto& thing : NamesOf(Waiting::Thing{}).members)
            benchmark::DoNotOptimize(Waiting::Is(Waiting::Thing(thing.value)));
    Game::Close();
}
BENCHMARK(EveryLight)->Name("Badges/every light, once a second")->Unit(benchmark::kMicrosecond);
