#include "engine/ui/layers.h"

#include "engine/ui/screen.h"
#include "engine/world/camera.h"
#include "engine/world/renderer.h"

Rect Layer::Pixels() const { return painter.matrix.Around(object->box.Area()); }

bool Layer::IsInView(float margin) const {
    Rect own = Pixels().Inset(-margin), clip = painter.clip;
    return clip.width > 0 && clip.height > 0 && own.x < clip.Right() && own.Right() > clip.x && own.y < clip.Bottom() &&
           own.Bottom() > clip.y;
}

bool Layer::HidesAll() const {
    if (object->box.fill.a * painter.tint.a < 1 || painter.matrix.right.y != 0) return false;
    Rect seen = Pixels().Within(painter.clip).Inset(-0.25f);
    return seen.Contains({}) && seen.Contains(Screen::size);
}

bool BeginsCanvas(const Object& object) {
    const auto& visuals = object.visuals;
    if (visuals.canvas) return true;
    if (visuals.renderer) return false;
    return visuals.widget || object.box.IsPlaced() || object.box.flow != Box::Flow::none || object.box.HasGround();
}

// above stands at the place `origin` of the arranged units.
static void Collect(Object& object, const Layer& above, Vec2 origin, vector<Layer>& layers) {
    if (!object.IsActive() || object.alpha <= 0) return;
    const Box& box = object.box;
    Rect rect = box.rect();
    Layer layer = above;
    Painter& painter = layer.painter;
    layer.object = &object;
    layer.isTouchable &= box.touch != Box::Touch::pass;
    if (Canvas* canvas = object.visuals.canvas) {
        layer.order = canvas->order;
        painter.clip = {0, 0, Screen::size.x, Screen::size.y};
    }
    Vec2 pivot{(box.pivot.x - 0.5f) * rect.width, (box.pivot.y - 0.5f) * rect.height};
    Matrix own = Matrix::Of(rect.Center() - origin + pivot, -object.rotation, object.scale);
    own.origin = own * (pivot * -1);
    painter.matrix = painter.matrix * own;
    painter.tint.a *= object.alpha;
    painter.isGrey |= box.isGrey;
    layers.push_back(layer);

    if (object.Children().empty()) return;
    if (box.clip || box.scroll) painter.clip = painter.clip.Within(layer.Pixels());
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next) widget->StyleContents(painter);
    for (Object* part : object.Children()) Collect(*part, layer, rect.Center(), layers);
}

void CollectLayers(Object& object, const Painter& painter, vector<Layer>& layers) {
    Collect(object, {nullptr, painter, 0, true}, {}, layers);
}

static void DrawThumb(const Painter& painter, const Box& box) {
    constexpr float width = 16, shortest = 60;
    bool isDown = box.ScrollAxis() == Box::Down;
    const Box::Axis& axis = box.axes[box.ScrollAxis()];
    float track = axis.length - axis.padding[0] - axis.padding[1];
    float length = std::min(std::max(track * track / (track + box.scrollLength), shortest), track);
    Rect area = box.Area();
    float aside = (box.axes[!isDown].padding[1] + width) / 2;
    auto along = [&](float start, float length) {
        start += axis.padding[0];
        return isDown ? Rect{area.Right() - aside, area.y + start, width, length}
                      : Rect{area.x + start, area.Bottom() - aside, length, width};
    };
    if (!box.track.name.empty()) painter.Draw(Atlas::Get(box.track.name), along(0, track));
    painter.Draw(Atlas::Get(box.thumb.name), along((track - length) * box.scrolled / box.scrollLength, length));
    // The thumb's variant -more stands at the end of the track while the list goes on.
    constexpr float radius = 24;
    if (!isDown || box.scrollLength - box.scrolled < radius) return;
    if (const Picture* more = Atlas::Find(box.thumb.name + "-more"))
        painter.Draw(*more, along(track - radius - width / 2, width).Inset(width / 2 - radius));
}

void DrawLayer(const Layer& layer) {
    const Object& object = *layer.object;
    const Box& box = object.box;
    Painter painter = layer.painter;
    if (box.dim.a > 0) {
        Painter whole = painter;
        whole.matrix = {};
        whole.Fill(whole.clip, box.dim);
    }
    constexpr float shadows = 48;
    if (!object.visuals.renderer && !layer.IsInView(shadows)) return;

    Rect area = box.Area();
    if (box.fill.a > 0) painter.Fill(area, box.fill);
    if (!box.frame.name.empty()) {
        if (object.visuals.widget) object.visuals.widget->DrawFrame(painter);
        else painter.Draw(Atlas::Get(box.frame.name), area, box.tint);
    }
    if (!box.tile.name.empty()) painter.Tile(Atlas::Get(box.tile.name), area.Inset(box.inset));
    if (!box.thumb.name.empty() && box.scrollLength > 0) DrawThumb(painter, box);

    if (box.clip) painter.clip = painter.clip.Within(layer.Pixels());
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next) {
        widget->StyleContents(painter);
        widget->Draw(painter);
    }
    if (object.visuals.hasWorldCanvas) return;
    for (Renderer* renderer = object.visuals.renderer; renderer; renderer = renderer->next) {
        Painter tinted = painter;
        tinted.tint = tinted.tint * renderer->color;
        tinted.world = painter.matrix * Matrix::Of({}, 0, {unitsPerWorldUnit, -unitsPerWorldUnit}) *
                       object.WorldMatrix().Inverse();
        renderer->Draw(tinted);
    }
}

// Calls visit(root, alpha) for each tree on the screen.
static void ForEachCanvas(const Object& object, float alpha, auto visit) {
    for (size_t i = 0; i < object.Children().size(); ++i) {  // lists make their cells meanwhile
        Object& part = *object.Children()[i];
        if (!part.IsActive() || part.visuals.hasWorldCanvas) continue;
        if (BeginsCanvas(part)) visit(part, alpha);
        else ForEachCanvas(part, alpha * part.alpha, visit);
    }
}

static bool TellArranged(Object& object) {
    bool isChanged = false;
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next) isChanged |= widget->Arranged();
    for (size_t i = 0; i < object.Children().size(); ++i)
        if (object.Children()[i]->IsActive()) isChanged |= TellArranged(*object.Children()[i]);
    return isChanged;
}

void Screen::Arrange() {
    for (Object* top : {&SceneRoot(), &KeptRoot()})
        ForEachCanvas(*top, 1, [](Object& root, float) {
            Vec2 room = size * (1 / Unit());
            constexpr int mostRounds = 4;  // a list measures a cell, then fills its view
            for (int round = 1;; ++round) {
                ::Arrange(root, {root.position.x, -root.position.y, room.x, room.y});
                if (round == mostRounds || !TellArranged(root)) break;
            }
        });
}

const vector<const Layer*>& ScreenLayers(Drawing* drawing) {
    static vector<Layer> layers;
    static vector<const Layer*> sorted;
    Screen::Arrange();
    layers.clear();
    Painter painter{drawing, {0, 0, Screen::size.x, Screen::size.y}};
    painter.matrix = Matrix::Of({}, 0, {Screen::Unit(), Screen::Unit()});
    for (Object* top : {&SceneRoot(), &KeptRoot()})
        ForEachCanvas(*top, 1, [&](Object& root, float alpha) {
            painter.tint.a = alpha;
            if (alpha > 0) CollectLayers(root, painter, layers);
        });
    sorted.clear();
    for (const Layer& layer : layers) sorted.push_back(&layer);
    std::ranges::sort(sorted, [](auto* a, auto* b) { return a->order != b->order ? a->order < b->order : a < b; });
    return sorted;
}
