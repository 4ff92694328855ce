#pragma once
#include "core/defs/Items.h"
#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.layout.h"

// The lord's troop: an officer is selected in the list, and a touch on a slot puts him there.
class UI_PartnerBatchPopupVer02 : public layout::UI_PartnerBatchPopupVer02 {
public:
    ENUM(EBatchContentMenu, Batch, Enchant);

    void RefreshUI() override;
    Routine OnTab();  // its page follows when it has dipped
    void SetMenu(EBatchContentMenu menu);
    void SetNowMenyType(int tab) { LoadLargeData(Define::PartnerRandomCountryType(tab)); }
    void LoadLargeData(Define::PartnerRandomCountryType tab);  // unless it is loaded
    bool SetPartner(int partnerID);                            // the same again: nobody
    void AutoBatch();
    void SetAllCancleButton();

private:
    void Init() override;
    void Shown() override { FollowTabs(); }  // it may have been closed meanwhile
    void FollowTabs();
    void SetMainPanelUI(EBatchContentMenu menu);
    void SetDetailBatchEnchant();
    void ForceRefresh();  // the list, from its top

    Define::PartnerRandomCountryType _nowMenuType = Define::PartnerRandomCountryType::All;
    EBatchContentMenu _nowBatchMenuContent = EBatchContentMenu::Batch;
    vector<int> _partnerDatas;
};
