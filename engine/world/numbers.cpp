#include "engine/world/numbers.h"

#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/scene/make.h"
#include "engine/world/camera.h"

COMPONENT(FloatingNumbers);

void FloatingNumbers::Bind(Binder& bind) {
    Renderer::Bind(bind);
    TextStyle::Bind(bind);
    bind("seconds", seconds);
    bind("rise", rise);
    bind("spread", spread);
    bind("stagger", stagger);
    bind("sizes", sizes);
    bind("lift", lift);
    bind("slant", slant);
    bind("outline", outline);
    bind("outlineWidth", outlineWidth);
    bind("caption", caption);
}

void FloatingNumbers::Spawn(Vec2 place, string_view text) {
    constexpr size_t most = 64;  // more cannot be read: the oldest gives way
    _ring.resize(most);
    Number& number = _ring[_count++ % most];
    constexpr double golden = 0.618034;  // scatters them evenly, and leaves the game's luck alone
    number.aside = spread * float(std::fmod(double(_count) * golden, 1) * 2 - 1);
    number.rise = rise + stagger * float(_count % 3);
    number.place = place;
    number.birth = Time::now;
    number.text = text;
}

void FloatingNumbers::ForEach(auto visit) const {
    for (size_t i = _count - std::min(_count, _ring.size()); i < _count; ++i) {
        const Number& number = _ring[i % _ring.size()];
        if (float age = float(Time::now - number.birth) / seconds; age < 1) visit(number, age);
    }
}

vector<string> FloatingNumbers::Texts() const {
    vector<string> texts;
    ForEach([&](const Number& number, float) { texts.push_back(number.text); });
    return texts;
}

float FloatingNumbers::DrawText(const Painter& painter, const string& text, Lines& lines) const {
    lines.face.Set(text, *this);
    Vec2 room = lines.face.Measure(INFINITY);
    auto draw = [&](Lettering& lettering, float lower, Color ink) {
        lettering.Draw(painter, {-room.x / 2, lower - room.y / 2, room.x, room.y}, {0.5f, 0.5f}, ink);
    };
    if (outlineWidth > 0) {
        TextStyle wider{.font = font, .size = size, .edge = outline, .edgeWidth = edgeWidth + outlineWidth};
        wider.lineHeight = lineHeight;
        wider.isRich = isRich;
        lines.outline.Set(text, wider);
        draw(lines.outline, outlineWidth / 5, outline);
    }
    draw(lines.face, 0, {color.r, color.g, color.b});
    return room.y;
}

void FloatingNumbers::Draw(const Painter& plain) const {
    float unit = plain.world.right.Length() / unitsPerWorldUnit;
    float shear = std::tan(slant * Pi / 180);
    ForEach([&](const Number& number, float age) {
        float step = age * float(sizes.size() - 1), risen = 1 - (1 - age) * (1 - age) * (1 - age);
        size_t before = size_t(step);
        float scale = unit * Lerp(sizes[before], sizes[std::min(before + 1, sizes.size() - 1)], step - float(before));
        Vec2 place = plain.world * number.place + Vec2{number.aside * risen, -lift - number.rise * risen} * unit;
        Painter painter = plain;
        painter.matrix = Matrix::Of(place, 0, {scale, scale});
        painter.matrix.up.x = -shear * scale;
        painter.tint = {1, 1, 1, plain.tint.a * std::min(3 * (1 - age), 1.f)};
        float height = DrawText(painter, number.text, number.lines);
        if (!caption.empty())
            DrawText(painter.Within(Matrix::Of({0, -height / 2 - size / 4}, 0, {0.5f, 0.5f})), caption, _caption);
    });
}
