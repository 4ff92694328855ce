#include "screens/events/parts/RewardTile.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(RewardTile);

void RewardTile::Bind(Binder& bind) {
    layout::RewardTile::Bind(bind);
    bind("card", _card->object.box.axes[0].size.value);
}

void RewardTile::Show(string caption, int itemNum, float count, State state) {
    object.box.frame.name = state == Due ? "NowPlayStage" : state == Next ? "DailyRewardFrameSelected" : ground;
    _caption->text = std::move(caption);
    _card->SetItem(itemNum, count);
    _lock->SetActive(state == Locked);
    _taken->SetActive(state == Taken);
    _rays->SetActive(state == Due);
    _shine->SetActive(state == Due);
    _dot->OnOffPointImage(state == Due && hasDot);
}

void RewardTile::SetCountText(string count) { _card->_itemCountText->text = std::move(count); }

void RewardTile::Clicked() {
    if (describes) _card->click();
    else take();
}
