#include "core/defs/Constants.h"
#include "records/Goods.h"
#include "records/Notices.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "tables/equipment/Costume.h"

namespace BackendData::GameData {

static int RankCostumeID() {
    auto row = Chart::Costume->GetFindRankCostumeItem(::UserData->Rank);
    return row ? row->CostumeID : 0;
}

bool UserServerData::AddCostume(int costumeID) {
    auto row = CheckRow(Chart::Costume, costumeID);
    if (!row) return false;
    if (IsHaveCostume(costumeID)) {
        Rewards::Give({{Goods::Feather, float(row->NeedCount)}}, false);
        return false;
    }
    MarkGrown();
    CostumeList.Add({.CostumeID = costumeID, .CostumeLevel = 1});
    return true;
}

void UserServerData::RaiseCostume(int costumeID, int CostumeData::* level) {
    MarkGrown();
    for (auto& costume : CostumeList)
        if (costume.CostumeID == costumeID) ++(costume.*level);
}

bool UserServerData::IsOkUpgradeCostume(int costumeID) const {
    auto row = Chart::Costume->GetItem(costumeID);
    auto costume = GetCostumeData(costumeID);
    return row && costume && costume->CostumeUpgrade < Constants::CostumeUpgradeMaxLevel &&
           costume->CostumeLevel >= row->MaxLevel;
}

bool UserServerData::UpgradeCostumeAt(int costumeID, int step, int level) {
    auto costume = GetCostumeData(costumeID);
    if (!costume || costume->CostumeUpgrade != step || costume->CostumeLevel < level) return false;
    UpdateCostumeUpgradeLevel(costumeID);
    return true;
}

bool UserServerData::UpgradeCostumeRank02(int costumeID) {
    auto row = Chart::Costume->GetItem(costumeID);
    return row && UpgradeCostumeAt(costumeID, 0, row->NeedRank02);
}

bool UserServerData::UpgradeCostumeRank03(int costumeID) {
    auto row = Chart::Costume->GetItem(costumeID);
    return row && UpgradeCostumeAt(costumeID, 1, row->NeedRank03);
}

bool UserServerData::UpgradeCostumeRank(int costumeID) {
    return UpgradeCostumeRank02(costumeID) || UpgradeCostumeRank03(costumeID);
}

bool UserServerData::EquipCostume(int costumeID) {
    auto row = CheckRow(Chart::Costume, costumeID);
    if (!row || costumeID == CostumeEquipNum) return false;
    auto owned = FindRow(CostumeList, costumeID);
    bool canWear = row->IsRankItem ? row->NeedCount <= ::UserData->Rank : owned && !owned->CostumeEquip;
    if (!canWear) return false;

    MarkGrown();
    for (auto& costume : CostumeList) costume.CostumeEquip = false;
    if (!row->IsRankItem) owned->CostumeEquip = true;
    CostumeEquipNum = costumeID;
    return true;
}

bool UserServerData::ReleaseCostume(int costumeID) {
    auto row = CheckRow(Chart::Costume, costumeID);
    if (!row || costumeID != CostumeEquipNum) return false;
    auto owned = FindRow(CostumeList, costumeID);
    bool canTakeOff = row->IsRankItem ? row->NeedCount < ::UserData->Rank : owned && owned->CostumeEquip;
    if (!canTakeOff) return false;

    MarkGrown();
    if (owned) owned->CostumeEquip = false;
    CostumeEquipNum = RankCostumeID();
    return true;
}

bool UserServerData::IsEquipCostume(int costumeID) {
    if (CostumeEquipNum < 0) CostumeEquipNum = RankCostumeID();
    return costumeID == CostumeEquipNum;
}

int UserServerData::GetNowEquipCostumeNumber() const {
    return CostumeEquipNum > 0 && Chart::Costume->GetItem(CostumeEquipNum) ? CostumeEquipNum : RankCostumeID();
}

}
