/*
 * Starts the ad buffs, tells their strength and remaining time, and lets kills made under a buff
 * pay for its levels. The table ties each type to its own columns, so one method serves all four.
 * Only the start time is saved; the end is worked out from it, while AdsBuffManager runs the live
 * timer.
 */
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/util/TimeText.h"
#include "records/Amounts.h"
#include "records/profile/AdsBuffManager.h"
#include "records/profile/UserData.h"

namespace BackendData::GameData {

namespace {

using Columns = UserDataRow;
// Pointers to members name the columns without tying them to one record, so the table can be
// constant.
struct AdsBuff {
    AdsType type;
    float value, valuePerLevel;
    int Columns::* level;
    int Columns::* count;
    float Columns::* kills;
    string Columns::* onTime;
};
// Pastes the name into four columns, so Hp gives HpAdsLevel and so on. Their order has to match
// the last four fields of AdsBuff.
#define COLUMNS(Name) \
    &Columns::Name##AdsLevel, &Columns::Name##AdsCount, &Columns::Name##AdsKillCount, &Columns::Name##AdsOnTime
// BuffOf uses the type as an index, so the rows must stand in the order of the enum.
constexpr AdsBuff buffs[] = {
    {AdsType::ATTACK, 1, 0.1f, COLUMNS(Attack)},
    {AdsType::HP, 1, 0.1f, COLUMNS(Hp)},
    {AdsType::GOLD, 0.5f, 0.05f, COLUMNS(Gold)},
    {AdsType::EXP, 0.5f, 0.05f, COLUMNS(Exp)},
};
#undef COLUMNS

const AdsBuff* BuffOf(AdsType type) { return size_t(type) < std::size(buffs) ? &buffs[size_t(type)] : nullptr; }
DateTime EndOf(const string& onTime) { return Util::ToPastTime(onTime).AddSeconds(Constants::BuffAdsSecondTime); }

}

void UserData::UpdateAdsOn(AdsType type) {
    auto* buff = BuffOf(type);
    // With the ads bought off, the daily limit, the start time and the view count are passed over.
    if (buff && !IsAdsPurchase) {
        if (this->*buff->count >= Constants::BuffTodayCount) return;
        this->*buff->onTime = Clock::KoreaNow().ToUsString();
        ++(this->*buff->count);
    }
    MarkGrown();
    AdsBuffManager::instance->OnAdsBuffAction(type, Constants::BuffAdsSecondTime);
    Above::OnAdsBuffOn(type);
}

void UserData::PurchaseAds() {
    // Set before the loop, or UpdateAdsOn would count these as views and stop at the daily limit.
    IsAdsPurchase = true;
    for (auto type : {AdsType::ATTACK, AdsType::HP, AdsType::EXP, AdsType::GOLD}) UpdateAdsOn(type);
    AdsBuffManager::instance->Refesh();
}

// Falls below 0 once the buff has run out.
double UserData::GetAdsBuffRemainTime(AdsType type) const {
    auto* buff = BuffOf(type);
    return buff ? EndOf(this->*buff->onTime) - Clock::KoreaNow() : 0;
}

// At level 3 attack gives 1 + 3 * 0.1 = 1.3, and gold 0.5 + 3 * 0.05 = 0.65.
float UserData::GetAdsBuffStrength(AdsType type) const {
    auto* buff = BuffOf(type);
    return buff ? buff->value + buff->valuePerLevel * float(this->*buff->level) : 0;
}

int UserData::GetAdsBuffLevel(AdsType type) const { return BuffOf(type) ? this->*BuffOf(type)->level : 0; }
int UserData::GetAdsBuffViewCount(AdsType type) const { return BuffOf(type) ? this->*BuffOf(type)->count : 100; }
double UserData::GetAdsKillCount(AdsType type) const { return BuffOf(type) ? this->*BuffOf(type)->kills : 0; }

void UserData::AddAdsKillCount(float count) {
    if (count < 1) return;
    MarkChanged();
    // A kill counts in full for each buff that is on at that moment.
    for (auto& buff : buffs)
        if (GetIsAdsBuffOn(buff.type)) Gain(this->*buff.kills, count);
}

void UserData::UpdateTryAdsLevelUp(AdsType type) {
    auto* buff = BuffOf(type);
    float need = float(GetNeedMonsterCount(type));
    if (buff && this->*buff->kills >= need) {
        if (this->*buff->level >= Constants::AdsMaxLevel) return;
        MarkGrown();
        // Only the price is taken, so 130 kills against a need of 100 leave 30 for the next level.
        // One call gives at most one level.
        this->*buff->kills -= need;
        ++(this->*buff->level);
    }
}

}
