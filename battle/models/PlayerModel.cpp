#include "battle/models/PlayerModel.h"

#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/equipment/Costume.h"
#include "tables/growth/HorseRank.h"

COMPONENT(PlayerModel);

static int OwnWeapon() { return UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon); }

bool PlayerModel::WearCostume(int costumeNum, int weaponNum) {
    auto costume = Chart::Costume->GetItem(costumeNum);
    if (!costume) return false;
    if (costume->IsRankItem) return WearRank(costume->NeedCount, weaponNum);
    string pants(Worn(Slot::Foot));
    SetLookOnHorse(Text("Costume{0}", costumeNum));
    if (!pants.empty()) ChangeRenderer(RendererType::Foot, pants);
    return true;
}

void PlayerModel::InitModel() {
    if (Chart::Costume->GetItem(UserServerData->CostumeEquipNum))
        ChangeModelByCostumeNum(UserServerData->CostumeEquipNum);
    else ChangeModelByRankNum(UserData->Rank);
}

void PlayerModel::UIInitModel() {
    if (Chart::Costume->GetItem(UserServerData->CostumeEquipNum))
        ChangeModelByCostumeNumNoHorse(UserServerData->CostumeEquipNum);
    else ChangeModelByRankNumNoHorse(UserData->Rank);
}

void PlayerModel::ChangeModelByRankNum(int rankNum) {
    ChangeModelByRankNumAndHorse(rankNum, UserData->HorseRank, OwnWeapon());
}
void PlayerModel::ChangeModelByRankNumNoHorse(int rankNum) { ChangeModelByRankNumAndHorse(rankNum, 0, OwnWeapon()); }
void PlayerModel::ChangeModelByCostumeNum(int costumeNum) {
    ChangeModelByCostumeNum(costumeNum, UserData->HorseRank, OwnWeapon());
}
void PlayerModel::ChangeModelByCostumeNumNoHorse(int costumeNum) {
    ChangeModelByCostumeNum(costumeNum, 0, OwnWeapon());
}

void PlayerModel::ChangeModelByCostumeNum(int costumeNum, int horseNum, int weaponNum) {
    if (WearCostume(costumeNum, weaponNum)) ChangeModelByHorse(horseNum);
}

void PlayerModel::ChangeModelByRankNumAndHorse(int rankNum, int horseNum, int weaponNum) {
    if (WearRank(rankNum, weaponNum)) ChangeModelByHorse(horseNum);
}

void PlayerModel::ChangeModelByHorse(int horseNum) {
    if (horseNum == 0) SetHorse(false, "");
    else if (auto horse = Chart::HorseRank->GetItem(horseNum)) SetHorse(true, horse->ImagePath);
}

void PlayerModel::SetHorse(bool value, string_view name) {
    if (value) SetHorseBody(name);
    else Wear(Slot::Horse, "");
}

// The rider lies at order 0, and what the row does not name where the skeleton has it.
void PlayerModel::SetHorseBody(string_view name) {
    auto row = Chart::HorseRank->GetItemByHorseName(name);
    if (!row) return;
    Wear(Slot::Horse, name);
    SortParts({{"h_front", row->BodySort},
               {"h_back", row->BackSort},
               {"hf_r", row->FootFrontTop},
               {"hf_l", row->FootBackTop},
               {"saddle", row->AccSort}});
}

void PlayerModel::SetPowerUp(bool isOn) {
    _isPowerUp = isOn;
    ChangeNormalColor();
}

void PlayerModel::ChangeNormalColor() {
    tintShare = _isPowerUp ? 0.45f : 1;
    _isPowerUp ? ChangeHitColor() : Model::ChangeNormalColor();
}

void PlayerModel::ChangeHitedColor() {
    if (_isPowerUp) return;
    tintShare = 0.65f;  // more would be a flat red shape, every other moment in a crowd
    Model::ChangeHitedColor();
}
