#pragma once
#include "engine/base/words.h"

// What is really heard. While it is not open, it does nothing.
namespace Speaker {

struct Request {
    string file;
    float volume, pitch;
    bool loops, isLong;  // a long one is read while it plays, at its own pitch, and takes the place of the last
};

uint64_t Play(const Request& request);
void SetVolume(uint64_t voice, float volume);
void Stop(uint64_t voice);

}
