#pragma once
#include "screens/shared/options/UI_DiceAbilOption.layout.h"

struct OptionOdds;

// What a roll can give: the range of each stat, and the chance of each grade.
class UI_DiceAbilOption : public layout::UI_DiceAbilOption {
public:
    void SetOdds(const OptionOdds& odds);
};
