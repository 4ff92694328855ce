#pragma once
#include "records/guild/GuildItem.h"

// What the service tells of a guild besides its record.
namespace BackendData::Guild {

// A guild's counters of goods.
namespace Counter {
constexpr int Attend = 1, Dona01 = 2, Dona02 = 3, Raid = 4, Dona03 = 5, Count = 9;
}

ROW(GoodsUserItem,
    int usingTotalAmount = 0;
    int totalAmount;
    string inDate;
    string nickname;
    string updatedAt;  // of his last contribution, in universal time
);

struct GoodsItem {
    int totalGoodsAmount = 0;
    vector<GoodsUserItem> userList;
};

struct GuildLevel {
    int level = 1;
    int64_t exp = 0, need = 0;  // inside this level
};

struct GuildGoods {
    Map<int, GoodsItem> counters;

    GuildLevel GetLevel() const;  // the raid does not count
    int GetTodayAttendPoint(string_view playerId) const;
    int GetTodayPrayPoint(string_view playerId) const;

    // Nothing in the game calls these yet.
    int GetTodayTobalPoint(string_view playerId) const;  // all his raids' points, if he has fought today

private:
    const GoodsUserItem* FindToday(int counter, string_view playerId) const;
};
void Read(const Json& from, GuildGoods& to);

ENUM(Position, master, viceMaster, member);

ROW(GuildMemberRow,
    string nickname;
    string inDate;
    string gamerInDate;
    Position position;
    string lastLogin;  // universal time
);
struct GuildMemberItem : GuildMemberRow {
    Map<int, int> totalGoodsAmount;  // his own, by counter

    void SetData(const Json& member);
    int64_t GetPoints() const;
};
inline void Read(const Json& from, GuildMemberItem& to) { to.SetData(from); }

ROW(GuildApplicantsItem,
    string nickname;
    string inDate;
    int rank = 0;  // on the stage leaderboard; 0: not ranked
    string extraData = "";
);

ROW(GuildRankRow,
    string guildInDate;
    string guildName;
    string score;
    string index;
    string rank;
);
struct GuildRankItem : GuildRankRow {
    int flag = 0, mark = 0, level = 0;  // not in the ranking: they come from the guild's record

    void SetExtraData(int rflag, int rmark, int rlevel) { flag = rflag, mark = rmark, level = rlevel; }
};
inline void Read(const Json& from, GuildRankItem& to) { ::Read<GuildRankRow>(from, to); }

ROW(RewardItems, int ItemID = 0;);
ROW(RankRewardItem,
    int startRank;
    int endRank;
    int rewardItemCount;
    string rewardChartName;
    RewardItems rewardItems;
);

int GetMemberCap();

}
