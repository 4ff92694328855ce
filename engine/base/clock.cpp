#include "engine/base/clock.h"

#include <chrono>

static std::optional<DateTime> atStart;

DateTime Clock::TrueUtcNow() {
    if (atStart) return atStart->AddSeconds(Time::realNow);
    std::chrono::duration<double> passed = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::Of(1970, 1, 1).AddSeconds(passed.count());
}

void Clock::Set(DateTime utc) { atStart = utc.AddSeconds(-Time::realNow); }
