#include "scene/dungeon/UI_DungeonRewardPanel.layout.h"

#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/stage/StageManager.h"
#include "core/ui/items/UI_StageRewardItem.h"
#include "screens/rewards/RewardManager.h"

// In the HUD: what the level of the running dungeon pays. Many blows may raise it within one frame.
class UI_DungeonRewardPanel : public layout::UI_DungeonRewardPanel {
    void Created() override {
        StageManager::instance->OnStageSet += {this, [this] {
            _run = dynamic_cast<Dungeon*>(&StageManager::instance->Rules());
            _level.reset();
            rewardItems.Clear();
        }};
    }

    void Update() override {
        if (!_run || std::exchange(_level, _run->_nowDGStageLevel) == _run->_nowDGStageLevel) return;
        rewardItems.Fill(_run->kind ? _run->kind->ShownReward(*_level) : RewardManager::GetGuildDungeonReward(*_level),
                         [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
    }

    Ref<Dungeon> _run;
    std::optional<double> _level;
};
COMPONENT(UI_DungeonRewardPanel);
