/*
 * Fills boxes from layouts, and works out where each object of a tree lies. Arrange takes one axis
 * at a time: Want climbs from the innermost parts and notes what each needs, then Place descends
 * and gives each its start and length. The two talk through the Axis fields, so Place relies on a
 * Want of the same axis before it. Across is finished before down begins, because wrapped texts,
 * lines and aspects take heights from final widths.
 */
#include <span>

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
    vector<Side> align, pivotSides;
    bind("gap", gap);
    bind("padding", padding);
    bind("align", align);
    bind("pivot", pivotSides);
    static const char* const names[2][5] = {{"width", "left", "right", "minWidth", "maxWidth"},
                                            {"height", "top", "bottom", "minHeight", "maxHeight"}};
    for (size_t i : {Across, Down}) {
        Axis& axis = axes[i];
        bind(names[i][0], axis.size);
        bind(names[i][1], axis.near);
        bind(names[i][2], axis.far);
        bind(names[i][3], axis.min);
        bind(names[i][4], axis.max);
        if (!gap.empty()) axis.gap = gap[i % gap.size()];
        // Side 0 lies before the parts, side 1 after them. With 1,2,3,4 across takes indexes 0 and
        // 2, so 1 and 3, and down takes 2 and 4. With 20,10 the index wraps: 20 twice across, 10
        // twice down.
        for (size_t side : {0, 1})
            if (!padding.empty()) axis.padding[side] = padding[(side * 2 + i) % padding.size()];
    }
    // This depends on the order of the names in Side: bottom is 5, so 5 / 3 is axis 1 and 5 % 3 /
    // 2 is 1; center is 1, so axis 0 and 0.5.
    for (Side side : align) axes[int(side) / 3].align = float(int(side) % 3) / 2;
    for (Side side : pivotSides) (side < Side::top ? pivot.x : pivot.y) = float(int(side) % 3) / 2;
    bind("flow", flow);
    bind("grow", grow);
    bind("aspect", aspect);
    bind("columns", columns);
    bind("clip", clip);
    bind("scroll", scroll);
    bind("thumb", thumb);
    bind("track", track);
    bind("frame", frame);
    bind("tint", tint);
    bind("tile", tile);
    bind("inset", inset);
    bind("fill", fill);
    bind("dim", dim);
    bind("grey", isGrey);
    bind("reach", reach);
    bind("touch", touch);
}

bool Box::IsFree() const { return axes[0].near.isSet || axes[0].far.isSet || axes[1].near.isSet || axes[1].far.isSet; }
bool Box::IsPlaced() const { return IsFree() || axes[0].size.isSet || axes[1].size.isSet; }

