#include "engine/draw/display.h"

#include <SDL.h>

#include "engine/base/log.h"

static_assert(sizeof(Drawing::Corner) == sizeof(SDL_Vertex));

static SDL_Rect Whole(Rect rect) {
    int left = int(std::lround(rect.x)), top = int(std::lround(rect.y));
    return {left, top, int(std::lround(rect.Right())) - left, int(std::lround(rect.Bottom())) - top};
}

// SDL's software renderer cuts the fraction off every place and length by itself, which leaves seams.
static void Snap(vector<Drawing::Corner>& corners, Vec2 perPixel) {
    auto snap = [](float share, float step) {
        return std::min((std::round(share / step) + share * 0.01f) * step, 1.f);
    };
    for (auto& [place, color, source] : corners) {
        place = {std::round(place.x), std::round(place.y)};
        source = {snap(source.x, perPixel.x), snap(source.y, perPixel.y)};
    }
}

Display::Display(SDL_Renderer* renderer) : _renderer(renderer) {
    SDL_RendererInfo info;
    _isSoftware = SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_SOFTWARE;
}
Display::~Display() { SDL_DestroyRenderer(_renderer); }

Vec2 Display::Size() const {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(_renderer, &width, &height);
    return {float(std::max(width, 1)), float(std::max(height, 1))};
}

void Display::ForgetTextures(int64_t unusedForFrames) {
    std::erase_if(_textures, [&](auto& entry) {
        bool isIdle = _frame - entry.second.lastUse >= unusedForFrames;
        if (isIdle) SDL_DestroyTexture(entry.second.texture);
        return isIdle;
    });
}

SDL_Texture* Display::Upload(Texture& texture) {
    auto& [uploaded, lastUse] = _textures[&texture];
    lastUse = _frame;
    if (uploaded && texture.changed.width == 0) return uploaded;
    const Bitmap& bitmap = texture.Pixels();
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

void Display::Show(const Drawing& drawing) {
    using Batch = Drawing::Batch;
    SDL_RenderSetClipRect(_renderer, nullptr);
    SDL_SetRenderDrawColor(_renderer, 0, 0, 0, 255);
    SDL_RenderClear(_renderer);
    for (const Batch& batch : drawing.batches) {
        SDL_Rect clip = Whole(batch.clip);
        size_t corners = drawing.EndOf(batch, &Batch::firstCorner, drawing.corners.size()) - batch.firstCorner;
        size_t indexes = drawing.EndOf(batch, &Batch::firstIndex, drawing.indexes.size()) - batch.firstIndex;
        if (SDL_RectEmpty(&clip) || indexes == 0) continue;
        SDL_Texture* texture = Upload(*batch.texture);
        SDL_SetTextureBlendMode(texture, batch.isAdditive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND);
        SDL_RenderSetClipRect(_renderer, &clip);
        const Drawing::Corner* first = &drawing.corners[batch.firstCorner];
        if (_isSoftware) {
            _snapped.assign(first, first + corners);
            Snap(_snapped, batch.texture->PerPixel());
            first = _snapped.data();
        }
        auto* vertices = reinterpret_cast<const SDL_Vertex*>(first);
        if (SDL_RenderGeometry(_renderer, texture, vertices, int(corners), &drawing.indexes[batch.firstIndex],
                               int(indexes)) != 0)
            LogOnce(SDL_GetError());
    }
    SDL_RenderPresent(_renderer);
    ++_frame;
}
