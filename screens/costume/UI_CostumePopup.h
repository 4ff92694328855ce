#pragma once
#include "screens/costume/UI_CostumePopup.layout.h"
#include "screens/costume/Wardrobe.h"

// All costumes, the lord in the chosen one, and the slots whose costumes' options count.
class UI_CostumePopup : public layout::UI_CostumePopup {
public:
    void RefreshUI() override;
    void SetNowCostume(int costumeID);

    Routine BuyCostume();
    void OnChangeEquipButton();
    void OnLevelUpButton();
    void OnUpradeButton();
    void OpenOptionPanel();
    void CloseOptionPanel() { ShowOptions(false); }
    void OptionEquipmentStartSkill();  // the slots wait for a touch
    void OnEndSlotStart() { SetNowCostume(_nowCostumeID); }
    void ReleaseOption();
    void OnSlot(int slot);  // takes the costume that waits

private:
    void Init() override;
    void Disabled() override { isStartEquipSlot = false; }
    const Wardrobe::Item& Costume() const { return *Chart::Costume->GetItem(_nowCostumeID); }
    void ShowCostume();
    void SetEquipOptionText();
    void SetButtonUI();
    void ShowSlots();
    void ShowOptions(bool isShown);
    void TurnTo(int page);
    void StartLevelUpParticle();

    int _nowCostumeID = 0;
    bool isStartEquipSlot = false;
};
