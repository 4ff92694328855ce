/*
 * Turns painting calls into the corners, indexes and batches of a Drawing, in the order of the
 * calls. They end in Quad or AddMesh, where a Pen continues or opens a batch, turns colours into
 * bytes and places in a picture into shares of its texture. DrawPart builds its mesh from two
 * Stops, one for each axis. A batch goes on only while texture, blending and clip stay the same,
 * so switching between these costs more batches. Drawing::Begin empties the drawing for the next
 * frame.
 */
#include "engine/draw/painter.h"

#include "engine/draw/drawing.h"
#include "engine/draw/glyphs.h"

// Batches may point at glyph pages, so they are dropped before MakeRoom can wipe these.
void Drawing::Begin(Vec2 pixels, float pixelsPerUnit) {
    size = pixels;
    unit = pixelsPerUnit;
    corners.clear();
    indexes.clear();
    batches.clear();
    Glyphs::MakeRoom();
}

namespace {
// Adds corners of one picture to the batch that they belong to.
class Pen {
public:
    Pen(const Painter& painter, const Picture& picture) : _painter(painter), _drawing(*painter.drawing) {
        Texture* texture = picture.texture;
        Rect source = picture.source;
        // A grey copy is read from (1, 1) on; without one the coloured texture is used, and Ink
        // still greys the tint.
        if (Texture* grey = painter.isGrey ? texture->GreyOf(source) : nullptr) {
            texture = grey;
            source.x = source.y = 1;
        }
        auto& batches = _drawing.batches;
        if (batches.empty() || batches.back().texture != texture || batches.back().isAdditive != painter.isAdditive ||
            batches.back().clip != painter.clip)
            batches.push_back(
                {texture, painter.isAdditive, painter.clip, _drawing.corners.size(), _drawing.indexes.size()});
        // Taken before the new corners are added: in a batch that began at corner 100, with 108
        // corners so far, it is 8, and index 2 of a mesh becomes 10.
        _first = int(_drawing.corners.size() - batches.back().firstCorner);

        Vec2 perPixel = texture->PerPixel();
        const Rect& bounds = picture.bounds;
        // One linear step leads from picture units to texture shares. With perPixel.x = 1/512, a
        // source 100 wide at x = 256 and bounds from 0 to 50, unit 25 gives 306/512.
        _scale = {source.width * perPixel.x / bounds.width, source.height * perPixel.y / bounds.height};
        _offset = {source.x * perPixel.x - bounds.x * _scale.x, source.y * perPixel.y - bounds.y * _scale.y};
    }
    Pixel Ink(Color color) const {
        color = color * _painter.tint;
        if (_painter.isGrey) color.r = color.g = color.b = color.r * 0.3f + color.g * 0.59f + color.b * 0.11f;
        auto byte = [](float share) { return uint8_t(Share(share) * 255 + 0.5f); };
        return {byte(color.r), byte(color.g), byte(color.b), byte(color.a)};
    }
    Vec2 Source(Vec2 units) const {
        return {Share(units.x * _scale.x + _offset.x), Share(units.y * _scale.y + _offset.y)};
    }
    void Join(std::span<const int> triangles) {
        for (int index : triangles) _drawing.indexes.push_back(_first + index);
    }

private:
    // The comparison also turns NaN into 0, as it could not be converted to a byte.
    static float Share(float value) { return value > 0 ? std::min(value, 1.f) : 0; }
    const Painter& _painter;
    Drawing& _drawing;
    Vec2 _scale, _offset;
    int _first;
};

// zoom: how much larger than its own size it is drawn, before the painter's matrix.
const Picture& SizeFor(const Painter& painter, const Picture& whole, float zoom = 1) {
    // Picks the smallest version that is still as wide as its place on the screen: of 400, 200 and
    // 100 pixels, a width of 150 gets 200. Callers go on using the bounds of the whole, so its
    // versions must share the same units.
    if (!whole.smaller) return whole;
    float pixels = whole.bounds.width * zoom * std::max(painter.matrix.right.Length(), painter.matrix.up.Length());
    const Picture* picture = &whole;
    while (picture->smaller && picture->smaller->source.width >= pixels) picture = picture->smaller;
    return *picture;
}

void AddMesh(const Painter& painter, const Picture& picture, std::span<const Vertex> vertices,
             std::span<const int> triangles) {
    Pen pen(painter, picture);
    for (const Vertex& vertex : vertices)
        painter.drawing->corners.push_back(
            {painter.matrix * vertex.place, pen.Ink(vertex.color), pen.Source(vertex.source)});
    pen.Join(triangles);
}

// Where the margins of a picture come to lie along one axis of a box.
struct Stops {
    float source[4], place[4];

