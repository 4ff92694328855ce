#include "screens/equipment/panels/UI_ChowalPanelItem.layout.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/UI_StatChange.h"
#include "tables/equipment/EquipmentChowal.h"

// Awakening: spare copies of a top item multiply what it gives when worn. Decomposing gives them back.
class UI_ChowalPanelItem : public layout::UI_ChowalPanelItem {
public:
    void Fusion();
    Routine Decompose();

private:
    void RefreshUI() override;
};
COMPONENT(UI_ChowalPanelItem);

void UI_ChowalPanelItem::RefreshUI() {
    auto& item = Item();
    auto owned = UserEquipment->GetItem(_itemID);
    auto cost = Forge::AwakenCost(item);
    int level = owned ? owned->ItemLevel : 1, step = UserEquipment->GetChowalLevel(_itemID);
    for (int index = 0; auto& star : _stars) star->sprite = {index++ < step ? "CostumeStar" : "EmptyCostumeStar"};

    step = std::max(step, 1);  // as it will come
    _levelStat->SetTexts("각성 단계", Text("{0}단계", step), cost ? Text("{0}단계", step + 1) : "");
    auto steps = Chart::EquipmentChowal->GetItemOf(item.EquipmentType, _itemID);
    auto valueAt = [&](int at) { return item.GetMainValue(level) * (steps ? steps->GetMultiplier(at) : 1); };
    _wornStat->SetStat(steps ? steps->UpAbilType02 : item.MainStatType, valueAt(step),
                       cost ? std::optional(valueAt(step + 1)) : std::nullopt);

    float copies = UserEquipment->GetItemCount(_itemID);
    _copiesSlider->value = cost ? std::min(copies / float(*cost), 1.f) : 1;
    _copiesSlider->text = cost ? Text("{0}/{1}", Extension::ToMoneyStringCount(copies), *cost) : "MAX";
    _chowalButton->text = cost ? "각성" : "최대 각성";
    _chowalButton->isPressable = cost.has_value();
    _chowalButton->isOff = !Forge::CanAwaken(item);

    _decomposeButton->SetActive(Forge::DecomposeRefund(item) > 0);
    _decomposeButton->isOff = Goods::Owned(Goods::Diamond) < Forge::DecomposeCost();
    _decomposeButton->text = PriceText("분해", Goods::Diamond, Forge::DecomposeCost());
}

void UI_ChowalPanelItem::Fusion() {
    if (!Forge::Awaken(Item()))
        return Announce(UserEquipment->IsHaveItem(_itemID) ? "각성에 필요한 장비가 부족합니다." : notOwned);
    Announce("각성에 성공했습니다.", AnnounceType::Reward);
    SoundManager::instance->PlaySound("SwordEnchantSound");
    _shine->Play();
}

Routine UI_ChowalPanelItem::Decompose() {
    if (RefuseWithoutDiamonds(Forge::DecomposeCost())) co_return;
    int copies = Forge::DecomposeRefund(Item());
    string question = Text("다이아 {0}개로 각성을 <#BC3A28>1단계로 되돌리고</color>\n{1} {2}개를 돌려받겠습니까?",
                           Extension::FormatCurrencyNumber(Forge::DecomposeCost()), Item().ItemName, copies);
    if (co_await UI->Confirm(question, "장비 분해") && Forge::Decompose(Item()))
        RewardManager::ShowRewards({{_itemID, float(copies)}});
}
