#pragma once
#include "tables/shop/MakeItem.h"

// The rules of the exchange: one good for another, at a fixed rate and within a limit.
namespace Exchange {

using Trade = Chart::MakeItem::Item;
using Menu = Define::MakeItemMenuType;

vector<const Trade*> GetTrades(Menu menu);  // all of them cost the same good
int GetRemainCount(const Trade& trade);     // that its limit still allows
int GetMaxCount(const Trade& trade);        // that the purse allows too
string GetRefusal(const Trade& trade, int count);
bool Make(const Trade& trade, int count);  // and saves

// Of all that is left of a menu's limits.
double GetCostOfAll(Menu menu);
string GetRefusalOfAll(Menu menu);
bool MakeAll(Menu menu);  // and saves

}
