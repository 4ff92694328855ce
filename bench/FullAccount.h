/*
 * Builds a rich account for the benchmarks: tables, records and a stock of what the tables list.
 * StartPlayer() creates the tables before it widens them, and widens them before it fills the
 * records, since the filling loops walk the tables' rows. A size of 0 leaves the tables at their
 * own length.
 */
#pragma once
#include "draws/RandomManager.h"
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

inline string TablesFolder() { return Files::DataFolder() + "/content/tables"; }

// Repeats a table's rows under new ids, up to so many.
void Widen(const auto& table, string_view key, size_t size) {
    // Three rows widened to five gain copies of the first two, under the ids 100000 and 100001;
    // past six the copies are copied in turn. A table that is long enough gains none, and one to
    // be widened needs at least one row.
    Json rows = Csv::Read(TablesFolder() + "/" + table->name + ".csv");
    for (size_t i = 0; rows.size() < size; ++i) rows.Add(rows[i].Copy().Set(key, int(100'000 + i)));
    table->LoadChartDataTemplate(rows);
}

// A player who owns all that there is. That is at least `size` of each thing.
inline void StartPlayer(int size) {
    CreateCharts();
    LoadCharts(TablesFolder());
    Widen(Chart::Equipment, "ItemID", size);
    Widen(Chart::Partner, "PartnerID", size);
    Widen(Chart::PlayerSkill, "SkillID", size);
    Widen(Chart::Shop, "ShopID", size);
    Widen(Chart::Mission, "MissionID", size);
    Widen(Chart::BlossomEventMission, "MissionID", size);
    Widen(Chart::Costume, "CostumeID", size / 6);  // each has six lines
    CreateGameData();
    *RandomManager::instance;  // answers the records that draw
    // Starts the records as for a new player, so it has to come before the loops that fill them.
    for (auto& [title, table] : GameDataList) table->StartNew();
    for (auto& row : Chart::Equipment->List()) {
        UserEquipment->AddItem(row.ItemID, 3);
        // With a size of 0 an item gets all its option lines; otherwise it gets one, so there are
        // as many lines as items.
        for (int line = 1; line <= (size ? 1 : row.OptionCount); ++line)
            UserEquipment->ItemOptions.Add({row.ItemID, line, 1, false, 0.123f});
    }
    for (auto& row : Chart::Partner->List()) UserPartner->AddPartner(row.PartnerID, 3);
    // Partners 1001 to 1010 go to slots 1 to 10, after the loop above has handed out the partners.
    for (int slot = 1; slot <= 10; ++slot) UserPartner->UpdatePartnerBatchNum(1000 + slot, slot);
    for (auto& row : Chart::PlayerSkill->List()) UserSkill->AddSkill(row.SkillID, 1);
    // Covers the goods 6000 to 6059 at least; a size of 100 reaches 6099.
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
