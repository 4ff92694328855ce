/*
 * Reads the recipes of effects into sprays and ribbons, and draws the sprays. No particle is
 * stored: each drawing asks Living for the numbers that may be alive, Birth for when each began,
 * and DrawOne works out the rest from age and lots. The lots are hashed from seed, salt and
 * number, so the same moment looks the same however often it is drawn. The recipes are read
 * together at the first call of All.
 */
#include "engine/motion/effect.h"

#include "engine/base/parse.h"
#include "engine/data/files.h"
#include "engine/draw/painter.h"
#include "engine/motion/lines.h"
#include "engine/motion/turns.h"

namespace {
void Take(string_view text, float& to) { to = NumberOf(text); }
void Take(string_view text, Color& to) { Parse(text, to); }
void Take(string_view text, bool& to) { Parse(text.empty() ? "true" : text, to); }
template <class T> void Take(string_view text, Spray::Range<T>& to) {
    size_t dots = text.find("..");
    Take(text.substr(0, dots), to.from);
    // A single value stands for both ends: "3" is 3 to 3, "2..5" is 2 to 5.
    Take(dots == text.npos ? text : text.substr(dots + 2), to.to);
}
void Take(string_view text, Spray::Course& to) {
    to.values.clear();
    for (string_view value : Split(text, '>')) to.values.push_back(NumberOf(value));
    if (to.values.empty()) throw std::runtime_error("a value is missing");
}

// One word of a line: key=value, or a key alone for what is true.
class Property {
public:
    explicit Property(string_view word) : _key(word.substr(0, word.find('='))) {
        // For a key alone the min stops at the end of the word and leaves the value empty, which
        // the bool Take reads as true.
        _value = word.substr(std::min(_key.size() + 1, word.size()));
    }
    Property& operator()(string_view key, auto& field) {
        if (key == _key) {
            Take(_value, field);
            _isKnown = true;
        }
        return *this;
    }
    void RefuseOthers() const {
        // Comes after the whole chain of calls, since each of them knows one key only.
        if (!_isKnown) throw std::runtime_error(Text("what is {0}?", _key));
    }

private:
    string_view _key, _value;
    bool _isKnown = false;
};

Ribbon RibbonOf(const Line& line) {
    Ribbon it;
    for (string_view word : line.words) {
        Property property(word);
        property("life", it.life)("width", it.width)("length", it.length)("color", it.color)("straight", it.straight);
        property.RefuseOthers();
    }
    return it;
}

Spray SprayOf(const Line& line) {
    Spray it{string(line.head)};
    auto words = line.words;
    bool isCounted = !words.empty() && std::isdigit(uint8_t(words[0][0]));
    if (isCounted) Parse(words[0], it.count);
    for (string_view word : words.subspan(isCounted)) {
        Property property(word);
        property("rate", it.rate)("seconds", it.seconds)("start", it.start)("life", it.life);
        property("x", it.x)("y", it.y)("way", it.way)("speed", it.speed)("drag", it.drag)("fall", it.fall);
        property("around", it.around)("angle", it.angle)("turn", it.turn)("along", it.along)("flat", it.flat);
        property("scale", it.scale)("size", it.size)("color", it.color)("fade", it.fade);
        property("additive", it.additive)("under", it.under)("behind", it.behind);
        property.RefuseOthers();
    }
    // The count of 1 is only a default: with a rate and no count there is a stream alone, while "1
    // rate=20" gives one particle and the stream.
    if (it.rate > 0 && !isCounted) it.count = 0;
    // DrawOne divides by the life, and Living and End take life.to for the longest.
    if (it.life.from <= 0 || it.life.to < it.life.from) throw std::runtime_error("life is a time, or two that rise");
    return it;
}

// 0 to 1. The same numbers give the same lot, and the game's luck is left alone.
float Lot(unsigned seed, int number, unsigned which) {
    uint32_t bits = seed * 0x9E3779B9u + unsigned(number) * 0x85EBCA6Bu + which * 0xC2B2AE35u;
    for (uint32_t factor : {0x7FEB352Du, 0x846CA68Bu}) bits = (bits ^ bits >> 16) * factor;
    // The 24 bits that are left fit a float exactly, so the result stays below 1.
    return float(bits >> 8) / (1 << 24);
}
}

float Spray::Course::At(float share) const {
    if (values.size() == 1) return values[0];
    float place = share * float(values.size() - 1);
    // The min keeps before + 1 inside the list even at share 1. Of three values, share 0.75 gives
    // place 1.5, between the second and the third.
    size_t before = std::min(size_t(place), values.size() - 2);
    return Lerp(values[before], values[before + 1], Smooth(place - float(before)));
}

float Spray::End(float stop) const {
    // The latest birth that can be. With start 0..0.2, a stream of 1 second and a life of up to
    // 0.5 the end is 1.7; stopped at 0.6 it is 1.1.
    float lastBirth = std::max(start.from, start.to) + (rate > 0 ? seconds : 0);
    return count > 0 || rate > 0 ? std::min(lastBirth, stop) + life.to : 0;
}

