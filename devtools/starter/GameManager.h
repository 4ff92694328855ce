#pragma once
#include "battle/drops/GameManager.h"

// What the template adds to it.
namespace InGameScene::GameManager {

void UpdateGetDropItem(int itemID, float itemCount);  // goods and equipment; anything else is ignored
void UpdateItemInventory(int itemID, int count);
void UpdateWeaponInventory(int weaponId);
void UpdateWeaponEquip(int position, const string& prevWeaponId, const string& myWeaponId);

}
