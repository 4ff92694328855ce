#pragma once

struct Reply;

namespace Util {
// From now on Clock::KoreaNow() is the service's time, whatever the device's clock says. False: the reply tells none.
bool FollowServerTime(const Reply& serverTime);
// Korea's time, asked of the service now. It waits for the answer.
bool GetServerDateTime(DateTime& dateTime);
}
