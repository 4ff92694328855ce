/*
 * Shows short texts that pop up in the world, rise and fade. Spawn writes into a ring of fixed
 * length and asks FindRoom for a spot clear of what the siblings show. Nothing is updated in
 * between: Draw works out size, height and fading from the age alone, and ForEach passes over
 * those whose time is up. Their slots stay in the ring until a later Spawn overwrites them.
 */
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
    bind("sizes", sizes);
    bind("lift", lift);
    bind("slant", slant);
    bind("outline", outline);
    bind("outlineWidth", outlineWidth);
    bind("caption", caption);
}

void FloatingNumbers::Spawn(Vec2 place, string_view text) {
    constexpr size_t most = 64;  // more cannot be read: the oldest gives way
    // Changes the length at the first call only. The 65th text then lands in slot 0.
    _ring.resize(most);
    Number& number = _ring[_count++ % most];
    constexpr double golden = 0.618034;  // scatters them evenly, and leaves the game's luck alone
    // The first two texts after a Clear get 0.236 and -0.528 of spread, with the default 34 about
    // 8 units right and 18 left.
    float aside = spread * float(std::fmod(double(_count) * golden, 1) * 2 - 1);
    number.place = place;
    number.text = text;
    number.lines.face.Set(number.text, *this);
    float edge = (edgeWidth + outlineWidth) / 2, above = caption.empty() ? 0 : size / 2;
    Vec2 room = number.lines.face.Measure(INFINITY) + Vec2{edge, edge};
    // In units with y down: the place (1, 2) becomes (140, -280) before aside and lift. The
    // rectangle reaches higher by above, to hold the caption.
    Rect home{place.x * unitsPerWorldUnit + aside - room.x / 2,
              -place.y * unitsPerWorldUnit - lift - room.y / 2 - above, room.x, room.y + above};
    number.area = FindRoom(home);
    // Keeps the shift that FindRoom chose. The lift is left out, as Draw adds it.
    number.aside = {number.area.x - home.x + aside, number.area.y - home.y};
    number.birth = Time::now;
}

// Rather beside than far above, where the HUD begins.
Rect FloatingNumbers::FindRoom(const Rect& home) const {
    constexpr float freshUntil = 0.8f, highest = 150, gap = 1.1f;
    // Steps in widths and heights of home, tried in this order; y goes down, so -1 is above. The
    // gap of 1.1 leaves a tenth of the width free.
    constexpr Vec2 ways[] = {{0, 0}, {0, -1}, {-gap, 0}, {gap, 0}, {0, -2}, {-gap, 1}, {gap, 1}, {-gap, -1}, {gap, -1}};
    // Static, so the lambda without captures can reach it and its memory is used again.
    static vector<Rect> taken;
    taken.clear();
    for (Object* sibling : object.Parent()->Children())
        if (auto* numbers = sibling->Get<FloatingNumbers>())
            numbers->ForEach([](const Number& number, float age) {
                if (age < freshUntil) taken.push_back(number.area);
            });
    std::optional<Rect> high;
    for (Vec2 way : ways) {
        Rect free{home.x + way.x * home.width, home.y + way.y * home.height, home.width, home.height};
        bool isTaken = Any(taken, [&](const Rect& other) {
            Rect both = other.Within(free);
            // Rectangles that merely share an edge do not count as overlapping.
            return both.width > 0 && both.height > 0;
        });
        if (isTaken) continue;
        // A step up must end within highest of home's bottom. At a height of 60, one step up
        // reaches 120 and is taken, two reach 180 and are kept in high for when all else is full.
        if (way.y >= 0 || home.Bottom() - free.y <= highest) return free;
        if (!high) high = free;
    }
    return high.value_or(home);
}

void FloatingNumbers::ForEach(auto visit) const {
    // Runs over the newest ones that the ring still holds: with 70 spawned and 64 slots, from 6 to
    // 69. An empty ring has a count of 0, so the modulo is never reached.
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
    // The outline is drawn first so that the face covers its inside.
    if (outlineWidth > 0) {
        TextStyle wider{.font = font, .size = size, .edge = outline, .edgeWidth = edgeWidth + outlineWidth};
        wider.lineHeight = lineHeight;
        wider.isRich = isRich;
        lines.outline.Set(text, wider);
        draw(lines.outline, outlineWidth / 5, outline);
    }
    // The color's alpha is left out because it already comes with the painter's tint.
    draw(lines.face, 0, {color.r, color.g, color.b});
    return room.y;
}

void FloatingNumbers::Draw(const Painter& plain) const {
    // Pixels for one unit, as the world matrix counts in world units of 140.
    float unit = plain.world.right.Length() / unitsPerWorldUnit;
    float shear = std::tan(slant * Pi / 180);
    ForEach([&](const Number& number, float age) {
        // Sizes needs at least one entry. With the default five, an age of 0.3 gives step 1.2, a
        // fifth of the way from 1.3 to 1, so 1.24. By then it has risen 0.657 of rise, since it
        // starts fast and slows down.
        float step = age * float(sizes.size() - 1), risen = 1 - (1 - age) * (1 - age) * (1 - age);
        size_t before = size_t(step);
        float scale = unit * Lerp(sizes[before], sizes[std::min(before + 1, sizes.size() - 1)], step - float(before));
        // Starts from the world matrix and not from the object's, so a text stays where it sprang
        // up when the object moves.
        Vec2 place = plain.world * number.place + (number.aside - Vec2{0, lift + rise * risen}) * unit;
        Painter painter = plain;
        painter.matrix = Matrix::Of(place, 0, {scale, scale});
        painter.matrix.up.x = -shear * scale;
        // White, so the outline keeps its own color. Fading takes the last third of the life: at
        // an age of 0.8 the alpha is 0.6.
        painter.tint = {1, 1, 1, plain.tint.a * std::min(3 * (1 - age), 1.f)};
        float height = DrawText(painter, number.text, number.lines);
        if (!caption.empty())
            DrawText(painter.Within(Matrix::Of({0, -height / 2 - size / 4}, 0, {0.5f, 0.5f})), caption, _caption);
    });
}
