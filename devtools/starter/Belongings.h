#pragma once
#include <array>

#include "devtools/starter/BuffManager.h"

namespace Starter {

struct Weapon {
    int WeaponChartId = 0;  // its row in Equipment
    int WeaponLevel = 1;

    double Atk() const;
    float Spd() const { return 12; }
    double Delay() const { return 1.2; }
    int64_t UpgradePrice() const;
    string StatText() const;
};

// What the shop sells: an item of the game's table, and the buff that its use starts.
struct Ware {
    int itemID;
    int64_t price;
    BuffManager::BuffStatType stat;
    float factor;
    string_view info;
};
inline constexpr Ware wares[] = {{5012, 50, BuffManager::Atk, 2, "공격력 2배"},
                                 {5019, 50, BuffManager::Delay, 0.5f, "발사 간격 절반"},
                                 {5027, 30, BuffManager::Gold, 2, "골드 2배"},
                                 {5032, 30, BuffManager::Exp, 2, "경험치 2배"}};

// The template's own weapons and items. They are paid with the player's gold, and are never saved.
// What refuses says why in the warning window.
class Belongings {
public:
    static constexpr int none = -1;
    static constexpr float buffSeconds = 30;

    vector<Weapon> WeaponInventory{{1}};
    std::array<int, 3> WeaponEquip{0, none, none};  // by position: a place in the inventory
    Map<int, int> ItemInventory;                    // counts, by the place among the wares
    Event<> OnChange;

    void BuyWeapon(int equipmentID);
    void Upgrade(int weapon);
    void ChangeEquip(int position, int weapon);
    void BuyItem(int ware);
    void Use(int ware, BuffManager& buffs);
};

}
