#pragma once
#include <memory>

#include "engine/base/geometry.h"
#include "engine/base/words.h"

struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;  // straight alpha
    bool operator==(const Pixel&) const = default;
};

struct Bitmap {
    int width = 0, height = 0;
    vector<Pixel> pixels;

    Bitmap() = default;
    Bitmap(int width, int height, Pixel all) : width(width), height(height), pixels(size_t(width) * height, all) {}
    static Bitmap Load(const string& file);  // both throw
    void Save(const string& file) const;
    Pixel& At(int x, int y) { return pixels[size_t(y) * width + x]; }
    const Pixel& At(int x, int y) const { return pixels[size_t(y) * width + x]; }
};

// A page of pictures or letters.
class Texture {
public:
    explicit Texture(string file, int shrink = 1) : _file(std::move(file)), _shrink(shrink) {}
    explicit Texture(Bitmap bitmap) : _bitmap(std::move(bitmap)) {}

    Bitmap& Pixels();                                  // a file is read at its first use
    static void ReadTogether(vector<Texture*> pages);  // those that lack their pixels, on several cores
    Vec2 PerPixel() {
        if (!_bitmap.width) ReadSize();
        return {1 / float(_bitmap.width), 1 / float(_bitmap.height)};
    }
    // A shrunk page holds only the pictures that it is told of, each with a margin of its own. Returns where that one
    // comes to lie; nowhere when too little would be left of it.
    std::optional<Rect> Take(Rect source);
    Texture& Grey();
    void DropPixels();  // of a file, once the graphics card has them

    Rect changed;  // since the graphics card got it

private:
    void ReadSize();
    Bitmap Read() const;  // throws
    int Shrunk(int side) const { return _shrink > 1 ? side / _shrink + 1 : side; }

    string _file;
    int _shrink = 1;
    vector<std::pair<Rect, Rect>> _taken;  // from, to
    bool _isGrey = false;
    Bitmap _bitmap;
    std::unique_ptr<Texture> _grey;
};
