#include "engine/scene/make.h"
#include "engine/ui/widgets.h"

static void Parse(string_view text, Box::Length& to) {
    to.isSet = true;
    to.isShare = text.ends_with('%');
    if (to.isShare) text.remove_suffix(1);
    Parse(text, to.value);
    if (to.isShare) to.value /= 100;
}

namespace {
ENUM(Side, left, center, right, top, middle, bottom);
}

void Box::Bind(Binder& bind) {
    vector<float> gap, padding;  // 20: all around; 20,10: across and down; 1,2,3,4: left, top, right, bottom
    vector<Side> align;
    bind("gap", gap);
    bind("padding", padding);
    bind("align", align);
    static const char* const names[2][3] = {{"width", "left", "right"}, {"height", "top", "bottom"}};
    for (size_t i : {0, 1}) {
        Axis& axis = axes[i];
        bind(names[i][0], axis.size);
        bind(names[i][1], axis.near);
        bind(names[i][2], axis.far);
        if (!gap.empty()) axis.gap = gap[i % gap.size()];
        for (size_t side : {0, 1})
            if (!padding.empty()) axis.padding[side] = padding[(side * 2 + i) % padding.size()];
    }
    for (Side side : align) axes[int(side) / 3].align = float(int(side) % 3) / 2;
    bind("flow", flow);
    bind("grow", grow);
    bind("aspect", aspect);
    bind("columns", columns);
    bind("clip", clip);
    bind("scroll", scroll);
    bind("frame", frame);
}

