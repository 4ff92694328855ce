/*
 * Answers by partner id what one partner gives, and adds up the power-ups of a whole list for the
 * player or the opponent. The functions by id build or fetch a record and hand it to their
 * namesakes in the header, which read the table.
 */
#include "records/sums/Partner.h"

#include "records/Amounts.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::Partner {

// Only the id and level are filled in, so this record suits values that depend on nothing else.
// Without an owned partner it stands at level 1.
static GameData::PartnerData OwnedOrNew(int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    return {.PartnerID = partnerID, .PartnerLevel = owned ? owned->PartnerLevel : 1};
}

float GetHaveValue(int partnerID) { return GetHaveValue(OwnedOrNew(partnerID)); }
float GetBatchAttackValue(int partnerID) { return GetBatchAttackValue(OwnedOrNew(partnerID)); }
float GetBatchHpValue(int partnerID) { return GetBatchHpValue(OwnedOrNew(partnerID)); }

// The time itself does not depend on the level, but a partner who is not owned gives 0 here, not a
// preview.
float GetBatchRangeTime(int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    return owned ? GetBatchRangeTime(*owned) : 0;
}

float GetBatchRangePlus(int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    return owned ? GetBatchRangePlus(*owned) : 0;
}

// Each partner counts by his own PartnerRankUpNum, and the type picks attack or HP.
static float RankUpValue(const Live<GameData::PartnerData>& partners, Define::StatType type) {
    return Sum(partners, [type](auto& partner) {
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        return row ? row->GetRankUpValue(type, partner.PartnerRankUpNum) : 0;
    });
}

float GetRankUpAttackValue() { return RankUpValue(UserPartner->PartnerList, Define::StatType::AttackRatio); }
float GetRankUpHpValue() { return RankUpValue(UserPartner->PartnerList, Define::StatType::HpRatio); }

float GetPVPRankUpAttackValue() { return RankUpValue(UserPVPData->PartnerList, Define::StatType::AttackRatio); }
float GetPVPRankUpHpValue() { return RankUpValue(UserPVPData->PartnerList, Define::StatType::HpRatio); }

vector<const Item*> GetPresetItem(Define::PartnerCountryType country) {
    auto rows = Where(Chart::Partner->List(), [=](const Item& row) {
        // The table keeps the country as a plain number, hence the cast.
        return row.CountryType == int(country) && UserPartner->IsHaveItem(row.PartnerID);
    });
    std::ranges::reverse(rows);
    return rows;
}

}
