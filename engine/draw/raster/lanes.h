#pragma once
#include <cstring>

#include "engine/draw/texture.h"

// All of this is inlined, so that it is compiled for the processor that its caller is compiled for.
#pragma clang attribute push([[gnu::always_inline]], apply_to = function)

using Floats = float __attribute__((vector_size(32)));
using Ints = uint32_t __attribute__((vector_size(32)));
using Signed = int32_t __attribute__((vector_size(32)));

// Ready to be cut to the nearest whole number from 0 to most.
template <class T> T Clamped(T value, float most) {
    value = value > 0 ? value : 0;
    return (value < most ? value : most) + 0.5f;
}
inline Ints Rounded(Floats value, float most) { return Ints(__builtin_convertvector(Clamped(value, most), Signed)); }

// Along one side of a texture: a texel that is not the last, and 256ths of the way to the next.
struct Place {
    uint32_t texel, share;
    static Place Of(float at, int texels) {
        auto fine = uint32_t(Clamped(at * 256, float(texels - 1) * 256));
        uint32_t texel = std::min(fine >> 8, uint32_t(texels - 2));
        return {texel, fine - (texel << 8)};
    }
};
struct Places {
    Ints texel, share;
    static Places Of(Floats at, int texels) {
        Ints fine = Rounded(at * 256, float(texels - 1) * 256);
        Ints texel = __builtin_elementwise_min(fine >> 8, Ints{} + uint32_t(texels - 2));
        return {texel, fine - (texel << 8)};
    }
};

// Eight pixels that are worked on at once. Each channel has 16 bits, which leaves room to multiply.
struct Lanes {
    using Pairs = uint16_t __attribute__((vector_size(32)));
    static constexpr int count = 8;
    Pairs redBlue, greenAlpha;

    static Floats From(int first) { return float(first) + Floats{0, 1, 2, 3, 4, 5, 6, 7}; }
    static Lanes Of(Ints pixels) { return {Pairs(pixels) & 255, Pairs(pixels) >> 8}; }
    static Lanes Of(Floats r, Floats g, Floats b, Floats a) {
        return {Pairs(Rounded(r, 255) | Rounded(b, 255) << 16), Pairs(Rounded(g, 255) | Rounded(a, 255) << 16)};
    }

    static Lanes Mix(Lanes from, Lanes to, Ints share) {
        Pairs far = Both(share), near = 256 - far;
        return {(from.redBlue * near + to.redBlue * far + 128) >> 8,
                (from.greenAlpha * near + to.greenAlpha * far + 128) >> 8};
    }
    // A texel and its right neighbour come in one read.
    static Lanes Between(const Pixel* row, Places at) {
        using Twos = uint64_t __attribute__((vector_size(32)));
        auto two = [&](int lane) {
            uint64_t both;
            std::memcpy(&both, row + at.texel[lane], sizeof both);
            return both;
        };
        Ints one = Ints(Twos{two(0), two(1), two(4), two(5)}), other = Ints(Twos{two(2), two(3), two(6), two(7)});
        return Mix(Of(__builtin_shufflevector(one, other, 0, 2, 8, 10, 4, 6, 12, 14)),
                   Of(__builtin_shufflevector(one, other, 1, 3, 9, 11, 5, 7, 13, 15)), at.share);
    }
    static Lanes Sample(const Texels& texture, Floats x, Floats y) {
        Places across = Places::Of(x, texture.width), down = Places::Of(y, texture.height);
        across.texel += down.texel * uint32_t(texture.width);
        const Pixel* texels = texture.pixels;
        return Mix(Between(texels, across), Between(texels + texture.width, across), down.share);
    }

    bool IsClear() const { return __builtin_reduce_or(Ints(greenAlpha) >> 16) == 0; }
    Lanes operator*(Lanes tint) const { return {By255(redBlue * tint.redBlue), By255(greenAlpha * tint.greenAlpha)}; }

    // Changes no more than the first `most` pixels, but reads and writes all eight.
    void PaintOn(Pixel* to, int most, bool isAdditive) const {
        Ints pixels;
        std::memcpy(&pixels, to, sizeof pixels);
        Lanes below = Of(pixels);
        Pairs alpha = Both(Ints(greenAlpha) >> 16) & Pairs(Signed{0, 1, 2, 3, 4, 5, 6, 7} < most);
        auto blend = [&](Pairs own, Pairs other) {
            return isAdditive ? __builtin_elementwise_min(other + By255(own * alpha), Pairs{} + 255)
                              : By255(own * alpha + other * (255 - alpha));
        };
        pixels = Ints(blend(redBlue, below.redBlue) | blend(greenAlpha, below.greenAlpha) << 8) | 0xFF000000;
        std::memcpy(to, &pixels, sizeof pixels);
    }

private:
    static Pairs Both(Ints value) { return Pairs(value | value << 16); }
    static Pairs By255(Pairs value) { return (value + 128 + ((value + 128) >> 8)) >> 8; }
};

#pragma clang attribute pop
