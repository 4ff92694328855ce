#include "screens/shop/exchange/Exchange.h"

#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace Exchange {

using Order = vector<std::pair<const Trade*, int>>;  // with how often

constexpr int mostAtOnce = 9999;
constexpr char nothingLeft[] = "더 이상 교환할 수 있는 아이템이 없습니다.";

static bool IsLimited(const Trade& trade) { return trade.BuyLimited != Chart::Shop::EnumShopBuyLimited::Unlimited; }

static double CostOf(const Order& order) {
    double cost = 0;
    for (auto [trade, count] : order) cost += double(trade->NeedItemCount) * count;
    return cost;
}

static bool Carry(const Order& order) {
    if (order.empty() || !Goods::Pay(order[0].first->NeedItemNum, CostOf(order))) return false;
    Map<int, float> goods;
    for (auto [trade, count] : order) {
        UserReward->AddMakeItem(trade->MakeItemID, count);
        goods[trade->GetItemNum] += trade->GetItemCount * float(count);
    }
    RewardManager::instance->GetRewardItem(goods, true);
    Backend->UpdateAllGameData();
    return true;
}

static Order AllOf(Menu menu) {
    Order order;
    for (auto* trade : GetTrades(menu)) {
        bool isRepeated = Any(order, [&](auto& other) { return other.first->GetItemNum == trade->GetItemNum; });
        if (IsLimited(*trade) && GetRemainCount(*trade) > 0 && !isRepeated)
            order.emplace_back(trade, GetRemainCount(*trade));
    }
    return order;
}

vector<const Trade*> GetTrades(Menu menu) {
    return Where(Chart::MakeItem->List(), [=](const Trade& trade) { return trade.MenuType == menu; });
}

int GetRemainCount(const Trade& trade) {
    return IsLimited(trade) ? std::max(0, trade.BuyCount - UserReward->GetMakeItemCount(trade.MakeItemID)) : mostAtOnce;
}

int GetMaxCount(const Trade& trade) {
    if (trade.NeedItemCount <= 0) return GetRemainCount(trade);
    return std::min(GetRemainCount(trade), Truncate<int>(Goods::Owned(trade.NeedItemNum) / trade.NeedItemCount));
}

string GetRefusal(const Trade& trade, int count) {
    if (GetRemainCount(trade) < std::max(count, 1)) return nothingLeft;
    if (GetMaxCount(trade) < std::max(count, 1)) return "교환에 필요한 재화가 부족합니다.";
    return count < 1 ? "교환할 수량을 먼저 정해 주세요." : "";
}

bool Make(const Trade& trade, int count) { return GetRefusal(trade, count).empty() && Carry({{&trade, count}}); }

double GetCostOfAll(Menu menu) { return CostOf(AllOf(menu)); }

string GetRefusalOfAll(Menu menu) {
    Order order = AllOf(menu);
    if (order.empty()) return nothingLeft;
    return CostOf(order) > Goods::Owned(order[0].first->NeedItemNum) ? "모두 교환에 필요한 재화가 부족합니다." : "";
}

bool MakeAll(Menu menu) { return Carry(AllOf(menu)); }

}