namespace {
constexpr int Across = Box::Across, Down = Box::Down;
using Parts = std::span<Object* const>;

bool IsAlong(const Box& box, int i) { return box.flow == (i == Across ? Box::Flow::right : Box::Flow::down); }
bool HasLines(const Box& box) { return box.flow == Box::Flow::grid || box.flow == Box::Flow::wrap; }
bool Scrolls(const Box& box, int i) { return box.scroll && box.ScrollAxis() == i; }
// An aspect can settle any height, as the width is known by then. It settles a width only from a
// height in units: a share has no room to refer to while widths are worked out.
bool HasOwnSize(const Box& box, int i) {
    const Box::Length& height = box.axes[Down].size;
    return box.axes[i].size.isSet || (box.aspect && (i == Down || (height.isSet && !height.isShare)));
}
float SizeIn(float room, const Box::Axis& axis) { return axis.size.isSet ? axis.size.In(room) : axis.wanted; }
float PaddingOf(const Box::Axis& axis) { return axis.padding[0] + axis.padding[1]; }

// The visible parts that follow the flow. One list serves all calls, so that arranging allocates nothing.
Parts FlowingPartsOf(const Object& object) {
    // Each call overwrites the list, so an earlier span is lost. Want therefore recurses before it
    // asks for the parts, and Place recurses over Children() instead of over them.
    static vector<Object*> parts;
    parts.clear();
    for (Object* part : object.Children())
        if (part->IsActive() && !part->box.IsFree()) parts.push_back(part);
    return parts;
}

// Calls visit(parts, height) for each line of a grid.
void ForEachLine(Parts parts, auto visit) {
    // Relies on the line numbers that BreakIntoLines wrote in the across pass, with equal numbers
    // next to each other.
    while (!parts.empty()) {
        size_t count = 0;
        float height = 0;
        for (; count < parts.size() && parts[count]->box.line == parts[0]->box.line; ++count)
            height = std::max(height, parts[count]->box.axes[Down].wanted);
        visit(parts.first(count), height);
        parts = parts.subspan(count);
    }
}

// What the parts need together, each of them its `wanted` or its `least`.
float LengthOf(Parts parts, const Box& box, int i, float Box::Axis::* need) {
    float gap = box.axes[i].gap, sum = 0, most = 0;
    for (Object* part : parts) {
        sum += part->box.axes[i].*need + gap;
        most = std::max(most, part->box.axes[i].*need);
    }
    if (HasLines(box) && i == Down) {
        sum = 0;
        ForEachLine(parts, [&](Parts, float height) { sum += height + gap; });
    } else if (HasLines(box) && box.columns) {
        // Every column is as wide as the widest part: 100 with a gap of 10 and 3 columns makes
        // 330, less the last gap 320.
        sum = (most + gap) * float(box.columns);
    } else if (!IsAlong(box, i) && !(HasLines(box) && need == &Box::Axis::wanted)) {
        // Off the flow's axis only the longest part counts. Lines without columns also come here
        // for their least width, as they can break after each part; their wanted width is that of
        // one single line.
        return most;
    }
    return std::max(sum - gap, 0.f);
}

// First what everything needs, the innermost parts first, without regard to the room around it.
void Want(Object& object, int i) {
    for (Object* part : object.Children())
        if (part->IsActive()) Want(*part, i);

    Box& box = object.box;
    Box::Axis& axis = box.axes[i];
    const Box::Axis& across = box.axes[Across];
    // The parts are measured already, so a fixed length can leave early. A share is measured by
    // its contents, as its room is not known yet.
    if (axis.size.isSet && !axis.size.isShare) {
        axis.least = axis.wanted = axis.size.value;
        return;
    }
    if (box.aspect && HasOwnSize(box, i)) {
        axis.least = axis.wanted = i == Across ? box.axes[Down].size.value * box.aspect : across.length / box.aspect;
        return;
    }
    Parts parts = FlowingPartsOf(object);
    axis.wanted = LengthOf(parts, box, i, &Box::Axis::wanted);
    axis.least = LengthOf(parts, box, i, &Box::Axis::least);
    if (Scrolls(box, i)) {  // it is as long as others make it, or as its contents up to its limit
        axis.least = 0;
        if (std::isinf(axis.max)) axis.wanted = 0;
    }
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next) {
        // Texts wrap: heights are asked for when all widths are known.
        float wants = i == Across ? widget->Wants(INFINITY).x : widget->Wants(across.length - PaddingOf(across)).y;
        axis.wanted = std::max(axis.wanted, wants);
    }
    // max is applied before min, so min wins where they conflict. Both limits include the padding.
    for (float* need : {&axis.least, &axis.wanted})
        *need = std::max(std::min(*need + PaddingOf(axis), axis.max), axis.min);
}

// One after the other. Those that grow share what the others leave; where room is short, texts and images give way.
void LineUp(Parts parts, int i, float start, float room, const Box::Axis& above, bool mayShrink) {
    auto slackOf = [](const Box::Axis& axis) { return axis.size.isSet ? 0 : std::max(axis.length - axis.least, 0.f); };
    float shares = 0, slack = 0, reserved = 0, left = room - above.gap * float(parts.size() - 1);
    for (Object* part : parts) {
        const Box::Axis& axis = part->box.axes[i];
        shares += part->box.grow;
        if (part->box.grow) reserved += !mayShrink ? axis.length : axis.size.isSet ? 0 : axis.least;
        else {
            left -= axis.length;
            slack += slackOf(axis);
        }
    }
    // The others shrink to leave growing parts their reserve, but no further than their slack. A
    // lack above 0 therefore implies a slack above 0 to divide by.
    float lack = mayShrink ? std::clamp(reserved - left, 0.f, slack) : 0;
    left = std::max(left + lack, mayShrink ? 0 : reserved);
    // With no growing part, align shifts the whole row: 100 left over at 0.5 moves it by 50. An
    // unset align counts as 0 here.
    if (!shares) start += left * std::max(above.align, 0.f);
    for (Object* part : parts) {
        Box::Axis& axis = part->box.axes[i];
        // The others give way in proportion to their slack: 200 and 200 in a room of 300, with
        // leasts 50 and 150, lack 100 against slacks of 150 and 50, so they end at 125 and 175.
        if (part->box.grow) axis.length = left * part->box.grow / shares;
        else if (lack > 0) axis.length -= lack * slackOf(axis) / slack;
        axis.start = start;
        start += axis.length + above.gap;
    }
}

