/*
 * Turns Update into one Tick for each new Unix second; as _second starts at 0, the first Update
 * ticks at once.
 */
#include "screens/shop/deals/CountdownShortcut.h"

#include "core/util/TimeText.h"

COMPONENT(CountdownShortcut);

void CountdownShortcut::Update() {
    if (int64_t now = Util::UnixTimeNow(); std::exchange(_second, now) != now) Tick();
}
