#pragma once
#include "core/defs/Define.h"
#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.layout.h"

// The lord's troop: an officer is selected in the list, and a touch on a slot puts him there.
class UI_PartnerBatchPopupVer02 : public layout::UI_PartnerBatchPopupVer02 {
public:
    int nowSelectPartnerNum = 0;

    void SetNowSelectPartner(int partnerID);  // nobody, when he is not owned
    void RefreshUI() override;
    void OnMenu();
    void LoadLargeData();
    void SelectPartner(int partnerID);  // the same again: nobody
    void OnSlot(int slot);
    void AutoBatch();
    void SetAllCancleButton();

private:
    void Init() override;

    vector<int> _partnerDatas;
};
