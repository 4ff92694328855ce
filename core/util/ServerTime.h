#pragma once

namespace Util {
// Korea's time by the service's clock, for claims that the device's must not decide. It waits for the answer.
bool GetServerDateTime(DateTime& dateTime);
}
