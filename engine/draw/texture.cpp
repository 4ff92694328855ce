#include "engine/draw/texture.h"

#include <SDL_image.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <thread>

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

std::optional<Rect> Texture::Take(Rect source) {
    float by = float(_shrink), left = std::ceil(source.x / by), top = std::ceil(source.y / by);
    Rect to = Rect{left, top, std::floor(source.Right() / by) - left, std::floor(source.Bottom() / by) - top}.Inset(1);
    constexpr float smallest = 12;
    if (std::min(to.width, to.height) < smallest) return {};
    _taken.emplace_back(source, to);
    return to;
}

// What is see-through gives none of its colour.
static Pixel AverageOf(const Bitmap& bitmap, Rect area) {
    area = area.Within({0, 0, float(bitmap.width), float(bitmap.height)});
    float r = 0, g = 0, b = 0, a = 0;
    for (int y = int(area.y); area.width > 0 && area.height > 0 && float(y) < area.Bottom(); ++y)
        for (int x = int(area.x); float(x) < area.Right(); ++x) {
            Rect covered = area.Within({float(x), float(y), 1, 1});
            Pixel pixel = bitmap.At(std::min(x, bitmap.width - 1), std::min(y, bitmap.height - 1));
            float weight = covered.width * covered.height * (pixel.a + 0.001f);
            r += pixel.r * weight;
            g += pixel.g * weight;
            b += pixel.b * weight;
            a += weight;
        }
    if (a == 0) return {};
    auto byte = [](float value) { return uint8_t(std::min(value + 0.5f, 255.f)); };
    return {byte(r / a), byte(g / a), byte(b / a), byte(a / (area.width * area.height))};
}

static void Shrink(const Bitmap& page, Rect from, Bitmap& shrunk, Rect to) {
    Vec2 step{from.width / to.width, from.height / to.height};
    Rect all = to.Inset(-1).Within({0, 0, float(shrunk.width), float(shrunk.height)});
    for (float y = all.y; y < all.Bottom(); ++y)
        for (float x = all.x; x < all.Right(); ++x) {
            Vec2 at{std::clamp(x - to.x, 0.f, to.width - 1), std::clamp(y - to.y, 0.f, to.height - 1)};
            shrunk.At(int(x), int(y)) =
                AverageOf(page, {from.x + at.x * step.x, from.y + at.y * step.y, step.x, step.y});
        }
}

Bitmap Texture::Read() const {
    Bitmap bitmap = Bitmap::Load(_file);
    if (std::min(bitmap.width, bitmap.height) < 2) throw std::runtime_error(_file + " is less than 2 x 2");
    if (_shrink > 1) {
        Bitmap page = std::exchange(bitmap, {Shrunk(bitmap.width), Shrunk(bitmap.height), {}});
        for (auto [from, to] : _taken) Shrink(page, from, bitmap, to);
    }
    if (_isGrey)
        for (Pixel& pixel : bitmap.pixels)
            pixel.r = pixel.g = pixel.b = uint8_t((pixel.r * 77 + pixel.g * 150 + pixel.b * 29) >> 8);
    return bitmap;
}

// From the head of a PNG file, so that the pixels can wait until all pages of the frame are known.
void Texture::ReadSize() {
    struct {
        char signature[12], chunk[4];
        uint32_t width, height;
    } head{};
    std::ifstream(_file, std::ios::binary).read(reinterpret_cast<char*>(&head), sizeof head);
    if (string_view(head.chunk, 4) != "IHDR") return void(Pixels());
    _bitmap.width = Shrunk(int(SDL_SwapBE32(head.width)));
    _bitmap.height = Shrunk(int(SDL_SwapBE32(head.height)));
}

void Texture::ReadTogether(vector<Texture*> pages) {
    std::erase_if(pages, [](Texture* page) { return !page->_bitmap.pixels.empty(); });
    if (pages.empty()) return;
    std::ranges::sort(pages);
    pages.erase(std::ranges::unique(pages).begin(), pages.end());

    vector<string> faults(pages.size());
    std::atomic<size_t> next = 0;
    auto read = [&] {
        for (size_t i; (i = next++) < pages.size();) {
            try {
                pages[i]->_bitmap = pages[i]->Read();
            } catch (const std::exception& error) {
                faults[i] = error.what();
                pages[i]->_bitmap = Bitmap(2, 2, {200, 60, 200, 120});
            }
        }
    };
    IMG_Init(IMG_INIT_PNG);  // else each thread would
    constexpr size_t mostHands = 4;
    vector<std::jthread> others;
    while (others.size() + 1 < std::min(pages.size(), mostHands)) others.emplace_back(read);
    read();
    others.clear();
    for (const string& fault : faults)
        if (!fault.empty()) LogOnce(fault);
}

Bitmap& Texture::Pixels() {
    if (_bitmap.pixels.empty()) ReadTogether({this});
    return _bitmap;
}

Texture& Texture::Grey() {
    if (_file.empty()) return *this;  // letters are white
    if (_grey) return *_grey;
    _grey = std::make_unique<Texture>(_file, _shrink);
    _grey->_taken = _taken;
    _grey->_isGrey = true;
    return *_grey;
}

void Texture::DropPixels() {
    if (!_file.empty()) _bitmap.pixels = vector<Pixel>();
}
