#pragma once
#include <span>

#include "engine/base/color.h"
#include "engine/draw/atlas.h"

class Drawing;

struct Vertex {
    Vec2 place;
    Vec2 source;  // in the picture, in units from the upper left of its box
    Color color;
};

// Draws in units: x to the right, y down. Copy one to change it for a while.
// What follows each other from one atlas page goes to the graphics card as one batch.
struct Painter {
    Drawing* drawing = nullptr;
    Rect clip;      // pixels
    Matrix matrix;  // from units to pixels
    Matrix world;   // from the world to pixels, for what is left behind when its object moves
    Color tint;
    bool isGrey = false, isAdditive = false;

    Painter Within(const Matrix& inner) const;
    void Draw(const Picture& picture, Color color = White) const;            // in its own size, its pivot at the origin
    void Draw(const Picture& picture, Rect box, Color color = White) const;  // stretched, by its margins if it has any
    void DrawPart(const Picture& picture, Rect box, Rect shares, Color color = White) const;  // 0 to 1 of it
    void DrawSector(const Picture& picture, Rect box, float from, float to,
                    Color color = White) const;  // turns from 12
    void Tile(const Picture& picture, Rect box) const;
    void Fill(Rect box, Color color) const;
    void Mesh(const Picture& picture, std::span<const Vertex> vertices, std::span<const int> triangles) const;
    void Quad(const Picture& picture, Rect box, Rect source, Color top, Color bottom) const;
};
