/*
 * Tells calendar time from the system's clock or, after Set, from the frame time, and lets the
 * game follow a given time carried on by the steady clock. Following at steady second 100 with
 * 12:00:00 stores 11:58:20, so second 160 reads 12:01:00.
 */
#include "engine/base/clock.h"

#include <chrono>
#include <ctime>

static std::optional<DateTime> atStart;
static std::optional<DateTime> atSteadyZero;  // of the time that is followed

DateTime Clock::TrueUtcNow() {
    if (atStart) return atStart->AddSeconds(Time::realNow);
    std::chrono::duration<double> passed = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::Of(1970, 1, 1).AddSeconds(passed.count());
}

double Clock::SteadySeconds() {
    if (atStart) return Clock::TrueUtcNow() - DateTime::Of(1970, 1, 1);
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

DateTime Clock::UtcNow() {
    return atSteadyZero ? atSteadyZero->AddSeconds(SteadySeconds()) : TrueUtcNow().AddSeconds(deviceError);
}

void Clock::Follow(std::optional<DateTime> utcNow) {
    atSteadyZero = utcNow ? std::optional(utcNow->AddSeconds(-SteadySeconds())) : std::nullopt;
}

void Clock::Set(DateTime utc) {
    // The first Set changes what SteadySeconds counts from, so a zero point measured before it no
    // longer fits.
    if (!atStart) atSteadyZero.reset();
    atStart = utc.AddSeconds(-Time::realNow);
}
