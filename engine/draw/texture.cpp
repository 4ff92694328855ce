#include "engine/draw/texture.h"

#include <SDL_image.h>

#include <filesystem>

#include "engine/base/log.h"
#include "engine/base/text.h"

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Bitmap Bitmap::Load(const string& file) {
    Surface read(IMG_Load(file.c_str()), SDL_FreeSurface);
    if (read && read->format->format != SDL_PIXELFORMAT_RGBA32)
        read.reset(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!read) throw std::runtime_error(Text("{0} cannot be read: {1}", file, SDL_GetError()));
    Bitmap bitmap;
    bitmap.width = read->w;
    bitmap.height = read->h;
    auto* pixels = static_cast<const Pixel*>(read->pixels);
    bitmap.pixels.assign(pixels, pixels + size_t(read->w) * read->h);
    return bitmap;
}

void Bitmap::Save(const string& file) const {
    std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
    Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<Pixel*>(pixels.data()), width, height, 32, width * 4,
                                                       SDL_PIXELFORMAT_RGBA32),
                    SDL_FreeSurface);
    if (!surface || IMG_SavePNG(surface.get(), file.c_str()) != 0)
        throw std::runtime_error(Text("{0} cannot be written: {1}", file, SDL_GetError()));
}

Bitmap& Texture::Pixels() {
    if (!_bitmap.pixels.empty()) return _bitmap;
    try {
        _bitmap = Bitmap::Load(_file);
    } catch (const std::exception& error) {
        LogOnce(error.what());
        _bitmap = Bitmap(1, 1, {200, 60, 200, 120});
    }
    if (_isGrey)
        for (Pixel& pixel : _bitmap.pixels)
            pixel.r = pixel.g = pixel.b = uint8_t((pixel.r * 77 + pixel.g * 150 + pixel.b * 29) >> 8);
    return _bitmap;
}

Texture& Texture::Grey() {
    if (_file.empty()) return *this;  // letters are white
    if (!_grey) _grey = std::make_unique<Texture>(_file, true);
    return *_grey;
}

void Texture::DropPixels() {
    if (!_file.empty()) _bitmap.pixels = vector<Pixel>();
}
