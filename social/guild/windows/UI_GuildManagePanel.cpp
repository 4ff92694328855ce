#include "social/guild/windows/UI_GuildManagePanel.layout.h"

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

private:
    GuildManager::Member _member;
};
COMPONENT(UI_GuildManageMemberItem);

class UI_GuildWaitMemberItem : public layout::UI_GuildWaitMemberItem {
public:
    void SetGuildMemberItem(const BackendData::Guild::GuildApplicantsItem& applicant) {
        _playerId = applicant.inDate;
        nameText->text = Replace(GuildLooks::NameAndStanding(applicant), " (", "\n<size=28>(");
    }
    void OnAcceptButton() { GuildManager::instance->Approve(_playerId); }
    void OnRejectButton() { GuildManager::instance->Reject(_playerId); }

private:
    string _playerId;
};
COMPONENT(UI_GuildWaitMemberItem);

// The officers' tab: members and applicants side by side.
class UI_GuildManagePanel : public layout::UI_GuildManagePanel {
public:
    void Load() override {
        GuildLists->LoadMembers();
        GuildLists->LoadApplicants();
    }

    void RefreshUI() override {
        size_t members = GuildLists->members.value.size(), applicants = GuildLists->applicants.value.size();
        _guildCountText->text = Text("길드원 ({0}/{1})", members, BackendData::Guild::GetMemberCap());
        _waitCountText->text = Text("가입 대기 목록({0})", applicants);
        _emptyObj->SetActive(applicants == 0);
        _memberList->Refresh(members);
        _applicantList->Refresh(applicants);
    }

private:
    void Created() override {
        _memberList->Show(_members, 0,
                          [](auto& item, int index) { item.SetGuildMemberItem(GuildLists->members.value.at(index)); });
        _applicantList->Show(_applicants, 0, [](auto& item, int index) {
            item.SetGuildMemberItem(GuildLists->applicants.value.at(index));
        });
        Service::OnGuildApplicant += {this, [this] {
            if (IsActive()) GuildLists->LoadApplicants(true);
        }};
    }
};
COMPONENT(UI_GuildManagePanel);
