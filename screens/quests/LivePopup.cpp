#include "screens/quests/LivePopup.h"

#include "core/util/TimeText.h"

COMPONENT(LivePopup);

void LivePopup::Shown() {
    Opened();
    KeepFresh();
}

Routine LivePopup::KeepFresh() {
    for (;;) {
        RefreshUI();
        co_await RealSeconds(0.5f);
    }
}

string LivePopup::TimeToReset() {
    DateTime now = Clock::KoreaNow();
    return "초기화까지 " + Define::Util::GetTimeToString(now.Date().AddDays(1) - now);
}
