/*
 * Creates, reads and equips weapons that are each known by a text id.
 */
#include "records/dormant/Weapons.h"

namespace BackendData::GameData {

void WeaponInventory::Read(const Json& from, Item& to) {
    Cells cells{};
    ::Read(from, cells);
    // The stat is not among the stored cells, so it is built again from the level and the design
    // row.
    to = {cells.MyWeaponId, cells.WeaponLevel, *Chart::Equipment->GetItem(cells.WeaponChartId)};
}

// The id is the clock's millisecond, or the next one that is free.
string WeaponInventory::Manager::AddWeapon(int weaponId) {
    auto& row = *Chart::Equipment->GetItem(weaponId);
    auto number = int64_t(std::nearbyint((Clock::KoreaNow() - DateTime::Of(1970, 1, 1)) * 1000));
    while (_dictionary.Contains(std::to_string(number))) ++number;
    string id = std::to_string(number);
    MarkChanged();
    _dictionary[id] = {id, 1, row};
    return id;
}

void WeaponEquip::Manager::ChangeEquip(int position, string prevWeaponId, string myWeaponId) {
    MarkChanged();
    // Entries are keyed by weapon, not by position: if the previous weapon stayed in, two weapons
    // would hold the same position.
    _dictionary.Remove(prevWeaponId);
    _dictionary.Remove(myWeaponId);
    _dictionary[myWeaponId] = position;
}

}
