#pragma once
#include "server/login/VersionCheckManager.layout.h"

// The notice that sends the player to the store.
class VersionCheckManager : public layout::VersionCheckManager {
public:
    // None when the service cannot be asked; empty when it keeps no version for this system.
    static std::optional<string> LatestVersion();
    static int CompareVersions(string_view a, string_view b);  // 1 when a is newer; a part that is no number is 0

    void Open(bool mayClose);
    void OpenApplication();
};
