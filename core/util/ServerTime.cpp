#include "core/util/ServerTime.h"

#include "services/Service.h"

bool Util::FollowServerTime(const Reply& serverTime) {
    DateTime utc;
    if (!serverTime.IsSuccess() || !serverTime.body.Has("utcTime") || !TryParse(serverTime.body["utcTime"].Text(), utc))
        return false;
    Clock::Follow(utc);
    return true;
}

bool Util::GetServerDateTime(DateTime& dateTime) {
    if (!FollowServerTime(Service::ServerTime().Blocking())) return false;
    dateTime = Clock::KoreaNow();
    return true;
}
