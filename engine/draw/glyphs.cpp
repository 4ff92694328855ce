/*
 * Turns characters into white pictures whose alpha holds their coverage, packed on shared texture
 * pages. Get rounds size and thickness into a key; a new key makes Render fetch the outline
 * through FreeType, reserve a place on a page and write the pixels there. Fonts and pages are kept
 * between calls and used without a lock, so calls must not overlap. MakeRoom empties the pages and
 * so ends the pictures handed out before.
 */
#include "engine/draw/glyphs.h"

#include <ft2build.h>

#include <deque>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "engine/draw/texture.h"

#include FT_FREETYPE_H
#include FT_OUTLINE_H

namespace {
using Font = TextStyle::Font;

class Fonts {
public:
    struct Shape {
        FT_Face face = nullptr;
        FT_UInt index = 0;
        float advance = 0;
    };
    FT_Library library = nullptr;

    Fonts() { FT_Init_FreeType(&library); }
    ~Fonts() { FT_Done_FreeType(library); }

    // A character that no font has is remembered as well, with a null face and advance 0, so the
    // files are searched for it once.
    const Shape& ShapeOf(Font font, char32_t character) {
        auto [known, isNew] = _shapes.try_emplace(uint64_t(character) << 1 | uint64_t(font));
        if (isNew) known->second = Find(font, character).value_or(Shape{});
        return known->second;
    }

private:
    // Tries the style's own font, then two others in turn; index 0 means that a face lacks the
    // character. FT_LOAD_NO_SCALE leaves the advance in font units: 600 in a face of 1000 per em
    // give 0.6.
    std::optional<Shape> Find(Font font, char32_t character) {
        const char* own = font == Font::serif ? "NanumMyeongjoBold.ttf" : "NanumSquareB.ttf";
        for (const char* file : {own, "NanumBarunGothicBold.ttf", "NanumGothicBold.ttf"}) {
            FT_Face face = Open(file);
            FT_UInt index = face ? FT_Get_Char_Index(face, character) : 0;
            if (!index || FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE) != 0) continue;
            if (face->glyph->outline.n_points == 0 && !IsSpace(character)) continue;  // rare syllables are left blank
            return Shape{face, index, float(face->glyph->metrics.horiAdvance) / face->units_per_EM};
        }
        return {};
    }
    // A face that fails to open is stored as null, so it is reported once and Find moves on to the
    // next file.
    FT_Face Open(const string& file) {
        if (FT_Face* known = _faces.Find(file)) return *known;
        string path = Files::FindContent("fonts/" + file);
        if (path.empty()) path = "/usr/share/fonts/truetype/nanum/" + file;
        FT_Face face = nullptr;
        if (FT_New_Face(library, path.c_str(), 0, &face) != 0) ReportMissing("there is no font " + file);
        return _faces[file] = face;
    }

    Map<string, FT_Face> _faces;
    std::unordered_map<uint64_t, Shape> _shapes;
};

Fonts& AllFonts() {
    static Fonts fonts;
    return fonts;
}

// Glyphs stand side by side on shelves.
struct Pages {
    static constexpr int side = 512, most = 24;  // to clear a larger new page would stall its frame
    static constexpr Pixel blank{255, 255, 255, 0};
    std::deque<Texture> textures;
    std::unordered_map<uint64_t, Picture> glyphs;
    size_t page = 0;
    int x = 0, y = 0, shelf = 0;

    // Fills a shelf to the right, then starts another below its tallest glyph: 50 pixels at x =
    // 480 exceed 512, so x returns to 0 and y grows by the shelf's height. Neither side may exceed
    // 512. Pictures point at the textures, which a deque does not move when it grows at its end.
    Picture Reserve(int width, int height) {
        if (x + width > side) {
            x = 0;
            y += std::exchange(shelf, 0);
        }
        if (y + height > side) {
            x = y = shelf = 0;
            ++page;
        }
        if (page == textures.size()) textures.emplace_back(Bitmap(side, side, blank));
        Texture& texture = textures[page];
        shelf = std::max(shelf, height);
        float top = texture.changed.width > 0 ? std::min(texture.changed.y, float(y)) : float(y);
        texture.changed = {0, top, side, std::max(texture.changed.Bottom(), float(y + shelf)) - top};
        return {&texture, {float(std::exchange(x, x + width)), float(y), float(width), float(height)}};
    }
} pages;