namespace {
enum { Across, Down };

bool IsAlong(const Box& box, int axis) { return box.flow == (axis == Across ? Box::Flow::right : Box::Flow::down); }
bool HasLines(const Box& box) { return box.flow == Box::Flow::grid || box.flow == Box::Flow::wrap; }
bool IsFree(const Box& box) {
    return Any(box.axes, [](auto& axis) { return axis.near.isSet || axis.far.isSet; });
}
bool HasOwnSize(const Box& box, int axis) {
    const Box::Length& height = box.axes[Down].size;
    return box.axes[axis].size.isSet || (box.aspect && (axis == Down || (height.isSet && !height.isShare)));
}
float SizeIn(float room, const Box::Axis& axis) { return axis.size.isSet ? axis.size.In(room) : axis.wanted; }

vector<Object*> PartsOf(const Object& object, bool free) {
    vector<Object*> parts;
    for (Object* part : object.Children())
        if (part->IsActive() && IsFree(part->box) == free) parts.push_back(part);
    return parts;
}

// The most that the parts of each line need.
vector<float> LinesOf(const vector<Object*>& parts, int axis) {
    vector<float> lines;
    for (Object* part : parts) {
        lines.resize(std::max<size_t>(lines.size(), part->box.line + 1));
        lines[part->box.line] = std::max(lines[part->box.line], part->box.axes[axis].wanted);
    }
    return lines;
}

// First what everything needs, the innermost parts first, without regard to the room around it.
void Want(Object& object, int i) {
    for (Object* part : object.Children())
        if (part->IsActive()) Want(*part, i);

    Box& box = object.box;
    Box::Axis& axis = box.axes[i];
    auto parts = PartsOf(object, false);
    vector<float> row;
    if (HasLines(box) && i == Down) row = LinesOf(parts, i);
    else
        for (Object* part : parts) row.push_back(part->box.axes[i].wanted);
    float sum = 0, most = 0;
    for (float each : row) sum += each + axis.gap, most = std::max(most, each);
    if (box.columns && i == Across) sum = (most + axis.gap) * float(box.columns);
    bool isRow = IsAlong(box, i) || HasLines(box);
    axis.wanted = isRow ? std::max(sum - axis.gap, 0.f) : most;
    if (isRow && box.scroll) axis.wanted = 0;  // it is as long as others make it

    float padding = axis.padding[0] + axis.padding[1];
    if (auto* widget = object.Get<Widget>()) {
        const Box::Axis& across = box.axes[Across];  // texts wrap: heights are asked for when all widths are known
        Vec2 wants = widget->Wants(i == Across ? INFINITY : across.length - across.padding[0] - across.padding[1]);
        axis.wanted = std::max(axis.wanted, i == Across ? wants.x : wants.y);
    }
    axis.wanted += padding;
    if (box.aspect && HasOwnSize(box, i))
        axis.wanted = i == Across ? box.axes[Down].size.value * box.aspect : box.axes[Across].length / box.aspect;
    if (axis.size.isSet && !axis.size.isShare) axis.wanted = axis.size.value;
}

// One after the other: those that grow share what the others leave.
void LineUp(const vector<Object*>& parts, int i, float start, float room, const Box::Axis& above) {
    float shares = 0, left = room - above.gap * float(parts.size() - 1);
    for (Object* part : parts) {
        shares += part->box.grow;
        if (!part->box.grow) left -= part->box.axes[i].length;
    }
    left = std::max(left, 0.f);
    if (!shares) start += left * std::max(above.align, 0.f);
    for (Object* part : parts) {
        Box::Axis& axis = part->box.axes[i];
        if (part->box.grow) axis.length = left * part->box.grow / shares;
        axis.start = start;
        start += axis.length + above.gap;
    }
}

void BreakIntoLines(const vector<Object*>& parts, const Box& box, float start, float room) {
    const Box::Axis& above = box.axes[Across];
    float cell = 0;
    for (Object* part : parts) cell = std::max(cell, SizeIn(room, part->box.axes[Across]));
    if (box.columns) cell = (room - above.gap * float(box.columns - 1)) / float(box.columns);
    vector<Object*> line;
    float used = 0;
    int number = 0;
    for (Object* part : parts) {
        Box::Axis& axis = part->box.axes[Across];
        axis.length = box.flow == Box::Flow::grid ? cell : SizeIn(room, axis);
        constexpr float rounding = 0.01f;
        if (!line.empty() && used + axis.length > room + rounding) {
            LineUp(std::exchange(line, {}), Across, start, room, above);
            used = 0;
            ++number;
        }
        part->box.line = number;
        line.push_back(part);
        used += axis.length + above.gap;
    }
    if (!line.empty()) LineUp(line, Across, start, room, above);
}

// Then what it gets, the outermost first.
void Place(Object& object, int i) {
    const Box& box = object.box;
    const Box::Axis& above = box.axes[i];
    float start = above.start + above.padding[0], room = above.length - above.padding[0] - above.padding[1];
    auto parts = PartsOf(object, false);
    if (IsAlong(box, i) || (HasLines(box) && i == Down)) start -= box.scrolled;

    auto lay = [&](Object* part, float start, float room, bool fills) {
        Box::Axis& axis = part->box.axes[i];
        axis.length = fills && !HasOwnSize(part->box, i) ? room : SizeIn(room, axis);
        axis.start = start + (room - axis.length) * (above.align < 0 ? 0.5f : above.align);
    };
    if (IsAlong(box, i)) {
        for (Object* part : parts) part->box.axes[i].length = SizeIn(room, part->box.axes[i]);
        LineUp(parts, i, start, room, above);
    } else if (HasLines(box) && i == Across) {
        BreakIntoLines(parts, box, start, room);
    } else if (HasLines(box)) {
        auto lines = LinesOf(parts, i);
        for (Object* part : parts) {
            float top = start;
            for (int line = 0; line < part->box.line; ++line) top += lines[line] + above.gap;
            lay(part, top, lines[part->box.line], true);
        }
    } else {
        for (Object* part : parts) lay(part, start, room, box.flow != Box::Flow::none);
    }

    for (Object* part : PartsOf(object, true)) {
        Box::Axis& axis = part->box.axes[i];
        float near = axis.near.In(above.length), far = axis.far.In(above.length);
        bool isHeld = axis.near.isSet && axis.far.isSet;
        axis.length = isHeld ? above.length - near - far : SizeIn(above.length, axis);
        float left = above.length - axis.length;
        axis.start = above.start + (axis.near.isSet ? near : axis.far.isSet ? left - far : left / 2);
    }
    for (Object* part : object.Children()) {
        if (!part->IsActive()) continue;
        part->box.axes[i].start += i == Across ? part->position.x : -part->position.y;
        Place(*part, i);
    }
}
}

void Arrange(Object& screen, Vec2 pixels) {
    float unit = std::min(pixels.x / 1920, pixels.y / 1080);
    for (int i : {Across, Down}) {
        Want(screen, i);
        screen.box.axes[i].start = 0;
        screen.box.axes[i].length = (i == Across ? pixels.x : pixels.y) / unit;
        Place(screen, i);
    }
}
