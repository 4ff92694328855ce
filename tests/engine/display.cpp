#include "engine/draw/display.h"

#include <SDL.h>
#include <gtest/gtest.h>

// What a graphics card is sent, with SDL's software renderer in its place.
class Triangles : public testing::Test {
protected:
    static constexpr Rect all{0, 0, 40, 10};
    static constexpr Pixel plain{255, 255, 255, 255};

    Triangles() { drawing.Begin({all.width, all.height}, 1); }

    void Add(Texture& texture, Rect place, Pixel color = plain, Rect clip = all, bool isAdditive = false) {
        drawing.batches.push_back({&texture, isAdditive, clip, drawing.corners.size(), drawing.indexes.size()});
        for (Vec2 at : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}})
            drawing.corners.push_back({{place.x + at.x * place.width, place.y + at.y * place.height}, color, at});
        drawing.indexes.insert(drawing.indexes.end(), {0, 1, 2, 0, 2, 3});
    }
    void ExpectAt(int x, Pixel wanted) const {
        Pixel shown = static_cast<Pixel*>(surface->pixels)[5 * surface->w + x];
        for (auto channel : {&Pixel::r, &Pixel::g, &Pixel::b}) EXPECT_NEAR(shown.*channel, wanted.*channel, 2) << x;
    }

    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface{
        SDL_CreateRGBSurfaceWithFormat(0, int(all.width), int(all.height), 32, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface};
    Texture red{Bitmap(4, 4, {200, 0, 0, 255})}, white{Bitmap(4, 4, plain)};
    Display display{SDL_CreateSoftwareRenderer(surface.get()), Display::Way::Triangles};
    Drawing drawing;
};

TEST_F(Triangles, AreTintedBlendedAddedAndClipped) {
    Add(red, {0, 0, 30, 10});
    Add(white, {10, 0, 10, 10}, {0, 0, 200, 128});
    Add(white, all, {0, 100, 0, 255}, {20, 0, 10, 10}, true);
    Add(white, all, plain, {});
    display.Show(drawing);
    ExpectAt(5, {200, 0, 0});
    ExpectAt(15, {100, 0, 100});
    ExpectAt(25, {200, 100, 0});
    ExpectAt(35, {0, 0, 0});

    drawing.Begin(drawing.size, 1);
    display.Show(drawing);
    ExpectAt(5, {0, 0, 0});
}

TEST_F(Triangles, ShowWhatHasChangedOfATextureAndSendAForgottenOneAgain) {
    Add(red, all);
    display.Show(drawing);
    for (int y = 0; y < 4; ++y)
        for (int x = 2; x < 4; ++x) red.Pixels().At(x, y) = {0, 200, 0, 255};
    red.changed = {2, 0, 2, 4};
    for (bool isForgotten : {false, true}) {
        if (isForgotten) display.ForgetTextures();
        display.Show(drawing);
        ExpectAt(3, {200, 0, 0});
        ExpectAt(36, {0, 200, 0});
    }
}

TEST_F(Triangles, AreNotPaintedAgainUntilSomethingHasChanged) {
    Add(red, all);
    display.Show(drawing);
    SDL_FillRect(surface.get(), nullptr, 0);
    display.Show(drawing);
    ExpectAt(5, {0, 0, 0});
    display.Invalidate();
    display.Show(drawing);
    ExpectAt(5, {200, 0, 0});
}
