#pragma once
#include "core/defs/Items.h"
#include "records/partner/UserPartnerRow.h"
#include "tables/partners/Partner.h"

// What the player's partners give. A partner without a row gives nothing.
namespace BackendData::Chart::Partner {

inline float GetHaveValue(const GameData::PartnerData& partner) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row ? row->GetHaveValue(partner.PartnerLevel) : 0;
}
inline float GetBatchAttackValue(const GameData::PartnerData& partner) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row ? row->GetBatchAttackValue(partner.PartnerLevel) : 0;
}
inline float GetBatchHpValue(const GameData::PartnerData& partner) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row ? row->GetBatchHpValue(partner.PartnerLevel) : 0;
}
inline float GetBatchRangeTime(const GameData::PartnerData& partner) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row ? row->RangeTime : 0;
}
inline float GetBatchRangePlus(const GameData::PartnerData& partner) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row ? row->RangeCharge : 0;
}

// By id. One who is not owned shows his values at level 1, and adds nothing to the power-up.
float GetHaveValue(int partnerID);
float GetBatchAttackValue(int partnerID);
float GetBatchHpValue(int partnerID);
float GetBatchRangeTime(int partnerID);
float GetBatchRangePlus(int partnerID);

float GetRankUpAttackValue();
float GetRankUpHpValue();
float GetPVPRankUpAttackValue();
float GetPVPRankUpHpValue();

// Nothing in the game calls these yet.
vector<const Item*> GetPresetItem(Define::PartnerCountryType country);  // those who are owned, last row first

}
