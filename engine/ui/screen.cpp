#include "engine/ui/screen.h"

#include "engine/draw/drawing.h"
#include "engine/ui/layers.h"
#include "engine/world/camera.h"
#include "engine/world/world.h"

Rect Screen::SafeArea() {
    auto [left, top, right, bottom] = cutouts;
    return {left, top, size.x - left - right, size.y - top - bottom};
}

float Screen::Unit() { return std::min(size.x / 1920, size.y / 1080); }

vector<Object*> Screen::Visible() {
    vector<Object*> visible = VisibleInWorld();
    for (const Layer* layer : ScreenLayers())
        if (layer->IsInView()) visible.push_back(layer->object);
    return visible;
}

static const Layer* LayerOf(const Object& object) {
    for (const Layer* layer : ScreenLayers())
        if (layer->object == &object) return layer;
    return nullptr;
}

Rect Screen::RectOf(const Object& object) {
    if (const Layer* layer = LayerOf(object)) return layer->Pixels();
    Vec2 place = Camera::WorldToScreen(object.WorldPosition());
    return {place.x, place.y, 0, 0};
}

Rect Screen::SeenRectOf(const Object& object) {
    const Layer* layer = LayerOf(object);
    return layer ? layer->Pixels().Within(layer->painter.clip) : RectOf(object);
}

Vec2 Screen::ToLocal(const Object& object, Vec2 point) {
    const Layer* layer = LayerOf(object);
    return layer ? layer->painter.matrix.Inverse() * point : Vec2{};
}

void Screen::Reveal(const Object& object) {
    for (Object* above = object.Parent(); above; above = above->Parent()) {
        Box& list = above->box;
        if (!list.scroll) continue;
        Arrange();
        const Box::Axis &view = list.axes[list.ScrollAxis()], &own = object.box.axes[list.ScrollAxis()];
        float before = own.start - view.start - view.padding[0];
        float beyond = own.start + own.length - (view.start + view.length - view.padding[1]);
        list.scrolled += std::min(before, std::max(beyond, 0.f));
    }
}

vector<Label*> Screen::CutLabels() {
    vector<Label*> cut;
    for (const Layer* layer : ScreenLayers())
        if (Label* label = layer->object->Get<Label>(); label && label->IsCut()) cut.push_back(label);
    return cut;
}

void Screen::Draw(Drawing& drawing) {
    drawing.Begin(size, Unit());
    const auto& layers = ScreenLayers(&drawing);
    auto cover = std::find_if(layers.rbegin(), layers.rend(), [](const Layer* layer) { return layer->HidesAll(); });
    if (cover == layers.rend()) DrawWorld(drawing);
    else ++cover;
    for (auto layer = cover.base(); layer != layers.end(); ++layer) DrawLayer(**layer);
}

void Screen::SavePicture(const string& file) {
    Drawing drawing;
    Draw(drawing);
    drawing.Rasterize().Save(file);
}
