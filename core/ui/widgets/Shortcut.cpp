#include "core/ui/widgets/Shortcut.h"

COMPONENT(Shortcut);

void Shortcut::Bind(Binder& bind) {
    layout::Shortcut::Bind(bind);
    bind("sign", _sign->sprite);
    bind("caption", _caption->text);
}
