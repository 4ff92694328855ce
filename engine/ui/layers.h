#pragma once
// The engine's own: what lies on the screen, from below.
#include "engine/draw/painter.h"
#include "engine/scene/scene.h"

// A part of a canvas, and the painter that stands at the middle of its box.
struct Layer {
    Object* object;
    Painter painter;
    int order;
    bool isTouchable;

    Rect Pixels() const;    // the upright rectangle around it
    bool HidesAll() const;  // by an opaque ground over the whole screen
    bool IsInView(float margin = 0) const;
};

// The outermost object of something on the screen. All that lies outside of these is the world.
bool BeginsCanvas(const Object& object);

void CollectLayers(Object& object, const Painter& above, vector<Layer>& layers);  // of one arranged tree
void DrawLayer(const Layer& layer);
const vector<const Layer*>& ScreenLayers(Drawing* drawing = nullptr);  // arranged and sorted; good until the next call
