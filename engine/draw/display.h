#pragma once
#include <unordered_map>

#include "engine/draw/drawing.h"

struct SDL_Renderer;
struct SDL_Texture;

// Shows drawings through a renderer, which it owns. A graphics card gets their triangles, any other their pixels.
class Display {
public:
    enum class Way { Triangles, Pixels };

    explicit Display(SDL_Renderer* renderer);
    Display(SDL_Renderer* renderer, Way way) : _renderer(renderer), _way(way) {}
    Display(const Display&) = delete;
    ~Display();

    void Show(const Drawing& drawing);  // nothing is painted when it is the same as the last
    void Invalidate() { _shown = {}; }  // the window has lost its picture
    void ForgetTextures(int64_t unusedForFrames = 0);
    Vec2 Size() const;

private:
    struct Uploaded {
        SDL_Texture* texture = nullptr;
        int64_t lastUse = 0;
    };
    void SendTriangles(const Drawing& drawing);
    void SendPixels(const Drawing& drawing);
    SDL_Texture* Upload(Texture& texture);
    SDL_Renderer* _renderer;
    Way _way;
    std::unordered_map<Texture*, Uploaded> _textures;
    SDL_Texture* _picture = nullptr;
    Vec2 _pictureSize;
    Drawing _shown;
    int64_t _frame = 0;
};
