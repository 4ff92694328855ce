#include "core/dormant/ToggleSelect.h"

COMPONENT(ToggleSelectImage);
COMPONENT(ToggleSelectText);

void ToggleSelectText::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("onColor", _OnColor);
    bind("offColor", _OffColor);
}
