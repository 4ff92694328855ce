#pragma once
#include "screens/lord/growth/GrowthRow.layout.h"
#include "screens/lord/growth/LordGrowth.h"

// One stat of any kind of growth, with the button that raises it while it is held.
class GrowthRow : public layout::GrowthRow {
public:
    Action<bool> OnStep;  // whether the level has risen

    void SetUI(const LordGrowth::Rules& rules, int statID, int count);

private:
    void Bind(Binder& bind) override;
    LordGrowth::Offer NextOffer() const { return _rules->offer(_statID, _statCount); }
    string GainText(const LordGrowth::Gain& gain, bool isTop) const;
    void Step();
    void Celebrate(int levels);
    void EndHold();
    void Save();
    Routine SaveSuccess();

    const LordGrowth::Rules* _rules = nullptr;
    int _statID = 0, _statCount = 1;
    int _unsavedSteps = 0, _gainedInHold = 0;
    Routine _savingSuccess;
};
