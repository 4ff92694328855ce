#include "social/guild/windows/UI_GuildManagePanel.h"

#include "core/ui/UIManager.h"
#include "records/guild/MyGuild.h"
#include "services/Service.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"

using BackendData::Guild::Position;

class UI_GuildManageMemberItem : public layout::UI_GuildManageMemberItem {
public:
    void SetGuildMemberItem(const GuildManager::Member& member) {
        _member = member;
        _positionImage->sprite = GuildLooks::SignOf(member.position);
        nameText->text = GuildLooks::NameAndTitle(member);
        bool isPlain = member.position == Position::member;
        bool isOwnVice = member.position == Position::viceMaster && MyGuild->IsMaster();
        viceButton->SetActive(isPlain);
        viceCancleButton->SetActive(isOwnVice);
        exitButton->SetActive(isPlain || isOwnVice);
        withdrawButton->SetActive(member.position == Position::master && MyGuild->IsMaster());
    }
    void OnViceButton() { GuildManager::instance->Appoint(_member); }
    void CancleViceButton() { GuildManager::instance->Release(_member); }
    void ExitViceButton() { GuildManager::instance->Expel(_member); }
    void ExitGuild() { GuildManager::instance->ExitGuild(); }
    void OnWithDrawButton() { GuildManager::instance->Withdraw(_member); }

private:
    GuildManager::Member _member;
};
COMPONENT(UI_GuildManageMemberItem);

class UI_GuildWaitMemberItem : public layout::UI_GuildWaitMemberItem {
public:
    void SetGuildMemberItem(const BackendData::Guild::GuildApplicantsItem& applicant) {
        _playerId = applicant.inDate;
        nameText->text = GuildLooks::NameAndStanding(applicant);
    }
    void OnAcceptButton() { GuildManager::instance->Approve(_playerId); }
    void OnRejectButton() { GuildManager::instance->Reject(_playerId); }

private:
    string _playerId;
};
COMPONENT(UI_GuildWaitMemberItem);

class UI_GuildManagerMemberPanel : public layout::UI_GuildManagerMemberPanel {
public:
    void AddEvent() {}
    void LoadLargeData() { SetGuildItem(false); }

    Routine SetGuildItem(bool forceRefresh) {
        LoadingIcon icon;
        co_await GuildLists->LoadMembers(forceRefresh);
    }

    void RefreshUI() override {
        size_t count = GuildLists->members.value.size();
        _guildCountText->text = Text("길드원 ({0}/{1})", count, BackendData::Guild::GetMemberCap());
        scroller->Refresh(count);
    }

private:
    void Created() override {
        scroller->Show(_items, 0,
                       [](auto& item, int index) { item.SetGuildMemberItem(GuildLists->members.value.at(index)); });
    }
};
COMPONENT(UI_GuildManagerMemberPanel);

class UI_GuildWaitMemberPanel : public layout::UI_GuildWaitMemberPanel {
public:
    void AddEvent() {}
    void LoadLargeData() { GuildLists->SetGuildApplicationItem(); }

    void RefreshUI() override {
        scroller->Refresh(GuildLists->applicants.value.size());
        SetOtherUI();
    }

private:
    void Created() override {
        scroller->Show(_items, 0,
                       [](auto& item, int index) { item.SetGuildMemberItem(GuildLists->applicants.value.at(index)); });
    }

    void SetOtherUI() {
        _waitCountText->text = Text("가입 대기 목록({0})", scroller->Count());
        _emptyObj->SetActive(scroller->Count() == 0);
    }
};
COMPONENT(UI_GuildWaitMemberPanel);

COMPONENT(UI_GuildManagePanel);

void UI_GuildManagePanel::LoadLargeData() {
    uI_GuildManagerMemberPanel->LoadLargeData();
    uI_GuildWaitMemberPanel->LoadLargeData();
}

void UI_GuildManagePanel::RefreshUI() {
    uI_GuildManagerMemberPanel->RefreshUI();
    uI_GuildWaitMemberPanel->RefreshUI();
}

void UI_GuildManagePanel::ForceRefresh() {
    GuildLists->SetGuildApplicationItem(true);
    GuildLists->LoadMembers(true);
}
