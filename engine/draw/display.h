#pragma once
#include <unordered_map>

#include "engine/draw/drawing.h"

struct SDL_Renderer;
struct SDL_Texture;

// Shows drawings through a renderer, which it owns.
class Display {
public:
    explicit Display(SDL_Renderer* renderer) : _renderer(renderer) {}
    Display(const Display&) = delete;
    ~Display();

    void Show(const Drawing& drawing);
    void ForgetTextures();  // the graphics card has lost them
    Vec2 Size() const;

private:
    SDL_Texture* Upload(Texture& texture);
    SDL_Renderer* _renderer;
    std::unordered_map<const Texture*, SDL_Texture*> _textures;
};
