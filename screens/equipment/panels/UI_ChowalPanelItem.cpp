#include "screens/equipment/panels/UI_ChowalPanelItem.layout.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "records/equipment/UserEquipment.h"
#include "screens/shared/UI_StatChange.h"

// Awakening: spare copies of a top item multiply what it gives when worn.
class UI_ChowalPanelItem : public layout::UI_ChowalPanelItem {
public:
    void Fusion();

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
    _wornStat->SetStat(item.MainStatType, Forge::WornValue(item, level, step),
                       cost ? std::optional(Forge::WornValue(item, level, step + 1)) : std::nullopt);

    float copies = UserEquipment->GetItemCount(_itemID);
    _copiesSlider->value = cost ? std::min(copies / float(*cost), 1.f) : 1;
    _copiesSlider->text = cost ? Text("{0}/{1}", Extension::ToMoneyStringCount(copies), *cost) : "MAX";
    _chowalButton->text = cost ? "각성" : "최대 각성";
    _chowalButton->isPressable = cost.has_value();
    _chowalButton->isOff = _copiesSlider->value < 1;
}

void UI_ChowalPanelItem::Fusion() {
    if (!Forge::Awaken(Item()))
        return AlarmManager::instance->ShowAnnounce(
            UserEquipment->IsHaveItem(_itemID) ? "각성에 필요한 장비가 부족합니다." : notOwned);
    AlarmManager::instance->ShowAnnounce("각성에 성공했습니다.", AnnounceType::Reward);
    SoundManager::instance->PlaySound("LevelUpSound");
    _shine->Play();
}
