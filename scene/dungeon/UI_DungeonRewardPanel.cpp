#include "scene/dungeon/UI_DungeonRewardPanel.layout.h"

#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/stage/StageManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"
#include "screens/rewards/RewardManager.h"

class RunningReward : public layout::RunningReward {};
COMPONENT(RunningReward);

// In the HUD: what the level or the kills of the running dungeon pay. Many blows may raise it within one frame.
class UI_DungeonRewardPanel : public layout::UI_DungeonRewardPanel {
    void Enabled() override {
        StageManager::instance->OnStageSet += {this, &UI_DungeonRewardPanel::CreateRewardItem};
        CreateRewardItem();
    }

    void CreateRewardItem() {
        _run = dynamic_cast<Dungeon*>(&StageManager::instance->Rules());
        _level.reset();
        rewardItems.Clear();
    }

    void Update() override {
        if (!_run) return;
        bool goesByKills = _run->kind && _run->kind->scoring == DungeonKind::Kills;
        double level = goesByKills ? _run->_nowDGKillCount : _run->_nowDGStageLevel;
        if (std::exchange(_level, level) == level) return;
        rewardItems.Fill(_run->kind ? _run->kind->ShownReward(*_level) : RewardManager::GetGuildDungeonReward(*_level),
                         [](RunningReward& cell, auto& reward) {
            cell.card->SetItem(reward.first);
            cell.countText->text = Extension::ToMoneyStringCount(reward.second);
        });
    }

    Ref<Dungeon> _run;
    std::optional<double> _level;
};
COMPONENT(UI_DungeonRewardPanel);
