#include "screens/summon/UI_EquipSpawnItem.h"

#include "core/ui/items/ItemCard.h"
#include "core/ui/items/UI_ItemInfoSetting.h"
#include "core/ui/items/UI_StarCountItem.h"
#include "core/ui/widgets/UIImageAnimation.h"

COMPONENT(UI_EquipSpawnItem);
COMPONENT(SpawnCardGrid);

using Define::ItemType;

void UI_EquipSpawnItem::SetUI(const SpawnResult::Card& card) {
    Catalog::Item item = catalog->FindItem(card.itemID).value();
    _info->itemNumber = card.itemID;
    _groundImage->sprite = {"CardBG_" + item.Grade};
    _frameImage->sprite = {"CardFront_" + item.Grade};
    _backImage->sprite = {"CardBack_" + item.Grade};
    _itemNameText->text = item.ItemName;
    itemCountText->text = card.count > 0 ? Text("x {0}", card.count) : "";
    _newItemLabelObj->text = card.isNew ? "NEW" : "";
    _starCountItem->SetGradeStar(item.ItemStar);

    bool isPartner = item.ItemType == ItemType::Partner;  // all else keeps clear of the frame
    Define::Util::SetRewardImageSize(_itemImage->object, isPartner ? item.ItemType : ItemType::Equipment,
                                     item.EquipmentType);
    _animation->Stop();
    if (isPartner) _animation->SetSpriteImage(Text("{0}_IDLE", item.ItemID));
    else _itemImage->sprite = {std::to_string(item.ItemID)};

    _effectName = card.isRare || (item.ItemType == ItemType::Skill && item.Grade == "S") ? "FX_" + item.Grade : "";
    if (particleObj) particleObj->Destroy();
    Tween::Stop(canvasGroup->object);
    canvasGroup->object.scale = {1, 1, 1};
    SetFaceDown(false);
}

void UI_EquipSpawnItem::SetWidth(float width) {
    object.box.axes[Box::Across].size = Box::Length::Units(width);
    _itemNameText->size = itemCountText->size = std::max(28.f, width * 0.14f);
}

void UI_EquipSpawnItem::SetFaceDown(bool isDown) {
    _backImage->SetActive(isDown);
    _newItemLabelObj->SetActive(!isDown);
}

void UI_EquipSpawnItem::StartTweenSize() {
    Tween::Scale(canvasGroup->object, 1, 0.2f, {.ease = Ease::OutBack, .realTime = true});
}

void UI_EquipSpawnItem::Flash() {
    Tween::Stop(fadeInImage->object);
    fadeInImage->object.alpha = 1;
    Tween::Fade(fadeInImage->object, 0, 0.3f, {.realTime = true});
    if (HasLayout(_effectName)) particleObj = &Make(_effectName, &object);
}

void SpawnCardGrid::Show(const vector<SpawnResult::Card>& shown, Vec2 room) {
    constexpr float widest = 240, aspect = 0.714f;
    const float gap = object.box.axes[Box::Across].gap;
    int count = int(shown.size()), columns = 1;
    float width = 0;
    for (int rows = 1; rows <= count; ++rows) {
        int across = (count + rows - 1) / rows;
        float fitting =
            std::min({widest, (room.x + gap) / float(across) - gap, ((room.y + gap) / float(rows) - gap) * aspect});
        if (fitting <= width) continue;
        width = std::floor(fitting);
        columns = across;
    }
    object.box.axes[Box::Across].size = Box::Length::Units(float(columns) * (width + gap));
    cards.Fill(shown, [=](auto& cell, auto& card) {
        cell.SetUI(card);
        cell.SetWidth(width);
    });
}
