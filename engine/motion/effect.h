#pragma once
#include "engine/base/color.h"
#include "engine/base/geometry.h"

struct Painter;
struct Picture;

// One line of a recipe: a picture, how many of it, and what becomes of them. Where a particle is follows from its
// number and its age alone, so nothing is computed for those that nobody sees. docs/motion.md explains the fields.
struct Spray {
    template <class T> struct Range {
        T from{}, to{};
        T At(float share) const { return Lerp(from, to, share); }
    };
    struct Course {
        vector<float> values{1};
        float At(float share) const;
    };

    string sprite;
    int count = 1;
    float rate = 0, seconds = INFINITY;
    Range<float> start, life{0.3f, 0.3f}, way, speed, x, y, angle, turn, scale{1, 1};
    Range<Color> color;
    Course size, fade;
    float drag = 0, fall = 0, around = 0, flat = 1;
    bool along = false, additive = false, under = false, behind = false;
    unsigned salt = 0;                      // so that the lines of a recipe draw different lots
    mutable vector<const Picture*> frames;  // found at the first drawing

    struct Moment {
        float age, stop = INFINITY;  // of the whole effect: now, and when it was stopped
        unsigned seed = 0;
    };
    float End(float stop = INFINITY) const;  // the effect's age by which the last one is gone
    void Draw(const Painter& painter, Moment moment, auto originAt) const;  // originAt(age): where it was then
    void Draw(const Painter& painter, Moment moment) const;

private:
    float Birth(int number, unsigned seed) const;
    std::pair<int, int> Living(Moment moment) const;
    void DrawOne(const Painter& painter, int number, unsigned seed, float age, Vec2 origin) const;
};

// What a blade leaves behind it.
struct Ribbon {
    float life = 0, width = 30, length = 300;
    Color color;
    bool straight = false;  // along the blade, not along its way
};

struct Effect {
    vector<Spray> sprays;
    Ribbon ribbon;

    float End(float stop = INFINITY) const;
    static void Parse(const string& file, string_view text, Map<string, Effect>& to);  // throws, naming file and line
    static const Map<string, Effect>& All();                                           // of content/effects/*.txt
    static const Effect& Get(string_view name);                                        // throws
};

void Spray::Draw(const Painter& painter, Moment moment, auto originAt) const {
    for (auto [number, end] = Living(moment); number < end; ++number) {
        float birth = Birth(number, moment.seed);
        if (birth <= std::min(moment.age, moment.stop))
            DrawOne(painter, number, moment.seed, moment.age - birth, originAt(birth));
    }
}
