#pragma once
// Keys count semitones; 60 is C4.
#include "tools/sound/signal/wave.h"

inline double HertzOf(double key) { return 440 * std::exp2((key - 69) / 12); }
inline double KeyOf(double hertz) { return 69 + 12 * std::log2(hertz / 440); }

int ToneOf(char letter);           // C is 0, B is 11
int KeyNamed(const string& name);  // D5, F#4
string NameOfKey(int key);