    Stops(float from, float to, float size, float near, float far, float shrink, float start, float length) {
        // A size of 100 with margins of 20, in a box of 300, has 60 units of middle for 260 of
        // room, so 50 lands at 20 + 30 * 260 / 60 = 150.
        float middle = size - near - far, room = length - (near + far) * shrink;
        // When two margins above zero meet, the middle is 0; isFar then sends each of the two
        // equal stops to its own margin, where nothing is divided by the middle.
        auto placeOf = [&](float at, bool isFar) {
            if (at < near || (at == near && !isFar)) return start + (near > 0 ? at * shrink : at * room / middle);
            if (at < size - far) return start + near * shrink + (at - near) * room / middle;
            return start + length - (size - at) * (far > 0 ? shrink : room / middle);
        };
        // Bounds that begin or end inside a margin pull its stop along, which leaves an empty
        // strip.
        float stops[] = {from, std::clamp(near, from, to), std::clamp(size - far, from, to), to};
        for (int i = 0; i < 4; ++i) {
            source[i] = stops[i];
            place[i] = placeOf(stops[i], i >= 2);
        }
    }
    void Crop(float from, float to) {
        // Sources are looked up in a copy, since the places between which they are measured are
        // being moved.
        Stops whole = *this;
        for (int i = 0; i < 4; ++i) {
            place[i] = std::clamp(place[i], from, to);
            if (place[i] != whole.place[i]) source[i] = whole.SourceAt(place[i]);
        }
    }
    float SourceAt(float at) const {
        int i = at < place[1] ? 0 : at < place[2] ? 1 : 2;
        float length = place[i + 1] - place[i];
        return length > 0 ? Lerp(source[i], source[i + 1], (at - place[i]) / length) : source[i];
    }
};
}

Painter Painter::Within(const Matrix& inner) const {
    Painter within = *this;
    within.matrix = matrix * inner;
    return within;
}

void Painter::Quad(const Picture& picture, Rect box, Rect source, Color top, Color bottom) const {
    Vec2 corner = matrix * Vec2{box.x, box.y}, across = matrix.right * box.width, down = matrix.up * box.height;
    Vec2 middle = corner + (across + down) * 0.5f - clip.Center();
    // Compares doubled distances between the centres with the summed extents: a quad 20 wide
    // misses a clip 100 wide when its centre is more than 60 away. This comes before the Pen, so
    // that an unseen quad opens no batch.
    if (2 * std::abs(middle.x) > clip.width + std::abs(across.x) + std::abs(down.x) ||
        2 * std::abs(middle.y) > clip.height + std::abs(across.y) + std::abs(down.y))
        return;
    Pen pen(*this, picture);
    Pixel upper = pen.Ink(top), lower = top == bottom ? upper : pen.Ink(bottom);
    Vec2 from = pen.Source({source.x, source.y}), to = pen.Source({source.Right(), source.Bottom()});
    drawing->corners.insert(drawing->corners.end(), {{corner, upper, from},
                                                     {corner + across, upper, {to.x, from.y}},
                                                     {corner + across + down, lower, to},
                                                     {corner + down, lower, {from.x, to.y}}});
    static constexpr int triangles[] = {0, 1, 2, 0, 2, 3};
    pen.Join(triangles);
}

void Painter::Mesh(const Picture& picture, std::span<const Vertex> vertices, std::span<const int> triangles) const {
    AddMesh(*this, SizeFor(*this, picture), vertices, triangles);
}

void Painter::Draw(const Picture& picture, Color color) const {
    const Rect& bounds = picture.bounds;
    Quad(SizeFor(*this, picture), {bounds.x - picture.pivot.x, bounds.y - picture.pivot.y, bounds.width, bounds.height},
         bounds, color, color);
}

void Painter::Draw(const Picture& picture, Rect box, Color color) const { DrawPart(picture, box, {0, 0, 1, 1}, color); }

