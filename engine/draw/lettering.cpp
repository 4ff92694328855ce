/*
 * Sets a styled text in lines, fits it into a room and paints it glyph by glyph. Set turns the
 * text into letters with advances, Break divides them into lines, and Fit looks for the wrapping
 * and shrink at which they fit, cutting the end when none does. Draw calls Fit itself and relies
 * on the lines, height and shrink it leaves behind. Lines are kept at full size; the shrink is
 * applied when they are compared with a room or painted.
 */
#include "engine/draw/lettering.h"

#include "engine/draw/drawing.h"
#include "engine/draw/glyphs.h"
#include "engine/draw/painter.h"
#include "engine/draw/tags.h"
#include "engine/scene/make.h"

// In shares of the size.
constexpr float belowMiddle = 0.36f;  // the base line
constexpr float pictureHeight = 1.15f;
constexpr float stouter = 0.015f;
// Slack for float sums, so that a text given exactly its measured width is not broken.
constexpr float rounding = 0.05f;  // units
constexpr char32_t ellipsis = U'…';

void TextStyle::Bind(Binder& bind) {
    bind("font", font);
    bind("size", size);
    bind("weight", weight);
    bind("edge", edge);
    bind("edgeWidth", edgeWidth);
    bind("lineHeight", lineHeight);
    bind("gradient", gradient);
    bind("rich", isRich);
    bind("wrap", wraps);
}

void Lettering::Set(const string& text, const TextStyle& style) {
    if (text == _text && style == _style) return;
    _text = text;
    _style = style;
    ReadLetters(text, style, _letters);
    for (Letter& letter : _letters)
        if (letter.picture)
            letter.advance = letter.size * pictureHeight * letter.picture->size.x / letter.picture->size.y;
        else if (letter.character != '\n')
            letter.advance = letter.size * Glyphs::AdvanceOf(style.font, letter.character);
    _natural = Break(INFINITY, _lines);
    // No real room is negative, so these make the next Measure and Fit work anew.
    _measuredFor = -1;
    _fittedTo = {-1, -1};
}

// Lines end at spaces; only a word that is too long by itself is broken. Returns the size of them all.
Vec2 Lettering::Break(float width, vector<Line>& lines) const {
    // With advances of 10 and a width of 35, "ab cd" passes the limit at c, goes back to the space
    // and gives "ab", 20 wide; the next line starts after the space. Each round moves on by at
    // least one letter, so even width 0 comes to an end. A newline at the very end adds no line.
    lines.clear();
    Vec2 all;
    for (size_t first = 0, count = _letters.size(); first < count;) {
        size_t end = first, space = first;
        for (float used = 0; end < count && _letters[end].character != '\n'; ++end) {
            used += _letters[end].advance;
            if (_letters[end].character == ' ') space = end;
            else if (used > width + rounding && end > first) break;
        }
        bool isWrapped = end < count && _letters[end].character != '\n';
        if (isWrapped && space > first) end = space;
        Line line{first, end, 0, _letters[first].size};
        while (isWrapped && line.end > first && _letters[line.end - 1].character == ' ') --line.end;
        for (size_t i = first; i < line.end; ++i)
            line.width += _letters[i].advance, line.size = std::max(line.size, _letters[i].size);
        lines.push_back(line);
        all = {std::max(all.x, line.width), all.y + line.size * _style.lineHeight};
        first = isWrapped && space == first ? end : end + 1;
    }
    return all;
}

Vec2 Lettering::Measure(float width) {
    if (_natural.x <= width + rounding || !_style.wraps) return _natural;
    // Only the size is wanted here; _lines must stay as Fit left them for Draw.
    static vector<Line> lines;
    if (std::exchange(_measuredFor, width) != width) _measured = Break(width, lines);
    return _measured;
}

// Tries 100 percent down to 60 in steps of 5. Lines are broken at the room divided by the shrink:
// 300 at 0.75 holds what fills 400 at full size. A style that does not wrap goes through these
// sizes unwrapped first, then wrapped.
bool Lettering::Fit(Vec2 room) {
    if (std::exchange(_fittedTo, room) == room) return !_isCut;
    constexpr int steps = 20, smallest = 12;            // few sizes, so that few letters have to be made
    float air = _style.size * (_style.lineHeight - 1);  // above the first line and below the last
    auto fits = [&](int step, bool wraps) {
        _shrink = float(step) / steps;
        Vec2 size = Break(wraps ? room.x / _shrink : INFINITY, _lines);
        _height = size.y;
        return _lines.empty() ||
               (size.x * _shrink <= room.x + rounding && (size.y - air) * _shrink <= room.y + rounding);
    };
    _isCut = false;
    for (bool wraps : {_style.wraps, true})  // two lines are better than a text without its end
        for (int step = steps; step >= smallest; --step)
            if (fits(step, wraps)) return true;
    _isCut = true;
    fits(smallest, _style.wraps);
    // Cut works at full size, so the room is scaled up, and the air that the fitting test leaves
    // out is added.
    Cut({room.x / _shrink, room.y / _shrink + air});
    return false;
}

void Lettering::Cut(Vec2 room) {
    bool lacksLines = false;
    for (; _lines.size() > 1 && _height > room.y; lacksLines = true) {
        _height -= _lines.back().size * _style.lineHeight;
        _lines.pop_back();
    }
    for (Line& line : _lines) {
        line.isCut = line.width > room.x + rounding || (lacksLines && &line == &_lines.back());
        if (!line.isCut) continue;
        // The ellipsis is counted first, then letters leave from the end: a line of 120 in a room
        // of 100, with an ellipsis of 10 and letters of 15, loses two.
        line.width += line.size * Glyphs::AdvanceOf(_style.font, ellipsis);
        while (line.end > line.first && line.width > room.x) line.width -= _letters[--line.end].advance;
    }
}

