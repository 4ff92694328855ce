#pragma once
#include "core/defs/Items.h"
#include "tables/shop/MakeItem.h"

// The rules of the exchange: one good for another, at a fixed rate and within a limit.
namespace Exchange {

using Trade = Chart::MakeItem::Item;
using Menu = Define::MakeItemMenuType;

vector<const Trade*> GetTrades(Menu menu);  // all of them cost the same good
int GetRemainCount(const Trade& trade);     // that its limit still allows
bool CanPay(const Trade& trade, int count);
bool IsTicketDue(const Trade& trade);           // it gives a summon ticket that he can pay
bool CanChoose(const Trade& trade, int count);  // a trade without a BuyCount lets any count be chosen
bool MayMake(const Trade& trade, int count);    // a toast tells when it is the purse that refuses
bool Make(const Trade& trade, int count);       // and saves

// Of all that is left of a menu's limits.
bool IsAllMakeItem(Menu menu, bool isAlarm);
bool AllBuyItem(Menu menu);  // of two trades for the same item only the first; it saves

}
