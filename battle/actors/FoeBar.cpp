#include "battle/actors/FoeBar.h"

#include "battle/actors/Control.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/Stat.h"

void FoeBar::Follow(Control* foe) {
    if (!foe || foe == _foe) return;
    if (_foe) _foe->stat->OnHpChange -= this;
    _foe = foe;
    bool isMonster = foe->controlType == ControlType::Monster;
    StageManager::instance->OnFoeName(isMonster ? Chart::Enemy->GetItem(foe->controlID)->EnemyName : "나의 그림자");
    if (StageManager::instance->Rules().IsDamageRace()) return;
    foe->stat->OnHpChange += {this, &FoeBar::ShowHp};
    ShowHp();
}

void FoeBar::ShowHp() { StageManager::instance->OnFoeHp(_foe->stat->HpRatio()); }
