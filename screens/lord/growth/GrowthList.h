#pragma once
#include "screens/lord/growth/GrowthList.layout.h"
#include "screens/lord/growth/LordGrowth.h"

// The rows of one kind of growth. In a layout: kind=Training OnLevelUp=RefreshUI().
class GrowthList : public layout::GrowthList {
public:
    Event<> OnLevelUp;

    void RefreshUI() override;
    void SetLevelUpCount();

protected:
    void Bind(Binder& bind) override;

private:
    void Init() override;
    void Enabled() override;
    void Update() override;
    int LevelsPerStep() const;
    void OnStep(bool hasRisen);

    LordGrowth::Kind _kind = LordGrowth::Kind::Training;
    bool _isStale = false;  // the fight changes much within one frame
};
