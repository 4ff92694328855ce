#pragma once
#include "screens/shared/options/UI_OptionLine.layout.h"

struct OptionLine;

// One rolled option, with its lock.
class UI_OptionLine : public layout::UI_OptionLine {
public:
    void SetUI(const OptionLine& line, bool isDie);
};
