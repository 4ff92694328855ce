#pragma once
#include "engine/base/enum.h"
#include "engine/base/geometry.h"

class Binder;
class Object;

// How a part of a screen lies in the one that holds it, in units of which a screen has at least 1920 x 1080.
struct Box {
    ENUM(Flow, none, right, down, grid, wrap);
    struct Length {  // 300, or 50%: of the room around it
        float value = 0;
        bool isSet = false, isShare = false;
        float In(float room) const { return isShare ? value * room : value; }
    };
    struct Axis {               // everything there is twice: across and down
        Length size;            // width, height
        Length near, far;       // left and right, top and bottom: a part with one of these stands free of the flow
        float padding[2] = {};  // before and after its parts
        float gap = 0;          // between them
        float align = -1;       // 0 to 1; unset: parts begin where the flow begins, and lie in the middle across it
        float wanted = 0, start = 0, length = 0;  // what comes out
    };

    Axis axes[2];
    Flow flow = Flow::none;  // without, parts lie on top of each other
    float grow = 0;          // its share of what the others leave along the flow
    float aspect = 0;        // width : height
    int columns = 0;         // of a grid; without, as many as fit
    int line = 0;            // in which it has come to lie
    bool clip = false, scroll = false;
    float scrolled = 0;
    string frame;  // the picture behind it, stretched by its margins

    void Bind(Binder& bind);
    Rect rect() const { return {axes[0].start, axes[1].start, axes[0].length, axes[1].length}; }
};

// Gives everything on a screen of so many pixels its place.
void Arrange(Object& screen, Vec2 pixels);
