#pragma once
#include "core/defs/Locks.h"

// The cover over a locked button, there until its content opens: lock content=SkillMenu
class UI_ContentLockButton : public Component {
public:
    ::ContentLockType ContentLockType = ::ContentLockType::None;

    void SetContent(::ContentLockType content);  // None: nothing is locked
    bool RefuseIfLocked() const;                 // and tells the player what opens it

private:
    friend class ContentLockManager;
    void Bind(Binder& bind) override { bind("content", ContentLockType); }
    void Created() override;
    bool IsLocked() const;
    void Check() { SetActive(IsLocked()); }
};

// Knows every cover. The records call it when the player has advanced.
class ContentLockManager : public Singleton<ContentLockManager> {
public:
    Event<> OnCheck;

    void CheckContentObjects() { OnCheck(); }
};
