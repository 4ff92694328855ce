#include "engine/world/renderer.h"

#include "engine/scene/game.h"
#include "engine/scene/make.h"
#include "engine/ui/layers.h"
#include "engine/world/camera.h"

COMPONENT(SortingGroup);
COMPONENT(SpriteRenderer);
COMPONENT(WorldCanvas);
COMPONENT(FloatingNumbers);

Renderer::Renderer() {
    Renderer** last = &object.visuals.renderer;
    while (*last) last = &(*last)->next;
    *last = this;
}
void Renderer::Bind(Binder& bind) {
    bind("order", order);
    bind("color", color);
}

void SortingGroup::Bind(Binder& bind) { bind("order", order); }

void SpriteRenderer::Bind(Binder& bind) {
    Renderer::Bind(bind);
    bind("sprite", sprite);
    bind("flipX", flipX);
    bind("additive", isAdditive);
}

void SpriteRenderer::Draw(const Painter& plain) const {
    if (sprite.name.empty()) return;
    if (sprite != _found) _picture = &Atlas::Get((_found = sprite).name);
    Painter painter = plain;
    painter.isAdditive = isAdditive;
    if (flipX) painter.matrix.right = painter.matrix.right * -1;
    painter.Draw(*_picture);
}

// It stays readable on an actor that has turned round.
void WorldCanvas::Draw(const Painter& plain) const {
    static vector<Layer> layers;
    Painter painter = plain;
    if (painter.matrix.right.x < 0) painter.matrix.right = painter.matrix.right * -1;
    layers.clear();
    for (Object* part : object.Children()) {
        Arrange(*part, {part->position.x, -part->position.y, 0, 0});
        CollectLayers(*part, painter, layers);
    }
    for (const Layer& layer : layers) DrawLayer(layer);
}

void FloatingNumbers::Bind(Binder& bind) {
    Renderer::Bind(bind);
    TextStyle::Bind(bind);
    bind("seconds", seconds);
    bind("rise", rise);
    bind("spread", spread);
    bind("sizes", sizes);
}

void FloatingNumbers::Spawn(Vec2 place, string_view text) {
    constexpr size_t most = 64;  // more cannot be read: the oldest gives way
    _ring.resize(most);
    Number& number = _ring[_count++ % most];
    constexpr double golden = 0.618034;  // scatters them evenly, and leaves the game's luck alone
    number.aside = spread * float(std::fmod(double(_count) * golden, 1) * 2 - 1);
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

void FloatingNumbers::Draw(const Painter& plain) const {
    float unit = plain.world.right.Length() / unitsPerWorldUnit;
    ForEach([&](const Number& number, float age) {
        float step = age * float(sizes.size() - 1), risen = 1 - (1 - age) * (1 - age) * (1 - age);
        size_t before = size_t(step);
        float scale = unit * Lerp(sizes[before], sizes[std::min(before + 1, sizes.size() - 1)], step - float(before));
        Vec2 place = plain.world * number.place + Vec2{number.aside, -rise * risen} * unit;
        Painter painter = plain;
        painter.matrix = Matrix::Of(place, 0, {scale, scale});
        painter.tint = {1, 1, 1, plain.tint.a * std::min(3 * (1 - age), 1.f)};
        number.lettering.Set(number.text, *this);
        Vec2 size = number.lettering.Measure(INFINITY);
        number.lettering.Draw(painter, {-size.x / 2, -size.y / 2, size.x, size.y}, {0.5f, 0.5f},
                              {color.r, color.g, color.b});
    });
}
