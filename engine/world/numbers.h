#pragma once
#include "engine/draw/lettering.h"
#include "engine/world/renderer.h"

// Numbers and words that spring from places in the world and fade. One of these shows all of one look. What it and
// its siblings have just shown stays readable: the next begins above that, or beside.
class FloatingNumbers : public Renderer, public TextStyle {
public:
    float seconds = 0.62f;
    float rise = 66, spread = 34;              // units
    vector<float> sizes{0.5f, 1.3f, 1, 1, 1};  // over its life
    float lift = 0;                            // units: it begins so far above its place
    float slant = 0;                           // degrees to the right
    Color outline = Black;                     // around the edge; it is heavier below
    float outlineWidth = 0;
    string caption;  // stands over each, at half the size

    void Spawn(Vec2 place, string_view text);
    void Clear() { _count = 0; }
    vector<string> Texts() const;  // of those in the air, the oldest first
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;

private:
    struct Lines {
        Lettering outline, face;
    };
    struct Number {
        Vec2 place;
        Rect area;  // that it takes up, in units of the world
        Vec2 aside;
        double birth = 0;
        string text;
        mutable Lines lines;
    };
    void ForEach(auto visit) const;
    Rect FindRoom(const Rect& home) const;
    float DrawText(const Painter& painter, const string& text, Lines& lines) const;  // returns its height
    mutable Lines _caption;
    vector<Number> _ring;
    size_t _count = 0;  // ever spawned
};
