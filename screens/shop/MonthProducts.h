#pragma once

// The two products that pay once a day for thirty days, from the day of their purchase. Each goes by its ShopID.
namespace MonthProducts {

constexpr int RewardPeriodDays = 30;
constexpr int Both = 0;  // in place of a ShopID: the extra reward while the two run together

bool CanPurchase(int shopID);  // it does not run
int GetRemainDay(int shopID);  // today included
Map<int, float> GetDailyReward(int shopID);
bool CanClaimReward(int shopID);
bool ClaimReward(int shopID);  // and saves

}
