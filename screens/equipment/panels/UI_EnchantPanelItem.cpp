#include "screens/equipment/panels/UI_EnchantPanelItem.layout.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/UI_StatChange.h"

// An item's effects, its levels, and the exchange of a unique one.
class UI_EnchantPanelItem : public layout::UI_EnchantPanelItem {
public:
    Routine Exchange();

private:
    void Created() override;
    void RefreshUI() override;
    void Enchant();
};
COMPONENT(UI_EnchantPanelItem);

void UI_EnchantPanelItem::Created() {
    _enchantButton->EnchantEndAction = {this, &UI_EnchantPanelItem::Enchant};
    _enchantButton->RefusedAction = {this, [] { Announce("재화가 부족합니다.", AnnounceType::Warning); }};
    _closedButton->isPressable = false;
}

void UI_EnchantPanelItem::RefreshUI() {
    auto& item = Item();
    auto owned = UserEquipment->GetItem(_itemID);
    auto cost = Forge::EnchantCost(item);
    int level = owned ? owned->ItemLevel : 1;
    auto show = [&](UI_StatChange& line, Define::StatType stat, int decimals, auto valueAt) {
        line.SetStat(stat, valueAt(level), cost ? std::optional(valueAt(level + 1)) : std::nullopt, decimals);
    };

    show(*_wornStat, item.MainStatType, 2, [&](int at) { return Forge::WornValue(item, at); });
    _ownedStats.Clear();
    for (auto stat : {item.BaseStatType_01, item.BaseStatType_02, item.BaseStatType_03})
        if (stat != Define::StatType::None)  // their steps are too small for two decimals
            show(_ownedStats.Add(), stat, item.GetOwnedValue(stat, 1) < 0.01f ? 4 : 3,
                 [&](int at) { return item.GetOwnedValue(stat, at); });

    if (cost) _enchantButton->SetDoubleCount(*cost);
    _enchantButton->SetActive(cost.has_value());
    _closedButton->SetActive(!cost);
    _closedButton->text = owned ? "최대 레벨" : "획득 후 강화";

    _changeButton->SetActive(owned && item.ItemGrade == "SSSS");
    _changeButton->isOff =
        UserEquipment->GetItemCount(_itemID) < 1 || Goods::Owned(Goods::Diamond) < Forge::ExchangeCost();
    _changeButton->text = PriceText("교환", Goods::Diamond, Forge::ExchangeCost());
}

void UI_EnchantPanelItem::Enchant() {
    if (!Forge::Enchant(Item())) return;
    SoundManager::instance->PlaySound("EquipmentEnchantEquip");
    if (!_shine->IsPlaying()) _shine->Play();
}

Routine UI_EnchantPanelItem::Exchange() {
    if (UserEquipment->GetItemCount(_itemID) < 1) co_return Announce("교환하려면 같은 장비가 1개 더 필요합니다.");
    if (RefuseWithoutDiamonds(Forge::ExchangeCost())) co_return;
    if (!co_await UI->Confirm(Text("여분의 {0} 1개와 다이아 {1}개를\n다른 유일 장비 1개로 교환하겠습니까?",
                                   Item().ItemName, Extension::FormatCurrencyNumber(Forge::ExchangeCost()))))
        co_return;
    if (int otherID = Forge::Exchange(Item())) RewardManager::ShowRewards({{otherID, 1}});
}