// The counted ones have the numbers below 0; the stream follows.
float Spray::Birth(int number, unsigned seed) const {
    // Lot 0 is the start; DrawOne counts its own from 1. The counted ones never reach the
    // division, so a rate of 0 does no harm.
    return start.At(Lot(seed + salt, number, 0)) + (number < 0 ? 0 : float(number) / rate);
}

std::pair<int, int> Spray::Living(Moment moment) const {
    if (rate <= 0) return {-count, 0};
    float oldest = moment.age - life.to - std::max(start.from, start.to);
    // Leaves out what is surely gone, the counted ones too once oldest is above 0. At age 5, with
    // life 1, start 0 and rate 20, these are 80 to 99. The range may be too wide: Draw drops those
    // not yet born, DrawOne those whose own life is over.
    return {oldest > 0 ? Truncate<int>(oldest * rate) : -count,
            Truncate<int>(std::ceil(std::min({moment.age, moment.stop, seconds}) * rate))};
}

void Spray::Draw(const Painter& painter, Moment moment) const {
    Draw(painter, moment, [](float) { return Vec2(); });
}

void Spray::DrawOne(const Painter& painter, int number, unsigned seed, float age, Vec2 origin) const {
    unsigned which = 0;
    // Each call takes the next lot, so the order of the draws below decides which lot goes to
    // what. A draw added in between changes the look of the ones after it.
    auto draw = [&](const auto& range) { return range.At(Lot(seed + salt, number, ++which)); };
    float share = age / draw(life);
    if (share >= 1) return;
    // Looked up once and kept as pointers. If no picture has this name, its members are the
    // frames, spread over the life: of 8, share 0.5 shows the fifth.
    if (frames.empty()) {
        if (!Atlas::Find(sprite))
            for (const Sprite& member : Atlas::Members(sprite)) frames.push_back(&Atlas::Get(member.name));
        if (frames.empty()) frames.push_back(&Atlas::Get(sprite));
    }

    float heading = -draw(way), turned = draw(turn) * age;
    // The way covered while drag eats up the speed. It nears speed / drag: 300 with a drag of 3
    // never gets past 100.
    float far = draw(speed) * (drag > 0 ? (1 - std::exp(-drag * age)) / drag : age);
    Vec2 place = origin + Vec2{draw(x), fall * age * age / 2 - draw(y)} + Direction(heading) * far;
    if (around != 0) {
        // Here turn carries the particle round the ring, so the exchange takes it away from the
        // picture's own spin. Six counted ones stand 60 degrees apart.
        Vec2 round = Direction(std::exchange(turned, 0) + float(number) * (count > 0 ? 360.f / float(count) : 137.5f));
        place = place + Vec2{round.x, round.y * 0.3f} * around;
    }
    float grown = draw(scale) * size.At(share);
    // Flattening lies outside the picture's turn, so it always squeezes from top to bottom,
    // however the picture is turned.
    Matrix upright = Matrix::Of(place, 0, {grown, grown * flat});
    Painter own = painter.Within(upright * Matrix::Of({}, draw(angle) + turned + (along ? heading : 0), {1, 1}));
    own.isAdditive = additive;
    own.Draw(*frames[size_t(share * float(frames.size()))], draw(color) * Color{1, 1, 1, fade.At(share)});
}

float Effect::End(float stop) const {
    float end = 0;
    for (const Spray& spray : sprays) end = std::max(end, spray.End(stop));
    return end;
}

void Effect::Parse(const string& file, string_view text, Map<string, Effect>& effects) {
    Effect* effect = nullptr;
    ReadLines(file, text, [&](const Line& line) {
        if (!line.isIndented) {
            line.Expect(0, 0, "alone, and its pictures indented below it");
            // The map is shared by the files, so a name may stand once in all of them together.
            if (effects.Contains(line.head)) throw std::runtime_error(Text("{0} stands twice", line.head));
            effect = &effects.Append(string(line.head));
        } else if (!effect) {
            throw std::runtime_error("pictures stand below the name of their effect");
        } else if (line.head == "ribbon") {
            effect->ribbon = RibbonOf(line);
        } else {
            effect->sprays.push_back(SprayOf(line));
            effect->sprays.back().salt = unsigned(line.number) << 16;
        }
    });
}

const Map<string, Effect>& Effect::All() {
    static const auto all = [] {
        Map<string, Effect> effects;
        for (const string& file : Files::ListContent("effects"))
            if (file.ends_with(".txt"))
                Parse(file.substr(file.rfind("effects/")), Files::Read(file).value_or(""), effects);
        return effects;
    }();
    return all;
}

const Effect& Effect::Get(string_view name) {
    if (const Effect* effect = All().Find(name)) return *effect;
    throw std::runtime_error(Text("there is no effect {0}", name));
}
