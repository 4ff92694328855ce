#pragma once
#include "server/login/VersionCheckManager.layout.h"

// The notice that sends the player to the store.
class VersionCheckManager : public layout::VersionCheckManager {
public:
    // None when the service cannot be asked; empty when it keeps no version for this system.
    static std::optional<string> LatestVersion();

    void Open(bool mayClose);
    void OpenApplication();
};
