#include "battle/backdrop/Scenery.h"

#include <map>

namespace Scenery {

void Parse(string_view sprite, Prop& to) { to.picture = &Atlas::Get(sprite); }

const Place* Find(string_view name) {
    static std::map<string, Place, std::less<>> known;
    if (auto found = known.find(name); found != known.end()) return &found->second;
    string file = Files::FindContent(Text("backdrops/{0}.json", name));
    if (file.empty()) return nullptr;
    Place place;
    ReadPart(file, [&] {
        Read(Json::Parse(Files::Read(file).value_or("")), place);
        if (!(place.period >= 1 && place.reach >= 1)) throw std::invalid_argument("it needs a period and a reach");
    });
    return &(known[string(name)] = std::move(place));
}

static float Wrapped(double value, float from, float span) {
    return float(value - std::floor((value - from) / span) * span);
}

static float RadiusOf(const Stamp& stamp) {
    const Picture& picture = *stamp.prop.picture;
    Vec2 middle = picture.bounds.Center() - picture.pivot;
    return Vec2{(std::abs(middle.x) + picture.bounds.width / 2) * stamp.width,
                (std::abs(middle.y) + picture.bounds.height / 2) * stamp.height}
        .Length();
}

static void Draw(Painter painter, const Place& place, const Stamp& stamp, double way, float halfView) {
    float edge = halfView + RadiusOf(stamp) + stamp.wander;
    float x = Wrapped(stamp.x + stamp.wind * Time::now - way, -edge, place.period);
    if (x > edge) return;
    float y = stamp.fall == 0 ? stamp.y : Wrapped(stamp.y + stamp.fall * Time::now, -place.reach, 2 * place.reach);
    float angle = Wrapped(stamp.pace * Time::now + stamp.phase, 0, 1) * 2 * Pi, swing = std::sin(angle);
    Vec2 aside = Vec2{swing, std::cos(angle) / 2} * stamp.wander;
    float turn = stamp.turn + stamp.sway * swing + Wrapped(stamp.spin * Time::now, 0, 360);
    Vec2 scale{stamp.width, stamp.height * (1 + stamp.flutter * swing)};
    Color tint = stamp.tint;
    tint.a *= 1 - stamp.flicker * (1 - swing) / 2;
    painter.isAdditive = stamp.shines;
    for (; x <= edge; x += place.period)
        painter.Within(Matrix::Of(Vec2{x, y} + aside, turn, scale)).Draw(*stamp.prop.picture, tint);
}

void Draw(const Painter& painter, const Place& place, const Layer& layer, double way) {
    static const Picture& white = Atlas::Get("white");
    float halfView = painter.clip.width / 2 / painter.matrix.right.x + 1;
    for (const Band& band : layer.bands)
        painter.Quad(white, {-halfView, band.top, 2 * halfView, band.bottom - band.top}, white.bounds, band.upper,
                     band.lower);
    for (const Stamp& stamp : layer.stamps) Draw(painter, place, stamp, way * layer.speed, halfView);
}

}
