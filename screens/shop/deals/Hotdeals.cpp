/*
 * Lists the running deals from the player's record and measures how long each has left, from its
 * own opening time plus ExpireSecond, never below 0.
 */
#include "screens/shop/deals/Hotdeals.h"

#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"

vector<int> Hotdeals::GetRunning() {
    vector<int> running;
    for (auto& [hotdealID, opened] : UserReward->GetIsOkHotdealItems()) running.push_back(hotdealID);
    return running;
}

double Hotdeals::GetRemainSeconds(const Deal& deal) {
    DateTime opened = Util::ToDateTime(UserReward->GetHotdealStartTime(deal.HotDealID));
    return std::max(0.0, opened.AddSeconds(deal.ExpireSecond) - Clock::KoreaNow());
}
