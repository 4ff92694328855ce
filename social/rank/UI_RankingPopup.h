#pragma once
#include "core/defs/Kinds.h"
#include "social/rank/RankTableItem.h"
#include "social/rank/UI_RankingPopup.layout.h"

// The leaderboards: a podium, the best hundred, and the player's own place. It opens on that of the stages.
class UI_RankingPopup : public layout::UI_RankingPopup {
public:
    void SetRankMenuType(Define::RankType rankType);
    void LoadLargeData(Define::RankType rankType);
    void OnTab();

    // Nothing in the game calls these yet.
    void SetTopRankUI() {}

private:
    void Shown() override { SetRankMenuType(Define::RankType::Stage); }
    Routine Press(Define::RankType rankType);
    Routine SetRankItem();
    void ShowList(const vector<BackendData::Rank::RankUserItem>& rows, string_view whyEmpty);
    void SetMyRankItem(const std::optional<BackendData::Rank::RankUserItem>& row);

    Define::RankType _nowRankType = Define::RankType::Stage;
    vector<BackendData::Rank::RankUserItem> rankUserItems;
    Routine _pressing, _loading;
};
