#pragma once
#include "core/defs/Define.h"
#include "screens/partner/affairs/UI_TrainingSchoolItem.layout.h"

// A country's school. It trains for points, as long as the levels of that country's officers are enough for its own.
class UI_TrainingSchoolItem : public layout::UI_TrainingSchoolItem {
public:
    Define::PartnerCountryType country = Define::PartnerCountryType::None;
    Event<> Completed;

    void RefreshUI() override;
    void OnBatch();
    void OnComplete();
    void OnLevelUp();

private:
    void Init() override;
    int Level() const;
};
