#pragma once
#include "engine/base/color.h"
#include "engine/base/enum.h"
#include "engine/base/geometry.h"

class Binder;
struct Painter;
struct Picture;

// Colours of a text from top to bottom. content/gradients.json names them.
struct Gradient {
    Color top, middle, bottom;
    static const Gradient* Find(string_view name);
};

struct TextStyle {
    ENUM(Font, sans, serif);
    Font font = Font::sans;
    float size = 34;
    float weight = 0;  // thickens the letters
    Color edge = Black;
    float edgeWidth = 0;  // half of it shows around the letters
    float lineHeight = 1.3f;
    string gradient;     // by name; it takes the place of the colour
    bool isRich = true;  // tags count: <#RRGGBB> <#RRGGBBAA> <color=#RRGGBB> <size=n> <gradient=name> <sprite=name>
    bool wraps = true;   // at spaces; else it rather shrinks

    bool operator==(const TextStyle&) const = default;
    void Bind(Binder& bind);
};

string WithoutTags(string_view text);

// A text set in lines. It does its work again only when the text, the style or the room has changed.
class Lettering {
public:
    void Set(const string& text, const TextStyle& style);
    Vec2 Measure(float width);  // at full size
    bool Fit(Vec2 room);        // wraps and shrinks it; false when its end had to be cut off all the same
    // align: where it stands in the room, 0 to 1. Returns where a caret would stand on the base line.
    Vec2 Draw(const Painter& painter, Rect room, Vec2 align, Color color, bool hasEdge = true);

    struct Letter {
        char32_t character = 0;
        float size = 0, advance = 0;
        std::optional<Color> color;
        const Gradient* gradient = nullptr;
        const Picture* picture = nullptr;
    };

private:
    struct Line {
        size_t first, end;
        float width, size;
        bool isCut = false;
    };
    Vec2 Break(float width, vector<Line>& lines) const;
    void Cut(Vec2 room);

    string _text;
    TextStyle _style;
    vector<Letter> _letters;
    Vec2 _natural, _measured;
    float _measuredFor = -1;
    vector<Line> _lines;
    Vec2 _fittedTo{-1, -1};
    float _shrink = 1, _height = 0;
    bool _isCut = false;
};
