#pragma once
#include "screens/partner/deployment/TroopPages.layout.h"

// What the deployed officers give: one page of their effects, one of the abilities that their score opens.
class TroopPages : public layout::TroopPages {
public:
    enum class BatchAbilContent { BatchEffect, BatchCost };

    void RefreshUI() override;
    void SetBatchContent(BatchAbilContent page);
    void PushPartnerAbilPrevButton() { SetBatchContent(BatchAbilContent::BatchEffect); }
    void PushPartnerAbilNextButton() { SetBatchContent(BatchAbilContent::BatchCost); }

private:
    void SetDetailUI();
    void SetCostUI();

    BatchAbilContent _nowBatchContent = BatchAbilContent::BatchEffect;
};
