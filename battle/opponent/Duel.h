#pragma once
#include "battle/stage/StageRules.h"
#include "core/defs/Stages.h"

class PVPPlayerControl;

// The player's side against its mirror, until he leaves. Blows take no health, and the end of its time changes nothing.
class Duel : public StageRules {
public:
    Duel() : StageRules(StageType::PVP) {}

    string Place() const override { return "Stage_PVP"; }
    string Title() const override;
    void SetUp() override;
    void Begin() override;
    int MonsterCount() const override { return 0; }
    MonsterPlan NextMonster(int) const override { return {}; }
    void OnStop() override;
    void HandlePlayerDie() override {}

private:
    void Clear();

    Ref<PVPPlayerControl> _opponent;
};
