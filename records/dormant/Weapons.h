#pragma once
#include "records/dormant/ColumnTable.h"
#include "tables/equipment/Equipment.h"

// The weapons of the starter template. Each one has an id of its own.
namespace BackendData::GameData::WeaponInventory {

ROW(Cells, string MyWeaponId; int WeaponLevel; int WeaponChartId;);

class Item : public Cells {
public:
    struct CurrentStat {
        double Atk = 0;
        float Spd = 0, Delay = 0;
        int64_t UpgradePrice = 0;

        CurrentStat() = default;
        CurrentStat(int level, const Chart::Equipment::Item& row) { LevelUp(level, row); }
        void LevelUp(int /*level*/, const Chart::Equipment::Item& row) { UpgradePrice = row.Price; }
    };

    Item() : Cells{} {}
    Item(string myWeaponId, int level, const Chart::Equipment::Item& row)
        : Cells{std::move(myWeaponId), level, row.ItemID}, _stat(level, row) {}

    const Chart::Equipment::Item& GetWeaponChartData() const { return *Chart::Equipment->GetItem(WeaponChartId); }
    const CurrentStat& GetCurrentWeaponStat() const { return _stat; }
    CurrentStat& GetCurrentWeaponStat() { return _stat; }
    void LevelUp() { _stat.LevelUp(++WeaponLevel, GetWeaponChartData()); }

private:
    CurrentStat _stat;
};
void Read(const Json& from, Item& to);
inline Json Write(const Item& from) { return ::Write<Cells>(from); }

// A weapon without a design row is an error, and changes nothing.
class Manager : public ColumnTable<string, Item> {
public:
    Manager() : ColumnTable("WeaponInventory") {}

    string AddWeapon(int weaponId);                                                   // answers its id
    Item* GetWeapon(string_view myWeaponId) { return _dictionary.Find(myWeaponId); }  // until the next is added

private:
    void InitializeData() override { AddWeapon(1); }
};

}

namespace BackendData::GameData::WeaponEquip {

struct Item {
    int Position;
    string MyWeaponId;
};

// Positions by the id of the weapon.
class Manager : public ColumnTable<string, int> {
public:
    Manager() : ColumnTable("WeaponEquip") {}

    void ChangeEquip(int position, string prevWeaponId, string myWeaponId);
};

}
