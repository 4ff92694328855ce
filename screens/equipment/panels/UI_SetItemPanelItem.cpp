#include "screens/equipment/panels/UI_SetItemPanelItem.layout.h"

#include "core/util/NumberToString.h"
#include "records/equipment/UserEquipment.h"
#include "records/sums/SetItem.h"
#include "screens/equipment/UI_EquipItem.h"
#include "screens/shared/UI_StatChange.h"

// The set that an item belongs to, and what wearing more of it gives.
class UI_SetItemPanelItem : public layout::UI_SetItemPanelItem {
    void RefreshUI() override;
};
COMPONENT(UI_SetItemPanelItem);

void UI_SetItemPanelItem::RefreshUI() {
    auto set = Chart::SetItem->GetItemByItemNum(_itemID);
    int worn = set ? Chart::SetItem::GetSetLevel(set->SetID) : 0;
    _setNameText->text = set ? Text("{0} 세트 ({1}/4)", set->SetName, worn) : "세트 효과 없음";
    _bonuses.Clear();
    for (auto& piece : _pieces) piece->SetActive(set);
    if (!set) return;

    for (int index = 0; int itemID : set->Pieces()) _pieces[index++]->SetItem(itemID);
    auto add = [&](int pieces, Define::StatType stat, float value) {
        if (stat == Define::StatType::None) return;
        auto& line = _bonuses.Add();
        bool isFactor = stat == Define::StatType::AllCountryDamageAmpli || stat == Define::StatType::SpecialAttackAmpli;
        line.SetStat(stat, isFactor ? value - 1 : value);  // 1.5 times is +50 %
        if (worn < pieces) line.Lock(Text("{0}종 장착 시", pieces));
    };
    add(2, set->SetAbilType01, set->SetAbilValue01);
    add(3, set->SetAbilType02, set->SetAbilValue02);
    add(4, set->SetAbilType03, set->SetAbilValue03);
    if (set->SetAbilValuePer <= 0) return;

    auto& strike = _bonuses.Add();
    strike.SetTexts(Text("{0}% 확률로 {1}의 심판", ToFixed(set->SetAbilValuePer * 100, 0), set->SetName),
                    Text("+{0}%", ToFixed(set->SetAbilValue03 * 100, 0)), "");
    if (!UserEquipment->IsHaveSetItem(set->SetID)) strike.Lock("4종 보유 시");
}
