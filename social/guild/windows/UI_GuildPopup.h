#pragma once
#include "social/guild/windows/UI_GuildPopup.layout.h"

class GuildPanel;

// The guild window. Its tabs are those that the player's standing allows, and follow it while it is open.
class UI_GuildPopup : public layout::UI_GuildPopup {
public:
    enum class Tab { Search, Inform, Rank, Donation, Tobal, Skill, Manage, Create };

    void OpenForceUI(Tab tab);  // or the first one, when the player has no such tab
    void RefreshUI() override;
    void OnTab();

private:
    void Created() override;
    void Shown() override;
    Routine KeepFresh();
    Routine SetMyGuildInfo();
    Tab OpenTab() const;
    GuildPanel& OpenPanel() const;

    std::optional<bool> _isJoinGuild;  // as last drawn
    Routine _asking;
};
