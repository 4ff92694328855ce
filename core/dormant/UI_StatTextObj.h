#pragma once
#include "core/defs/Stats.h"
#include "core/dormant/UI_StatTextObj.layout.h"

// A row that remembers its stat.
class UI_StatTextObj : public layout::UI_StatTextObj {
public:
    void SetStatType(Define::StatType uIStatType) { _statType = uIStatType; }
    void SetValue(double abilValue) { _abilValue = abilValue; }
    void Refresh() { SetStat(_statType, _abilValue); }

private:
    Define::StatType _statType = Define::StatType::None;
    double _abilValue = 0;
};
