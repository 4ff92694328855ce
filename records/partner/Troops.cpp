/*
 * Holds two kinds of growth. Kills made while partners are deployed add to the kill count of their
 * country, and that total decides when its friendliness may rise. Troop enhancement keeps a level
 * for each chart row, and the stat getters add up what the rows of one stat type give, for the
 * player or for the opponent's snapshot.
 */
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"
#include "server/data/ContentLock.h"
#include "tables/partners/PartnerBatchEnchant.h"

namespace BackendData::GameData {

void UserPartner::UpdateMonsterKill(float count) {
    if (count < 1) return;
    bool isCounted = false;
    for (auto& mine : Countries)
        if (int partners = GetPartnerBatchCount(mine.country)) {
            // Every deployed partner earns the kills: 10 kills with 3 partners of a country add
            // 30. The fraction is cut only after multiplying, so 2.5 kills with 3 partners add 7,
            // not 6.
            Gain(this->*mine.killCount, Truncate<int64_t>(double(count) * partners));
            isCounted = true;
        }
    // With nobody deployed nothing has changed, so the record is not marked and no event is
    // raised.
    if (!isCounted) return;
    MarkChanged();
    OnPartnerFriendlyChange();
}

void UserPartner::UpdateMonsterKillOf(int partnerID, int64_t count) {
    auto* mine = ColumnsOfCountry(CountryByRow(partnerID));
    if (!mine || !IsHaveItem(partnerID)) return;
    MarkChanged();
    Gain(this->*mine->killCount, count);
    // Indexed by the value of the country, so the order has to follow the enum.
    constexpr string_view names[] = {"위", "촉", "오", "군"};
    Log(Text("{0}장수 친밀도 상승", names[int(mine->country)]));
}

int64_t UserPartner::GetKillCount(Country country) const {
    auto* mine = ColumnsOfCountry(country);
    return mine ? this->*mine->killCount : 0;
}

int64_t UserPartner::GetLevel(Country country) const {
    auto* mine = ColumnsOfCountry(country);
    return mine ? this->*mine->friendlyLevel : 0;
}

// A running total, since kills are not spent on a level: level 1 stands at 2 times the base, level
// 2 at 5 times, so the second level takes 3 times the base more.
double UserPartner::GetNowCount(int64_t level) {
    constexpr float base = Constants::FriendBaseNeedCount;
    return level <= 0 ? 0 : base + base * (float(level) * float(level));
}

bool UserPartner::IsPossibleLevelUpAnyFriendly() const {
    return Any(Countries, [this](auto& mine) {
        // The total has to exceed the mark of the next level; reaching it exactly is not enough.
        return double(this->*mine.killCount) > GetNowCount(this->*mine.friendlyLevel + 1);
    });
}

// Does not compare the kills with GetNowCount; that is left to the caller.
void UserPartner::UpdateFriendlyLevel(Country country) {
    MarkGrown();
    if (auto* mine = ColumnsOfCountry(country)) {
        ++(this->*mine->friendlyLevel);
        Above::AddQuestValue(Define::QuestType::FriendlyEnchant, 1);
    }
    OnPartnerFriendlyChange();
}

static float TroopStatValue(const Map<int, int>& levels, Define::StatType type) {
    // Grows in a straight line: a row worth 2 at level 5 adds 10.
    return Sum(Chart::PartnerBatchEnchant->List(),
               [&](auto& row) { return row.StatType == type ? row.StatAbilValue * float(levels.Get(row.StatID)) : 0; });
}

float UserPartner::GetStatAbilValueByStatType(Define::StatType type) const {
    return TroopStatValue(CountryEnchantLevels, type);
}

float UserPartner::GetPVPStatAbilValueByStatType(Define::StatType type) const {
    return TroopStatValue(::UserPVPData->CountryEnchantLevels, type);
}

// The stat must have a row in the chart, here and in GetNeedItemNum.
float UserPartner::GetNeedEnchantItemCount(int statID) const {
    return Chart::PartnerBatchEnchant->GetItem(statID)->GetNeedCount(GetPartnerCountryLevel(statID));
}

int UserPartner::GetNeedItemNum(int statID) { return Chart::PartnerBatchEnchant->GetItem(statID)->NeedItemNum; }

// Neither takes the price nor looks at the highest level; both are up to the caller.
void UserPartner::LevelUpPartnerBatchEnchant(int statID) {
    MarkGrown();
    ++CountryEnchantLevels[statID];
    OnChangeCountryEnchantLevel();
}

bool UserPartner::IsLevelUpByCountry(Country country) const {
    // One row is enough: unlocked, below its highest level, and with its price in hand.
    return Any(Chart::PartnerBatchEnchant->List(), [&](auto& row) {
        if (row.PartnerCountryType != country) return false;
        if (row.LockContent != ContentLockType::None && !Chart::ContentLock->GetIsConditionOK(row.LockContent))
            return false;
        return GetPartnerCountryLevel(row.StatID) < row.MaxLevel() &&
               GetNeedEnchantItemCount(row.StatID) <= Goods::Owned(row.NeedItemNum);
    });
}

}
