#pragma once
#include "battle/actors/EnemyControl.layout.h"

struct MonsterPlan;

// A monster or a boss. It goes for the lord alone.
class EnemyControl : public layout::EnemyControl {
public:
    void InitControl(const MonsterPlan& plan);
    Routine MakeEntrance();  // he comes down on his place and roars, but does not fight yet

private:
    void Bind(Binder& bind) override;
    Control* FindTarget() override;
    void Approach() override;
    void Strike() override;
    void Die() override;
    void ShakeTheGround(string_view effect) const;

    bool _walks = true, _hasBar = true, _mirrorsLord = false;
};
