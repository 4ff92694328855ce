#pragma once
#include "social/guild/windows/UI_GuildManagePanel.layout.h"

// The officers' tab: members and applicants side by side.
class UI_GuildManagePanel : public layout::UI_GuildManagePanel {
public:
    void LoadLargeData() override;
    void RefreshUI() override;
    void ForceRefresh();

    // Nothing in the game calls these yet.
    void AddEvent() {}
};
