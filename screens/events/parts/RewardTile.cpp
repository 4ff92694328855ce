#include "screens/events/parts/RewardTile.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(RewardTile);

void RewardTile::Bind(Binder& bind) {
    layout::RewardTile::Bind(bind);
    bool isNamed = false;
    bind("card", _card->object.box.axes[0].size.value);
    bind("named", isNamed);
    _name->SetActive(isNamed);
}

void RewardTile::Show(string caption, int itemNum, float count, State state) {
    _state = state;
    object.box.frame.name = state == Due ? "NowPlayStage" : state == Next ? "DailyRewardFrameSelected" : ground;
    _caption->text = std::move(caption);
    _card->SetItem(itemNum, count);
    if (auto item = catalog->FindItem(itemNum)) _name->text = item->ItemName;
    _taken->SetActive(state == Taken);
    _rays->SetActive(state == Due);
    _shine->SetActive(state == Due);
    _dot->OnOffPointImage(state == Due);
}

void RewardTile::Clicked() {
    if (_state != Due) _card->click();
    if (_state != Taken) take();
}
