#include "core/util/ServerTime.h"

#include "services/Service.h"

bool Util::GetServerDateTime(DateTime& dateTime) {
    Reply reply = Service::ServerTime().Blocking();
    DateTime utc;
    if (!reply.IsSuccess() || !reply.body.Has("utcTime") || !TryParse(reply.body["utcTime"].Text(), utc)) return false;
    dateTime = utc.AddHours(Clock::koreaHours);
    return true;
}
