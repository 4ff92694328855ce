/*
 * Works out from the stored purchase time of each product the day it ends, and answers from that
 * day whether it still runs, how many days are left and whether today's reward can be taken.
 * ClaimReward repeats that check, tells UserReward of the claim, hands out the goods and saves
 * last, so that one save holds both.
 */
#include "screens/shop/MonthProducts.h"

#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace MonthProducts {

using namespace RewardTypeString;
constexpr int first = BackendData::GameData::UserReward::MonthShopID01;
constexpr int second = BackendData::GameData::UserReward::MonthShopID02;

static DateTime DayOf(string_view key) { return Util::ToDateTime(UserReward->LastRewardGetTimes.Get(key)).Date(); }

// The first day that no longer pays. The two run together only until the earlier of their ends.
static DateTime EndOf(int shopID) {
    if (shopID == Both) return std::min(EndOf(first), EndOf(second));
    return DayOf(shopID == first ? MONTH_ITEM_01_BUY : MONTH_ITEM_02_BUY).AddDays(RewardPeriodDays);
}

bool CanPurchase(int shopID) { return GetRemainDay(shopID) == 0; }
// Bought on day 100, a product ends on day 130: 30 days are left on day 100, 1 on day 129 and 0 on
// day 130, when it can be bought again.
int GetRemainDay(int shopID) { return std::max(0, int(EndOf(shopID).DayNumber() - Clock::KoreaNow().DayNumber())); }

Map<int, float> GetDailyReward(int shopID) {
    if (shopID == first) return {{Goods::Diamond, 50000}};
    if (shopID == second) return {{5071, 3}, {5073, 3}, {5075, 3}, {5081, 3}};  // tickets for each kind of equipment
    constexpr int allKeys = 9006;
    return {{Goods::Diamond, 20000}, {Goods::Feather, 10}, {Goods::TobalTicket, 1}, {allKeys, 2}};
}

bool CanClaimReward(int shopID) {
    if (shopID == Both) return UserReward->IsOnAdditionMonthReward() && UserReward->IsGetAdditionMonthReward();
    string_view key = shopID == first ? MONTH_ITEM_01_GET_TIME : MONTH_ITEM_02_GET_TIME;
    return !CanPurchase(shopID) && UserReward->IsOpenOn(key, Clock::KoreaNow());
}

bool ClaimReward(int shopID) {
    if (!CanClaimReward(shopID)) return false;
    if (shopID == Both) UserReward->GetAdditionMonthReward();
    else UserReward->GetMonthShopItem(shopID);
    RewardManager::instance->GetRewardItem(GetDailyReward(shopID), true);
    Backend->UpdateAllGameData();
    return true;
}

}
