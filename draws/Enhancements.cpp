#include "core/defs/Constants.h"
#include "draws/RandomManager.h"
#include "tables/draws/BrotherEnchantRandom.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/draws/HorseEnchant.h"
#include "tables/draws/PartnerFusionRandom.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/Dragon.h"

namespace {

struct Odds {
    float success, destroy;
};
using Step = std::optional<Odds>;  // none beyond the table

Step Certainly(float success) { return Odds{success, 100 - success}; }

// These tables go by the position of a row, from 0.
template <class Row> Step At(const vector<Row>& rows, int position) {
    if (size_t(position) >= rows.size()) return {};
    return Odds{rows[position].Success, rows[position].Destroy};
}

Step DragonStep(int step) {  // the odds of the first dragon serve all
    auto rows = Where(Chart::Dragon->List(), [](auto& row) { return row.DragonType == Define::DragonType::Fire; });
    return size_t(step) < rows.size() ? Certainly(rows[step]->UpgraderPer) : Step();
}
Step HorseStep(int level) { return At(Chart::HorseEnchant->List(), level); }
Step CostumeStep(int level) { return At(Chart::CostumeEnchantRandom->List(), level - 1); }
Step DoubledCostumeStep(int level) {
    return CostumeStep(level) ? Certainly(Chart::CostumeEnchantRandom->List()[level - 1].GetDoubledSuccess()) : Step();
}
Step AwakeningStep(int step) {
    if (step < 1 || step > Constants::CostumeUpgradeMaxLevel) return {};
    return Certainly(float(Chart::CostumeUpgrade->GetSuccess(step)));
}

float SuccessPer(Step step) { return step ? step->success : 0; }

// What the two shares leave of 100 is a success.
bool Succeeds(Step step) {
    if (!step) throw std::out_of_range("there are no odds for an enhancement at this level");
    constexpr int upgrade = int(Define::EnhancementResult::Upgrade), destroy = int(Define::EnhancementResult::Destroy);
    return RandomData({{step->success, upgrade}, {step->destroy, destroy}}).GetRandom() != destroy;
}

}

bool RandomManager::GetDragonStatEnchantResult(int step) const { return Succeeds(DragonStep(step)); }
bool RandomManager::GetHorseStatEnchantResult(int level) const { return Succeeds(HorseStep(level)); }
bool RandomManager::GetCostumeStatEnchantResult(int level) const { return Succeeds(CostumeStep(level)); }
bool RandomManager::GetCostumeDoubleStatEnchantResult(int level) const { return Succeeds(DoubledCostumeStep(level)); }
bool RandomManager::GetCostumeUpgradeResult(int nextStep) const { return Succeeds(AwakeningStep(nextStep)); }
bool RandomManager::GetBrotherStatEnchantResult(int nextLevel) const {
    return Succeeds(At(Chart::BrotherEnchantRandom->List(), nextLevel - 1));
}

float RandomManager::GetHorseEnchantSuccessPer(int level) const { return SuccessPer(HorseStep(level)); }
float RandomManager::GetCostumeEnchantSuccessPer(int level) const { return SuccessPer(CostumeStep(level)); }
float RandomManager::GetCostumeUpgradeSuccessPer(int nextStep) const { return SuccessPer(AwakeningStep(nextStep)); }
float RandomManager::GetCostumeEnchantDoubleSuccessPer(int level) const {
    return SuccessPer(DoubledCostumeStep(level));
}

int64_t RandomManager::TryEnhance(string_view grade, int64_t count, bool isDouble) const {
    auto row = Chart::PartnerFusionRandom->GetItem(grade);
    if (!row) return 0;
    float rate = isDouble ? 2 * row->Freq01 : row->Freq01;
    int64_t successes = 0;
    for (; count > 0; --count) successes += Random::Value() <= rate;
    return successes;
}
