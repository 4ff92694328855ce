#pragma once
#include "tools/sound/signal/wave.h"

// A wooden hall.
struct Room {
    double seconds;  // until it is silent
    double size;
    double brightest;  // Hz; its walls swallow what lies above

    Stereo EchoOf(const Stereo& sound) const;
};
