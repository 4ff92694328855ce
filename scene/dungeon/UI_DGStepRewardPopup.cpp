/*
 * Lists a dungeon's step rewards and lets the player claim them. SetDGType fills a row for each
 * table entry, and the row keeps its own copy, because claiming and redrawing happen later and
 * need the entry's ID, type and count. After a claim the row is drawn again from the records.
 */
#include "scene/dungeon/UI_DGStepRewardPopup.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "records/reward/UserReward.h"
#include "tables/dungeons/DGStepReward.h"

class UI_DGStepRewardItem : public layout::UI_DGStepRewardItem {
public:
    void SetData(const Chart::DGStepReward::Item& row) {
        item = row;
        SetStepNum(row.StepNum);
        _stepText->text = Text("{0}단계 보상", _stepNum);
        _item->SetItem(row.RewardItemID, row.RewardItemCount);
        SetRewardUI();
    }

    void SetStepNum(int stepNum) { _stepNum = stepNum; }

    void OnClickReward() {
        DungeonManager::instance->ClaimStepReward(item.StepID);
        SetRewardUI();
    }

private:
    void SetRewardUI() {
        const DungeonKind& kind = DungeonKind::Of(item.DGType);
        _contentText->text = Text("{0} {1}{2}", kind.Info().StageName, Truncate<int64_t>(item.RequestCount),
                                  kind.scoring == DungeonKind::Levels ? "단계 클리어" : "명 처치 달성");
        SetLockText();
        // One of the three states shows at a time, and claimed wins. With a RequestCount of 10, a
        // best of 9 shows the lock and 10 shows the button.
        bool isClaimed = UserReward->IsAlreadyGetDGStepReward(item.StepID),
             isReached = kind.Best() >= item.RequestCount;
        _alreadyGetObj->SetActive(isClaimed);
        _lockObj->SetActive(!isClaimed && !isReached);
        _rewardButton->SetActive(!isClaimed && isReached);
    }

    // Built from _contentText, so that text must be set first.
    void SetLockText() { _lockText->text = _contentText->text + " 시 보상 수령 가능"; }

    Chart::DGStepReward::Item item;
    int _stepNum = 0;
};
COMPONENT(UI_DGStepRewardItem);
COMPONENT(UI_DGStepRewardPopup);

void UI_DGStepRewardPopup::SetDGType(EnumDungeonType type) {
    _titleText->text = DungeonKind::Of(type).Info().StageName + " 단계 보상";
    _rows.Fill(Chart::DGStepReward->GetItemByDGType(type), [](auto& row, auto* step) { row.SetData(*step); });
}
