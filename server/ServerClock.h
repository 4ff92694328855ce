#pragma once
#include "services/Reply.h"

// The service's time between two of its answers, for what a wrong clock on the device must not decide: the time of
// a save, the time away, the login lock. Until the first answer it is the device's.
namespace ServerClock {

DateTime KoreaNow();
bool Set(const Reply& serverTime);  // false when the reply tells no time
void Forget();

}
