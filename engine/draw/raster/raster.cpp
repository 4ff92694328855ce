// Pixels without a graphics card. SDL's software renderer does not filter triangles, knows only whole pixels, and
// takes a fifth of a second for a battlefield.
#include <atomic>
#include <span>
#include <thread>

#include "engine/draw/raster/lanes.h"
#include "engine/draw/raster/shapes.h"

namespace {
constexpr int stripeHeight = 32;  // stays in the processor's cache while all its layers are painted

double CrossingOf(Vec2 from, Vec2 to, double y) { return from.x + (y - from.y) * (to.x - from.x) / (to.y - from.y); }

// Rounds and clamps each channel, then packs the four bytes in the order of a Pixel, so that one
// number can fill all lanes.
[[gnu::always_inline]] inline uint32_t Narrow(Rgba color) {
    using Whole = int __attribute__((vector_size(16)));
    using Bytes = uint8_t __attribute__((vector_size(4)));
    return __builtin_bit_cast(uint32_t,
                              __builtin_convertvector(__builtin_convertvector(Clamped(color, 255), Whole), Bytes));
}

// Column by column: where to look in a row of texels is worked out once, and such a row serves several of pixels.
[[gnu::always_inline]] inline void PaintBox(Bitmap& stripe, int top, const Shape shape) {
    struct Row {
        Place down;
        uint32_t tint;
    } rows[stripeHeight];
    const Texels& texture = *shape.texture;
    const Pixel* texels = texture.pixels;
    // The part of the box that lies in this stripe. A box from row 20 to 70 gives the stripe at 32
    // all its 32 rows, and the one at 64 only 6.
    int first = std::max(shape.top, top), count = std::min(shape.bottom, top + stripeHeight) - first;
    bool isTinted = false;
    for (int i = 0; i < count; ++i) {
        // The left column is enough: IsBox lets through only boxes whose source row and colour
        // stay the same from left to right.
        Vec2 way = shape.WayTo(shape.left, first + i);
        rows[i] = {Place::Of(shape.source.At(way).y, texture.height), Narrow(shape.color.At(way))};
        // A tint of full white changes nothing, so its multiplication is left out if all rows have
        // it.
        isTinted |= rows[i].tint != 0xFFFFFFFF;
    }
    float from = shape.source.At(shape.WayTo(shape.left, first)).x;
    size_t pitch = stripe.width, texturePitch = texture.width;
    // The last eight may reach past the right side, and PaintOn is told how many count. From 10 to
    // 21 they start at 10 and 18, and the second changes three pixels.
    for (int x = shape.left; x < shape.right; x += Lanes::count) {
        Places across = Places::Of(from + Lanes::From(x - shape.left) * shape.source.across.x, texture.width);
        Pixel* to = &stripe.At(x, first - top);
        // With -1, texel row 0 would look like the successor of a held row and take the empty
        // lower lanes; -2 matches neither test below.
        int64_t held = -2;
        Lanes upper{}, lower{};
        for (auto [down, tint] : std::span(rows, count)) {
            if (down.texel != held) {
                const Pixel* row = texels + down.texel * texturePitch;
                // One row further down, the old lower row is the new upper one, so only one row is
                // read anew.
                upper = down.texel == held + 1 ? lower : Lanes::Between(row, across);
                lower = Lanes::Between(row + texturePitch, across);
                held = down.texel;
            }
            Lanes paint = Lanes::Mix(upper, lower, Ints{} + down.share);
            if (!paint.IsClear())
                (isTinted ? paint * Lanes::Of(Ints{} + tint) : paint).PaintOn(to, shape.right - x, shape.isAdditive);
            to += pitch;
        }
    }
}

[[gnu::always_inline]] inline void PaintTriangle(Bitmap& stripe, int top, const Shape shape) {
    auto [a, b, c] = shape.corners;
    Vec2 step = shape.source.across;
    Rgba shade = shape.color.across;
    // With one colour all over, the tint made at the start of a row serves the whole row.
    bool isShaded = shade[0] != 0 || shade[1] != 0 || shade[2] != 0 || shade[3] != 0;
    for (int y = std::max(shape.top, top); y < std::min(shape.bottom, top + stripeHeight); ++y) {
        double middle = y + 0.5, one = CrossingOf(a, c, middle);
        double other = middle < b.y ? CrossingOf(a, b, middle) : CrossingOf(b, c, middle);
        int left = PixelFrom(std::min(one, other), shape.left, shape.right);
        int right = PixelFrom(std::max(one, other), shape.left, shape.right);
        // Source and colour are worked out exactly at the row's first pixel, and the lanes add
        // whole steps to them, so errors do not pile up along the row.
        Vec2 from = shape.source.At(shape.WayTo(left, y));
        Rgba color = shape.color.At(shape.WayTo(left, y));
        Lanes tint = Lanes::Of(Ints{} + Narrow(color));
        for (int x = left; x < right; x += Lanes::count) {
            Floats way = Lanes::From(x - left);
            Lanes paint = Lanes::Sample(*shape.texture, from.x + way * step.x, from.y + way * step.y);
            if (paint.IsClear()) continue;
            if (isShaded)
                tint = Lanes::Of(color[0] + way * shade[0], color[1] + way * shade[1], color[2] + way * shade[2],
                                 color[3] + way * shade[3]);
            (paint * tint).PaintOn(&stripe.At(x, y - top), right - x, shape.isAdditive);
        }
    }
}

[[gnu::always_inline]] inline void PaintAll(Bitmap& stripe, int top, const vector<const Shape*>& shapes) {
    // A worker uses its stripe again, so what the previous one left must go first.
    std::ranges::fill(stripe.pixels, Pixel{0, 0, 0, 255});
    for (const Shape* shape : shapes) shape->isBox ? PaintBox(stripe, top, *shape) : PaintTriangle(stripe, top, *shape);
}

void PaintStripe(Bitmap& stripe, int top, const vector<const Shape*>& shapes) {
#ifdef __x86_64__
    // The lambda is compiled for AVX2 and all the painting is inlined into it, so the same code
    // exists twice and the processor picks at run time. A painting function that was not inlined
    // would lose that.
    if (__builtin_cpu_supports("avx2"))
        return [&]() __attribute__((target("avx2"))) { PaintAll(stripe, top, shapes); }();
#endif
    PaintAll(stripe, top, shapes);
}
}

