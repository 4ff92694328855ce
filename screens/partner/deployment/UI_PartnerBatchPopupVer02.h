#pragma once
#include "core/defs/Define.h"
#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.layout.h"

// The lord's troop: an officer is selected in the list, and a touch on a slot puts him there.
class UI_PartnerBatchPopupVer02 : public layout::UI_PartnerBatchPopupVer02 {
public:
    ENUM(EBatchContentMenu, Batch, Enchant);

    void RefreshUI() override;
    void SetMenu();
    void LoadLargeData();            // of the chosen tab, unless it is loaded
    bool SetPartner(int partnerID);  // the same again: nobody
    void AutoBatch();
    void SetAllCancleButton();

private:
    void Init() override;
    void ForceRefresh();  // the list, from its top

    Define::PartnerRandomCountryType _nowMenuType = Define::PartnerRandomCountryType::All;
    vector<int> _partnerDatas;
};
