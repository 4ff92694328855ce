#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(UI_AlarmPoint);

void UI_AlarmPoint::Bind(Binder& bind) {
    layout::UI_AlarmPoint::Bind(bind);
    bind("kind", kind);
}

void UI_AlarmPoint::AfterUpdate() {
    if (kind == AlarmPoint::None) return;
    bool isLit = false;
    if (kind == AlarmPoint::OwnButton) isLit = !object.GetAbove<Button>()->isOff;
    else Above::IsAlarmPointLit(kind, isLit);
    if (isLit != IsOnPoint()) OnOffPointImage(isLit);
}
