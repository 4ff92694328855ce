/*
 * Fits the stored partner record to the current row type as it loads, and names the columns for
 * the local copy. Kill counts are made whole on a copy of the stored row before the base class
 * reads it.
 */
#include "records/partner/UserPartner.h"

#include "records/Notices.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::GameData {

// Old rows hold kill counts with a fraction or an exponent.
static void MakeWhole(Json& row, string_view column) {
    if (!row.Has(column)) return;
    string text = row[column].Text();
    // Whole numbers stay as they are, since a detour through double would lose digits above 2^53.
    // A text such as 1.5E3 becomes 1500.
    if (text.find_first_of(".eE") == text.npos) return;
    double count;
    ReadPart(column, [&] { Parse(text, count); });
    row.Set(column, Truncate<int64_t>(count));
}

void UserPartner::SetServerDataToLocal(const Json& stored) {
    Json row = stored.Copy();
    for (auto column : {"WeePartnerKillCount", "ChokPartnerKillCount", "OhPartnerKillCount", "GunPartnerKillCount"})
        MakeWhole(row, column);
    Record::SetServerDataToLocal(row);
}

void UserPartner::Loaded() {
    IsChangedLocalData = true;
    CheckRows(Chart::Partner, PartnerList, &PartnerData::PartnerID);
}

vector<string_view> UserPartner::LocalColumns() const {
    vector<string_view> columns;
    // The ending matches the kill counts of all four countries, while PartnerSpawnCount is kept.
    for (auto& column : ColumnsOf<UserPartnerRow>())
        if (!column.name.ends_with("KillCount") && column.name != "PartnerSpawnLevel" &&
            column.name != "AppointPartnerList")
            columns.push_back(column.name);
    return columns;
}

Found<const PartnerData> UserPartner::GetPVPItem(int partnerID) const {
    return ::UserPVPData->GetPartnerItem(partnerID);
}

}
