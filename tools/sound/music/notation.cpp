#include "tools/sound/music/notation.h"

#include "tools/sound/signal/pitch.h"

namespace {
double ForceOf(const string& dynamic) {
    static const std::map<string, double> forces = {{"pp", .3}, {"p", .42}, {"mp", .54}, {"mf", .66}, {"f", .8}};
    if (!forces.contains(dynamic)) throw std::runtime_error("there is no dynamic " + dynamic);
    return forces.at(dynamic);
}

class LineReader {
public:
    LineReader(const Score& score, Voice& voice, const string& text, double start)
        : _score(score), _voice(voice), _text(text), _start(start), _next{.at = start, .force = .6} {}

    double Read() {
        while (_place < _text.size())
            At("bar " + std::to_string(int((_next.at - _start) / _score.bar) + 1), [&] { ReadSign(); });
        return _next.at;
    }

private:
    char Peek() const { return _text[_place]; }
    char Take() { return _place < _text.size() ? _text[_place++] : throw std::runtime_error("the line breaks off"); }
    bool Take(char sign) { return Peek() == sign && Take(); }

    void ReadSign() {
        if (Take(' ')) return;
        if (Take('|')) CheckBarLine();
        else if (Take('"')) ReadDynamic();
        else if (_voice.IsMelody()) ReadMelodySign();
        else ReadGridStep();
    }

    void CheckBarLine() const {
        if (std::fabs(std::remainder(_next.at, _score.bar)) > instant)
            throw std::runtime_error("a bar line stands within the bar");
    }

    // < and > are spread over the notes up to the next dynamic.
    void ReadDynamic() {
        string dynamic;
        while (!Take('"')) dynamic += Take();
        if (dynamic == "<" || dynamic == ">") {
            _rampStart = _next.at;
            return;
        }
        double force = ForceOf(dynamic);
        for (Note& note : _voice.notes)
            if (note.at >= _rampStart)
                note.force = std::lerp(_next.force, force, (note.at - _rampStart) / (_next.at - _rampStart));
        _rampStart = INFINITY;
        _next.force = force;
    }

    void ReadMelodySign() {
        if (Take('(')) {
            _next.phrase = int(_voice.notes.size()) + 1;
        } else if (Take(')')) {
            _next.phrase = 0;
            if (!_voice.notes.empty()) _voice.notes.back().endsPhrase = true;
        } else if (Take('{')) {
            while (!Take('}')) _next.graces.push_back(ReadKey());
        } else if (string("~.uok").find(Peek()) != string::npos) {
            _next.ornaments += Take();
        } else {
            ReadNote();
        }
    }

    void ReadNote() {
        vector<int> keys;
        if (Take('['))
            while (!Take(']')) keys.push_back(ReadKey());
        else if (!Take('z')) keys.push_back(ReadKey());
        double length = ReadNumber(1);
        if (Take('/')) length /= ReadNumber(2);
        Add(keys, length);
        _next = {.at = _next.at + length, .force = _next.force, .phrase = _next.phrase};
    }

    int ReadKey() {
        int shift = Take('^') ? 1 : Take('_') ? -1 : 0;
        bool followsSignature = !shift && !Take('=');
        char written = Take(), letter = char(std::toupper(written));
        if (followsSignature && _score.signature.contains(letter)) shift = _score.signature.at(letter);
        int key = (written == letter ? 60 : 72) + ToneOf(letter) + shift;
        while (Take('\'')) key += 12;
        while (Take(',')) key -= 12;
        return key;
    }

    int ReadNumber(int otherwise) {
        int number = 0;
        while (std::isdigit(Peek())) number = number * 10 + Take() - '0';
        return number ? number : otherwise;
    }

    void ReadGridStep() {
        vector<int> keys;
        if (Take('['))
            while (!Take(']')) keys.push_back(ReadGridKey());
        else if (!Take('.')) keys.push_back(ReadGridKey());
        Add(keys, _voice.kind == Voice::Tab ? 2 * _score.beat : 1);
        _next.at++;
    }

    // In a tab, a digit counts the tones of the chord from below.
    int ReadGridKey() {
        char sign = Take();
        if (_voice.kind == Voice::Drum) return sign;
        const Chord& chord = _score.ChordAt(_next.at);
        for (int key = _voice.lowest, left = sign - '0'; key <= _voice.highest; key++)
            if (chord.Holds(key) && --left == 0) return key;
        throw std::runtime_error(chord.name + " has no tone " + sign);
    }

    void Add(const vector<int>& keys, double length) {
        _next.length = length;
        for (int key : keys) {
            _next.key = key;
            _voice.notes.push_back(_next);
        }
    }

    const Score& _score;
    Voice& _voice;
    const string& _text;
    size_t _place = 0;
    double _start, _rampStart = INFINITY;
    Note _next;
};
}

double ReadNotes(const Score& score, Voice& voice, const string& text, double start) {
    return LineReader(score, voice, text, start).Read();
}

void ReadSwells(Voice& pad, const string& text, double start, double end) {
    vector<string> dynamics = Split(text, ' ');
    if (dynamics.size() == 1) dynamics.push_back(dynamics[0]);
    for (size_t i = 0; i < dynamics.size(); i++)
        pad.swells.push_back({std::lerp(start, end, double(i) / (dynamics.size() - 1)), ForceOf(dynamics[i])});
}
