#include "social/guild/windows/UI_GuildPopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/Goods.h"
#include "records/guild/MyGuild.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"
#include "social/guild/windows/GuildPanel.h"

COMPONENT(UI_GuildPopup);

using Tab = UI_GuildPopup::Tab;
using BackendData::Guild::Position;

static Position OwnPosition() {
    return MyGuild->IsMaster() ? Position::master : MyGuild->IsViceMaster() ? Position::viceMaster : Position::member;
}

static bool HasTab(Tab tab) {
    bool isJoined = MyGuild->GetGuildItem();
    switch (tab) {
        case Tab::Search:
        case Tab::Create: return !isJoined;
        case Tab::Rank: return true;
        case Tab::Manage: return OwnPosition() != Position::member;
        default: return isJoined;
    }
}

void UI_GuildPopup::Created() {
    GuildLists->OnChange += {this, [this] {
        if (IsActive()) RefreshUI();
    }};
}

void UI_GuildPopup::Shown() {
    _asking = SetMyGuildInfo();
    RefreshUI();
    KeepFresh();
}

// The fight goes on earning, the raid opens and closes, the day turns.
Routine UI_GuildPopup::KeepFresh() {
    for (;;) {
        co_await RealSeconds(0.5f);
        OpenPanel().RefreshUI();
    }
}

// Nobody is told that he was expelled or appointed, so every showing asks.
Routine UI_GuildPopup::SetMyGuildInfo() {
    co_await GuildManager::instance->SetMyGuildInfo();
    OpenPanel().Load();
}

Tab UI_GuildPopup::OpenTab() const { return Tab(_toggleButton->GetNowToggleIndex()); }

GuildPanel& UI_GuildPopup::OpenPanel() const { return *_panels->Children()[size_t(OpenTab())]->Get<GuildPanel>(); }

void UI_GuildPopup::OpenForceUI(Tab tab) {
    if (!HasTab(tab)) tab = HasTab(Tab::Inform) ? Tab::Inform : Tab::Search;
    _toggleButton->HandleToggle(int(tab));
}

void UI_GuildPopup::OnTab() {
    RefreshUI();
    if (_asking.IsRunning()) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    OpenPanel().Load();
}

void UI_GuildPopup::RefreshUI() {
    bool isJoined = MyGuild->GetGuildItem();
    if (std::exchange(_isJoinGuild, isJoined) != isJoined || !HasTab(OpenTab())) return OpenForceUI(Tab::Inform);

    auto& tabs = _toggleButton->object.Children();
    for (size_t index = 0; index < tabs.size(); ++index) {
        tabs[index]->SetActive(HasTab(Tab(index)));
        _panels->Children()[index]->SetActive(Tab(index) == OpenTab());
    }
    _standing->SetActive(isJoined);
    _invitation->SetActive(!isJoined);
    _positionImage->SetActive(!HasTab(Tab::Manage));  // that tab takes its room
    _positionText->text = GuildLooks::PositionName(OwnPosition());
    _needCountPanel->SetNeedPanel(OpenTab() == Tab::Donation
                                      ? Chart::GuildContent->GetItem(GuildManager::Content::Dona03)->NeedItem
                                      : Goods::GuildCoin);
    OpenPanel().RefreshUI();
}
