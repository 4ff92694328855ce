#include "server/ServerClock.h"

namespace {

struct Reading {
    DateTime server, device;
    double realNow;
};
std::optional<Reading> last;

}

// The frames stand still in the background, and the device's clock can be put back: what has gone further counts.
DateTime ServerClock::KoreaNow() {
    if (!last) return Clock::KoreaNow();
    return last->server.AddSeconds(std::max(Clock::KoreaNow() - last->device, Time::realNow - last->realNow));
}

bool ServerClock::Set(const Reply& serverTime) {
    DateTime utc;
    if (!serverTime.IsSuccess() || !serverTime.body.Has("utcTime") || !TryParse(serverTime.body["utcTime"].Text(), utc))
        return false;
    last = {utc.AddHours(Clock::koreaHours), Clock::KoreaNow(), Time::realNow};
    return true;
}

void ServerClock::Forget() { last.reset(); }
