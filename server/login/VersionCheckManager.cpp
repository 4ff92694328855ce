/*
 * Gets the newest version with a blocking call and runs the notice leading to the store.
 */
#include "server/login/VersionCheckManager.h"

#include "services/Phone.h"
#include "services/Service.h"

COMPONENT(VersionCheckManager);

std::optional<string> VersionCheckManager::LatestVersion() {
    Reply reply = Service::LatestVersion().Blocking();
    if (reply.IsSuccess()) return reply.body["version"].Text();
    // A failure that says "OS" still counts as an answer, any other as none.
    return reply.Says("OS") ? std::optional<string>("") : std::nullopt;
}

void VersionCheckManager::Open(bool mayClose) {
    closeButton->SetActive(mayClose);
    SetActive(true);
}

void VersionCheckManager::OpenApplication() { AppUpdate::OpenStorePage(); }
