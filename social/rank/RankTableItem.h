#pragma once
#include "core/defs/Kinds.h"

namespace BackendData::Rank {

ENUM(RankType, user, guild);

ROW(RankUserItem,
    string gamerInDate;
    string nickname = "-";
    string score;
    string index;
    string rank;            // 1 is the first
    string extraData = "-";  // his Appearance
    string tableName = "";   // of the player's table that is ranked
);

ROW(RankTableRow,
    string date;
    string uuid;
    string order;
    bool isReset;
    string title;  // the name of a Define::RankType
    string table;  // the player's table whose rows it ranks
    string column;  // that holds the score
    DateTime rankStartDateAndTime = {};
    DateTime rankEndDateAndTime = {};
    string extraDataColumn = "";
    string extraDataType = "";
    string extraData = "";
);

// A leaderboard of the service: its top rows and the player's own, kept for ten minutes.
// Nothing is asked before the player is ranked himself.
class RankTableItem : public Owner, public RankTableRow {
public:
    RankType rankType{};
    int totalUserCount = 0;
    vector<RankUserItem> UserList;
    std::optional<RankUserItem> MyRankItem;

    explicit RankTableItem(const Json& row);
    Later<bool> GetRankList(bool isForce);  // and then the player's row
    Later<bool> GetMyRank(bool isForce);

private:
    vector<RankUserItem> ReadRows(const Json& rows) const;

    DateTime UpdateTime, MyRankUpdateTime;
};

}
