#include "scene/hud/ItemDropPanel.layout.h"

#include "battle/drops/ItemDropManager.h"
#include "core/Catalog.h"
#include "core/defs/Display.h"
#include "core/res/ResourceManager.h"
#include "core/util/NumberToString.h"
#include "server/data/Item.h"

class UIItemDropItem : public layout::UIItemDropItem {
public:
    float targetY = 0;

    void SetUI(int itemID, double itemCount) {
        const auto& item = *Chart::Item->GetItem(itemID);
        _itemName->text = item.ItemName;
        _itemName->color = _backgroundImage->color = Define::UIGradeNameColorDict[item.Grade];
        _backgroundImage->color.a = 0.3f;
        _itemAmount->text = "x" + Extension::ToMoneyStringCount(itemCount);
        _itemImage->sprite = item.ItemSprite;
        bool isWeapon = catalog->FindItem(itemID)->EquipmentType == Define::EnumEquipmentType::Weapon;
        float scale = isWeapon ? 1.8f : 1;
        _itemImage->object.scale = {scale, scale, 1};
        _itemImage->object.rotation = isWeapon ? -45 : 0;
        Disapear();
    }

private:
    Routine Disapear() {
        constexpr float _disapearTime = 2;
        co_await Seconds(_disapearTime);
        Tween::Stop(object);
        ResourceManager::Destroy(&object);
    }
};
COMPONENT(UIItemDropItem);

// What the last kills have paid, the newest below.
class ItemDropPanel : public layout::ItemDropPanel {
    void Created() override { ItemDropManager::instance->OnDrop += {this, &ItemDropPanel::CreateDropItem}; }

    void CreateDropItem(int itemID, float itemCount) {
        constexpr float slideX = 180, anchoredPosYOffset = -419.2f, lineHeight = 90;
        if (!Chart::Item->GetItem(itemID) || !IsActive()) return;
        std::erase_if(dropItemLists, [](auto& notice) { return !notice || !notice->IsActive(); });
        for (UIItemDropItem* notice : dropItemLists)
            Tween::To(notice->object, notice->object.position.y, notice->targetY += lineHeight, 0.1f);

        Object& made = *ResourceManager::Instantiate("UIItemDropItem", _content);
        auto* notice = made.Get<UIItemDropItem>();
        notice->SetUI(itemID, itemCount);
        made.position = {-slideX, notice->targetY = anchoredPosYOffset, 0};
        made.scale = {0, 0, 1};
        Tween::Scale(made, 1, 0.2f);
        Tween::To(made, made.position.x, slideX, 0.1f);
        dropItemLists.push_back(notice);
    }

    vector<Ref<UIItemDropItem>> dropItemLists;
};
COMPONENT(ItemDropPanel);
