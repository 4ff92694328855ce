/*
 * Measures the hot time against the Korean clock and extends it for one lamp, which is paid first
 * so that a failed payment changes nothing.
 */
#include "screens/shop/deals/HotTime.h"

#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "server/BackendManager.h"

double HotTime::GetRemainSeconds() { return UserReward->GetNowHotTime() - Clock::KoreaNow(); }

bool HotTime::UseLamp() {
    if (!Goods::Pay(Lamp, 1)) return false;
    UserReward->AddHotTime();
    Backend->UpdateAllGameData();
    return true;
}
