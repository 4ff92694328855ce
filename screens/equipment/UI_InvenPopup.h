#pragma once
#include "core/defs/Items.h"
#include "screens/equipment/Forge.h"
#include "screens/equipment/UI_InvenPopup.layout.h"

ENUM(InvenMenuType, Weapon, Amullet, Ring, Bracelet, Sole);

// Every item of a kind, owned or not, and the panels that work on the chosen one. The fifth menu has the runes.
class UI_InvenPopup : public layout::UI_InvenPopup {
public:
    void StartToggle();
    void SetInven(InvenMenuType menu);  // with the worn item chosen
    void RefreshUI() override { _isStale = true; }

    void ChooseMenu();
    void ChooseSubMenu();
    void RefuseSole();
    void SelectItem(int itemID);
    void Equip();
    void AllEquipmentFusion();
    void AutoEquip();
    void OpenSpawnPopup();
    void OpenSoleDetail();

    // Nothing in the game calls these yet.
    void AllFusionItem();         // without the list of what it has made
    void SetNowEquipEnchantUI();  // the worn item, in the enchant panel

private:
    void Created() override;
    void Filled() override { Draw(); }  // RefreshUI() would leave the first frame empty
    void AfterUpdate() override;
    void Shown() override { StartToggle(); }
    Define::EnumEquipmentType Kind() const { return Define::EnumEquipmentType(_equipmentType); }
    void Draw();
    void FollowWornItem();
    void ShowList();
    void ShowItem();
    void SetRightPanelUI();
    int FirstOfPage() const;
    void SetEquipSubMenu();
    void SetEquipmentMenuButton(const Forge::Item& item);
    void CheckNowItemEnchantAndFusion(const Forge::Item& item);
    void CheckNowItemMake(const Forge::Item& item);

    InvenMenuType _equipmentType = InvenMenuType::Weapon;
    Define::EnumEquipMenuType _equipmentMenuType = Define::EnumEquipMenuType::Enchant;
    int _nowSelectItem = 0;  // 0: nothing of this kind is worn, and no cell has been touched
    int _shownItem = 0;      // in the panels: without a selection, the page's first
    bool _isStale = false;
};
