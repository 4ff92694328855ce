#include "core/dormant/NotificationManager.h"

COMPONENT(Notification);
COMPONENT(NotificationManager);

// It comes without a motion, to where toasts come to rest.
static Toast::Timing HeldFor(float showTime) { return {.rise = 30, .hold = showTime + 0.75f, .fadeOut = 1}; }

void Notification::ShowNotification(string_view text, float heightValue, AnnounceType announceType) {
    alarmText->color = White;
    ShowNotification(text, heightValue, 1, announceType);
}

void Notification::ShowNotification(string_view text, float heightValue, float showtime, AnnounceType) {
    SetHeight(heightValue);
    ShowAlarm(text, HeldFor(showtime));
}

void NotificationManager::Created() {
    _banner->OnShown += {this, [this] { --_banner->canvas->order; }};  // below toasts
}

void NotificationManager::ShowAnnounce(string text, AnnounceType) {
    notificationQueue.Add(*_banner, Replace(std::move(text), "\\n", "\n"), HeldFor(15));
}

void NotificationManager::ShowServerUserNotification(string_view text, AnnounceType) {
    notificationQueue.Add(*_banner, text, HeldFor(5));
}
