#pragma once
#include "core/dormant/NotificationManager.layout.h"
#include "core/ui/toasts/ToastQueue.h"

// A banner. These show it at once, past the queue.
class Notification : public layout::Notification {
public:
    void ShowNotification(string_view text, float heightValue, AnnounceType announceType);  // in white, for a second
    void ShowNotification(string_view text, float heightValue, float showtime, AnnounceType announceType);
};

// Banners, one after the other.
class NotificationManager : public Singleton<NotificationManager, layout::NotificationManager> {
public:
    // All look alike, whatever their type.
    void ShowAnnounce(string text, AnnounceType = AnnounceType::Normal);  // held long; a written \n breaks the line
    void ShowServerUserNotification(string_view text, AnnounceType = AnnounceType::Normal);

private:
    void Created() override;

    ToastQueue notificationQueue;
};
