/*
 * Rolls enhancements and tells their chances for dragons, horses, brothers, costumes and
 * treasures. Small builders wrap a design table as RandomEnchantData, which reads the odds of a
 * step when asked. Succeeds rolls on them, while SuccessPer looks the chance up without rolling.
 * Positions count from 0, so methods that take a step or level counted from 1 subtract one first.
 * TryEnhance stands apart and rolls against a fusion rate by grade.
 */
#include "core/defs/Constants.h"
#include "draws/RandomManager.h"
#include "tables/draws/BrotherEnchantRandom.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/draws/HorseEnchant.h"
#include "tables/draws/PartnerFusionRandom.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/Dragon.h"

namespace {

// Upgrade and destroy fill the whole 100, so that no share is left between them: 30 gives {30,
// 70}.
EnhancementSetting OrElseFails(float success) { return {success, 100 - success}; }

RandomEnchantData Of(const auto& table) {
    auto& rows = table->List();
    // The function keeps a reference to the table's own list, not a copy. It does not check the
    // index; RandomEnchantData does so before it reads.
    return {rows.size(), [&](int index) { return EnhancementSetting{rows[index].Success, rows[index].Destroy}; }};
}

RandomEnchantData OfDragons() {  // the odds of the first dragon serve all
    auto steps = Where(Chart::Dragon->List(), [](auto& row) { return row.DragonType == Define::DragonType::Fire; });
    // The filtered list is local, so the function takes a copy of it along.
    return {steps.size(), [steps](int index) { return OrElseFails(steps[index]->UpgraderPer); }};
}

RandomEnchantData OfLuckyCostumes() {
    auto& rows = Chart::CostumeEnchantRandom->List();
    return {rows.size(), [&](int index) { return OrElseFails(rows[index].GetDoubledSuccess()); }};
}

RandomEnchantData OfAwakenings() {
    // The number of steps comes from a constant, not from the table, and the table is asked by
    // steps from 1, hence index + 1.
    return {Constants::CostumeUpgradeMaxLevel,
            [](int index) { return OrElseFails(float(Chart::CostumeUpgrade->GetSuccess(index + 1))); }};
}

bool IsUpgrade(RNG::RandomSetting picked) { return picked.name == int(Define::EnhancementResult::Upgrade); }
bool Succeeds(const RandomEnchantData& odds, int index) { return IsUpgrade(odds.GetRandomContainer(index)); }

// Outside the table this gives 0, where Succeeds would throw, so it can be asked about a level
// past the last.
float SuccessPer(const RandomEnchantData& odds, int index) {
    return index < 0 || odds.IsEnchantMaxLevel(index) ? 0 : odds.EnhancementSetting(index).upgrade;
}

}

bool RandomManager::GetDragonStatEnchantResult(int step) const { return Succeeds(OfDragons(), step - 1); }
// The level is the position itself: level 0 reads the first row.
bool RandomManager::GetHorseStatEnchantResult(int level) const { return Succeeds(Of(Chart::HorseEnchant), level); }
bool RandomManager::GetBrotherStatEnchantResult(int nextLevel) const {
    return Succeeds(Of(Chart::BrotherEnchantRandom), nextLevel - 1);
}
bool RandomManager::GetCostumeStatEnchantResult(int level) const {
    return Succeeds(Of(Chart::CostumeEnchantRandom), level - 1);
}
bool RandomManager::GetCostumeDoubleStatEnchantResult(int level) const {
    return Succeeds(OfLuckyCostumes(), level - 1);
}

bool RandomManager::GetCostumeUpgradeResult(int nextStep) const {
    // One roll serves both the log and the answer, so the logged share belongs to the outcome that
    // counts.
    auto picked = OfAwakenings().GetRandomContainer(nextStep - 1);
    LogDebug(Text("의상 각성 확률 {0}", picked.percentage));
    return IsUpgrade(picked);
}

bool RandomManager::GetTreasureEnchantResult(int level) const {
    // A level outside the table or without a chance ends here as a failure, before the roll could
    // throw.
    return SuccessPer(_treasureEnhancementRandomData, level - 1) > 0 &&
           Succeeds(_treasureEnhancementRandomData, level - 1);
}

float RandomManager::GetDragonEnchantSuccessPer(int index) const { return SuccessPer(OfDragons(), index); }
float RandomManager::GetHorseEnchantSuccessPer(int index) const { return SuccessPer(Of(Chart::HorseEnchant), index); }
float RandomManager::GetBrotherEnchantSuccessPer(int index) const {
    return SuccessPer(Of(Chart::BrotherEnchantRandom), index);
}
float RandomManager::GetCostumeEnchantSuccessPer(int index) const {
    return SuccessPer(Of(Chart::CostumeEnchantRandom), index);
}
float RandomManager::GetCostumeEnchantDoubleSuccessPer(int index) const { return SuccessPer(OfLuckyCostumes(), index); }
float RandomManager::GetTreasureEnchantSuccessPer(int index) const {
    return SuccessPer(_treasureEnhancementRandomData, index);
}
float RandomManager::GetCostumeUpgradeSuccessPer(int nextStep) const {
    return SuccessPer(OfAwakenings(), nextStep - 1);
}

bool RandomManager::TryEnhance(string_view grade) const {
    // An unknown grade is logged, and then fails, as the other overload gives 0 for it.
    if (!Chart::PartnerFusionRandom->GetItem(grade)) LogError(Text("Invalid item grade: {0}", grade));
    return TryEnhance(grade, 1, false) > 0;
}

int64_t RandomManager::TryEnhance(string_view grade, int64_t count, bool isDouble) const {
    auto row = Chart::PartnerFusionRandom->GetItem(grade);
    if (!row) return 0;
    float rate = isDouble ? 2 * row->Freq01 : row->Freq01;
    int64_t successes = 0;
    // Each attempt rolls for itself. A rate of 0.2 becomes 0.4 when doubled, and a count of 0 or
    // less gives no successes.
    for (; count > 0; --count) successes += Random::Value() <= rate;
    return successes;
}
