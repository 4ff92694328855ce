#include "screens/shared/Attention.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/quests/guide/Gleam.h"

static bool IsLit(Object& cell) {
    return Any(cell.GetAllBelow<UI_AlarmPoint>(false), [](auto* dot) { return dot->IsOnPoint(); }) ||
           Any(cell.GetAllBelow<Gleam>(false), [](auto* gleam) { return gleam->IsOn(); });
}

void RevealFirstDot(Object& list) {
    vector<Object*> lit;
    for (Object* cell : list.Children())
        if (cell->IsActive() && IsLit(*cell)) lit.push_back(cell);
    if (lit.empty()) return;

    Screen::Arrange();
    const Box::Axis& view = list.box.axes[Box::Down];
    auto isInView = [&](Object* cell) {
        const Box::Axis& own = cell->box.axes[Box::Down];
        return own.start >= view.start && own.start + own.length <= view.start + view.length;
    };
    if (!Any(lit, isInView)) Screen::Reveal(*lit.front());
}

void SetPulsing(Object& slot, bool isPulsing) {
    Tween::Stop(slot);
    slot.scale = {1, 1, 1};
    if (isPulsing) Tween::Scale(slot, 1.1f, 1, {.backAndForth = true});
}
