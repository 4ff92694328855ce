#include "core/ui/widgets/Shortcut.h"

#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(Shortcut);

void Shortcut::Bind(Binder& bind) {
    layout::Shortcut::Bind(bind);
    bind("sign", _sign->sprite);
    bind("caption", _caption->text);
    bind("badge", _alarmPoint->_alarmPoint);
}
