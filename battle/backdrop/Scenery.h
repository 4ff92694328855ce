#pragma once
#include "engine/draw/painter.h"

// What a place looks like: layers from far to near, as content/art/land writes them. Lengths are units of pictures,
// counted from the camera's resting place, y down.
namespace Scenery {

struct Prop {
    const Picture* picture = nullptr;
};
void Parse(string_view sprite, Prop& to);

// A gradient across the whole view.
ROW(Band, float top; float bottom; Color upper; Color lower;);

ROW(Stamp,
    Prop prop;
    float x; float y;
    float width = 1; float height = 1;  // scales
    float turn = 0;                     // degrees, clockwise
    Color tint = White;
    bool shines = false;
    float wind = 0; float fall = 0;  // units a second; what leaves above or below comes back at the other edge
    float spin = 0;                  // degrees a second
    // These swing: degrees, units, a share of its opacity, a share of its height.
    float sway = 0; float wander = 0; float flicker = 0; float flutter = 0;
    float pace = 0;  // swings a second
    float phase = 0;
);

ROW(Layer,
    float speed;  // against the ground's; faster ones pass in front of the fighters
    vector<Band> bands;
    vector<Stamp> stamps;
);

// It repeats after period, and ends at reach above and below.
ROW(Place, float period; float reach; vector<Layer> layers;);

const Place* Find(string_view name);  // read once; throws, naming file and entry, when it is faulty

// The painter's origin is the middle of the view, at the resting camera's height; way is how far that has gone.
void Draw(const Painter& painter, const Place& place, const Layer& layer, double way);

}
