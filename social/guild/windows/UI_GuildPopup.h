#pragma once
#include "social/guild/windows/UI_GuildPopup.layout.h"

class GuildPanel;

// The guild window. It has a row of tabs for members and one for others, and follows the player while it is open.
class UI_GuildPopup : public layout::UI_GuildPopup {
public:
    ENUM(GuildNotJoinMenu, Search, Rank, Create, None);
    ENUM(GuildJoinMenu, Inform, Rank, Donation, Tobal, Skill, Manage);

    using UI_Base::SetUI;
    void SetUI(GuildJoinMenu menu);
    void SetUI(GuildNotJoinMenu menu);
    void RefreshUI() override;
    void RefreshMemberGuildInfo() { CoWaitGuildInfo(); }
    void OnTab();

private:
    void Created() override;
    void Shown() override;
    Routine SetMyGuildInfo();
    Routine CoWaitGuildInfo();
    void HearNews();
    void SetFirstUI(bool isJoined);
    void SetMemberManageMenu();
    GuildPanel& OpenPanel() const;

    GuildNotJoinMenu nowGuildNotJoinMenu = GuildNotJoinMenu::Search;
    GuildJoinMenu nowGuildJoinMenu = GuildJoinMenu::Inform;
    std::optional<bool> isJoinGuild;  // as last drawn
    Routine _asking;
};