// Shapes are sorted into stripes, which up to four threads paint and hand on row by row. So `take`
// is called from several threads at once and in no fixed order of stripes, but once for each y.
// Its row is good only during the call, as the stripe is painted over afterwards.
void Drawing::Rasterize(const std::function<void(int y, const Pixel* row)>& take) const {
    int width = int(size.x), height = int(size.y);
    vector<Shape> shapes = ShapesOf(*this);
    // Rounded up, so that a height of 100 gets four stripes, the last with 4 rows in use.
    vector<vector<const Shape*>> stripes((height + stripeHeight - 1) / stripeHeight);
    for (const Shape& shape : shapes)
        for (int i = shape.top / stripeHeight; i * stripeHeight < shape.bottom; ++i) stripes[i].push_back(&shape);

    std::atomic<int> next = 0;
    auto paint = [&] {
        Bitmap stripe(width + Lanes::count, stripeHeight, {});  // the last lanes of a row may hang over
        // The atomic counter gives each stripe to one worker, and a quick worker simply takes more
        // of them.
        for (int i; (i = next++) < int(stripes.size());) {
            int top = i * stripeHeight;
            PaintStripe(stripe, top, stripes[i]);
            for (int y = top; y < std::min(top + stripeHeight, height); ++y) take(y, &stripe.At(0, y - top));
        }
    };
    // The number of processors may be reported as 0, which counts as one here.
    static const unsigned hands = std::clamp(std::thread::hardware_concurrency(), 1u, 4u);
    // Declared after all that the threads use, so it is destroyed first: its destructor waits for
    // them while shapes, stripes and counter still exist.
    vector<std::jthread> others;
    while (others.size() + 1 < hands) others.emplace_back(paint);
    paint();
}

Bitmap Drawing::Rasterize() const {
    Bitmap picture(int(size.x), int(size.y), {});
    // Each call writes a row of its own, so the threads need no lock. Only the picture's width is
    // copied, without the spare lanes.
    Rasterize([&](int y, const Pixel* row) { std::copy_n(row, picture.width, &picture.At(0, y)); });
    return picture;
}
