#pragma once
#include "core/defs/Stages.h"
#include "scene/hud/stage/InGameUI_Stage.layout.h"

// The head of the battle screen: where the lord farms, or whom he fights and how long he may.
class InGameUI_Stage : public layout::InGameUI_Stage {
public:
    void ShowStageList();
    void StartBoss();
    void StopStage();

    void SetAutoToggleButton(bool isAuto);
    void AddPvpPlayerDamage(double damage);
    void AddPvpEnemyDamage(double damage);

    // Nothing in the game calls these yet.
    bool GetAutoToggleState() const;
    Routine UpdownTitleInGameUI_Stage();  // the stage's name comes down, waits, goes back and is hidden
    void OnBossAttacked() {}
    void ToggleBossSpawnButton(bool) {}

private:
    void Created() override;
    void SetStageUI();
    void SetBossStageUI(StageType type);
    void SetStateElement(bool isOn);
    void SetBossHp(double hpRatio);
    void BossTakesDamage(double shareLeft, int step);
    void SetBossTimerUI(float timer, float time);
    void SetBonusTimerUI(float timer, float time);
    void SetBossHpName(string_view name) { _bossNameText->text = name; }
    void SetExitButton(bool isOn) { _exitButton->SetActive(isOn); }
    void ToggleDG06BonusPanel(bool isOn) { _dg06Slider->SetActive(isOn); }
    void SetMonsterKill(int kills);
    void HandleAutoButton(bool isAuto);

    double pvpPlayerDamage = 0, pvpEnemyDamage = 0;
};
