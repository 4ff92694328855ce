#include "engine/draw/display.h"

#include <SDL.h>

#include <bit>

#include "engine/base/log.h"

static_assert(sizeof(Drawing::Corner) == sizeof(SDL_Vertex));

static SDL_Rect Whole(Rect rect) {
    int left = int(std::lround(rect.x)), top = int(std::lround(rect.y));
    return {left, top, int(std::lround(rect.Right())) - left, int(std::lround(rect.Bottom())) - top};
}

static bool IsSoftware(SDL_Renderer* renderer) {
    SDL_RendererInfo info;
    return SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_SOFTWARE;
}

Display::Display(SDL_Renderer* renderer) : Display(renderer, IsSoftware(renderer) ? Way::Pixels : Way::Triangles) {}
Display::~Display() { SDL_DestroyRenderer(_renderer); }

Vec2 Display::Size() const {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(_renderer, &width, &height);
    return {float(std::max(width, 1)), float(std::max(height, 1))};
}

void Display::ForgetTextures(int64_t unusedForFrames) {
    if (unusedForFrames == 0) Invalidate();
    std::erase_if(_textures, [&](auto& entry) {
        bool isIdle = _frame - entry.second.lastUse >= unusedForFrames;
        if (!isIdle) return false;
        if (entry.second.texture) SDL_DestroyTexture(entry.second.texture);
        entry.first->DropPixels();
        return true;
    });
}

SDL_Texture* Display::Upload(Texture& texture) {
    SDL_Texture*& uploaded = _textures[&texture].texture;
    if (uploaded && texture.changed.width == 0) return uploaded;
    const Texels& bitmap = texture.Read();
    SDL_Rect part = Whole(std::exchange(texture.changed, {}));
    if (!uploaded) {
        part = {0, 0, bitmap.width, bitmap.height};
        uploaded = SDL_CreateTexture(_renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, part.w, part.h);
        SDL_SetTextureScaleMode(uploaded, SDL_ScaleModeLinear);
    }
    SDL_UpdateTexture(uploaded, &part, &bitmap.At(part.x, part.y), bitmap.width * int(sizeof(Pixel)));
    texture.DropPixels();
    return uploaded;
}

void Display::SendTriangles(const Drawing& drawing) {
    using Batch = Drawing::Batch;
    SDL_RenderSetClipRect(_renderer, nullptr);
    SDL_SetRenderDrawColor(_renderer, 0, 0, 0, 255);
    SDL_RenderClear(_renderer);
    for (const Batch& batch : drawing.batches) {
        SDL_Rect clip = Whole(batch.clip);
        size_t corners = drawing.EndOf(batch, &Batch::firstCorner, drawing.corners.size()) - batch.firstCorner;
        size_t indexes = drawing.EndOf(batch, &Batch::firstIndex, drawing.indexes.size()) - batch.firstIndex;
        SDL_Texture* texture = Upload(*batch.texture);
        if (SDL_RectEmpty(&clip) || indexes == 0) continue;
        SDL_SetTextureBlendMode(texture, batch.isAdditive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND);
        SDL_RenderSetClipRect(_renderer, &clip);
        auto* vertices = reinterpret_cast<const SDL_Vertex*>(&drawing.corners[batch.firstCorner]);
        if (SDL_RenderGeometry(_renderer, texture, vertices, int(corners), &drawing.indexes[batch.firstIndex],
                               int(indexes)) != 0)
            LogOnce(SDL_GetError());
    }
}

void Display::SendPixels(const Drawing& drawing) {
    constexpr auto format = SDL_PIXELFORMAT_XRGB8888;  // that of screens
    int width = int(drawing.size.x), pitch = 0;
    if (std::exchange(_pictureSize, drawing.size) != drawing.size) {
        if (_picture) SDL_DestroyTexture(_picture);
        _picture = SDL_CreateTexture(_renderer, format, SDL_TEXTUREACCESS_STREAMING, width, int(drawing.size.y));
    }
    void* pixels = nullptr;
    if (SDL_LockTexture(_picture, nullptr, &pixels, &pitch) != 0) return LogOnce(SDL_GetError());
    drawing.Rasterize([&](int y, const Pixel* row) {
        auto* to = static_cast<uint32_t*>(pixels) + y * pitch / 4;
        std::transform(row, row + width, to,
                       [](Pixel pixel) { return std::rotr(__builtin_bswap32(std::bit_cast<uint32_t>(pixel)), 8); });
    });
    SDL_UnlockTexture(_picture);
    SDL_RenderCopy(_renderer, _picture, nullptr, nullptr);
    for (const Drawing::Batch& batch : drawing.batches) batch.texture->changed = {};
}

void Display::Show(const Drawing& drawing) {
    if (drawing != _shown || Any(drawing.batches, [](auto& batch) { return batch.texture->changed.width > 0; })) {
        if (_way == Way::Pixels) SendPixels(drawing);
        else SendTriangles(drawing);
        SDL_RenderPresent(_renderer);
        _shown = drawing;
    }
    for (const Drawing::Batch& batch : drawing.batches) _textures[batch.texture].lastUse = _frame;
    ++_frame;
}
