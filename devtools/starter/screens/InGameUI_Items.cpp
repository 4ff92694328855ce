// The bottom panels of what is used and what is bought.
#include "devtools/starter/screens/InGameUI_Items.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/GameManager.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/screens/InGameUI_BottomUI.h"
#include "server/data/Item.h"
#include "tables/shop/Shop.h"

// Works for any row with an _image and an _itemNameText. The id must be in the item chart, as the
// result is used unchecked.
static void ShowItem(auto& row, int itemID) {
    auto item = Chart::Item->GetItem(itemID);
    row._image->sprite = item->ItemSprite;
    row._itemNameText->text = item->ItemName;
}

class InGameUI_UseItem : public layout::InGameUI_UseItem {
public:
    void Init(int itemID, int count) {
        ShowItem(*this, itemID);
        _itemCountText->text = std::to_string(count);
        // Keeps only the id and asks for the scene at the click, so the row holds no pointer to
        // either scene or item.
        _itemUseButton->click = {this, [itemID] { StarterScene::Current().Item.Use(itemID); }};
    }
};
COMPONENT(InGameUI_UseItem);

COMPONENT(InGameUI_ItemInventory);

// The count is written only when the row is made; to show another one, delete the row first.
void InGameUI_ItemInventory::UpdateUI(int item, int count) {
    if (_useItemDic.Contains(item)) return;
    _useItemDic[item] = Make<InGameUI_UseItem>(&object);
    _useItemDic[item]->Init(item, count);
}

void InGameUI_ItemInventory::DeleteUseItem(int itemID) {
    // The object goes before the entry, since the entry is what leads to it.
    if (auto row = _useItemDic.Get(itemID)) row->object.Destroy();
    _useItemDic.Remove(itemID);
}

// Filled in two steps: Init writes the price, SetItem the picture, the name and the button.
class InGameUI_ShopItem : public layout::InGameUI_ShopItem {
public:
    void Init(const Chart::Shop::Item& shopItemInfo) { _itemPriceText->text = std::to_string(shopItemInfo.Price); }

    void SetItem(int itemID) {
        ShowItem(*this, itemID);
        Action<> purchase{this, [itemID] { InGameScene::GameManager::UpdateItemInventory(itemID, 1); }};
        _itemBuyButton->click = {this, [this, purchase] { BuyButton(purchase); }};
    }

private:
    void BuyButton(const Action<>& /*purchase*/) {}
};
COMPONENT(InGameUI_ShopItem);

COMPONENT(InGameUI_Shop);

void InGameUI_Shop::ShowSamples() {
    // Joins each item with a shop row by position: 5012 takes the price of row 0, 5019 of row 1,
    // 5027 of row 2. With fewer than three shop rows, at() throws.
    for (size_t index = 0; int itemID : {5012, 5019, 5027}) {
        InGameUI_ShopItem& row = _rows.Add();
        row.Init(Chart::Shop->List().at(index++));
        row.SetItem(itemID);
    }
}

class InGameUI_WeaponShopItem : public layout::InGameUI_WeaponShopItem {
public:
    void Init(const Sprite& sprite, const Chart::Equipment::Item& weaponInfo) {
        // BuyButton finds the weapon's chart row again by this id.
        _itemID = weaponInfo.ItemID;
        _image->sprite = sprite;
        _weaponName->text = weaponInfo.ItemName;
        _weaponBuyButton->text = Text("구매\n<sprite=5001> {0}", weaponInfo.Price);
    }

    void BuyButton() {
        auto row = Chart::Equipment->GetItem(_itemID);
        // A refusal has already shown its warning. Past this line the gold is spent, so every path
        // from here must grant the weapon.
        if (!PayGold(row->Price, "구매 불가", "현재 자금이 부족하여 해당 아이템을 구매할 수 없습니다")) return;
        UI->AlertUI().OpenAlertUI("구매 완료", row->ItemName + "이(가) 구매 완료되었습니다.");
        InGameScene::GameManager::UpdateWeaponInventory(_itemID);
    }

private:
    int _itemID = 0;
};
COMPONENT(InGameUI_WeaponShopItem);

class InGameUI_WeaponShop : public layout::InGameUI_WeaponShop {
    void Init() override {
        // One row for each entry of the equipment chart, in chart order. The picture is named
        // after the item's id, so id 12 uses sprite "12".
        _weaponShopParentObject->Show(_rows, Chart::Equipment->List().size(), [](auto& item, int index) {
            auto& row = Chart::Equipment->List()[index];
            item.Init({std::to_string(row.ItemID)}, row);
        });
    }
};
COMPONENT(InGameUI_WeaponShop);
