/*
 * Hands out items and weapons: drops go to the player's own records, the other three functions to
 * the tables of the running StarterScene. Those three need that scene to be the current one,
 * because Current casts without a check.
 */
#include "devtools/starter/GameManager.h"

#include "core/Above.h"
#include "devtools/starter/StarterScene.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "server/data/Item.h"

namespace InGameScene::GameManager {

void UpdateGetDropItem(int itemID, float itemCount) {
    auto item = Chart::Item->GetItem(itemID);
    if (!item) return;
    if (item->ItemType == Define::ItemType::Goods) UserData->AddItem(itemID, itemCount);
    // Equipment is counted whole, so 2.9 adds 2, while goods pass the fraction on.
    if (item->ItemType == Define::ItemType::Equipment) UserEquipment->AddItem(itemID, Truncate<int64_t>(itemCount));
}

void UpdateItemInventory(int itemID, int count) try {
    StarterScene::Current().AddItem(itemID, count);
    Above::UpdateUserUI();
} catch (const std::exception& error) {
    throw std::runtime_error(
        Text("UpdateItemInventory({0}, {1}) 중 에러가 발생하였습니다\n{2}", itemID, count, error.what()));
}

void UpdateWeaponInventory(int weaponId) { StarterScene::Current().AddWeapon(weaponId); }

void UpdateWeaponEquip(int position, const string& prevWeaponId, const string& myWeaponId) {
    StarterScene::Current().ChangeEquip(position, prevWeaponId, myWeaponId);
}

}
