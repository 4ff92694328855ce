#include "scene/dungeon/UI_DGStepRewardPopup.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "records/reward/UserReward.h"
#include "screens/shared/GoalRow.h"
#include "tables/dungeons/DGStepReward.h"

COMPONENT(UI_DGStepRewardPopup);

void UI_DGStepRewardPopup::SetDGType(EnumDungeonType type) {
    const DungeonKind& kind = DungeonKind::Of(type);
    const string& name = kind.Info().StageName;
    _titleText->text = name + " 단계 보상";

    vector<Goal> goals;
    for (auto* step : Chart::DGStepReward->GetItemByDGType(type)) {
        Goal& goal = goals.emplace_back();
        goal.title = Text("{0} {1}{2}", name, Truncate<int64_t>(step->RequestCount),
                          kind.scoring == DungeonKind::Levels ? "단계 클리어" : "명 처치 달성");
        goal.note = Text("{0}단계 보상", step->StepNum);
        goal.progress = kind.Best();
        goal.need = step->RequestCount;
        goal.rewards = {{step->RewardItemID, step->RewardItemCount}};
        goal.isClaimed = UserReward->IsAlreadyGetDGStepReward(step->StepID);
        if (goal.progress < goal.need) goal.refusal = goal.title + " 시 보상 수령 가능";
        goal.claim = {this, [this, type, stepID = step->StepID] {
            DungeonManager::instance->ClaimStepReward(stepID);
            SetDGType(type);
        }};
    }
    GoalRow::Sort(goals);
    _rows.Fill(goals, [](GoalRow& row, const Goal& goal) { row.Show(goal); });
}
