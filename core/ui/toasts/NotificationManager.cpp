/*
 * Turns the written line breaks of an announcement into real ones and queues it for the one
 * banner.
 */
#include "core/ui/toasts/NotificationManager.h"

COMPONENT(NotificationManager);

void NotificationManager::ShowAnnounce(string text) {
    notificationQueue.Add(*_banner, Replace(std::move(text), "\\n", "\n"), {.hold = 15.75f, .fadeOut = 1});
}
