// Pictures without a display. SDL's own software renderer does not filter triangles and knows only whole pixels,
// so it shows jagged figures that no player would see.
#include "engine/draw/drawing.h"

namespace {
using Floats = float __attribute__((ext_vector_type(4)));
using Bytes = uint8_t __attribute__((ext_vector_type(4)));

Floats Widen(Pixel pixel) { return __builtin_convertvector(__builtin_bit_cast(Bytes, pixel), Floats); }

// Places count from the texture's edge, so a texel's middle lies at a half; taking off 0.5 turns
// whole numbers into middles. In a texture 4 wide, x = 3 becomes 2.5, half of texel 2 and half of
// 3, while x = 4 is clamped to 3 and reads the last texel alone. Edges therefore repeat instead of
// being read past.
Floats Sample(const Bitmap& from, float x, float y) {
    x = std::clamp(x - 0.5f, 0.f, float(from.width - 1));
    y = std::clamp(y - 0.5f, 0.f, float(from.height - 1));
    int left = int(x), top = int(y), right = std::min(left + 1, from.width - 1);
    int bottom = std::min(top + 1, from.height - 1);
    return Lerp(Lerp(Widen(from.At(left, top)), Widen(from.At(right, top)), x - float(left)),
                Lerp(Widen(from.At(left, bottom)), Widen(from.At(right, bottom)), x - float(left)), y - float(top));
}

// The first pixel whose middle lies at or beyond a place. Neighbours agree on it, so each pixel is painted once.
int PixelFrom(double place, float low, float high) {
    return int(std::ceil(std::clamp<double>(place, low, high) - 0.5));
}
double CrossingOf(Vec2 from, Vec2 to, double y) { return from.x + (y - from.y) * (to.x - from.x) / (to.y - from.y); }

void Paint(Bitmap& to, const Bitmap& texture, const Drawing::Batch& batch, Drawing::Corner a, Drawing::Corner b,
           Drawing::Corner c) {
    // Three swaps sort the corners by height, so that the side from a to c spans all the rows and
    // b is where the other side bends.
    if (b.place.y < a.place.y) std::swap(a, b);
    if (c.place.y < b.place.y) std::swap(b, c);
    if (b.place.y < a.place.y) std::swap(a, b);
    Vec2 ab = b.place - a.place, ac = c.place - a.place;
    // This is twice the area. Zero, infinite or undefined values end here, before the inverse has
    // to divide by them.
    if (!std::isnormal(ab.x * ac.y - ab.y * ac.x)) return;

    // Gives how far a pixel has gone from a towards b and towards c; the rest belongs to a.
    Matrix toShares = Matrix{ab, ac, {}}.Inverse();
    Matrix toSource = Matrix::Of({}, 0, {float(texture.width), float(texture.height)}) *
                      Matrix{b.source - a.source, c.source - a.source, a.source};
    // Colours become 0 to 1 and those of b and c differences from a, so a pixel needs just two
    // products and a sum.
    Floats color = Widen(a.color) / 255, colorB = Widen(b.color) / 255 - color, colorC = Widen(c.color) / 255 - color;
    Rect clip = batch.clip.Within({0, 0, float(to.width), float(to.height)});
    if (clip.width <= 0 || clip.height <= 0) return;

    int endY = PixelFrom(c.place.y, clip.y, clip.Bottom());
    for (int y = PixelFrom(a.place.y, clip.y, clip.Bottom()); y < endY; ++y) {
        double middle = y + 0.5, one = CrossingOf(a.place, c.place, middle);
        // The rows kept have their middles from a up to, but not at, c, so the side chosen here
        // has a height and CrossingOf does not divide by zero.
        double other = middle < b.place.y ? CrossingOf(a.place, b.place, middle) : CrossingOf(b.place, c.place, middle);
        int endX = PixelFrom(std::max(one, other), clip.x, clip.Right());
        for (int x = PixelFrom(std::min(one, other), clip.x, clip.Right()); x < endX; ++x) {
            Vec2 shares = toShares * (Vec2{float(x) + 0.5f, float(middle)} - a.place), source = toSource * shares;
            Floats paint = Sample(texture, source.x, source.y) * (color + colorB * shares.x + colorC * shares.y);
            float alpha = paint.a / 255;
            if (alpha <= 0) continue;
            // Half is added because the later conversion cuts. A paint of 200 at half alpha over
            // 100 gives 100 + 50 = 150, or 100 + 100 = 200 if additive.
            Floats mixed = paint * alpha + Widen(to.At(x, y)) * (batch.isAdditive ? 1 : 1 - alpha) + 0.5f;
            mixed.a = 255;
            mixed = __builtin_elementwise_max(__builtin_elementwise_min(mixed, Floats(255)), Floats(0));
            to.At(x, y) = __builtin_bit_cast(Pixel, __builtin_convertvector(mixed, Bytes));
        }
    }
}
}

Bitmap Drawing::Rasterize() const {
    Bitmap picture(int(size.x), int(size.y), {0, 0, 0, 255});
    for (const Batch& batch : batches) {
        const Bitmap& texture = batch.texture->Pixels();
        const Corner* own = corners.data() + batch.firstCorner;
        // Indexes count from the batch's own first corner. One or two left over at its end make no
        // triangle and are passed over.
        for (size_t i = batch.firstIndex, end = EndOf(batch, &Batch::firstIndex, indexes.size()); i + 2 < end; i += 3)
            Paint(picture, texture, batch, own[indexes[i]], own[indexes[i + 1]], own[indexes[i + 2]]);
    }
    return picture;
}
