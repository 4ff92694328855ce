#include "engine/ui/scroller.h"

COMPONENT(Scroller);

void Scroller::Refresh(size_t count) {
    _count = int(count);
    object.box.scroll = true;
    if (_first >= _count) _first = 0;
    FillCells(_first, std::min(std::max(_shown, 1), _count - _first));
}

void Scroller::JumpTo(int index) { _jump = index; }

void Scroller::FillCells(int first, int shown) {
    _first = first;
    _shown = shown;
    _fill(first, shown);
}

bool Scroller::Arranged() {
    Box& box = object.box;
    int i = box.ScrollAxis(), columns = std::max(box.columns, 1), lines = (_count + columns - 1) / columns;
    const Box::Axis& axis = box.axes[i];
    float step = 0;
    for (Object* cell : object.Children())
        if (step == 0 && cell->IsActive() && !cell->box.IsFree()) step = cell->box.axes[i].length + axis.gap;

    int first = 0, end = std::min(lines, 1);
    float scrolled = box.scrolled;
    if (step >= 1) {
        if (_jump) scrolled = float(*std::exchange(_jump, {}) / columns) * step;
        float room = axis.length - axis.padding[0] - axis.padding[1];
        scrolled = std::clamp(scrolled, 0.f, std::max(float(lines) * step - axis.gap - room, 0.f));
        first = std::clamp(Truncate<int>((scrolled - axis.padding[0]) / step), 0, std::max(lines - 1, 0));
        end = std::min(Truncate<int>((scrolled + axis.length) / step), lines - 1) + 1;
    }
    float before = float(first) * step, after = float(lines - end) * step;
    int shown = std::min(end * columns, _count) - first * columns;
    bool hasOthers = first * columns != _first || shown != _shown;
    bool hasMoved = std::abs(scrolled - box.scrolled) > 0.5f || before != box.omitted[0] || after != box.omitted[1];
    if (hasOthers) FillCells(first * columns, shown);
    box.scrolled = scrolled;
    box.omitted[0] = before;
    box.omitted[1] = after;
    return hasOthers || hasMoved;
}
