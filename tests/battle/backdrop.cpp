#include "battle/backdrop/BackgroundScrolling.h"

#include "battle/backdrop/Scenery.h"
#include "engine/draw/drawing.h"
#include "tests/support/Running.h"

using Backdrops = Running;

static vector<Pixel> Seen(Camera& camera, Color background) {
    camera.background = background;
    Drawing drawing;
    Screen::Draw(drawing);
    return drawing.Rasterize().pixels;
}

TEST_F(Backdrops, EveryPlaceFillsTheViewOfAShakingCameraAnywhereAlongTheWay) {
    Ref<BackgroundScrolling> backdrop = Make<BackgroundScrolling>();
    Camera& camera = Object::Create("camera").Add<Camera>();
    const std::pair<Vec2, Vec3> views[] = {{{96, 72}, {-31, 0.3f}}, {{168, 72}, {54321, -0.3f}}};
    for (const char* place : {"01", "02", "03", "04", "05", "06", "DG01", "DG02", "DG03", "DG04", "DG05", "DG06",
                              "DG07", "DG08", "GUILD_DG01", "PVP"})
        for (auto [size, eye] : views) {
            backdrop->Init(Text("Stage_{0}", place));
            Screen::size = size;
            camera.object.position = eye;
            auto isSame = [](Pixel a, Pixel b) { return a.r == b.r && a.g == b.g && a.b == b.b; };
            EXPECT_TRUE(std::ranges::equal(Seen(camera, Red), Seen(camera, Green), isSame)) << place << " has a hole";
        }
}

TEST_F(Backdrops, APropPassesAtItsLayersSpeedAndComesRoundAgain) {
    Scenery::Place place{.period = 1000, .reach = 500};
    Scenery::Layer layer{.speed = 0.5f, .stamps = {{.prop = {&Atlas::Get("white")}, .x = 100, .y = 0}}};
    auto placesAt = [&](double way) {
        Drawing drawing;
        Scenery::Draw({&drawing, {-800, -500, 1600, 1000}}, place, layer, way);
        vector<int> places;
        for (size_t i = 0; i < drawing.corners.size(); i += 4)
            places.push_back(int(std::lround((drawing.corners[i].place.x + drawing.corners[i + 2].place.x) / 2)));
        return places;
    };
    EXPECT_EQ(placesAt(0), vector{100});
    EXPECT_EQ(placesAt(800), (vector{-300, 700}));
    EXPECT_EQ(placesAt(-800), (vector{-500, 500}));
    EXPECT_EQ(placesAt(2e9 + 2), vector{99});
}
