#include <benchmark/benchmark.h>

#include "records/BackendGameData.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "services/Csv.h"
#include "tables/BackendChart.h"
#include "tables/equipment/Costume.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/NewbieEventMission.h"
#include "tables/quests/Achievement.h"
#include "tables/quests/Mission.h"

namespace {
using Define::StatType;
using Kind = Define::EnumEquipmentType;
constexpr int crowd = 10'000;

string Folder() { return Files::ProjectFolder() + "/content/tables"; }

// Repeats a table's rows under new ids, up to so many.
void Widen(const auto& table, string_view key, size_t size) {
    Json rows = Csv::Read(Folder() + "/" + table->name + ".csv");
    for (size_t i = 0; rows.size() < size; ++i) rows.Add(rows[i].Copy().Set(key, int(100'000 + i)));
    table->LoadChartDataTemplate(rows);
}

// A player who owns all that there is. That is at least `size` of each thing.
void StartPlayer(int size) {
    CreateCharts();
    LoadCharts(Folder());
    Widen(Chart::Equipment, "ItemID", size);
    Widen(Chart::Partner, "PartnerID", size);
    Widen(Chart::PlayerSkill, "SkillID", size);
    Widen(Chart::Shop, "ShopID", size);
    Widen(Chart::Mission, "MissionID", size);
    Widen(Chart::BlossomEventMission, "MissionID", size);
    Widen(Chart::Costume, "CostumeID", size / 6);  // each has six lines
    CreateGameData();
    for (auto& [title, table] : GameDataList) table->StartNew();
    for (auto& row : Chart::Equipment->List()) {
        UserEquipment->AddItem(row.ItemID, 3);
        for (int line = 1; line <= (size ? 1 : row.OptionCount); ++line)
            UserEquipment->ItemOptions.Add({row.ItemID, line, 1, false, 0.123f});
    }
    for (auto& row : Chart::Partner->List()) UserPartner->AddPartner(row.PartnerID, 3);
    for (int slot = 1; slot <= 10; ++slot) UserPartner->UpdatePartnerBatchNum(1000 + slot, slot);
    for (auto& row : Chart::PlayerSkill->List()) UserSkill->AddSkill(row.SkillID, 1);
    for (int good = 0; good < std::max(size, 60); ++good) UserData->AddGood(6000 + good, 1);
    for (auto& row : Chart::Shop->List()) UserReward->PurchaseInAppProduct(row.ShopID, 1);
    for (auto& row : Chart::Achievement->List()) UserReward->GetAchievementReward(row.AchievementID);
    for (auto& row : Chart::NewbieEventMission->List()) UserReward->GetNewbieEventReward(row.MissionID);
    for (auto& row : Chart::Mission->List()) UserQuest->AddMission(row.MissionID, 1);
    for (auto& row : Chart::BlossomEventMission->List()) UserFamiliyEvent->AddEventMission(row.MissionID, 1);
    for (auto& row : Chart::Costume->List()) {
        UserServerData->AddCostume(row.CostumeID);
        for (int line = 0; line < 6; ++line)
            UserServerData->CostumeOptions.Add({row.CostumeID, line, 1, false, 0.123f});
    }
    UserServerData->EquipCostumeOption(30101, 0);
}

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
CROWDED(ShopBadge, KEEP(UserReward->IsPossibleGetShopItem()));
CROWDED(ResetLimits, UserReward->RefreshOtherDay());
CROWDED(AddMission, UserQuest->AddMission(109'000, 1));
CROWDED(MissionBadge, KEEP(UserQuest->IsPossibleAnyMission(Define::MissionType::Repeat)));
CROWDED(ResetMissions, UserQuest->RefreshOtherDay());
CROWDED(AddEventMission, UserFamiliyEvent->AddEventMission(109'000, 1));
CROWDED(CostumeOptionSum, KEEP(UserServerData->GetCostumeOptionStat(StatType::AttackRatio)));
CROWDED(LevelUpAllSkills, UserSkill->LevelUpAllSkill(Chart::PlayerSkill::Item::SkillTypeEnum::Active));
