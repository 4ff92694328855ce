#include "social/guild/windows/UI_GuildListPanel.layout.h"

#include "core/ui/widgets/Emblem.h"
#include "engine/ui/screen.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"

using BackendData::Guild::GuildItem;

class UI_GuildListItem : public layout::UI_GuildListItem {
public:
    void SetGuildItem(const GuildItem& guild) {
        _guildItem = guild;
        _emblem->ShowGuild(guild.flag, guild.mark);
        nameText->text = Text("{0} <size=30>(대장 : {1})</size>", guild.guildName, guild.masterNickname);
        masterNameText->text = guild._oneLineString;
        levelText->text = Text("Lv.{0}", guild.level);
        typeText->text = GuildLooks::TypeName(guild.playType);
        _enterText->text = guild._immediateRegistration ? "즉시 가입" : "승인 후 가입";
        int cap = BackendData::Guild::GetMemberCap();
        memberCountText->text = Text("{0} / {1}", guild.memberCount, cap);
        bool hasApplied = std::ranges::count(GuildLists->RequestGuildInData, guild.inDate);
        alreadyJoinText->SetActive(hasApplied);
        _joinButton->SetActive(!hasApplied);
        _joinButton->isOff = guild.memberCount >= cap;
    }
    void OnJoinButton() { GuildManager::instance->Apply(_guildItem); }

private:
    GuildItem _guildItem;
};
COMPONENT(UI_GuildListItem);

// The guilds that a player may join: all of them, or the one that he has searched for.
class UI_GuildListPanel : public layout::UI_GuildListPanel {
public:
    void LoadLargeData() override { SetGuildItem(false); }

    void RefreshUI() override {
        size_t count = _found ? 1 : GuildLists->guilds.value.size();
        scroller->Refresh(count);
        _emptyText->SetActive(count == 0);
        SetSearchUI();
    }

    Routine OnSearchButton() {
        if (auto found = co_await GuildLists->Search(_searchText->text)) _found = found;
        RefreshUI();
    }

    void ForceRefresh() {
        _found.reset();
        RefreshUI();
        SetGuildItem(true);
    }

private:
    Routine SetGuildItem(bool forceRefresh) {
        if (co_await GuildLists->LoadGuilds(forceRefresh)) _found.reset();
        RefreshUI();
    }

    void SetSearchUI() {
        if (_resultPanel->IsActive() != _found.has_value()) Screen::Settle();  // one button takes another's place
        _searchPanel->SetActive(!_found);
        _resultPanel->SetActive(_found.has_value());
        _researchButton->SetActive(_found.has_value());
    }

    void Created() override {
        scroller->Show(_items, 0, [this](UI_GuildListItem& item, int index) {
            item.SetGuildItem(_found ? *_found : GuildLists->guilds.value.at(index));
        });
    }

    std::optional<GuildItem> _found;
};
COMPONENT(UI_GuildListPanel);
