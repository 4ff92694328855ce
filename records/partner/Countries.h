/*
 * Lets code work on any country without a branch for each. Each entry holds member pointers to the
 * country's columns in UserPartnerRow, and a record applies them to itself, as in
 * this->*mine->dungeon.
 */
#pragma once
#include "core/defs/Items.h"
#include "records/partner/UserPartnerRow.h"
#include "tables/partners/Partner.h"

namespace BackendData::GameData {

// The columns that each of the four countries has for itself.
struct CountryColumns {
    using Row = UserPartnerRow;
    Define::PartnerCountryType country;
    int64_t Row::* killCount;
    int64_t Row::* friendlyLevel;
    vector<int> Row::* dungeon;
    Map<string, int64_t> Row::* failFusionCount;
    Map<string, int64_t> Row::* failRewardCount;
};

// Pastes the country's name into the column names. The values must keep the order of the fields
// above, as several share a type and a swap would still compile.
#define COUNTRY(Name)                               \
    {Define::PartnerCountryType::Name,              \
     &UserPartnerRow::Name##PartnerKillCount,       \
     &UserPartnerRow::Name##FriendlyLevel,          \
     &UserPartnerRow::Name##Dungeon,                \
     &UserPartnerRow::Name##PartnerFailFusionCount, \
     &UserPartnerRow::Name##PartnerFailRewardCount}
// The order must be that of the enum, whose value is used as the index below.
inline constexpr CountryColumns Countries[] = {COUNTRY(Wee), COUNTRY(Chok), COUNTRY(Oh), COUNTRY(Gun)};
#undef COUNTRY

// A negative value turns into a huge size_t and so gives null too, like one past the end.
constexpr const CountryColumns* ColumnsOfCountry(Define::PartnerCountryType country) {
    return size_t(country) < std::size(Countries) ? &Countries[size_t(country)] : nullptr;
}

// As the design table has it; None without a row.
inline Define::PartnerCountryType CountryByRow(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    return row ? Define::PartnerCountryType(row->CountryType) : Define::PartnerCountryType::None;
}

}
