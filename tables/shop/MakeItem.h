/*
 * Declares the trades of one item for another, keyed by MakeItemID. The limit on purchases uses
 * the shop's own enum, so this header depends on Shop.h.
 */
#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"
#include "tables/shop/Shop.h"

namespace BackendData::Chart::MakeItem {

ROW(Item,
    int MakeItemID;
    Define::MakeItemMenuType MenuType;
    int GetItemNum;
    float GetItemCount;
    int NeedItemNum;
    float NeedItemCount;
    Shop::EnumShopBuyLimited BuyLimited;
    int BuyCount;
);

// Goods that are traded for other goods.
class Manager : public Base::Table<Item, &Item::MakeItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::MakeItem::Manager> MakeItem;
}
