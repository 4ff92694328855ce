#pragma once
#include "core/defs/Kinds.h"
#include "services/Reply.h"
#include "social/rank/RankTableItem.h"

namespace BackendData::Rank {

// The service's leaderboards, and the player's scores on them. Reached as Rank->.
class Manager : public Singleton<Manager> {
public:
    const vector<std::unique_ptr<RankTableItem>>& List() const { return rankTableItemList; }
    RankTableItem* Find(Define::RankType rankType) const;
    void GetRank();                            // refreshes those that are stale
    const RankUserItem* GetStageRank() const;  // the player's row; none while he is not ranked

    // Nothing in the game calls these yet.
    void GetForceRank();  // refreshes all

private:
    void Created() override;
    Later<string> BackendLoad();
    Later<std::optional<Reply>> UploadScore(Define::RankType rankType);  // for Backend->UpdateUserRankScore
    bool MayUpload(Define::RankType rankType) const;

    vector<std::unique_ptr<RankTableItem>> rankTableItemList;
    DateTime rankUpdateTime;
};

}
inline constexpr BackendData::Rank::Manager::Instance Rank;
