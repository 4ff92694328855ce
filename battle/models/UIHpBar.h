#pragma once
#include "battle/models/UIHpBar.layout.h"

// The health of a fighter, over his head.
class UIHpBar : public layout::UIHpBar {
public:
    void Init() { hpImageBar->value = 1; }
    void OnChangeHp(double fillAmount) { hpImageBar->MoveTo(float(fillAmount)); }
};
