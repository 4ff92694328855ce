#include "screens/equipment/panels/UI_FusionPanelItem.layout.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"
#include "records/equipment/UserEquipment.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/UI_FusionResultPopup.h"

// Five spare copies make one of the next item; those of the last make a unique one, by chance.
class UI_FusionPanelItem : public layout::UI_FusionPanelItem {
public:
    void SetCount(int64_t count);
    void Step(int by) { SetCount(Count() + by); }
    void Fusion();

private:
    static constexpr int64_t MostCards = 30;  // of one draw: each is uncovered

    void RefreshUI() override;
    int64_t Count() const;

    int64_t _wanted = INT64_MAX;
    int _wantedOf = 0;  // another item begins with all that it can
};
COMPONENT(UI_FusionPanelItem);

int64_t UI_FusionPanelItem::Count() const {
    int64_t count = std::min(_wantedOf == _itemID ? _wanted : INT64_MAX, Forge::PossibleCombines(Item()));
    return Forge::IsLastCombined(Item()) ? std::min(count, MostCards) : count;
}

void UI_FusionPanelItem::SetCount(int64_t count) {
    _wanted = std::max<int64_t>(count, 1);
    _wantedOf = _itemID;
    RefreshUI();
}

void UI_FusionPanelItem::RefreshUI() {
    using Extension::ToMoneyStringCount;
    int64_t count = Count();
    auto copies = [](int itemID) { return ToMoneyStringCount(UserEquipment->GetItemCount(itemID)); };
    _sourceCard->SetItem(_itemID);
    _sourceName->text = Item().ItemName;
    _sourceCount->text =
        Text("{0} <#BC3A28>(-{1})</color>", copies(_itemID), ToMoneyStringCount(count * UserEquipment->CombineCount));

    bool isLast = Forge::IsLastCombined(Item());
    _unknownCard->SetActive(isLast);
    _resultCard->SetActive(!isLast);
    _resultCard->SetItem(_itemID + 1);
    _resultName->text = isLast ? "무작위 유일 장비" : Chart::Equipment->GetItem(_itemID + 1)->ItemName;
    _resultCount->text =
        Text("{0} <#1D7A62>(+{1})</color>", isLast ? "" : copies(_itemID + 1), ToMoneyStringCount(count));
    _countText->text = Extension::FormatCurrencyNumber(count);
    _fusionButton->isOff = count < 1;
}

void UI_FusionPanelItem::Fusion() {
    int64_t count = Count();
    if (!UserEquipment->IsHaveItem(_itemID)) return Announce(notOwned);
    if (count < 1) {
        int missing = UserEquipment->CombineCount - int(UserEquipment->GetItemCount(_itemID));
        return Announce(Text("합성하려면 같은 장비가 {0}개 더 필요합니다.", missing));
    }
    if (!Forge::IsLastCombined(Item())) {
        if (Forge::Combine(Item(), count)) RewardManager::ShowRewards({{_itemID + 1, float(count)}});
        return;
    }
    vector<int> drawn = Forge::CombineLast(Item(), int(count));
    UI_FusionResultPopup::OpenAfterFlash(
        0.2f, {this, [drawn](UI_FusionResultPopup& popup) { popup.CreateEquipmentItem("SSSS", drawn); }});
}
