/*
 * Maps each bought weapon's id to its row, so that a change of equipment can reach the rows
 * without searching the list.
 */
#pragma once
#include "devtools/starter/screens/InGameUI_Equip.layout.h"

// The weapons that the player has bought.
class InGameUI_Equip : public layout::InGameUI_Equip {
public:
    void AddWeaponObjectInInventoryUI(const string& myWeaponId);
    void OpenEquipChangeUI(const string& myWeaponId);
    void UpdateUI(const string& prevEquipWeaponId, const string& changeWeaponId);

private:
    Map<string, Ref<InGameUI_EquipItem>> _bottomWeaponEquipDic;
};
