#pragma once
#include "engine/base/date.h"

// Time in the game, in seconds. Doubles do not drift over days.
namespace Time {
inline double now = 0, realNow = 0;     // since the start; game time stands still at scale 0
inline float delta = 0, realDelta = 0;  // of this frame
inline float scale = 1;
inline int64_t frame = 0;
inline float fixedStep = 0.02f;
}

// Time on the calendar. Nobody else asks the system for it.
namespace Clock {
constexpr int koreaHours = 9;   // ahead of universal time
inline double deviceError = 0;  // seconds by which the device's clock is ahead

DateTime TrueUtcNow();  // what the services go by
// What the game goes by: the time that it follows, carried on by a clock that cannot be set. Without, the device's.
DateTime UtcNow();
void Follow(std::optional<DateTime> utcNow);
inline DateTime KoreaNow() { return UtcNow().AddHours(koreaHours); }
double SteadySeconds();  // of a clock that cannot be set, and runs on while the device sleeps

void Set(DateTime utc);  // from now on the calendar moves with the frames, not with the system's clock
}
