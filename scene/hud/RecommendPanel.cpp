#include "scene/hud/RecommendPanel.layout.h"

#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/ItemCard.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "scene/hud/Refusal.h"

class UI_PartnerBatchPopupVer02;
using Kind = Define::EnumEquipmentType;  // None: a partner

namespace {

// What opens a kind's card, and what the guide counts when it is accepted.
struct Slot {
    ContentLockType lock;
    Define::QuestType quest;
};
constexpr Slot slots[] = {{ContentLockType::None, Define::QuestType::ChangeWeapon},
                          {ContentLockType::Amullet, Define::QuestType::ChangeAmullet},
                          {ContentLockType::Ring, Define::QuestType::ChangeRing},
                          {ContentLockType::ArmletMenu, Define::QuestType::None},
                          {ContentLockType::PartnerMenu, Define::QuestType::None}};

// Partners of all countries are ordered by their last two digits.
int WorthOf(const Catalog::Item& item) { return item.EquipmentType == Kind::None ? item.ItemID % 100 : item.ItemID; }

}

class UI_RecommendItem : public layout::UI_RecommendItem {
public:
    void SetUI(const Catalog::Item& item) {
        bool isPartner = item.EquipmentType == Kind::None;
        _card->Show(item);
        _nameText->SetActive(isPartner);
        _nameText->text = item.ItemName;
        _titleText->text = isPartner ? "상위 장수 획득" : "상위 장비 획득";
        _equipText->text = isPartner ? "배치하러 가기" : "터치하여 장착";
    }
};
COMPONENT(UI_RecommendItem);

// Cards for what is better than what is in use: the best of each slot, and the best partner.
class RecommendPanel : public layout::RecommendPanel {
public:
    void OnClickButton(int index) {
        auto item = _items.at(index);
        bool isPartner = item.EquipmentType == Kind::None;
        if (isPartner && RefuseOutsideFarming()) return;
        if (isPartner) UI->ShowPopupUI<UI_PartnerBatchPopupVer02>();
        _items.erase(_items.begin() + index);
        Show();
        if (isPartner) return;
        UserEquipment->EquipItem(item.ItemID, item.EquipmentType);
        if (auto quest = slots[int(item.EquipmentType)].quest; quest != Define::QuestType::None)
            Above::AddQuestValue(quest, 1);
    }

    void RemoveAllItem() {
        _items.clear();
        Show();
    }

private:
    void Created() override { Above::RecommendItem += {this, &RecommendPanel::AddItem}; }
    void Started() override {
        for (Event<>* change : {&UserEquipment->OnEquipChange, &UserPartner->OnPartnerBatchChange})
            *change += {this, &RecommendPanel::RemoveOutdone};
    }

    void AddItem(int itemNum) {
        auto item = catalog->FindItem(itemNum);
        if (!item || (item->ItemType != Define::ItemType::Partner && item->EquipmentType == Kind::None)) return;
        auto lock = slots[int(item->EquipmentType)].lock;
        if (lock != ContentLockType::None && !catalog->GetIsConditionOK(lock)) return;
        auto same = std::ranges::find(_items, item->EquipmentType, &Catalog::Item::EquipmentType);
        if (same == _items.end()) _items.push_back(*item);
        else if (WorthOf(*item) >= WorthOf(*same)) *same = *item;
        Show();
    }

    // A touch must never put on something worse, nor offer an officer who already fights.
    void RemoveOutdone() {
        auto isOutdone = [](auto& item) {
            if (item.EquipmentType == Kind::None) return UserPartner->IsBatchItem(item.ItemID);
            return item.ItemID <= UserEquipment->GetEquipID(item.EquipmentType);
        };
        if (std::erase_if(_items, isOutdone)) Show();
    }

    void Show() {
        _cards.Fill(_items, [](auto& card, auto& item) { card.SetUI(item); });
        _cancleButton->SetActive(!_items.empty());
    }

    vector<Catalog::Item> _items;
};
COMPONENT(RecommendPanel);
