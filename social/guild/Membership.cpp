// Founding a guild, joining and leaving one.
#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/StatText.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "services/Guilds.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "tables/stages/Stage.h"

float GuildManager::GetCreateCost() { return Chart::ConstValue->GetValue(Const::CONST_GUILD_CREATE_COST); }

int64_t GuildManager::GetCreateStage() {
    // The table's values are floats, while stages are compared as whole numbers.
    return Truncate<int64_t>(Chart::ConstValue->GetValue(Const::CONST_GUILD_CREATE_STAGE));
}

Routine GuildManager::SetMyGuildInfo() {
    LoadingIcon icon;
    if (!co_await MyGuild->Reload()) Say("길드 정보를 불러오는 데 실패했습니다.", AnnounceType::Warning);
}

// Gives the first reason that bars the player from founding a guild, or an empty text if none
// does. Stage, waiting time and diamonds are tested in that order, so he is told one reason at a
// time.
static string WhyNotFound() {
    if (int64_t stage = GuildManager::GetCreateStage(); UserData->ClearStage < stage)
        return Text("길드 창설은 <#{0}>{1}</color> 스테이지 클리어 후 가능합니다.",
                    Define::Util::RGBAtoHex(Define::UI_CHAT_OTHERNAME), Chart::Stage->GetFullStageName(stage));
    if (!UserServerData->IsOkJoinTime()) return "길드 탈퇴 후 24시간 동안은 길드를 창설할 수 없습니다.";
    if (Goods::Owned(Goods::Diamond) < GuildManager::GetCreateCost()) return "창설에 필요한 재화가 부족합니다.";
    return "";
}

// Whether it holds a character that no name may have.
static bool CheckNickname(string_view nickName) {
    // Spaces are allowed. An empty name passes this test, which is why emptiness is tested apart.
    return !All(Characters(nickName), [](char32_t c) { return IsHangul(c) || IsAsciiLetterOrDigit(c) || IsSpace(c); });
}

static bool IsAvailableGuildName(string_view name) {
    // The first fault found decides the words: an empty name is also shorter than 2, so it has to
    // be tested before the length.
    return !Refuse(name.empty()          ? "길드 이름이 비어있습니다."
                   : Length16(name) < 2  ? "2자 이상의 이름을 사용해야 합니다."
                   : Length16(name) > 16 ? "길드 이름은 16자를 초과할 수 없습니다."
                   : CheckNickname(name) ? "부적절한 단어가 포함된 닉네임입니다."
                                         : "");
}

// Checks locally, asks the service, and only then charges. True means that the guild exists, not
// that its record has been read yet.
Later<bool> GuildManager::CreateGuild(Charter charter) {
    if (Refuse(WhyNotFound(), AnnounceType::Normal) || !IsAvailableGuildName(charter.name)) co_return false;

    // Apply and the ranking read level, flag, mark and _immediateRegistration back from guild
    // records, so these names have to match the record's.
    Json columns = Json::Record({{"level", 1},
                                 {"playType", int(charter.type)},
                                 {"flag", charter.flag},
                                 {"mark", charter.mark},
                                 {"_immediateRegistration", charter.isAutoEnter}});
    Words words{"길드 창설에 성공했습니다.",
                "현재 길드를 창설할 수 없습니다.",
                {{409, "이미 존재하는 길드 이름입니다."}, {412, "길드명 조건이 맞지 않습니다."}},
                AnnounceType::Warning};
    auto call = Service::CreateGuild(charter.name, BackendData::Guild::Counter::Count, columns).Direct();
    if (!(co_await Send(call, words)).IsSuccess()) co_return false;
    // The balance was checked in WhyNotFound, but nothing is taken until the service has agreed.
    Goods::Charge(Goods::Diamond, GetCreateCost());
    Backend->UpdateAllGameData();
    // Stored and not awaited, so the caller gets its answer at once while IsReading() tells that
    // the record is still on its way.
    _reading = SetMyGuildInfo();
    co_return true;
}

Routine GuildManager::Apply(BackendData::Guild::GuildItem guild) {
    constexpr string_view tooEarly = "아직 길드에 가입할 수 없습니다.";
    constexpr int askedBefore = 409;
    if (!UserServerData->IsOkJoinTime()) co_return Say(tooEarly);
    // This count is as old as the record that was passed in, so a guild that has filled up since
    // is left for the service to refuse.
    if (guild.memberCount >= BackendData::Guild::GetMemberCap()) co_return Say("해당 길드의 멤버가 가득찼습니다.");
    if (!co_await UI->Confirm(
            Text("<#00ff00>{0}</color>길드에 가입 요청을 하시겠습니까?\n<#ff0000>(가입 요청 취소 불가능)</color>",
                 guild.guildName)))
        co_return;

    Words words{"길드 가입 요청에 성공했습니다.",
                "길드 가입 요청에 실패했습니다.",
                {{askedBefore, "이미 가입 요청한 길드입니다."}, {403, tooEarly}, {412, "이미 길드에 가입했습니다."}}};
    Reply reply = co_await Send(Service::ApplyToGuild(guild.inDate), words);
    // A 409 means that an earlier request stands, so the guild is noted as applied to, just as
    // after a success. With 403 or 412 nothing is noted.
    if (!reply.IsSuccess() && reply.status != askedBefore) co_return;
    GuildLists->RequestGuildInData.push_back(guild.inDate);
    GuildLists->OnChange();
    // Such a guild lets the player in without an officer's approval, so his guild is read right
    // away.
    if (guild._immediateRegistration) co_await SetMyGuildInfo();
}

// Leaving and dissolving use the same service call; only the question and the words depend on
// whether the player is the master.
Routine GuildManager::ExitGuild() {
    string_view question =
        "정말 길드를 탈퇴하겠습니까?\n<#ff0000>(탈퇴 후 24시간동안 길드 가입이 불가능합니다)</color>";
    Words words{"길드 탈퇴에 성공했습니다", "길드 탈퇴에 실패했습니다"};
    if (MyGuild->IsMaster()) {
        question = "정말 길드를 해산하겠습니까?\n<#ff0000>(해산 후 24시간동안 길드 가입,창설이 불가능합니다)</color>";
        // The last two values are failureType and refusalType: the 412 refusal is shown as a
        // warning, other failures as normal announcements.
        words = {"길드 해산에 성공했습니다",
                 "길드 해산에 실패했습니다",
                 {{412, "길드 대장은 멤버가 없을 때 탈퇴할 수 있습니다."}},
                 AnnounceType::Normal,
                 AnnounceType::Warning};
    }
    if (!co_await UI->Confirm(question)) co_return;
    if (!(co_await Send(Service::LeaveGuild(), words)).IsSuccess()) co_return;
    // Noted only after a successful exit, so a refused or cancelled one does not start the wait
    // before joining again.
    UserServerData->UpdateGuildExitTime();
    // Empties the local record at once, without reading it anew from the service.
    MyGuild->SetGuildItem({});
}
