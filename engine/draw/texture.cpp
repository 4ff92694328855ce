#include "engine/draw/texture.h"

#include <SDL_image.h>
#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/data/files.h"

namespace {
// A page's file is this and its pixels, as content/art/pipeline/pages.py writes it.
struct PageHead {
    // Written and read byte for byte, 12 bytes in all, so a page of 2 by 2 takes 28. A change here
    // makes existing files unreadable.
    char signature[4] = {'R', 'G', 'B', 'A'};
    int32_t width = 0, height = 0;
};

// Which texels a pixel covers along one axis, and how much of each.
struct Cover {
    int first = 0;
    vector<float> shares;
};

// With one more at each end, which repeats the edge.
vector<Cover> CoversOf(float start, float length, int pixels, int texels) {
    vector<Cover> covers(pixels + 2);
    // With 6 texels for 4 pixels a step is 1.5. Starting at 10, the second pixel covers 11.5 to
    // 13: a third of it comes from texel 11 and two thirds from 12.
    float step = length / float(pixels);
    for (int i = 0; i < pixels + 2; ++i) {
        float from = std::clamp(start + float(std::clamp(i - 1, 0, pixels - 1)) * step, 0.f, float(texels - 1));
        float to = std::min(from + step, float(texels));
        covers[i].first = int(from);
        for (float at = std::floor(from); at < to; ++at)
            covers[i].shares.push_back((std::min(at + 1, to) - std::max(at, from)) / (to - from));
    }
    return covers;
}

// What is see-through gives none of its colour.
Pixel AverageOf(const Texels& page, const Cover& across, const Cover& down) {
    using Rgba = float __attribute__((vector_size(16)));
    Rgba sum{};
    for (int y = down.first; float height : down.shares) {
        const Pixel* texel = &page.At(across.first, y++);
        for (float width : across.shares) {
            // Colours are weighed by alpha, and the fourth lane adds up the weights. The 0.001
            // keeps a colour where all is see-through. Half opaque red and half clear blue give
            // red at alpha 128, not purple.
            sum += Rgba{float(texel->r), float(texel->g), float(texel->b), 1} * (width * height * (texel->a + 0.001f));
            ++texel;
        }
    }
    if (sum[3] == 0) return {};
    Rgba color = sum / sum[3] + 0.5f;
    return {uint8_t(color[0]), uint8_t(color[1]), uint8_t(color[2]), uint8_t(sum[3] + 0.5f)};
}
}

void Bitmap::Save(const string& file) const {
    // The ending chooses the format: .rgba is what Map reads, .jpg is compressed with loss, and
    // anything else becomes PNG.
    if (file.ends_with(".rgba")) {
        PageHead head{.width = width, .height = height};
        string bytes(reinterpret_cast<const char*>(&head), sizeof head);
        return Files::Write(file, bytes.append(reinterpret_cast<const char*>(pixels.data()), pixels.size() * 4));
    }
    // Made absolute first, as a bare file name has no parent folder to create.
    std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
    // The surface borrows the bitmap's pixels without copying them, so it must not outlive this
    // call.
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<Pixel*>(pixels.data()), width, height, 32, width * 4,
                                           SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    auto save = [&] {
        return file.ends_with(".jpg") ? IMG_SaveJPG(surface.get(), file.c_str(), 85)
                                      : IMG_SavePNG(surface.get(), file.c_str());
    };
    if (!surface || save() != 0) throw std::runtime_error(Text("{0} cannot be written: {1}", file, SDL_GetError()));
}

Texture::~Texture() {
    if (_mapping) munmap(_mapping, _mappedBytes);
}

void Texture::Map() {
    int file = open(_file.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) throw std::system_error(errno, std::generic_category(), _file + " cannot be read");
    PageHead head{{}};
    // Two texels each way are the least, because the lanes read a texel with its neighbour and
    // count up to the last but one.
    bool isPage = read(file, &head, sizeof head) == sizeof head && string_view(head.signature, 4) == "RGBA" &&
                  std::min(head.width, head.height) >= 2;
    size_t bytes = sizeof head + sizeof(Pixel) * size_t(head.width) * size_t(head.height);
    // The length must fit exactly: touching mapped memory beyond the end of a file raises a
    // signal, which no catch would see.
    bool isWhole = isPage && size_t(lseek(file, 0, SEEK_END)) == bytes;
    void* mapping = isWhole ? mmap(nullptr, bytes, PROT_READ, MAP_PRIVATE, file, 0) : MAP_FAILED;
    // The mapping stays valid without the open file.
    close(file);
    if (mapping == MAP_FAILED) throw std::runtime_error(_file + " cannot be read: it is no whole atlas page");
    // Set only after all checks, so a failure leaves nothing for the destructor to unmap.
    _mapping = mapping;
    _mappedBytes = bytes;
    _texels = {head.width, head.height, reinterpret_cast<const Pixel*>(static_cast<char*>(mapping) + sizeof head)};
}

void Texture::Derive() {
    auto [from, part, size, isGrey] = _recipe;
    const Texels& page = from->Read();
    // Covers have one more at each end, so a size of 64 by 32 gives a bitmap of 66 by 34, and
    // filtering at the rim finds the edge's own colour.
    auto columns = CoversOf(part.x, part.width, int(size.x), page.width);
    auto rows = CoversOf(part.y, part.height, int(size.y), page.height);
    _bitmap = Bitmap(int(columns.size()), int(rows.size()), {});
    Pixel* pixel = _bitmap.pixels.data();
    for (const Cover& down : rows)
        for (const Cover& across : columns) {
            *pixel = AverageOf(page, across, down);
            // The weights add up to 256, so white stays 255 after the shift.
            if (isGrey) pixel->r = pixel->g = pixel->b = uint8_t((pixel->r * 77 + pixel->g * 150 + pixel->b * 29) >> 8);
            ++pixel;
        }
}

const Texels& Texture::Read() {
    if (_texels.pixels) return _texels;
    try {
        if (_recipe.page) Derive();
        else if (!_file.empty()) Map();
    } catch (const std::exception& error) {
        ReportMissing(error.what());
        _bitmap = Bitmap(2, 2, {200, 60, 200, 120});
    }
    if (!_mapping) _texels = {_bitmap.width, _bitmap.height, _bitmap.pixels.data()};
    return _texels;
}

Texture* Texture::GreyOf(Rect part) {
    if ((_file.empty() && !_recipe.page) || std::min(part.width, part.height) < 1) return nullptr;
    // The same part gets the same copy again. Pointers handed out survive a growing list, since
    // each copy is allocated by itself.
    for (auto& grey : _greys)
        if (grey->_recipe.part == part) return grey.get();
    return _greys.emplace_back(std::make_unique<Texture>(*this, part, Vec2{part.width, part.height}, true)).get();
}

void Texture::DropPixels() {
    // The address stays valid: the system may drop the memory and reads it from the file again at
    // the next touch.
    if (_mapping) madvise(_mapping, _mappedBytes, MADV_DONTNEED);
    // Pixels that came from no recipe could not be made again, so they are kept.
    if (!_recipe.page) return;
    _bitmap = {};
    // Tells Read to derive anew. Pixel pointers taken earlier are dead from here on.
    _texels.pixels = nullptr;
}
