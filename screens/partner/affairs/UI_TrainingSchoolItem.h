#pragma once
#include "core/defs/Items.h"
#include "screens/partner/affairs/UI_TrainingSchoolItem.layout.h"

// A country's school: its potions, its level, and its training.
class UI_TrainingSchoolItem : public layout::UI_TrainingSchoolItem {
public:
    enum class BatchState { NotBatch, BatchStart, Complete };

    Define::PartnerCountryType _partnerCountry = Define::PartnerCountryType::None;
    Event<> Completed;

    void SetInform();
    void OnBatch();
    void OnComplete();
    void OnLevelUp();

private:
    void Init() override;
    void SetStateUI(BatchState state);
};
