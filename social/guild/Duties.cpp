// What every member does each day: attendance, donations and the raid.
#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "services/Guilds.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"

using Define::EventMissionContentType;

// Whatever is not a donation falls through to the attendance counter, so a new kind of donation
// needs its own branch here.
static int CounterOf(GuildManager::Content kind) {
    namespace Counter = BackendData::Guild::Counter;
    using enum GuildManager::Content;
    return kind == Dona01   ? Counter::Dona01
           : kind == Dona02 ? Counter::Dona02
           : kind == Dona03 ? Counter::Dona03
                            : Counter::Attend;
}

// Sends the goods and, only if the service agrees, counts the use for IsUsedUp and expires the
// cached members and goods. Costs, rewards and missions are left to the caller.
Later<bool> GuildManager::Contribute(Content kind, Words words) {
    words.refusals[412] = "길드 가입 상태가 아닙니다.";
    // With no refusalType set, the 412 words are shown as a warning too.
    words.failureType = AnnounceType::Warning;
    int amount = Chart::GuildContent->GetItem(kind)->GoodsCount;
    if (!(co_await Send(Service::ContributeGoods(CounterOf(kind), amount), words)).IsSuccess()) co_return false;
    UserServerData->AddGuildContentsCount(kind);
    GuildLists->RefreshMyGuildInfo();
    co_return true;
}

Routine GuildManager::Attend() {
    if (IsUsedUp(Content::Attend)) co_return Say("이미 출석체크를 완료하였습니다.");
    if (!co_await Contribute(Content::Attend, {"출석체크에 성공했습니다.", "출석체크를 할 수 없습니다."})) co_return;
    Above::AddEventMission(EventMissionContentType::GuildAttend, 1);
    Backend->UpdateAllGameData();
    GuildLists->OnChange();
    MyGuild->Reload();
    // Forced, so that the new attendance is fetched whatever the age of the lists.
    GuildLists->LoadMembers(true);
    GuildLists->GetMyGuildGoods(true);
}

Routine GuildManager::Donate(Content kind) {
    // Copied, so the price and reward used after the wait are those that were checked before it.
    auto row = *Chart::GuildContent->GetItem(kind);
    if (IsUsedUp(kind)) co_return Say("금일 봉헌을 이미 완료하였습니다.");
    if (Goods::Owned(row.NeedItem) < row.NeedCount) co_return Say("봉헌에 필요한 재화가 부족합니다.");
    if (!co_await Contribute(kind, {"봉헌에 성공했습니다.", "봉헌에 실패했습니다."})) co_return;
    // Charged and rewarded only after the service has agreed, so a refusal costs the player
    // nothing.
    Goods::Charge(row.NeedItem, row.NeedCount);
    RewardManager::instance->GetRewardItem(row.GetItem, row.GetCount, true);
    if (kind == Content::Dona01) Above::AddEventMission(EventMissionContentType::GuildDonation1, 1);
    Backend->UpdateAllGameData();
    GuildLists->OnChange();
}

// The two local checks come first, so the service is asked only when both pass. The reload is
// awaited before the guild is looked at, so that a player who has been expelled meanwhile is
// turned away.
Later<bool> GuildManager::MayEnterRaid() {
    LoadingIcon icon;
    if (!UserServerData->IsOkNowJoinGuildDG()) Say("길드 토벌에 입장할 수 있는 시간이 아닙니다.");
    else if (!UserServerData->IsOkTodayJoinGuildDG()) Say("금일 길드 토벌에 이미 참여했습니다.");
    else if (!co_await MyGuild->Reload() || !MyGuild->GetGuildItem()) Say("길드 가입 상태를 확인해주세요.");
    else co_return true;
    co_return false;
}
