#include "scene/dungeon/UI_DungeonSweepPopup.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "core/ui/items/UI_ItemItem.h"

COMPONENT(UI_DungeonSweepPopup);

void UI_DungeonSweepPopup::SetSweepPanel(const DungeonKind& kind) {
    _kind = &kind;
    sweepTitleText->text = kind.Info().StageName + " 소탕";
    SetCount(1);
}

void UI_DungeonSweepPopup::SetCount(int count) {
    _sweepCount = std::max(1, std::min(count, _kind->Keys()));
    nowSweepCountText->text = Text("<sprite={0}> {1}", _kind->Info().NeedItem, _sweepCount);
    _rewards.Fill(_kind->ShownReward(_kind->Best()), [this](auto& card, auto& reward) {
        card.SetItem(reward.first, double(reward.second) * _sweepCount);
    });
}

void UI_DungeonSweepPopup::OnSweepMax() { SetCount(_kind->Keys()); }

void UI_DungeonSweepPopup::OnSweepButton() {
    Dismiss();
    DungeonManager::instance->Sweep(*_kind, _sweepCount);
}
