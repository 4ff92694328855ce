#pragma once
#include "services/Reply.h"
#include "social/guild/GuildRows.h"

namespace BackendData::Guild {

// What was last heard from the service. It is not asked again for ten minutes, unless it has expired.
template <class T> struct Cached {
    T value;
    DateTime loadedAt;

    bool IsFresh() const {
        double age = Clock::UtcNow() - loadedAt;
        return age >= 0 && age < 600;
    }
    void Expire() { loadedAt = {}; }
};

// All that the guild's windows list. A load that fails says so, and leaves what was there. Reached as GuildLists->.
class Lists : public Singleton<Lists> {
public:
    Event<> OnChange;  // of a list, or of the player's guild

    Cached<vector<GuildItem>> guilds;  // the hundred newest, the oldest of them first
    Cached<vector<GuildRankItem>> ranking;
    std::optional<GuildRankItem> myRank;
    vector<string> RequestGuildInData;  // the guilds that the player has applied to in this run

    // Of the player's guild; emptied when he leaves it.
    Cached<vector<GuildMemberItem>> members;  // by position
    Cached<vector<GuildApplicantsItem>> applicants;
    Cached<GuildGoods> goods;

    Later<bool> LoadGuilds(bool isForced = false);  // whether they are new
    Routine GetGuildRankList();
    Routine LoadMembers(bool isForced = false);
    Routine SetGuildApplicationItem(bool isForced = false);
    Routine GetMyGuildGoods(bool isForced = false);  // and tells the service the level that they make
    Later<std::optional<GuildItem>> Search(string name);
    Later<vector<RankRewardItem>> GetRankRewardList();
    void RefreshMyGuildInfo();  // the next look at members and goods asks the service

private:
    void Created() override;
    void FollowGuild();
    void ForgetGuild();
    void CombineGuildRankUI();

    vector<GuildItem> _guildItemDatas;  // for the levels and emblems of the ranking
    string _guildId;                    // whose members, applicants and goods these are
};

}
inline constexpr BackendData::Guild::Lists::Instance GuildLists;
