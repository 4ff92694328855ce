/*
 * Keeps the enabled cameras in the order of enabling and turns world places into pixels through
 * the last of them. When that one is disabled, the one enabled before it counts again.
 */
#include "engine/world/camera.h"

#include "engine/scene/make.h"
#include "engine/ui/screen.h"

COMPONENT(Camera);

static vector<Camera*> enabled;

void CameraView::ShowLayer(int layer, bool isShown) {
    // Keeps the shift below 32, so layer 33 shares its bit with layer 1.
    uint32_t bit = 1u << (layer & 31);
    cullingMask = isShown ? cullingMask | bit : cullingMask & ~bit;
}

Rect CameraView::Pixels() const {
    auto [width, height] = Screen::size;
    return {viewport.x * width, viewport.y * height, viewport.width * width, viewport.height * height};
}

void Camera::Bind(Binder& bind) {
    bind("size", size);
    bind("background", background);
}
void Camera::Enabled() { enabled.push_back(this); }
void Camera::Disabled() { std::erase(enabled, this); }
Camera* Camera::Main() { return enabled.empty() ? nullptr : enabled.back(); }

const CameraView& Camera::View() {
    // Static, because callers get a reference that must outlive the call.
    static const CameraView plain;
    return Main() ? *Main() : plain;
}

Matrix Camera::ToScreen() {
    Rect pixels = View().Pixels();
    // Pixels for one world unit: a viewport 1080 high with size 4.5 gives 120.
    float scale = pixels.height / (2 * View().size);
    Vec2 place = Main() ? Vec2(Main()->object.WorldPosition()) : Vec2{};
    // The camera's place is taken away first, then the rest is scaled about the viewport's center.
    // The negative scale turns y, which goes up in the world and down on the screen.
    return Matrix::Of(pixels.Center(), 0, {scale, -scale}) * Matrix{.origin = place * -1};
}
