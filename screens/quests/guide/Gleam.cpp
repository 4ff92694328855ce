#include "screens/quests/guide/Gleam.h"

COMPONENT(Gleam);

void Gleam::Bind(Binder& bind) {
    layout::Gleam::Bind(bind);
    bind("waits", _waits);
}

void Gleam::Created() {
    object.SetSiblingIndex(0);
    Tween::To(object, _glow->object.alpha, 0.45f, 0.7f, {.backAndForth = true, .realTime = true});
}

Routine Gleam::Watch() {
    for (; !_waits.empty(); co_await RealSeconds(1)) Show(Any(_waits, Waiting::Is));
}
