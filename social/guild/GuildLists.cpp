/*
 * Loads what the guild windows list and keeps it with the time of its load, so that a fresh list
 * is not asked for again. Replies go through Take, which sorts out faults, and then into the
 * cache, after which OnChange tells the listeners. Events of the player's guild only expire lists;
 * the next look fetches them. FollowGuild keeps the id of the guild that the members and goods
 * belong to, and without that id neither is loaded.
 */
#include "social/guild/GuildLists.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/guild/MyGuild.h"
#include "server/Fault.h"
#include "server/Hooks.h"
#include "services/Guilds.h"
#include "services/Service.h"
#include "tables/guild/GuildContent.h"

COMPONENT(BackendData::Guild::Lists);

namespace BackendData::Guild {

using Content = Chart::GuildContent::Item::EnumGuildContent;

ROW(Standing, int rank; string extraData = "";);

constexpr int mostGuilds = 100;
constexpr string_view guildsFailed = "길드 리스트를 불러오는 데 실패했습니다.";
constexpr string_view membersFailed = "길드원 정보를 불러오는 데 실패했습니다.";

// Gives nothing when FaultOf returns any text for the reply. An empty list is still a value, so
// callers can tell it from a fault.
template <class T> static std::optional<T> Take(const Reply& reply, string_view key = "rows") {
    T value{};
    if (!FaultOf(reply, [&] { Read(reply.body[key], value); }).empty()) return {};
    return value;
}

// On failure the old value and its load time both stay, so a list that had expired remains so and
// the next look asks again.
template <class T> static bool Keep(Cached<T>& list, std::optional<T> heard, string_view failure,
                                    AnnounceType type = AnnounceType::Normal) {
    if (heard) list = {std::move(*heard), Clock::UtcNow()};
    else Announce(failure, type);
    return heard.has_value();
}

static bool NeedsLoad(const auto& list, bool isForced) {
    if (isForced || !list.IsFresh()) return true;
    Log("NoRefresh");
    return false;
}

static string BoardOf(Content content) { return ::Chart::GuildContent->GetItem(content)->RankUID; }

void Lists::Created() {
    Above::InitInGameData += {this, [this] {
        // Routines are stopped first, so that one under way cannot refill what is emptied next.
        StopRoutines();
        ForgetGuild();
    }};
    MyGuild::OnChange += {this, &Lists::FollowGuild};
    MyGuild::OnRaidScored += {this, [this] {
        ranking.Expire();
        members.Expire();
    }};
    MyGuild::OnNews += {this, [this] {
        members.Expire();
        applicants.Expire();
    }};
    Service::OnGuildApplicant += {this, [this] { applicants.Expire(); }};
    // Catches up with a guild that was already known before the handlers were attached.
    FollowGuild();
}

// What belonged to the guild is emptied, load times included. The guild list and the ranking are
// not the player's own, so they only expire and can still be shown until they are loaded again.
void Lists::ForgetGuild() {
    _guildId.clear();
    RequestGuildInData.clear();
    members = {};
    applicants = {};
    goods = {};
    myRank.reset();
    guilds.Expire();
    ranking.Expire();
}

void Lists::FollowGuild() {
    auto* guild = ::MyGuild->GetGuildItem();
    if (!guild || guild->inDate != _guildId) ForgetGuild();
    if (guild) {
        _guildId = guild->inDate;
        // The record and the member list are loaded apart, so differing numbers betray an old
        // list: a record of 12 members against 11 rows, or 2 vice masters against 1, makes it
        // expire.
        auto vices = std::ranges::count(members.value, Position::viceMaster, &GuildMemberItem::position);
        if (guild->memberCount != std::ssize(members.value) || std::ssize(guild->viceMasterList) != vices)
            members.Expire();
    }
    OnChange();
}

Later<bool> Lists::LoadGuilds(bool isForced) {
    // False stands for a list that was still fresh as well as for a failed load.
    if (!NeedsLoad(guilds, isForced)) co_return false;
    LoadingIcon icon;
    Reply reply = co_await Service::GuildList(mostGuilds);
    if (!Keep(guilds, Take<vector<GuildItem>>(reply), guildsFailed)) co_return false;
    // Reached only with newly stored rows, so a list that has been turned once is not turned back.
    std::ranges::reverse(guilds.value);
    Log("길드 목록 새로고침");
    OnChange();
    co_return true;
}

Routine Lists::GetGuildRankList() {
    if (ranking.IsFresh()) co_return;
    LoadingIcon icon;
    Service::Query top = Service::TopGuildRanks(BoardOf(Content::GuildDG));
    Service::Query own = Service::OwnGuildRank(BoardOf(Content::GuildDG));
    Service::Query list = Service::GuildList(mostGuilds);
    Reply topReply = co_await top;
    Reply ownReply = co_await own;
    Reply listReply = co_await list;
    Keep(ranking, Take<vector<GuildRankItem>>(topReply), "길드 랭킹을 불러오는 데 실패했습니다.",
         AnnounceType::Warning);
    // The last row is taken as the player's guild. A 404 clears the rank, while other failed
    // replies leave the earlier one in place.
    if (auto rows = Take<vector<GuildRankItem>>(ownReply); rows && !rows->empty()) myRank = rows->back();
    else if (ownReply.status == 404) myRank.reset();
    if (auto rows = Take<vector<GuildItem>>(listReply)) _guildItemDatas = std::move(*rows);
    else Announce(guildsFailed);
    // Runs even if one of the loads failed, since the older rows or records can still be joined.
    CombineGuildRankUI();
    OnChange();
}

// Matches rows and records by the guild's id. A row without a record keeps what it had, which is
// zeros in a newly read one.
void Lists::CombineGuildRankUI() {
    for (auto& row : ranking.value)
        for (auto& guild : _guildItemDatas)
            if (guild.inDate == row.guildInDate) row.SetExtraData(guild.flag, guild.mark, guild.level);
}

Routine Lists::LoadMembers(bool isForced) {
    if (_guildId.empty() || (!isForced && members.IsFresh())) co_return;
    Reply reply = co_await Service::GuildMembers(_guildId, GetMemberCap());
    // The id is tested again because the guild may have been forgotten during the wait; the late
    // reply would otherwise refill the emptied list.
    if (_guildId.empty() || !Keep(members, Take<vector<GuildMemberItem>>(reply), membersFailed)) co_return;
    // Position is compared first, and the nickname only within the same position.
    std::ranges::sort(members.value, {}, [](auto& member) { return std::tie(member.position, member.nickname); });
    OnChange();
}

Routine Lists::SetGuildApplicationItem(bool isForced) {
    bool isOfficer = ::MyGuild->IsMaster() || ::MyGuild->IsViceMaster();
    if (!isOfficer || !NeedsLoad(applicants, isForced)) co_return;
    LoadingIcon icon;
    auto heard = Take<vector<GuildApplicantsItem>>(co_await Service::GuildApplicants());
    if (heard) {
        // One query for each applicant, in the same order: standings[2] belongs to (*heard)[2], so
        // neither vector may be reordered before the second loop ends.
        vector<Service::Query> standings;
        for (auto& applicant : *heard)
            standings.push_back(Service::RankOf(BoardOf(Content::ExitGuild), applicant.inDate).Direct());
        for (size_t index = 0; index < standings.size(); ++index) {
            auto rows = Take<vector<Standing>>(co_await standings[index]);
            // An applicant without a standing stays listed with rank 0.
            if (!rows || rows->empty()) continue;
            (*heard)[index].rank = rows->back().rank;
            (*heard)[index].extraData = rows->back().extraData;
        }
    }
    if (Keep(applicants, std::move(heard), membersFailed)) OnChange();
}

Routine Lists::GetMyGuildGoods(bool isForced) {
    if (_guildId.empty() || (!isForced && goods.IsFresh())) co_return;
    LoadingIcon icon;
    auto heard = Take<GuildGoods>(co_await Service::GuildGoods(), "goods");
    if (!heard) co_return;
    goods = {std::move(*heard), Clock::UtcNow()};
    OnChange();

    int level = goods.value.GetLevel().level;
    // The level comes from the goods just loaded and is not sent when the record holds a higher
    // one: 4 against a recorded 5 ends here.
    if (auto* guild = ::MyGuild->GetGuildItem(); !guild || guild->level > level) co_return;
    Json columns = Json::Record({{"level", level}});
    Reply reply = co_await Service::ModifyGuild(columns);
    if (!reply.IsSuccess()) goods.Expire();  // the next look tries again
    // Brings the player's copy of the record in line with what the service now holds.
    co_await ::MyGuild->Reload();
}

void Lists::RefreshMyGuildInfo() {
    members.Expire();
    goods.Expire();
}

Later<std::optional<GuildItem>> Lists::Search(string name) {
    std::optional<GuildItem> found;
    // Names of 1 or 17 are turned away before anything is sent; 2 and 16 pass.
    if (Length16(name) < 2 || Length16(name) > 16) {
        Announce("길드 이름을 확인하세요.");
        co_return found;
    }
    LoadingIcon icon;
    // The name gives only an id, and the id gives the record. A failure at either step ends in the
    // same announcement.
    if (auto id = Take<string>(co_await Service::FindGuild(name), "guildInDate"))
        found = Take<GuildItem>(co_await Service::GuildInfo(*id), "guild");
    if (!found) Announce("존재하지 않는 길드입니다.");
    co_return found;
}

Later<vector<RankRewardItem>> Lists::GetRankRewardList() {
    LoadingIcon icon;
    Reply reply = co_await Service::RankRewards(BoardOf(Content::GuildDG));
    // Nothing is cached, and a failure looks like an empty list to the caller.
    co_return Take<vector<RankRewardItem>>(reply).value_or(vector<RankRewardItem>());
}

}
