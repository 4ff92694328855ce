/*
 * Keeps the last health it was given, so that callers can read it back without asking the slider.
 */
#pragma once
#include "devtools/starter/screens/InGameUI_Enemy.layout.h"

// The enemy's name and health.
class InGameUI_Enemy : public layout::InGameUI_Enemy {
public:
    void ShowUI(bool isShown) { SetActive(isShown); }
    void SetEnemyInfo(string_view enemyName, float maxHp);
    void SetCurrentHp(float currentHp);
    float CurrentHp() const { return _currentHp; }

private:
    float _currentHp = 0;
};
