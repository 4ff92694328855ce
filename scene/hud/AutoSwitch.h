#pragma once
#include "core/defs/Locks.h"
#include "scene/hud/AutoSwitch.layout.h"

// The round switch of something that the lord can do by himself. Its owner keeps the state.
class AutoSwitch : public layout::AutoSwitch {
public:
    Event<bool> switched;  // to this state; not while its lock is shut: lock=SkillMenu

    void Show(bool isAuto);
    bool IsAuto() const { return _isAuto; }

private:
    void Bind(Binder& bind) override;
    void Created() override;
    void Clicked() override;

    ContentLockType _content = ContentLockType::None;
    bool _isAuto = false;
};
