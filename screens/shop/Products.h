#pragma once
#include "tables/shop/Shop.h"

// The rules of buying a row of the shop's table.
namespace Products {

using Product = Chart::Shop::Item;
using Unit = Chart::Shop::EnumShopPriceUnit;

inline Event<const Product&> HandleDelivered;  // however it was paid, after its goods were granted

constexpr int holidayEvent = 9;
bool IsOnSale(Chart::Shop::EnumShopMenuType menu);  // that tab of the shop is there for him now

Map<int, float> GetGoods(const Product& product, int64_t count = 1);  // that it grants
int GetPriceGood(const Product& product);                             // 0 for money and for an ad
string GetPriceText(const Product& product, int64_t count = 1);       // with its sign or icon
int64_t GetBoughtCount(const Product& product);                       // in the period of its limit
int64_t GetRemainCount(const Product& product);                       // that its limit still allows
int64_t GetMaxCount(const Product& product);                          // that the purse allows too
bool IsConditionMet(const Product& product);
bool IsSoldOut(const Product& product);
bool CanBuy(const Product& product, int64_t count = 1);  // by its condition, its limit and the purse

bool Buy(const Product& product, int64_t count);      // for goods or for nothing; it saves. False: refused
void Deliver(const Product& product, int64_t count);  // what has been paid: counts and grants it, and does not save

}