// Puts a round brush on every pixel that is covered. A stroked outline would leave holes in narrow loops.
void Widen(vector<uint8_t>& cover, int width, float radius) {
    vector<uint8_t> narrow = cover;
    int reach = int(std::ceil(radius));
    for (int y = -reach; y <= reach; ++y)
        for (int x = -reach; x <= reach; ++x) {
            // With a radius of 1.5, a neighbour at distance 1 gets 0.5 * 255 = 127 added, one at
            // distance 2 gets 127 taken away, and from 2.5 on it is skipped. Sideways steps do not
            // carry ink into the next row, because the margin in Render is wider than the reach.
            int more = int((radius - Vec2{float(x), float(y)}.Length()) * 255), step = y * width + x;
            if (more <= -255) continue;
            const uint8_t* from = narrow.data() + std::max(-step, 0);
            uint8_t* to = cover.data() + std::max(step, 0);
            auto by = uint8_t(std::min(std::abs(more), 255));
            auto spread = [&](auto changed) {  // all in bytes and without a branch: 16 pixels at once
                for (int i = 0, count = int(cover.size()) - std::abs(step); i < count; ++i)
                    to[i] = std::max(to[i], changed(from[i]));
            };
            if (more < 0) spread([=](uint8_t one) { return uint8_t(one > by ? one - by : 0); });
            else
                spread([=](uint8_t one) {
                    // A sum that overflows comes out below what was added: 200 + 100 wraps to 44,
                    // less than 100, and becomes 255.
                    auto sum = uint8_t(one + by);
                    return uint8_t(one ? (sum < by ? 255 : sum) : 0);
                });
        }
}

Picture Render(const Fonts::Shape& shape, float size, float thicker, Glyphs::Pass pass) {
    constexpr float fixed = 64;  // parts of a pixel
    if (!shape.face || FT_Set_Char_Size(shape.face, 0, FT_F26Dot6(size * fixed), 72, 72) != 0 ||
        FT_Load_Glyph(shape.face, shape.index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0)
        return {};
    FT_Outline& outline = shape.face->glyph->outline;
    if (outline.n_points == 0) return {};
    FT_BBox box;
    FT_Outline_Get_CBox(&outline, &box);
    float margin = std::ceil(thicker / 2) + 1;
    float left = std::floor(float(box.xMin) / fixed - margin), top = std::floor(float(-box.yMax) / fixed - margin);
    float width = std::ceil(float(box.xMax) / fixed + margin) - left;
    float height = std::ceil(float(-box.yMin) / fixed + margin) - top;
    // Tested before Reserve, so that a glyph too large for a page takes up no place.
    if (std::max(width, height) > Pages::side) return {};
    Picture glyph = pages.Reserve(int(width), int(height));
    glyph.bounds = {left, top, width, height};

    FT_Pos weight = pass == Glyphs::Pass::Face ? FT_Pos(thicker * fixed) : 0;
    FT_Outline_Embolden(&outline, weight);
    // Emboldening grows the outline to the right and up; taking back half the weight keeps it
    // centred. The rest moves the box's lower left corner to the origin, as FreeType counts y
    // upwards.
    FT_Outline_Translate(&outline, FT_Pos(-left * fixed) - weight / 2, FT_Pos((top + height) * fixed) - weight / 2);
    vector<uint8_t> cover(size_t(width * height));
    FT_Bitmap target{unsigned(height), unsigned(width), int(width), cover.data(), 256, FT_PIXEL_MODE_GRAY};
    FT_Outline_Get_Bitmap(AllFonts().library, &outline, &target);
    if (pass == Glyphs::Pass::Edge) Widen(cover, target.pitch, thicker / 2);

    Bitmap& page = glyph.texture->Pixels();
    for (int i = 0; i < int(cover.size()); ++i)
        page.At(int(glyph.source.x) + i % target.pitch, int(glyph.source.y) + i / target.pitch).a = cover[i];
    return glyph;
}
}

float Glyphs::AdvanceOf(Font font, char32_t character) { return AllFonts().ShapeOf(font, character).advance; }

const Picture& Glyphs::Get(Font font, char32_t character, float size, float thicker, Pass pass) {
    constexpr float steps = 8;  // of a pixel
    // Rounds to eighths of a pixel, so that nearly equal sizes share a glyph: 20.3 becomes 162
    // steps, or 20.25. The limits keep each number within its bits of the key.
    auto sizeSteps = uint16_t(std::clamp(size * steps + 0.5f, steps, 65535.f));
    auto thickerSteps = uint16_t(std::clamp(thicker * steps + 0.5f, 0.f, 4095.f));
    uint64_t key =
        uint64_t(character) << 32 | uint64_t(sizeSteps) << 16 | thickerSteps << 2 | int(font) << 1 | int(pass);
    auto [known, isNew] = pages.glyphs.try_emplace(key);
    if (isNew)
        known->second = Render(AllFonts().ShapeOf(font, character), sizeSteps / steps, thickerSteps / steps, pass);
    return known->second;
}

void Glyphs::MakeRoom() {
    if (pages.page < Pages::most) return;
    // The textures are wiped and used again. Drawing::Begin drops its batches before it calls
    // this, since they may point at these pages.
    for (Texture& texture : pages.textures) std::ranges::fill(texture.Pixels().pixels, Pages::blank);
    pages.glyphs.clear();
    pages.page = pages.x = pages.y = pages.shelf = 0;
}
