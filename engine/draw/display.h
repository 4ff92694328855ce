#pragma once
#include <unordered_map>

#include "engine/draw/drawing.h"

struct SDL_Renderer;
struct SDL_Texture;

// Shows drawings through a renderer, which it owns.
class Display {
public:
    explicit Display(SDL_Renderer* renderer);
    Display(const Display&) = delete;
    ~Display();

    void Show(const Drawing& drawing);
    void ForgetTextures(int64_t unusedForFrames = 0);
    Vec2 Size() const;

private:
    struct Uploaded {
        SDL_Texture* texture = nullptr;
        int64_t lastUse = 0;
    };
    SDL_Texture* Upload(Texture& texture);
    SDL_Renderer* _renderer;
    std::unordered_map<const Texture*, Uploaded> _textures;
    bool _isSoftware = false;
    vector<Drawing::Corner> _snapped;
    int64_t _frame = 0;
};
