#include "core/ui/widgets/UI_MenuButton.h"

#include "core/ui/ContentLock.h"
#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(UI_MenuButton);

UI_AlarmPoint& UI_MenuButton::GetAlarmPoint() const { return *_alarmPoint; }
void UI_MenuButton::SetAlarmButton(bool isSet) { _alarmPoint->OnOffPointImage(isSet); }
void UI_MenuButton::SetContentLock(ContentLockType lockContentType) { _contentLockButton->SetContent(lockContentType); }

void UI_MenuButton::PushButton() {
    if (!_contentLockButton->RefuseIfLocked()) OnButton();
}
