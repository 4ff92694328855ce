#include "scene/hud/AutoSwitch.h"

#include "core/ui/ContentLock.h"

COMPONENT(AutoSwitch);

void AutoSwitch::Bind(Binder& bind) {
    layout::AutoSwitch::Bind(bind);
    bind("lock", _content);
}

void AutoSwitch::Created() { _lock->SetContent(_content); }

void AutoSwitch::Show(bool isAuto) {
    _isAuto = isAuto;
    object.box.frame = {isAuto ? "slot-jade" : "slot-umber"};
    _sign->object.box.isGrey = !isAuto;
    _stateText->text = isAuto ? "자동" : "수동";
}

void AutoSwitch::Clicked() {
    if (!_lock->RefuseIfLocked()) switched(!_isAuto);
}
