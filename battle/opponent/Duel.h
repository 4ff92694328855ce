#pragma once
#include "battle/stage/StageRules.h"

class PVPPlayerControl;

// The player's side against its mirror, until one of the lords has fallen. Nothing is won or lost by it.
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

private:
    void Clear();

    Ref<PVPPlayerControl> _opponent;
};
