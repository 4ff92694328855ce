#pragma once
#include "scene/intro/FirstSceneSet.layout.h"

// An officer of the intro: a figure with nothing behind it.
class FirstScenePartnerControl : public layout::FirstScenePartnerControl {
public:
    enum class NowState { Run, MoveToTarget, Attack };  // in the first, the director moves him

    float attackLen = 3, moveSpeed = 7;

    void ShowPartner(int partnerID);
    void SetTarget(Object& target);  // he runs up to it, and strikes until he is hidden
    void ChangeState(NowState state);
    Routine StartBlink();

private:
    void Update() override;
    Routine KeepAttacking();
    void OnAttackHandle();
    void OnAttackEndHandle() const;

    Ref<Object> _target;
    NowState _state = NowState::Run;
    bool _hasBow = false;
};
