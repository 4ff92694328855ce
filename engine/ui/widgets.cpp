/*
 * Measures and draws texts, pictures and light sweeps inside the padded box of their object. A
 * widget links itself to its object when it is made, Bind gives it its fields, and Wants and Draw
 * work from those fields as they stand at the call, so a new text or sprite needs no further step.
 * Image and Shine change blending and clip on a copy of the painter, which keeps these from
 * whatever is drawn next.
 */
#include "engine/ui/widgets.h"

#include "engine/draw/painter.h"
#include "engine/scene/game.h"
#include "engine/scene/make.h"

COMPONENT(Label);
COMPONENT(Image);
COMPONENT(Shine);
COMPONENT(Canvas);

// Goes to the end of the object's list, so widgets keep the order in which they were made. last
// points at the link and not at a widget, so an empty list needs no case of its own.
Widget::Widget() {
    Widget** last = &object.visuals.widget;
    while (*last) last = &(*last)->next;
    *last = this;
}
void Widget::Bind(Binder& bind) { bind("color", color); }
// The frame covers the whole box with its padding and takes the box's tint, not the widget's
// color.
void Widget::DrawFrame(const Painter& painter) const {
    painter.Draw(Atlas::Get(object.box.frame.name), Area(), object.box.tint);
}
Rect Widget::Contents() const {
    Rect area = Area();
    const float *across = object.box.axes[Box::Across].padding, *down = object.box.axes[Box::Down].padding;
    return {area.x + across[0], area.y + down[0], area.width - across[0] - across[1], area.height - down[0] - down[1]};
}

void Label::Bind(Binder& bind) {
    Widget::Bind(bind);
    TextStyle::Bind(bind);
    bind("text", text);
}
// Set runs before each use, since nobody announces a changed text or style. The lettering is
// mutable because measuring and drawing are const.
Lettering& Label::Letters() const {
    _lettering.Set(text, *this);
    return _lettering;
}
Vec2 Label::Alignment() const {
    // A negative align means unset and becomes the middle, 0.5.
    auto of = [](const Box::Axis& axis) { return axis.align < 0 ? 0.5f : axis.align; };
    return {of(object.box.axes[Box::Across]), of(object.box.axes[Box::Down])};
}
string Label::PlainText() const { return isRich ? WithoutTags(text) : text; }
Vec2 Label::Wants(float width) const { return Letters().Measure(width); }
bool Label::IsCut() const { return !Letters().Fit({Contents().width, Contents().height}); }
void Label::Draw(const Painter& painter) const { Letters().Draw(painter, Contents(), Alignment(), color); }

void Image::Bind(Binder& bind) {
    Widget::Bind(bind);
    bind("sprite", sprite);
    bind("fit", fit);
    bind("fillAmount", fillAmount);
    bind("fills", fills);
    bind("additive", isAdditive);
}

Vec2 Image::Wants(float width) const {
    if (sprite.name.empty()) return {};
    const Picture& picture = Atlas::Get(sprite.name);
    // A picture 200 by 100 that may be 50 wide wants 50 by 25. It grows beyond its own size only
    // if the box has a set width, and at infinite width it keeps its own size.
    bool isScaled = !picture.isSliced && (width < picture.size.x || object.box.axes[Box::Across].size.isSet);
    return isScaled && !std::isinf(width) ? picture.size * (width / picture.size.x) : picture.size;
}

void Image::Draw(const Painter& plain) const {
    // Written as a negation so that a fillAmount that is not a number also draws nothing.
    if (sprite.name.empty() || !(fillAmount > 0)) return;
    const Picture& picture = Atlas::Get(sprite.name);
    Painter painter = plain;
    painter.isAdditive = isAdditive;
    Rect box = Contents();
    if (!picture.isSliced && fit != Fit::stretch) {
        float across = box.width / picture.size.x, down = box.height / picture.size.y;
        // A picture 200 by 100 in a box 100 by 100 has the scales 0.5 and 1: inside takes 0.5 and
        // gives 100 by 50, cover takes 1 and gives 200 by 100.
        Vec2 size = picture.size * (fit == Fit::inside ? std::min(across, down) : std::max(across, down));
        // The clip must be taken before box becomes the larger rectangle of the picture, or
        // nothing would be cut off.
        if (fit == Fit::cover) painter.clip = painter.clip.Within(painter.matrix.Around(box));
        box = {box.Center().x - size.x / 2, box.Center().y - size.y / 2, size.x, size.y};
    }
    if (fillAmount >= 1) return painter.Draw(picture, box, color);
    // Parts are shares of the picture from its upper left. With fillAmount 0.25, up begins at 0.75
    // and shows the lowest quarter, and left shows the rightmost one.
    float rest = 1 - fillAmount;
    switch (fills) {
        case Fills::right: return painter.DrawPart(picture, box, {0, 0, fillAmount, 1}, color);
        case Fills::left: return painter.DrawPart(picture, box, {rest, 0, fillAmount, 1}, color);
        case Fills::up: return painter.DrawPart(picture, box, {0, rest, 1, fillAmount}, color);
        case Fills::down: return painter.DrawPart(picture, box, {0, 0, 1, fillAmount}, color);
        case Fills::clockwise: return painter.DrawSector(picture, box, 0, fillAmount, color);
        case Fills::counterclockwise: return painter.DrawSector(picture, box, rest, 1, color);
    }
}

void Shine::Bind(Binder& bind) {
    Widget::Bind(bind);
    bind("seconds", seconds);
    bind("pause", pause);
    // Not a field: a bound true starts the sweep, and false leaves a running one alone.
    bool isPlaying = false;
    bind("playing", isPlaying);
    if (isPlaying) Play();
}
void Shine::Play() { _start = Time::realNow; }
bool Shine::IsPlaying() const { return _start && (pause >= 0 || Time::realNow < *_start + seconds); }

void Shine::Draw(const Painter& plain) const {
    if (!IsPlaying()) return;
    // One round is the sweep and its pause. With 0.6 and 1.4 seconds, way is 0.5 after 0.3 seconds
    // and passes 1 after 0.6, where the pause begins.
    float way = float(std::fmod(Time::realNow - *_start, seconds + std::max(pause, 0.f))) / seconds;
    // Also leaves when seconds is 0 and the division gives no usable number.
    if (!(way < 1)) return;
    Rect box = Contents();
    Painter painter = plain;
    painter.isAdditive = true;
    painter.clip = painter.clip.Within(painter.matrix.Around(box));
    float slant = box.height * 0.25f, half = std::max(box.width * 0.16f, 24.f);
    // The band starts and ends just outside the box. At 200 by 100, slant is 25 and half is 32, so
    // the middle runs from 57 before the left edge to 57 past the right.
    float middle = Lerp(box.x - half - slant, box.Right() + half + slant, way);
    Vertex band[6];
    for (int i = 0; i < 6; ++i) {
        bool isLower = i >= 3;
        // Points 0 to 2 are the upper edge and 3 to 5 the lower one, each from left to right. The
        // middle ones are brightest and the outer ones fade to nothing.
        band[i].place = {middle + half * float(i % 3 - 1) + (isLower ? -slant : slant), isLower ? box.Bottom() : box.y};
        band[i].color = color * Color{1, 1, 1, i % 3 == 1 ? 0.55f : 0};
    }
    static constexpr int triangles[] = {0, 1, 3, 1, 4, 3, 1, 2, 4, 2, 5, 4};
    painter.Mesh(Atlas::Get("white"), band, triangles);
}

void Canvas::Bind(Binder& bind) { bind("order", order); }
