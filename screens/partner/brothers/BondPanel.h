#pragma once
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/brothers/BondPanel.layout.h"

// One officer's bond: its lines, and all that changes them.
class BondPanel : public layout::BondPanel {
public:
    Event<> Closed;

    void SetPartnerAbilUI(int partnerID);
    void RefreshUI() override;
    void Close();  // only stops the automatic attempts, while they run
    void EquipBrother();
    void BrotherLevelUp();
    void StopAutoEnchant() { isStartAutoEnchant = false; }  // it ends after its pause
    Routine ResetBrother();
    void OpenChangePopup();

private:
    bool Enchant();  // whether to try again
    Routine CoStartAutoLevelUp();
    void ShowControls(bool isAutomatic);

    int _selectPartnerNum = 0;
    Routine _automatic;
    bool isStartAutoEnchant = false;
    SaveCounter _saves{11};
};
