/*
 * Lists the reward brackets of one ranking and switches between its daily and weekly form. Opening
 * and switching both go through SetItem, which stores the type before it sets the title and
 * refills the rows, so the next switch starts from what is shown.
 */
#include "scene/dungeon/UI_DGRankRewardPopup.layout.h"

#include "social/rank/UI_DGRankRewardItem.h"

using Define::RankType;

// What the day's and the week's ranking of the damage race pay. It grants nothing.
class UI_DGRankRewardPopup : public layout::UI_DGRankRewardPopup {
public:
    void ChangeRankType() { SetItem(_rankType == RankType::DG02 ? RankType::DG02_WEEK : RankType::DG02); }

private:
    void Shown() override { SetItem(_rankType); }

    void SetItem(RankType rankType) {
        _rankType = rankType;
        _rankTitleText->text = rankType == RankType::DG02_WEEK ? "제갈량 토벌 보상(주간)" : "제갈량 토벌 보상(일일)";
        _rankRewardLists.FillSome(UI_DGRankRewardItem::bracketCount,
                                  [&](auto& row, int id) { row.SetUI(id, rankType); });
    }

    RankType _rankType = RankType::DG02;
};
COMPONENT(UI_DGRankRewardPopup);
