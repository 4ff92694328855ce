#pragma once
#include "core/defs/Kinds.h"
#include "social/rank/UI_DGRankRewardItem.layout.h"

// What some places of a leaderboard earn.
class UI_DGRankRewardItem : public layout::UI_DGRankRewardItem {
public:
    static constexpr int bracketCount = 7;

    void SetUI(int id, Define::RankType rankType);    // of the damage race
    void SetUIDetail(int start, int end, int count);  // of the guilds
};