// The colour at a height above the base line, in shares of the size.
static Color ColorAt(const Gradient& gradient, float height, float alpha) {
    // Heights of 0.81, 0.36 and -0.09 give the top, middle and bottom colours; beyond them the end
    // colours stay.
    float way = std::clamp((belowMiddle - height) / 0.45f, -1.f, 1.f);
    Color color = Lerp(gradient.middle, way < 0 ? gradient.top : gradient.bottom, std::abs(way));
    color.a *= alpha;
    return color;
}

static void DrawShaded(const Painter& painter, const Picture& glyph, Vec2 pen, float size, const Gradient& gradient,
                       float alpha) {
    // Two quads meet at the middle of the line, since a single one would blend top into bottom and
    // miss the middle colour. The clamp leaves one half empty when a glyph lies wholly on one
    // side.
    const Rect& all = glyph.bounds;
    float middle = std::clamp(-belowMiddle * size, all.y, all.Bottom());
    for (auto [top, bottom] : {std::pair(all.y, middle), std::pair(middle, all.Bottom())})
        painter.Quad(glyph, {pen.x + all.x, pen.y + top, all.width, bottom - top},
                     {all.x, top, all.width, bottom - top}, ColorAt(gradient, -top / size, alpha),
                     ColorAt(gradient, -bottom / size, alpha));
}

// A deep red or violet would drown in a wide, dark edge. It gets a light one, and stouter strokes to stand against it.
static bool Drowns(Color ink, const TextStyle& style) {
    // Pure red weighs 0.3, which is dark, and its strongest channel is 1, so it drowns in a black
    // edge of width 4; pure green weighs 0.59 and does not.
    auto isDark = [](Color color) { return 0.3f * color.r + 0.59f * color.g + 0.11f * color.b < 0.36f; };
    auto isStrong = [](Color color) { return std::max({color.r, color.g, color.b}) > 0.65f; };
    return isDark(ink) && isStrong(ink) && isDark(style.edge) && !isStrong(style.edge) && style.edgeWidth >= 4;
}

// Letters are made in the screen's own pixels, or in half or twice that for what is scaled, and set on whole pixels.
Vec2 Lettering::Draw(const Painter& plain, Rect room, Vec2 align, Color color, bool hasEdge) {
    Fit({room.width, room.height});
    float top = room.y + (room.height - _height * _shrink) * align.y;
    if (_lines.empty()) return {room.x + room.width * align.x, top + _style.size * belowMiddle};

    float unit = plain.drawing->unit, zoom = plain.matrix.up.Length() / unit;
    // With only three scales, a text that slowly grows keeps its glyphs: they change at a zoom of
    // 1.2, not at each step.
    float pixels = unit * (zoom > 1.2f ? 2 : zoom < 0.55f ? 0.5f : 1), scale = pixels * _shrink;
    Painter painter = plain.Within(Matrix::Of({}, 0, {1 / pixels, 1 / pixels}));
    // When the painter neither scales nor turns the line, its origin goes to a whole pixel too;
    // otherwise the rounded pens would still land between pixels.
    if (plain.matrix.right == Vec2{unit, 0})
        painter.matrix.origin = {std::round(painter.matrix.origin.x), std::round(painter.matrix.origin.y)};

    Vec2 pen;
    // The edges of the whole text come first, or the edge of one letter would cover the face of
    // its neighbour.
    for (Glyphs::Pass pass : {Glyphs::Pass::Edge, Glyphs::Pass::Face}) {
        bool isEdge = pass == Glyphs::Pass::Edge;
        if (isEdge && (!hasEdge || _style.edgeWidth <= 0)) continue;
        auto put = [&](const Letter& letter) {
            // Only the place is rounded; the pen keeps its fractions, so errors do not add up
            // along the line.
            Vec2 at{std::round(pen.x), std::round(pen.y)};
            float size = letter.size * scale;
            pen.x += letter.advance * scale;
            if (letter.picture) {
                float height = size * pictureHeight;
                Rect box{at.x, at.y - size * belowMiddle - height / 2, letter.advance * scale, height};
                if (!isEdge) painter.Draw(*letter.picture, box, {1, 1, 1, color.a});
                return;
            }
            Color ink = letter.color ? *letter.color * Color{1, 1, 1, color.a} : color;
            bool drowns = hasEdge && !letter.gradient && Drowns(ink, _style);
            float thicker = (isEdge ? _style.edgeWidth : _style.weight + drowns * stouter * letter.size) * scale;
            const Picture& glyph = Glyphs::Get(_style.font, letter.character, size, thicker, pass);
            if (!glyph.texture) return;
            if (letter.gradient && !isEdge) return DrawShaded(painter, glyph, at, size, *letter.gradient, color.a);
            if (isEdge) ink = (drowns ? Color{1, 0.95f, 0.82f, _style.edge.a} : _style.edge) * Color{1, 1, 1, ink.a};
            const Rect& bounds = glyph.bounds;
            painter.Quad(glyph, {at.x + bounds.x, at.y + bounds.y, bounds.width, bounds.height}, bounds, ink, ink);
        };
        float y = top * pixels;
        for (const Line& line : _lines) {
            float height = line.size * _style.lineHeight * scale;
            pen = {(room.x + (room.width - line.width * _shrink) * align.x) * pixels,
                   y + height / 2 + line.size * scale * belowMiddle};
            y += height;
            for (size_t i = line.first; i < line.end; ++i) put(_letters[i]);
            // This letter has no advance, so the pen, and the caret returned from it, stay before
            // the ellipsis.
            if (line.isCut) put({ellipsis, line.size});
        }
    }
    return pen * (1 / pixels);
}
