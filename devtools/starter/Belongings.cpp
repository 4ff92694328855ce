/*
 * Takes the player's gold for weapons, upgrades and items, and refers to them by index. A payment
 * runs through Pay, which warns on refusal; only after it do the lists change. OnChange comes
 * last, so that listeners read the finished state.
 */
#include "devtools/starter/Belongings.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "records/profile/UserData.h"
#include "tables/equipment/Equipment.h"

namespace Starter {

double Weapon::Atk() const { return 50.0 * Chart::Equipment->GetItem(WeaponChartId)->MainStatValue * WeaponLevel; }
int64_t Weapon::UpgradePrice() const { return Chart::Equipment->GetItem(WeaponChartId)->Price; }
string Weapon::StatText() const { return Text("atk {0}\nspd {1} · delay {2}", std::round(Atk()), Spd(), Delay()); }

static bool Pay(int64_t price, string_view title, string_view refusal) {
    bool isPayable = UserData->Money >= float(price);
    if (isPayable) UserData->UpdateUserData(-float(price), 0);
    else UI->AlertUI().OpenWarningUI(title, refusal);
    return isPayable;
}

static bool Buy(int64_t price) {
    return Pay(price, "구매 불가", "현재 자금이 부족하여 해당 아이템을 구매할 수 없습니다");
}

void Belongings::BuyWeapon(int equipmentID) {
    auto row = Chart::Equipment->GetItem(equipmentID);
    if (!Buy(row->Price)) return;
    WeaponInventory.push_back({equipmentID});
    UI->AlertUI().OpenAlertUI("구매 완료", row->ItemName + "이(가) 구매 완료되었습니다.");
    OnChange();
}

void Belongings::Upgrade(int weapon) {
    // at throws on a bad index before any gold is taken, which also covers the plain index below.
    if (!Pay(WeaponInventory.at(weapon).UpgradePrice(), "업그레이드 불가", "보유중인 재화가 부족합니다.")) return;
    ++WeaponInventory[weapon].WeaponLevel;
    OnChange();
}

void Belongings::ChangeEquip(int position, int weapon) {
    // A weapon holds one position at most: {0, none, none} with weapon 0 moved to position 2
    // becomes {none, none, 0}.
    std::ranges::replace(WeaponEquip, weapon, none);
    WeaponEquip.at(position) = weapon;
    OnChange();
}

void Belongings::BuyItem(int ware) {
    if (!Buy(wares[ware].price)) return;
    ++ItemInventory[ware];
    OnChange();
}

void Belongings::Use(int ware, BuffManager& buffs) {
    // StartBuff stands last because it acts: a missing item starts nothing, and a refused buff
    // costs no item.
    if (!ItemInventory.Contains(ware) || !buffs.StartBuff(wares[ware].stat, wares[ware].factor, buffSeconds)) return;
    if (--ItemInventory[ware] == 0) ItemInventory.Remove(ware);
    OnChange();
}

}