// Margins that have no room shrink on both axes alike, so that corners stay round.
void Painter::DrawPart(const Picture& picture, Rect box, Rect shares, Color color) const {
    // Written this way round, the test turns NaN away too.
    if (!(box.width > 0 && box.height > 0)) return;
    auto [left, top, right, bottom] = picture.slice;
    // Margins of 30 and 30 in a box 40 wide shrink to 2/3. The lower limit of 1 avoids a division
    // by zero.
    float shrink = std::min({1.f, box.width / std::max(left + right, 1.f), box.height / std::max(top + bottom, 1.f)});
    const Rect& bounds = picture.bounds;
    Stops across(bounds.x, bounds.Right(), picture.size.x, left, right, shrink, box.x, box.width);
    Stops down(bounds.y, bounds.Bottom(), picture.size.y, top, bottom, shrink, box.y, box.height);
    auto crop = [](Stops& stops, float from, float to, float start, float length) {
        stops.Crop(from > 0 ? start + from * length : -INFINITY, to < 1 ? start + to * length : INFINITY);
    };
    crop(across, shares.x, shares.Right(), box.x, box.width);
    crop(down, shares.y, shares.Bottom(), box.y, box.height);

    Vertex vertices[16];
    int triangles[54], count = 0;
    for (int i = 0; i < 16; ++i) {
        int x = i % 4, y = i / 4;
        vertices[i] = {{across.place[x], down.place[y]}, {across.source[x], down.source[y]}, color};
        // The last column and row start no cell, and empty cells are skipped, so at most 9 cells
        // of 6 indexes fill the 54.
        if (x == 3 || y == 3 || across.place[x + 1] <= across.place[x] || down.place[y + 1] <= down.place[y]) continue;
        for (int corner : {0, 1, 5, 0, 5, 4}) triangles[count++] = i + corner;
    }
    // Margins are drawn at the shrink, so they decide how much detail is needed; without them the
    // larger stretch does.
    float zoom = left + right > 0 ? shrink : std::max(box.width / picture.size.x, box.height / picture.size.y);
    AddMesh(*this, SizeFor(*this, picture, zoom), vertices, std::span(triangles, count));
}

// A fan from the middle, through the corners that lie between its two ends.
void Painter::DrawSector(const Picture& picture, Rect box, float from, float to, Color color) const {
    // The middle, two ends and four corners make at most 7 points and 5 triangles.
    Vertex fan[7];
    int triangles[15], count = 0;
    auto add = [&](Vec2 way) {
        Vec2 source =
            picture.bounds.Center() + Vec2{way.x * picture.bounds.width, way.y * picture.bounds.height} * 0.5f;
        Vec2 place{box.x + source.x * box.width / picture.size.x, box.y + source.y * box.height / picture.size.y};
        fan[count++] = {place, source, color};
    };
    auto addEdge = [&](float turn) {
        // Turns run clockwise from the top, 0 to 1: 0.125 points to (0.71, -0.71), which is
        // stretched to the corner (1, -1).
        Vec2 way{std::sin(turn * 2 * Pi), -std::cos(turn * 2 * Pi)};
        add(way * (1 / std::max(std::abs(way.x), std::abs(way.y))));
    };
    add({});
    addEdge(from);
    for (float corner : {0.125f, 0.375f, 0.625f, 0.875f})
        if (corner > from && corner < to) addEdge(corner);
    addEdge(to);
    for (int i = 0; i < count - 2; ++i) {
        triangles[3 * i] = 0;
        triangles[3 * i + 1] = i + 1;
        triangles[3 * i + 2] = i + 2;
    }
    AddMesh(*this, SizeFor(*this, picture, box.width / picture.size.x), std::span(fan, count),
            std::span(triangles, 3 * (count - 2)));
}

void Painter::Tile(const Picture& picture, Rect box) const {
    Rect whole = picture.bounds.Within({0, 0, picture.size.x, picture.size.y});
    Rect seen = box.Within(matrix.Inverse().Around(clip));
    // Goes back to the tile in which the visible part begins: with tiles of 64 from 0 and a view
    // from 150 on, it starts at 128.
    Vec2 first{seen.x - std::fmod(seen.x - box.x, picture.size.x), seen.y - std::fmod(seen.y - box.y, picture.size.y)};
    for (float y = first.y; y < seen.Bottom(); y += picture.size.y)
        for (float x = first.x; x < seen.Right(); x += picture.size.x) {
            // A tile that would pass the right or lower end of the box is cut there, in its source
            // as well, so that it is not squeezed.
            Rect source = whole.Within({0, 0, box.Right() - x, box.Bottom() - y});
            Quad(picture, {x + source.x, y + source.y, source.width, source.height}, source, White, White);
        }
}

void Painter::Fill(Rect box, Color color) const {
    // Looked up at the first call and kept; the colour comes from the ink alone.
    static const Picture& white = Atlas::Get("white");
    Quad(white, box, white.bounds, color, color);
}
