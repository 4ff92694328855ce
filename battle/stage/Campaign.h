#pragma once
#include "battle/stage/StageRules.h"
#include "core/defs/Stages.h"

// The two ways to be in a numbered stage.
class NumberedStage : public StageRules {
public:
    using StageRules::StageRules;
    string Place() const override;
    string Title() const override;
};

// Without end, and every kill pays.
class Farming : public NumberedStage {
public:
    Farming() : NumberedStage(StageType::Normal) {}
    int MonsterCount() const override;
    MonsterPlan NextMonster(int spawned) const override;
    void OnKill(EnemyControl& monster) override;
};

// One foe against the clock. A win leads to the next stage; after a loss the lord farms this one.
class BossAttempt : public NumberedStage {
public:
    BossAttempt() : NumberedStage(StageType::Boss) {}
    string Title() const override { return NumberedStage::Title() + " (보스)"; }
    float TimeLimit() const override;
    bool Refills() const override { return false; }
    MonsterPlan NextMonster(int spawned) const override;
    void OnKill(EnemyControl& boss) override;
    void EndStage() override;

private:
    Routine NextStage(bool isLast);
};
