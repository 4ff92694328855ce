#include "battle/models/Model.h"

#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/equipment/Costume.h"
#include "tables/equipment/Equipment.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/Rank.h"

COMPONENT(Model);

void Model::InitModel() {
    if (Chart::Costume->GetItem(UserServerData->CostumeEquipNum))
        ChangeModelByCostumeNum(UserServerData->CostumeEquipNum);
    else ChangeModelByRankNum(UserData->Rank);
    ChangeModelByHorse(UserData->HorseRank);
}

void Model::ChangeModelByRankNum(int rankNum, std::optional<int> weaponNum) {
    auto rank = Chart::Rank->GetItem(rankNum);
    if (!rank) return;
    SetLookOnHorse("Lord");  // for the sword of one who has none
    Wear(Slot::Helmet, rank->HelmetPath);
    Wear(Slot::Armor, rank->ArmorPath);
    Wear(Slot::Foot, rank->FootPath);
    int weapon = weaponNum ? *weaponNum : UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon);
    if (auto row = Chart::Equipment->GetItem(weapon); row && row->EquipmentType == Define::EnumEquipmentType::Weapon)
        Wear(Slot::Weapon, std::to_string(weapon));
}

void Model::ChangeModelByCostumeNum(int costumeNum, std::optional<int> weaponNum) {
    auto costume = Chart::Costume->GetItem(costumeNum);
    if (!costume) return;
    if (costume->IsRankItem) ChangeModelByRankNum(costume->NeedCount, weaponNum);
    else SetLookOnHorse(Text("Costume{0}", costumeNum));
}

void Model::ChangeModelByHorse(int horseRank) {
    if (horseRank == 0) Wear(Slot::Horse, "");
    else if (auto horse = Chart::HorseRank->GetItem(horseRank)) Wear(Slot::Horse, horse->ImagePath);
}

void Model::ShowPartner(int partnerID) { SetLook(Text("{0}/{0}", partnerID)); }
void Model::ShowEnemy(int enemyID) { SetLook(Text("Enemy_{0}", enemyID)); }

void Model::SetLookOnHorse(string_view look) {
    string horse(Worn(Slot::Horse));
    SetLook(look);
    Wear(Slot::Horse, horse);
}
