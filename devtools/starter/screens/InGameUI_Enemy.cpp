/*
 * Shows a new enemy at full health, then follows each change on the slider and in its text.
 */
#include "devtools/starter/screens/InGameUI_Enemy.h"

COMPONENT(InGameUI_Enemy);

void InGameUI_Enemy::SetEnemyInfo(string_view enemyName, float maxHp) {
    _enemyNameText->text = enemyName;
    _enemyHpSlider->value = _enemyHpSlider->max = maxHp;
    SetCurrentHp(maxHp);
}

void InGameUI_Enemy::SetCurrentHp(float currentHp) {
    _currentHp = currentHp;
    _enemyHpSlider->MoveTo(currentHp);
    // Two decimals for the current value, none for the maximum: 12.346 of 99.6 reads "12.35 /
    // 100".
    _enemyHpSlider->text = Text("{0} / {1}", std::round(currentHp * 100.0) / 100, std::round(_enemyHpSlider->max));
}
