/*
 * Turns the batches of a drawing into shapes cut to whole pixels, ready to be painted in order.
 * Indexes are walked three at a time, or six where two triangles form an upright box, which can be
 * painted more cheaply. Triangles without area and shapes outside their clip are dropped. A large
 * opaque box also cuts away what earlier shapes have beneath it, so those pixels are not painted
 * in vain. The shapes point to texels that their textures own, so these must stay loaded until the
 * painting is done.
 */
#include "engine/draw/raster/shapes.h"

namespace {
using Corner = Drawing::Corner;

Rgba Widen(Pixel pixel) { return Rgba{float(pixel.r), float(pixel.g), float(pixel.b), float(pixel.a)}; }

// Expects six indexes in the order a, b, c, a, c, d, with b and d at the other two corners. Places
// and sources must match exactly, and the colour may change only from the side a, b to the side c,
// d, because PaintBox works out source row and tint once for each row.
bool IsBox(const Corner* corners, const int* indexes) {
    auto &a = corners[indexes[0]], &b = corners[indexes[1]], &c = corners[indexes[2]], &d = corners[indexes[5]];
    auto isUpright = [&](Vec2 Corner::* of) {
        return b.*of == Vec2{(c.*of).x, (a.*of).y} && d.*of == Vec2{(a.*of).x, (c.*of).y};
    };
    return indexes[3] == indexes[0] && indexes[4] == indexes[2] && isUpright(&Corner::place) &&
           isUpright(&Corner::source) && a.color == b.color && c.color == d.color;
}

bool IsOpaque(const Texels& texture, Vec2 one, Vec2 other) {
    // Filtering also reads the next texel, so the end is rounded up: 1.5 to 3.2 checks texels 1 to
    // 4, as far as the texture has them.
    auto reach = [](float a, float b, int size) {
        return std::pair(std::max(int(std::min(a, b)), 0), std::min(int(std::ceil(std::max(a, b))), size - 1));
    };
    auto [left, right] = reach(one.x, other.x, texture.width);
    auto [top, bottom] = reach(one.y, other.y, texture.height);
    for (int y = top; y <= bottom; ++y)
        for (int x = left; x <= right; ++x)
            if (texture.At(x, y).a < 255) return false;
    return true;
}

// Leaves of each shape what lies above, below and beside the cover.
void CutOut(vector<Shape>& shapes, const Shape& cover) {
    vector<Shape> seen;
    seen.reserve(shapes.capacity());
    for (const Shape& shape : shapes) {
        int top = std::max(shape.top, cover.top), bottom = std::min(shape.bottom, cover.bottom);
        int left = std::max(shape.left, cover.left), right = std::min(shape.right, cover.right);
        if (top >= bottom || left >= right) {
            seen.push_back(shape);
            continue;
        }
        // A shape of 10 by 10 under a cover of rows 2 to 6 and columns 3 to 5 leaves rows 0 to 2
        // and 6 to 10 whole, and between them columns 0 to 3 and 5 to 10. The parts do not
        // overlap, so nothing is blended twice, and they keep origin and slopes, so they look as
        // before.
        Shape above = shape, below = shape, before = shape;
        above.bottom = before.top = top;
        below.top = before.bottom = bottom;
        // Copied once its rows are set but before its right side is, as both side parts share
        // those rows.
        Shape behind = before;
        before.right = left;
        behind.left = right;
        for (const Shape& part : {above, below, before, behind})
            if (!part.IsEmpty()) seen.push_back(part);
    }
    shapes = std::move(seen);
}
}

vector<Shape> ShapesOf(const Drawing& drawing) {
    vector<Shape> shapes;
    // Smaller covers would hide too little to pay for looking at their texels and cutting all
    // earlier shapes. In 1920 by 1080 the limit is 64800 pixels.
    float large = drawing.size.x * drawing.size.y / 32;
    shapes.reserve(drawing.indexes.size() / 3);
    for (const Drawing::Batch& batch : drawing.batches) {
        Rect clip = batch.clip.Within({0, 0, std::floor(drawing.size.x), std::floor(drawing.size.y)});
        // Written as a negation so that undefined sizes are skipped too.
        if (!(clip.width > 0 && clip.height > 0)) continue;
        const Texels& texture = batch.texture->Read();
        auto texel = [&](Vec2 share) {
            // Half a texel is taken off so that whole numbers mean middles: in a width of 64, a
            // share of 0.5 is 31.5, midway between texels 31 and 32.
            return Vec2{share.x * float(texture.width) - 0.5f, share.y * float(texture.height) - 0.5f};
        };
        const Corner* own = drawing.corners.data() + batch.firstCorner;
        size_t end = drawing.EndOf(batch, &Drawing::Batch::firstIndex, drawing.indexes.size());
        for (size_t i = batch.firstIndex; i + 2 < end;) {
            const int* indexes = &drawing.indexes[i];
            auto &a = own[indexes[0]], &b = own[indexes[1]], &c = own[indexes[2]];
            bool isBox = i + 5 < end && IsBox(own, indexes);
            // Moves on before anything below can skip the shape, or the loop would stay on it for
            // good.
            i += isBox ? 6 : 3;
            Vec2 ab = b.place - a.place, ac = c.place - a.place;
            if (!std::isnormal(ab.x * ac.y - ab.y * ac.x)) continue;
            Matrix toShares = Matrix{ab, ac, {}}.Inverse();
            auto [left, right] = std::minmax({a.place.x, b.place.x, c.place.x});
            auto [top, bottom] = std::minmax({a.place.y, b.place.y, c.place.y});
            Shape shape{PixelFrom(top, clip.y, clip.Bottom()),
                        PixelFrom(bottom, clip.y, clip.Bottom()),
                        PixelFrom(left, clip.x, clip.Right()),
                        PixelFrom(right, clip.x, clip.Right()),
                        isBox,
                        batch.isAdditive,
                        a.place,
                        {a.place, b.place, c.place},
                        &texture,
                        {texel(a.source), texel(b.source), texel(c.source), toShares},
                        {Widen(a.color), Widen(b.color), Widen(c.color), toShares}};
            // Only the corners are sorted. Origin and slopes were taken from a, b and c in their
            // first order and must stay together.
            std::ranges::sort(shape.corners, {}, &Vec2::y);
            if (shape.IsEmpty()) continue;
            bool isLarge = float(shape.right - shape.left) * float(shape.bottom - shape.top) > large;
            // The colours of b and d equal those of a and c in a box, so two alphas suffice. The
            // walk over the texels costs most and comes last.
            if (isLarge && isBox && !batch.isAdditive && a.color.a == 255 && c.color.a == 255 &&
                IsOpaque(texture, texel(a.source), texel(c.source)))
                CutOut(shapes, shape);
            // Added after the cutting, or the box would cut itself away.
            shapes.push_back(shape);
        }
    }
    return shapes;
}
