#include "battle/models/Model.h"

#include "tables/equipment/Equipment.h"
#include "tables/growth/Rank.h"

COMPONENT(Model);

void Model::ChangeRenderer(RendererType rendererType, string_view path) {
    switch (rendererType) {
        case RendererType::Hair:
        case RendererType::Helmet: return Wear(Slot::Helmet, path);
        case RendererType::RightWeapon:
        case RendererType::LeftWeapon: return Wear(Slot::Weapon, path);
        case RendererType::Armor: return Wear(Slot::Armor, path);
        case RendererType::Foot: return Wear(Slot::Foot, path);
        default: return;
    }
}

bool Model::WearRank(int rankNum, int weaponNum) {
    auto rank = Chart::Rank->GetItem(rankNum);
    if (!rank) return false;
    SetLookOnHorse("Lord");  // for the sword of one who has none
    ChangeRenderer(RendererType::Helmet, rank->HelmetPath);
    ChangeRenderer(RendererType::Armor, rank->ArmorPath);
    ChangeRenderer(RendererType::Foot, rank->FootPath);
    WearWeapon(weaponNum);
    return true;
}

void Model::SetLookOnHorse(string_view look) {
    string horse(Worn(Slot::Horse));
    SetLook(look);
    if (!horse.empty()) SetHorseBody(horse);
}

void Model::WearWeapon(int weaponNum) {
    if (auto row = Chart::Equipment->GetItem(weaponNum); row && row->EquipmentType == Define::EnumEquipmentType::Weapon)
        ChangeRenderer(RendererType::LeftWeapon, std::to_string(weaponNum));
}

void Model::ChangeHitedColor() {
    ChangeHitColor();
    _restoring.Stop();
    if (IsActive()) _restoring = CoBackToNormalColor();
}

Routine Model::CoBackToNormalColor() {
    co_await Seconds(_hitSeconds);
    ChangeNormalColor();
}
