#include "core/dormant/AnnounceManager.h"

COMPONENT(AnnounceManager);

Routine AnnounceManager::ShowAnnounce(string text, AnnounceType announceType) {
    Ref<Toast> toast = Make("Announce", &object).Get<Toast>();
    toast->SetLook(announceType);
    co_await toast->ShowAlarm(text, {.rise = 50, .riseTime = 0.75f, .hold = 0.75f, .fadeOut = 1});
    toast->object.Destroy();
}
