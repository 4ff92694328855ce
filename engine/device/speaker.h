#pragma once
#include <span>

#include "engine/device/ogg.h"

// Mixes what is really heard. No change of volume clicks, and no sum of sounds clips.
namespace Speaker {

struct Request {
    string file;
    float volume, pitch;
    bool loops;
    bool isMusic;  // it is read while it plays, and fades in and out in 0.8 s
};

void Switch(bool isOn);                 // it starts off; then it takes no voices, and keeps nothing in memory
uint64_t Play(const Request& request);  // a new number for each voice
void SetVolume(uint64_t voice, float volume);
void Stop(uint64_t voice);
void Mix(std::span<OggFile::Frame> out);  // the next frames; the only call that another thread may make

}
