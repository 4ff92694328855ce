#include <benchmark/benchmark.h>

#include "bench/FullAccount.h"

namespace {
using Define::StatType;
using Kind = Define::EnumEquipmentType;
constexpr int crowd = 10'000;

void BuildAllRows(benchmark::State& state) {
    StartPlayer(int(state.range()));
    for (auto _ : state)
        for (auto& [title, table] : GameDataList) benchmark::DoNotOptimize(table->GetParam());
}

void ReadAllRows(benchmark::State& state) {
    StartPlayer(int(state.range()));
    vector<Json> rows;
    for (auto& [title, table] : GameDataList) rows.push_back(table->GetParam().Set("inDate", "1").Set("updatedAt", ""));
    for (auto _ : state)
        for (auto row = rows.begin(); auto& [title, table] : GameDataList) table->Load(*row++);
}

void KillAMonster(benchmark::State& state) {
    StartPlayer(0);
    UserData->UpdateAdsOn(AdsType::GOLD);
    for (auto _ : state) {
        UserData->UpdateUserData(10, 1);
        UserData->AddAdsKillCount();
        UserPartner->UpdateMonsterKill();
    }
}

// One operation on records of 10,000 entries, each with its design row.
void Crowded(benchmark::State& state, void (*operation)()) {
    StartPlayer(crowd);
    for (auto _ : state) operation();
}
// The same when the design rows are gone.
void CrowdedWithoutRows(benchmark::State& state) {
    StartPlayer(crowd);
    Widen(Chart::Equipment, "ItemID", 0);
    for (auto _ : state) benchmark::DoNotOptimize(UserEquipment->GetGetEquipStat(StatType::AttackRatio));
}

#define CROWDED(name, ...) \
    BENCHMARK_CAPTURE(Crowded, name, [] { __VA_ARGS__; })->Unit(benchmark::kMicrosecond)->Iterations(200)
#define KEEP benchmark::DoNotOptimize
}

BENCHMARK(BuildAllRows)->Arg(0)->Arg(crowd)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK(ReadAllRows)->Arg(0)->Arg(crowd)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK(KillAMonster);
BENCHMARK(CrowdedWithoutRows)->Unit(benchmark::kMicrosecond)->Iterations(200);
CROWDED(AddGood, UserData->AddGood(5999 + crowd, 1));
CROWDED(AddPartner, UserPartner->AddPartner(109'000, 1));
CROWDED(Deploy, UserPartner->UpdatePartnerBatchNum(109'000, 1));
CROWDED(CountKill, UserPartner->UpdateMonsterKill());
CROWDED(PartnerSum, KEEP(UserPartner->GetPartnerHaveAbil()));
CROWDED(Fusion, KEEP(UserPartner->GetAllFusionDict("D", Define::PartnerCountryType::Wee)));
CROWDED(BrotherSum, KEEP(UserPartner->GetPartnerBrotherStatValue(StatType::HpRatio)));
CROWDED(AddItem, UserEquipment->AddItem(109'000, 1));
CROWDED(CombineAll, UserEquipment->AddItem(1, 625), UserEquipment->AllCombineItem(Kind::Weapon));
CROWDED(EquipmentSum, KEEP(UserEquipment->GetGetEquipStat(StatType::AttackRatio)));
CROWDED(OptionSum, KEEP(UserEquipment->GetOptionStat(StatType::AttackRatio)));
CROWDED(Purchase, UserReward->PurchaseInAppProduct(109'000, 1));
CROWDED(ResetLimits, UserReward->RefreshOtherDay());
CROWDED(AddMission, UserQuest->AddMission(109'000, 1));
CROWDED(ResetMissions, UserQuest->RefreshOtherDay());
CROWDED(AddEventMission, UserFamiliyEvent->AddEventMission(109'000, 1));
CROWDED(CostumeOptionSum, KEEP(UserServerData->GetCostumeOptionStat(StatType::AttackRatio)));
CROWDED(LevelUpAllSkills, UserSkill->LevelUpAllSkill(Chart::PlayerSkill::Item::SkillTypeEnum::Active));
