#include "screens/quests/LivePopup.h"

#include "core/util/TimeText.h"
#include "records/NewDay.h"

COMPONENT(LivePopup);

void LivePopup::Shown() {
    Opened();
    KeepFresh();
}

Routine LivePopup::KeepFresh() {
    for (;;) {
        RefreshIfNewDay();  // the counts start over together with the countdowns that these windows show
        RefreshUI();
        co_await RealSeconds(0.5f);
    }
}

string LivePopup::TimeToReset() { return "초기화까지 " + Define::Util::GetTimeToString(Util::SecondsToMidnight()); }
