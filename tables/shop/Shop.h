/*
 * Declares what the shop sells: each row joins a place in the menu with a price, a limit on
 * purchases, a condition and the goods themselves. The goods are two parallel lists, item ids and
 * their counts.
 */
#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::Shop {

ENUM(EnumShopMenuType, Special, Normal, Dia, Mileage, Pass, Ads, Today, Event, Week, HotDeal, Month, Step, Newbie,
     None);
ENUM(EnumShopPriceUnit, Money, Dia, Mileage, Ads);
// The MakeItem rows use this enum too, so a change here reaches both tables.
ENUM(EnumShopBuyLimited, Account, Day, Week, Month, Unlimited, Ads);
ENUM(EnumShopConditionType, Purchase, Level, Stage, None);

ROW(Item,
    int ShopID;
    EnumShopMenuType MenuType;
    int ProductArrayID;  // rows that share it form one cell
    string ProductID;  // at the store, or "None"
    string UIIconName;
    string UIName;
    int64_t Price;
    EnumShopPriceUnit PriceUnit;
    EnumShopBuyLimited BuyLimited;
    int64_t BuyCount;
    EnumShopConditionType ConditionType;
    int64_t Condition;
    vector<int> Components;
    vector<double> ComponentsCount;
);
void Read(const Json& from, Item& to);

// What the shop sells.
class Manager : public Base::Table<Item, &Item::ShopID> {
public:
    // ProductID is not the key, and rows may share "None", so that word identifies no single
    // product.
    Found<const Item> GetItemByProductID(string_view productID) const;
    vector<const Item*> GetProductsByMenuType(EnumShopMenuType menu) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::Shop::Manager> Shop;
}
