#pragma once
#include "screens/lord/growth/GrowthRow.layout.h"
#include "screens/lord/growth/LordGrowth.h"
#include "screens/shared/SaveCounter.h"

// One stat of any kind of growth, with the button that raises it while it is held.
class GrowthRow : public layout::GrowthRow {
public:
    Action<bool> OnStep;  // whether the level has risen

    void SetUI(const LordGrowth::Rules& rules, int statID, int count);
    void SetStatCount(int count) { SetUI(*_rules, _statID, count); }  // levels for a step
    bool IsCheckOkLevelUp() const { return NextOffer().IsPossible(); }
    Object& GetButtonObj() const;
    Object& GetTutorialIndicatorObj() const { return GetButtonObj(); }

    // Nothing in the game calls these yet.
    bool IsOkMaxLevel(int statID, int count) const { return _rules->offer(statID, count).isWithinCap; }

private:
    void Bind(Binder& bind) override;
    LordGrowth::Offer NextOffer() const { return _rules->offer(_statID, _statCount); }
    void Step();
    void Celebrate(int levels);
    void EndHold();
    void TellShortage();
    Routine SaveSuccess();

    const LordGrowth::Rules* _rules = nullptr;
    int _statID = 0, _statCount = 1;
    int _gainedInHold = 0;
    SaveCounter _saves;
    Routine _savingSuccess;
};