void BreakIntoLines(Parts parts, const Box& box, float start, float room) {
    const Box::Axis& above = box.axes[Across];
    float cell = 0;
    for (Object* part : parts) cell = std::max(cell, SizeIn(room, part->box.axes[Across]));
    if (box.columns) cell = (room - above.gap * float(box.columns - 1)) / float(box.columns);
    for (int line = 0; !parts.empty(); ++line) {
        size_t count = 0;
        for (float used = 0; count < parts.size(); ++count) {
            Box& part = parts[count]->box;
            float length = box.flow == Box::Flow::grid ? cell : SizeIn(room, part.axes[Across]);
            constexpr float rounding = 0.01f;
            // Testing count gives each line at least one part; without it a part wider than the
            // room would loop forever. The tolerance keeps the last column in its line when float
            // sums come out slightly too long.
            if (count && used + length > room + rounding) break;
            part.axes[Across].length = length;
            part.line = line;
            used += length + above.gap;
        }
        LineUp(parts.first(count), Across, start, room, above, true);
        parts = parts.subspan(count);
    }
}

// A part that has this room to itself.
void Lay(Object& part, int i, float start, float room, float align, bool fills) {
    Box::Axis& axis = part.box.axes[i];
    if (part.visuals.canvas && !part.box.IsPlaced() && part.box.frame.name.empty()) fills = true;
    if (HasOwnSize(part.box, i)) axis.length = SizeIn(room, axis);
    else if (fills) axis.length = std::max(std::min(room, axis.max), axis.min);
    else axis.length = room > 0 ? std::max(std::min(axis.wanted, room), axis.least) : axis.wanted;
    // An unset align centres here, unlike in LineUp: room 200 and length 100 give start + 50.
    axis.start = start + (room - axis.length) * (align < 0 ? 0.5f : align);
}

void LayFree(Box::Axis& axis, float start, float room) {
    float near = axis.near.In(room), far = axis.far.In(room);
    axis.length = axis.near.isSet && axis.far.isSet ? std::max(room - near - far, 0.f) : SizeIn(room, axis);
    float left = room - axis.length;
    // near decides before far, and with neither the part is centred. In a room of 100, a length of
    // 30 with far 10 starts at 60 and ends at 90.
    axis.start = start + (axis.near.isSet ? near : axis.far.isSet ? left - far : left / 2);
}

// Then what it gets, the outermost first.
void Place(Object& object, int i) {
    Box& box = object.box;
    const Box::Axis& above = box.axes[i];
    float start = above.start + above.padding[0], room = std::max(above.length - PaddingOf(above), 0.f);
    Parts parts = FlowingPartsOf(object);
    if (Scrolls(box, i)) {
        // wanted is overwritten with the real length, so that shares of the room count in the
        // total.
        for (Object* part : parts) part->box.axes[i].wanted = SizeIn(room, part->box.axes[i]);
        float length = LengthOf(parts, box, i, &Box::Axis::wanted);
        box.scrollLength = std::max(box.omitted[0] + length + box.omitted[1] - room, 0.f);
        // Contents of 1000 in a room of 400 can scroll by 600, and a scrolled of INFINITY becomes
        // that 600 here.
        box.scrolled = std::clamp(box.scrolled, 0.f, box.scrollLength);
        start += box.omitted[0] - box.scrolled;
    }

    if (IsAlong(box, i)) {
        for (Object* part : parts) part->box.axes[i].length = SizeIn(room, part->box.axes[i]);
        LineUp(parts, i, start, room, above, !box.scroll);
    } else if (HasLines(box) && i == Across) {
        BreakIntoLines(parts, box, start, room);
    } else if (HasLines(box)) {
        ForEachLine(parts, [&](Parts line, float height) {
            for (Object* part : line) Lay(*part, i, start, height, above.align, true);
            start += height + above.gap;
        });
    } else {
        for (Object* part : parts) Lay(*part, i, start, room, above.align, box.flow != Box::Flow::none);
    }

    for (Object* part : object.Children()) {
        if (!part->IsActive()) continue;
        Box::Axis& axis = part->box.axes[i];
        if (part->box.IsFree()) LayFree(axis, above.start, above.length);
        // The start was set afresh just before, so the offset does not pile up over calls. y is
        // negated, as positions count upwards and boxes downwards. Parts below move along, as
        // Place runs after it.
        axis.start += i == Across ? part->position.x : -part->position.y;
        Place(*part, i);
    }
}
}

void Arrange(Object& object, Rect room) {
    for (int i : {Across, Down}) {
        float start = i == Across ? room.x : room.y, length = i == Across ? room.width : room.height;
        Want(object, i);
        if (object.box.IsFree()) LayFree(object.box.axes[i], start, length);
        else Lay(object, i, start, length, -1, false);
        Place(object, i);
    }
}
