#include "scene/dungeon/UI_DungeonRewardPanel.layout.h"

#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/items/UI_StageRewardItem.h"
#include "core/util/NumberToString.h"
#include "screens/rewards/RewardManager.h"

class RunningReward : public layout::RunningReward {
public:
    int itemID = 0;

    void SetItemCount(double count) { countText->text = Extension::ToMoneyStringCount(count); }
};
COMPONENT(RunningReward);

// In the HUD: what the level or the kills of the running dungeon pay. Its cards are those of the run's start.
class UI_DungeonRewardPanel : public layout::UI_DungeonRewardPanel {
    static Map<int, float> RewardOf(const Dungeon& run) {
        if (!run.kind) return RewardManager::GetGuildDungeonReward(run._nowDGStageLevel);
        return run.kind->ShownReward(run.kind->scoring == DungeonKind::Kills ? run._nowDGKillCount
                                                                             : run._nowDGStageLevel);
    }

    void Enabled() override {
        StageManager::instance->OnStageSet += {this, &UI_DungeonRewardPanel::CreateRewardItem};
        DungeonManager::instance->OnScore += {this, &UI_DungeonRewardPanel::RefreshStageLevel};
        CreateRewardItem();
    }

    void CreateRewardItem() {
        auto* run = dynamic_cast<Dungeon*>(&StageManager::instance->Rules());
        if (!run) return;
        rewardItems.Fill(RewardOf(*run), [](RunningReward& cell, auto& reward) {
            cell.card->SetItem(cell.itemID = reward.first, reward.second);
            cell.card->SetZeroText();
            cell.SetItemCount(reward.second);
        });
    }

    void RefreshStageLevel(const Dungeon& run) {
        auto reward = RewardOf(run);
        for (auto* cell : rewardItems.InUse())
            if (auto count = reward.Find(cell->itemID)) cell->SetItemCount(*count);
    }
};
COMPONENT(UI_DungeonRewardPanel);
