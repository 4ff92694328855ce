#include "core/ui/ContentLock.h"

#include "core/Catalog.h"
#include "core/ui/AlarmManager.h"

COMPONENT(UI_ContentLockButton);
COMPONENT(ContentLockManager);

void UI_ContentLockButton::Created() { SetContent(_content); }

void UI_ContentLockButton::SetContent(ContentLockType content) {
    _content = content;
    ContentLockManager::instance->OnCheck += {this, &UI_ContentLockButton::Check};
    Check();
}

bool UI_ContentLockButton::IsLocked() const {
    return _content != ContentLockType::None && !catalog->GetIsConditionOK(_content);
}

bool UI_ContentLockButton::RefuseIfLocked() const {
    if (!IsLocked()) return false;
    Announce(catalog->GetConditionString(_content));
    return true;
}
