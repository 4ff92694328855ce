#include "battle/backdrop/BackgroundScrolling.h"

#include "battle/backdrop/Scenery.h"

// The layers of a place on one side of the fighters.
class SceneryRenderer : public Renderer {
public:
    const Scenery::Place* place = nullptr;

    void Draw(const Painter& plain) const override {
        if (!place) return;
        Painter painter = plain;
        float middle = painter.clip.Center().x;
        double way = double(middle - painter.matrix.origin.x) / painter.matrix.right.x;
        painter.matrix.origin.x = middle;
        for (const Scenery::Layer& layer : place->layers)
            if ((layer.speed > 1) == (order > 0)) Scenery::Draw(painter, *place, layer, way);
    }
};
COMPONENT(SceneryRenderer);
COMPONENT(BackgroundScrolling);

void BackgroundScrolling::Bind(Binder& bind) {
    layout::BackgroundScrolling::Bind(bind);
    bind("place", _shown);
}

void BackgroundScrolling::Created() {
    if (!_shown.empty()) Init(_shown);
}

void BackgroundScrolling::Init(string_view name) {
    _behind->place = _inFront->place = Scenery::Find(name);
    _shown = string(name);
    if (!_behind->place) ReportMissing(Text("there is no backdrop {0}", _shown));
}
