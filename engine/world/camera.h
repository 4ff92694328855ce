#pragma once
#include "engine/scene/type.h"

constexpr float unitsPerWorldUnit = 140;  // of pictures and boxes

struct CameraView {
    float size = 4.5f;           // half of the height that it sees
    uint32_t cullingMask = ~0u;  // a bit for each layer that it draws
    Rect viewport{0, 0, 1, 1};   // shares of the screen, from its upper left; around it is black
    Color background = Black;

    void ShowLayer(int layer, bool isShown);
    bool ShowsLayer(int layer) const { return cullingMask >> (layer & 31) & 1; }
    Rect Pixels() const;  // of the viewport
};

// Looks at the world from its object's place. The last one enabled counts; without any, a plain view of the origin.
class Camera : public Component, public CameraView {
public:
    static Camera* Main();
    static const CameraView& View();
    static Matrix ToScreen();
    static Vec2 WorldToScreen(Vec2 place) { return ToScreen() * place; }
    static Vec2 ScreenToWorld(Vec2 pixel) { return ToScreen().Inverse() * pixel; }

protected:
    void Bind(Binder& bind) override;

private:
    void Enabled() override;
    void Disabled() override;
};
