/*
 * Checks and carries out exchanges, singly or for a whole menu. Both ways build an Order and end
 * in Carry, which takes the total price once, counts each trade against its limit, grants the
 * goods together and saves. An Order may hold only trades that cost the same good, because the
 * price is taken in the good of its first line.
 */
#include "screens/shop/exchange/Exchange.h"

#include "core/ui/AlarmManager.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace Exchange {

using Order = vector<std::pair<const Trade*, int>>;  // with how often

constexpr int mostAtOnce = 9999;

static bool IsLimited(const Trade& trade) { return trade.BuyLimited != Chart::Shop::EnumShopBuyLimited::Unlimited; }

// Three trades at 100 and two at 50 cost 400.
static double CostOf(const Order& order) {
    double cost = 0;
    for (auto [trade, count] : order) cost += double(trade->NeedItemCount) * count;
    return cost;
}

static bool Carry(const Order& order) {
    // The payment comes before any count or reward, so a purse that is too small leaves all as it
    // was.
    if (order.empty() || !Goods::Pay(order[0].first->NeedItemNum, CostOf(order))) return false;
    Map<int, float> goods;
    for (auto [trade, count] : order) {
        UserReward->AddMakeItem(trade->MakeItemID, count);
        // Adds up instead of assigning, so two trades for the same item give the sum of both.
        goods[trade->GetItemNum] += trade->GetItemCount * float(count);
    }
    RewardManager::instance->GetRewardItem(goods, true);
    Backend->UpdateAllGameData();
    return true;
}

// Unlimited trades stay out: they have no remainder to use up, and mostAtOnce of them would
// swallow the purse.
static Order AllOf(Menu menu) {
    Order order;
    for (auto* trade : GetTrades(menu))
        if (IsLimited(*trade) && GetRemainCount(*trade) > 0) order.emplace_back(trade, GetRemainCount(*trade));
    return order;
}

vector<const Trade*> GetTrades(Menu menu) {
    return Where(Chart::MakeItem->List(), [=](const Trade& trade) { return trade.MenuType == menu; });
}

int GetRemainCount(const Trade& trade) {
    // Never below 0. Unlimited trades also get a bound, 9999 at a time, which MayMake enforces.
    return IsLimited(trade) ? std::max(0, trade.BuyCount - UserReward->GetMakeItemCount(trade.MakeItemID)) : mostAtOnce;
}

bool CanPay(const Trade& trade, int count) { return Goods::Owned(trade.NeedItemNum) >= CostOf({{&trade, count}}); }

bool IsTicketDue(const Trade& trade) {
    bool isTicket = trade.GetItemNum >= Goods::FirstSpawnTicket && trade.GetItemNum <= Goods::LastSpawnTicket;
    return isTicket && GetRemainCount(trade) > 0 && CanPay(trade, 1);
}

bool CanChoose(const Trade& trade, int count) {
    // This governs only the choice on the plus button. A count chosen freely here still has to
    // pass MayMake before anything is exchanged.
    return trade.BuyCount <= 0 || (count <= GetRemainCount(trade) && CanPay(trade, count));
}

bool MayMake(const Trade& trade, int count) {
    // A count of 0 or one beyond the limit is refused silently; only a lack of goods brings a
    // toast.
    if (count < 1 || count > GetRemainCount(trade)) return false;
    return !Refuse(CanPay(trade, count) ? "" : "교환에 필요한 재화가 부족합니다.", AnnounceType::Normal);
}

bool Make(const Trade& trade, int count) { return MayMake(trade, count) && Carry({{&trade, count}}); }

// Tells whether a menu's remaining limits can all be used up at once, and shows the reason against
// it only if isAlarm is set. The partner menu never offers this.
bool IsAllMakeItem(Menu menu, bool isAlarm) {
    if (menu == Menu::Partner) return false;
    Order order = AllOf(menu);
    string_view refusal;
    if (order.empty()) refusal = "더 이상 교환할 수 있는 아이템이 없습니다.";
    else if (CostOf(order) > Goods::Owned(order[0].first->NeedItemNum))
        refusal = "모두 교환에 필요한 재화가 부족합니다.";
    if (isAlarm) Refuse(refusal, AnnounceType::Normal);
    return refusal.empty();
}

bool AllBuyItem(Menu menu) {
    Order order;
    // The later of two trades for the same item is dropped here, before Carry adds up the price,
    // so it is neither paid nor counted.
    for (auto& line : AllOf(menu))
        if (!Any(order, [&](auto& other) { return other.first->GetItemNum == line.first->GetItemNum; }))
            order.push_back(line);
    return Carry(order);
}

}
