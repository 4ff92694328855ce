#pragma once
#include "scene/intro/FirstSceneSet.layout.h"

// The intro's boss. Each blow of his is one of his two skills.
class FirstSceneBossControl : public layout::FirstSceneBossControl {
public:
    enum class NowState { FirstAttack, Attack };

    void SetTarget(Object& target) { _target = &target; }
    void SetState(NowState state);  // and he strikes
    void StartAttack();

private:
    void Created() override;
    void OnAttackHandle();

    Ref<Object> _target;
    NowState _state = NowState::FirstAttack;
};
