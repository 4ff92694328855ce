// What the master and the vice masters decide. The service checks their rights.
#include "core/ui/UIManager.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "server/BackendManager.h"
#include "services/Guilds.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "tables/guild/GuildSkill.h"

constexpr string_view noApplicant = "해당 유저를 찾을 수 없습니다.", noMember = "해당 유저가 존재하지 않습니다.";

Later<bool> GuildManager::Modify(string column, Json value, Words words) {
    Json columns = Json::Record().Set(column, value);
    co_return (co_await Send(Service::ModifyGuild(columns), words)).IsSuccess();
}

Later<bool> GuildManager::EditNotice(string notice) {
    if (notice.empty() || Length16(notice) > 100) {
        Say(notice.empty() ? "공지사항을 작성해주세요." : "공지사항은 100글자를 초과할 수 없습니다.");
        co_return false;
    }
    if (!co_await Modify("_noticeString", notice, {"공지사항을 변경했습니다.", "공지사항 변경을 실패했습니다."}))
        co_return false;
    co_await SetMyGuildInfo();
    co_return true;
}

Routine GuildManager::EditOneLineNotice(string greeting) {
    if (Length16(greeting) > 30) co_return Say("한줄 인사말은 30글자를 초과할 수 없습니다.");
    if (greeting.empty()) co_return Say("인사말을 작성해주세요.");
    if (auto* guild = MyGuild->GetGuildItem(); guild && greeting == guild->_oneLineString)
        co_return Say("인사말을 수정해주세요.");
    if (co_await Modify("_oneLineString", greeting, {"인사말을 변경했습니다.", "인사말 변경에 실패했습니다."}))
        co_await SetMyGuildInfo();
}

Routine GuildManager::ReloadMembers() {
    LoadingIcon icon;
    co_await MyGuild->Reload();
    co_await GuildLists->LoadMembers(true);
}

Routine GuildManager::Approve(string playerId) {
    LoadingIcon icon;
    co_await MyGuild->Reload();  // a member may have left
    auto* guild = MyGuild->GetGuildItem();
    if (!guild) co_return;
    if (guild->memberCount >= BackendData::Guild::GetMemberCap())
        co_return Say("더 이상 길드 가입을 받을 수 없습니다.");
    Words words{"길드 가입을 승인했습니다.",
                "길드 가입 승인에 실패했습니다.",
                {{404, noApplicant}, {412, "해당 유저는 이미 다른 길드 소속입니다."}},
                AnnounceType::Warning};
    co_await Send(Service::ApproveApplicant(playerId), words);
    GuildLists->SetGuildApplicationItem(true);
    co_await ReloadMembers();
}

Routine GuildManager::Reject(string playerId) {
    Words words{"가입 요청을 거절했습니다.",
                "가입 요청 거절에 실패했습니다.",
                {{404, noApplicant}, {403, "운영진만 가입 요청을 거절할 수 있습니다."}},
                AnnounceType::Warning};
    co_await Send(Service::RejectApplicant(playerId), words);
    co_await GuildLists->SetGuildApplicationItem(true);
}

Routine GuildManager::Appoint(Member member) {
    if (!co_await UI->Confirm(Text("<#00ff00>{0}</color> 길드원을\n부대장으로 임명하겠습니까?", member.nickname)))
        co_return;
    Words words{"부대장 임명에 성공하였습니다.",
                "임명할 수 없습니다.",
                {{403, "해당 유저를 임명할 수 있는 권한이 없습니다."}, {404, noMember}},
                AnnounceType::Warning};
    co_await Send(Service::NominateViceMaster(member.gamerInDate), words);
    co_await ReloadMembers();
}

Routine GuildManager::Release(Member member) {
    if (!co_await UI->Confirm(Text("<#00ff00>{0}</color>의 부대장 임명을 취소하겠습니까?", member.nickname))) co_return;
    Words words{"부대장 취소에 성공하였습니다.",
                "취소할 수 없습니다.",
                {{403, "해당 임명을 취소할 권한이 없습니다."}, {404, noMember}},
                AnnounceType::Warning};
    co_await Send(Service::ReleaseViceMaster(member.gamerInDate), words);
    co_await ReloadMembers();
}

Routine GuildManager::Expel(Member member) {
    if (IsUsedUp(Content::ExitGuild)) co_return Say("길드원 추방은 1일 3회만 가능합니다.");
    if (!co_await UI->Confirm(Text("<#00ff00>{0}</color> 길드원을 추방하시겠습니까?", member.nickname))) co_return;
    co_await SendExpel(member.gamerInDate, "길드 해산은 멤버가 없을 때 가능합니다.");
}

Routine GuildManager::Withdraw(Member member) {
    if (!co_await UI->Confirm(Text("<#00ff00>{0}</color> 길드를 해산하겠습니까?", member.nickname))) co_return;
    co_await SendExpel(member.gamerInDate, "길드 대장은 멤버가 없을 때 탈퇴할 수 있습니다.");
}

Routine GuildManager::SendExpel(string playerId, string whileMembersRemain) {
    Words words{"길드원 추방에 성공하였습니다.",
                "추방을 할 수 없습니다.",
                {{403, "해당 유저를 추방할 수 있는 권한이 없습니다."}, {404, noMember}, {412, whileMembersRemain}},
                AnnounceType::Warning};
    if ((co_await Send(Service::ExpelMember(playerId), words)).IsSuccess()) {
        UserServerData->AddGuildContentsCount(Content::ExitGuild);
        Backend->UpdateAllGameData();
    }
    co_await ReloadMembers();
}

Routine GuildManager::RaiseSkill(int skillID) {
    auto* guild = MyGuild->GetGuildItem();
    if (!guild || !Chart::GuildSkill->IsAbleSkillLevelUp(skillID, &guild->skillList)) co_return;
    auto row = Chart::GuildSkill->GetItem(skillID);
    if (guild->GetSkillPoints() < row->NeedSkillPoint) co_return Say("강화에 필요한 포인트가 부족합니다.");
    if (guild->GetSkillLevel(skillID) >= row->MaxLevel) co_return Say("이미 최대 레벨을 달성했습니다.");

    Map<int, int> skills = guild->skillList;
    ++skills[skillID];
    if (co_await Modify("skillList", Write(skills), {"", "스킬 레벨 강화에 실패했습니다."})) MyGuild->SetSkills(skills);
}

Routine GuildManager::ResetSkills() {
    if (IsUsedUp(Content::SkillRefresh)) co_return Say("이미 스킬 초기화를 진행했습니다.");
    if (!co_await UI->Confirm(
            "정말 모든 스킬 강화를 초기화하시겠습니까?\n<#00ff00>(초기화는 주간 1회 가능합니다)</color>"))
        co_return;
    if (!co_await Modify("skillList", Json::Record(), {"", "스킬 초기화에 실패했습니다."})) co_return;
    UserServerData->AddGuildContentsCount(Content::SkillRefresh);
    Backend->UpdateAllGameData();
    MyGuild->SetSkills({});
}
