#pragma once
#include <memory>

#include "engine/base/geometry.h"
#include "engine/base/words.h"

struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;  // straight alpha
    bool operator==(const Pixel&) const = default;
};

// A view of pixels that lie elsewhere.
struct Texels {
    int width = 0, height = 0;
    const Pixel* pixels = nullptr;

    const Pixel& At(int x, int y) const { return pixels[size_t(y) * width + x]; }
};

struct Bitmap {
    int width = 0, height = 0;
    vector<Pixel> pixels;

    Bitmap() = default;
    Bitmap(int width, int height, Pixel all) : width(width), height(height), pixels(size_t(width) * height, all) {}
    void Save(const string& file) const;  // .png, .jpg, or .rgba for an atlas page; throws
    Pixel& At(int x, int y) { return pixels[size_t(y) * width + x]; }
    const Pixel& At(int x, int y) const { return pixels[size_t(y) * width + x]; }
};

// A page of pictures or letters, or one picture that is made from such a page.
class Texture {
public:
    explicit Texture(string file) : _file(std::move(file)) {}  // mapped into memory at its first use: nothing to decode
    explicit Texture(Bitmap bitmap) : _bitmap(std::move(bitmap)) {}
    // That part of the page, shrunk to the size or turned grey when it is first shown. It lies at (1, 1).
    Texture(Texture& page, Rect part, Vec2 size, bool isGrey) : _recipe{&page, part, size, isGrey} {}
    Texture(const Texture&) = delete;
    ~Texture();

    const Texels& Read();
    Bitmap& Pixels() { return _bitmap; }  // of one that was made from a bitmap, to draw into
    Vec2 PerPixel() {
        if (!_texels.width) Read();
        return {1 / float(_texels.width), 1 / float(_texels.height)};
    }
    Texture* GreyOf(Rect part);  // none for letters, which are white
    void DropPixels();           // gives back the memory of what can be read or made again

    Rect changed;  // since it was last shown

private:
    struct Recipe {
        Texture* page = nullptr;
        Rect part;
        Vec2 size;
        bool isGrey = false;
    };
    void Map();  // throws
    void Derive();

    string _file;
    void* _mapping = nullptr;
    size_t _mappedBytes = 0;
    Recipe _recipe;
    Bitmap _bitmap;
    Texels _texels;
    vector<std::unique_ptr<Texture>> _greys;
};
