/*
 * Draws sprites and small canvases at their object's place in the world. Renderers of one object
 * form a list in the order in which they were made. Each Draw here changes a copy of the painter,
 * so a flip or additive blending ends with it.
 */
#include "engine/world/renderer.h"

#include "engine/scene/game.h"
#include "engine/scene/make.h"
#include "engine/ui/layers.h"
#include "engine/world/camera.h"

COMPONENT(SortingGroup);
COMPONENT(SpriteRenderer);
COMPONENT(WorldCanvas);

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
    // The atlas is asked again only when the sprite has changed.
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
    // A mirrored actor has a right axis that points left; turning it back keeps texts from being
    // reversed.
    if (painter.matrix.right.x < 0) painter.matrix.right = painter.matrix.right * -1;
    layers.clear();
    for (Object* part : object.Children()) {
        // Each part gets an empty area at its own position, with y turned because boxes count
        // downward.
        Arrange(*part, {part->position.x, -part->position.y, 0, 0});
        CollectLayers(*part, painter, layers);
    }
    for (const Layer& layer : layers) DrawLayer(layer);
}
