/*
 * Converts between note names and keys, with ToneOf placing a letter within its octave.
 */
#include "tools/sound/signal/pitch.h"

int ToneOf(char letter) {
    constexpr int tones[] = {9, 11, 0, 2, 4, 5, 7};
    if (letter < 'A' || letter > 'G') throw std::runtime_error(string("there is no note '") + letter + "'");
    return tones[letter - 'A'];
}

int KeyNamed(const string& name) {
    bool isSharp = name.size() == 3 && name[1] == '#';
    if (name.size() != 2u + isSharp || !std::isdigit(name.back())) throw std::runtime_error("there is no note " + name);
    // F#4 gives 12 * (4 + 1) + 5 + 1 = 66.
    return 12 * (name.back() - '0' + 1) + ToneOf(name[0]) + isSharp;
}

string NameOfKey(int key) {
    constexpr const char* names[] = {"C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"};
    // Keys 0 to 11 get octave -1, a name that KeyNamed refuses.
    return names[key % 12] + std::to_string(key / 12 - 1);
}
