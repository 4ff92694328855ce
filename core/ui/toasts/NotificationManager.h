#pragma once
#include "core/ui/toasts/NotificationManager.layout.h"
#include "core/ui/toasts/ToastQueue.h"

// Banners at the top of the screen, one after the other.
class NotificationManager : public Singleton<NotificationManager, layout::NotificationManager> {
public:
    void ShowAnnounce(string text);  // held long; a written \n breaks the line

private:
    ToastQueue notificationQueue;
};
