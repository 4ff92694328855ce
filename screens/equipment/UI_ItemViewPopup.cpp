#include "screens/equipment/UI_ItemViewPopup.layout.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/equipment/UI_BagCell.layout.h"
#include "server/data/Item.h"

class UI_BagCell : public layout::UI_BagCell {
public:
    int itemID = 0;  // 0: an empty place
};
COMPONENT(UI_BagCell);

// The player's bag: every good that he has, and what it is for.
class UI_ItemViewPopup : public layout::UI_ItemViewPopup {
public:
    void Select(int itemID);

private:
    void RefreshUI() override;

    int _nowID = Goods::Gold;
};
COMPONENT(UI_ItemViewPopup);

static double OwnedCount(int itemID) { return catalog->OwnedCount(*catalog->FindItem(itemID)); }

static vector<int> OwnedGoods() {
    vector<int> goods;
    for (auto& row : Chart::Item->List()) {
        bool isPurse = row.ItemID == Goods::Gold || row.ItemID == Goods::Diamond;
        bool isGood = row.ItemType == Define::ItemType::Goods || row.ItemType == Define::ItemType::Event ||
                      row.ItemID == Goods::EnchantStone;
        if (isPurse || (isGood && OwnedCount(row.ItemID) >= 1)) goods.push_back(row.ItemID);
    }
    return goods;
}

void UI_ItemViewPopup::RefreshUI() {
    constexpr size_t columns = 8, leastRows = 5;
    vector<int> goods = OwnedGoods();
    if (!std::ranges::count(goods, _nowID)) _nowID = Goods::Gold;
    goods.resize(columns * std::max((goods.size() + columns - 1) / columns, leastRows));
    _items.Fill(goods, [this](UI_BagCell& cell, int itemID) {
        cell.itemID = itemID;
        cell._emptyImage->SetActive(!itemID);
        cell._item->SetActive(itemID);
        cell._focusImage->SetActive(itemID == _nowID);
        if (itemID) cell._item->SetItem(itemID, OwnedCount(itemID));
    });

    auto item = *catalog->FindItem(_nowID);
    _nameText->text = item.ItemName;
    _detailText->text = item.ItemDetail;
    _countText->text = "보유 : " + Extension::ToMoneyStringCount(OwnedCount(_nowID));
    _picture->sprite = {std::to_string(_nowID)};
}

void UI_ItemViewPopup::Select(int itemID) {
    if (itemID) _nowID = itemID;
    RefreshUI();
}
