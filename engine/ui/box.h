#pragma once
#include "engine/base/color.h"
#include "engine/base/enum.h"
#include "engine/base/geometry.h"
#include "engine/data/sprite.h"

class Binder;
class Object;

// How a part of a screen lies in the one that holds it, in units of which a screen has at least 1920 x 1080,
// and the ground that it lies on.
struct Box {
    enum { Across, Down };
    ENUM(Flow, none, right, down, grid, wrap);
    ENUM(Touch, normal, block, pass);
    struct Length {  // 300, or 50%: of the room around it
        float value = 0;
        bool isSet = false, isShare = false;
        static Length Units(float value) { return {value, true, false}; }
        static Length Share(float value) { return {value, true, true}; }
        float In(float room) const { return isShare ? value * room : value; }
    };
    struct Axis {               // everything there is twice: across and down
        Length size;            // width, height
        Length near, far;       // left and right, top and bottom: a part with one of these stands free of the flow
        float padding[2] = {};  // before and after its parts
        float gap = 0;          // between them
        float align = -1;       // 0 to 1; unset: parts begin where the flow begins, and lie in the middle across it
        float min = 0, max = INFINITY;                       // of what its contents make it
        float least = 0, wanted = 0, start = 0, length = 0;  // what comes out
    };

    Axis axes[2];
    Flow flow = Flow::none;  // without, parts lie on top of each other
    float grow = 0;          // its share of what the others leave along the flow
    float aspect = 0;        // width : height
    int columns = 0;         // of a grid; without, as many as fit
    int line = 0;            // in which it has come to lie
    Vec2 pivot{0.5f, 0.5f};  // around which it turns and is scaled, in shares from its upper left

    bool clip = false, scroll = false;
    float scrolled = 0;      // from the start; INFINITY is the end
    float scrollLength = 0;  // the most that it can be scrolled, as last arranged
    float omitted[2] = {};   // the length of parts before and after these that nobody has made
    Sprite thumb, track;     // show how far it is scrolled, in the padding at its side

    Sprite frame;                 // the picture behind it, stretched by its margins
    Color tint;                   // of the frame
    Sprite tile;                  // repeated over the frame
    float inset = 0;              // of the tile
    Color fill{0, 0, 0, 0};       // a plain ground
    Color dim{0, 0, 0, 0};        // over the whole screen behind it
    bool isGrey = false;          // it and all below it
    float reach = 0;              // of touches beyond its edges
    Touch touch = Touch::normal;  // normal: controls, grounds and what scrolls take touches, texts and images do not

    void Bind(Binder& bind);
    Rect rect() const { return {axes[0].start, axes[1].start, axes[0].length, axes[1].length}; }
    Rect Area() const { return {-axes[0].length / 2, -axes[1].length / 2, axes[0].length, axes[1].length}; }
    int ScrollAxis() const { return flow == Flow::right ? Across : Down; }
    bool HasGround() const { return !frame.name.empty() || fill.a > 0 || dim.a > 0; }
    bool IsFree() const;    // of the flow
    bool IsPlaced() const;  // it has a size or an edge of its own
};

// Gives an object and all below it their places in that room.
void Arrange(Object& object, Rect room);
