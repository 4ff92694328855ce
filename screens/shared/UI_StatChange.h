#pragma once
#include "core/defs/Stats.h"
#include "screens/shared/UI_StatChange.layout.h"

class UI_StatChange : public layout::UI_StatChange {
public:
    // Without a next value there is no further step.
    void SetStat(Define::StatType stat, float now, std::optional<float> next = {}, int decimals = 2);
    void SetTexts(string_view name, string_view now, string_view next);
    void Lock(string_view condition);  // until it is set again
    void Hide(string_view condition);  // likewise, and only the lock shows
};
