#include "social/guild/windows/UI_GuildPopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/guild/MyGuild.h"
#include "services/Service.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"
#include "social/guild/windows/GuildPanel.h"
#include "social/guild/windows/UI_GuildManagePanel.h"

COMPONENT(UI_GuildPopup);

using BackendData::Guild::Position;

static Position OwnPosition() {
    return MyGuild->IsMaster() ? Position::master : MyGuild->IsViceMaster() ? Position::viceMaster : Position::member;
}

void UI_GuildPopup::Created() {
    GuildLists->OnChange += {this, [this] {
        if (IsActive()) RefreshUI();
    }};
    MyGuild->OnNews += {this, &UI_GuildPopup::HearNews};  // after the lists, which these make expire
    Service::OnGuildApplicant += {this, &UI_GuildPopup::HearNews};
}

void UI_GuildPopup::HearNews() {
    if (IsActive() && MyGuild->GetGuildItem() && !_asking.IsRunning()) OpenPanel().LoadLargeData();
}

void UI_GuildPopup::Shown() {
    _asking = SetMyGuildInfo();
    RefreshUI();
}

// News may have been missed, so every showing asks.
Routine UI_GuildPopup::SetMyGuildInfo() {
    bool isFirst = !isInit;
    co_await GuildManager::instance->SetMyGuildInfo();
    if (isFirst) SoundManager::instance->PlaySound("UI_MenuChange");
    OpenPanel().LoadLargeData();
}

Routine UI_GuildPopup::CoWaitGuildInfo() {
    co_await NextFrame();
    co_await Until([] { return MyGuild->GetGuildItem() || !GuildManager::instance->IsReading(); });
    if (!MyGuild->GetGuildItem()) co_return;
    GuildLists->GetMyGuildGoods(true);
    _managePanel->ForceRefresh();
}

GuildPanel& UI_GuildPopup::OpenPanel() const {
    return (*isJoinGuild ? jointToggleButton : notJoinToggleButton)->Chosen().Page<GuildPanel>();
}

void UI_GuildPopup::SetUI(GuildJoinMenu menu) { jointToggleButton->Choose(menu); }

void UI_GuildPopup::SetUI(GuildNotJoinMenu menu) {
    if (menu != GuildNotJoinMenu::None) notJoinToggleButton->Choose(menu);
}

void UI_GuildPopup::OnTab() {
    nowGuildJoinMenu = jointToggleButton->Value<GuildJoinMenu>();
    nowGuildNotJoinMenu = notJoinToggleButton->Value<GuildNotJoinMenu>();
    RefreshUI();
    if (_asking.IsRunning()) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    OpenPanel().LoadLargeData();
}

void UI_GuildPopup::SetFirstUI(bool isJoined) {
    isJoinGuild = isJoined;
    jointToggleButton->SetActive(isJoined);
    _standing->SetActive(isJoined);
    notJoinToggleButton->SetActive(!isJoined);
    _invitation->SetActive(!isJoined);
    if (isJoined) SetUI(nowGuildJoinMenu);
    else SetUI(nowGuildNotJoinMenu);
}

void UI_GuildPopup::SetMemberManageMenu() {
    Position position = OwnPosition();
    guildManageButton->SetActive(position != Position::member);
    _positionImage->SetActive(position == Position::member);  // that tab takes its room
    _positionText->text = GuildLooks::PositionName(position);
}

void UI_GuildPopup::RefreshUI() {
    bool isJoined = MyGuild->GetGuildItem();
    if (isJoinGuild != isJoined) return SetFirstUI(isJoined);
    if (isJoined && nowGuildJoinMenu == GuildJoinMenu::Manage && OwnPosition() == Position::member)
        return SetUI(GuildJoinMenu::Inform);

    SetMemberManageMenu();
    GuildPanel& open = OpenPanel();
    for (Object* panel : _panels->Children()) panel->SetActive(panel == &open.object);
    open.RefreshUI();
}
