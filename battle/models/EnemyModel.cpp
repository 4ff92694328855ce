#include "battle/models/EnemyModel.h"

#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"

COMPONENT(EnemyModel);
COMPONENT(EnemyDG08Model);
COMPONENT(EnemyPlayerModel);

// The legs are a part of a monster's armour.
void EnemyModel::InitModel(int weapon, int helmet, int armor, int, bool isHorse, string_view horseName) {
    ChangeRenderer(RendererType::LeftWeapon, Text("{0}_weapon", weapon));
    ChangeRenderer(RendererType::Helmet, Text("{0}_helmet", helmet));
    ChangeRenderer(RendererType::Armor, Text("{0}_body", armor));
    SetHorseBody(isHorse ? horseName : "");
    ChangeNormalColor();
}

void EnemyModel::InitModel(const Chart::Enemy::Item& row, bool checkIsHorse) {
    InitModel(row.WeaponID, row.HelmetID, row.ArmorID, row.FootID, checkIsHorse && row.HorseID != "None", row.HorseID);
}

void EnemyModel::ChangeHitedColor() {
    constexpr float flinchPause = 0.45f;  // or under the blows of nine it would never stand straight
    Model::ChangeHitedColor();
    if (Time::now < _nextFlinch) return;
    _nextFlinch = Time::now + flinchPause;
    PlayOnTop("hit");
}

void EnemyPlayerModel::InitModel() {
    if (!WearRank(UserData->Rank, UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon))) return;
    SetHorseBody(UserData->HorseRank ? Text("Horse_{0}", UserData->HorseRank) : "");
    ChangeNormalColor();
}
