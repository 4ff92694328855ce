#include "core/ui/ContentLock.h"

#include "core/Catalog.h"
#include "core/ui/AlarmManager.h"

COMPONENT(UI_ContentLockButton);
COMPONENT(ContentLockManager);

void UI_ContentLockButton::Created() { SetContent(ContentLockType); }

void UI_ContentLockButton::SetContent(::ContentLockType content) {
    ContentLockType = content;
    ContentLockManager::instance->OnCheck += {this, &UI_ContentLockButton::Check};
    Check();
}

bool UI_ContentLockButton::IsLocked() const {
    return ContentLockType != ::ContentLockType::None && !catalog->GetIsConditionOK(ContentLockType);
}

bool UI_ContentLockButton::RefuseIfLocked() const {
    if (!IsLocked()) return false;
    Announce(catalog->GetConditionString(ContentLockType));
    return true;
}
