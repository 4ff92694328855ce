#pragma once
#include <functional>

#include "engine/draw/texture.h"

// One frame as triangles, in the order in which they are painted.
class Drawing {
public:
    struct Corner {
        Vec2 place;  // pixels
        Pixel color;
        Vec2 source;  // shares of the texture
        bool operator==(const Corner&) const = default;
    };
    struct Batch {
        Texture* texture;
        bool isAdditive;
        Rect clip;
        size_t firstCorner, firstIndex;  // its indexes count from its first corner
        bool operator==(const Batch&) const = default;
    };

    Vec2 size;
    float unit = 1;  // pixels: the size in which letters are sharpest
    vector<Corner> corners;
    vector<int> indexes;
    vector<Batch> batches;

    bool operator==(const Drawing&) const = default;
    void Begin(Vec2 pixels, float pixelsPerUnit);
    size_t EndOf(const Batch& batch, size_t Batch::* first, size_t total) const {
        return &batch == &batches.back() ? total : (&batch + 1)->*first;
    }
    // As a graphics card would show it. The rows come in any order, from several threads.
    void Rasterize(const std::function<void(int y, const Pixel* row)>& take) const;
    Bitmap Rasterize() const;
};
