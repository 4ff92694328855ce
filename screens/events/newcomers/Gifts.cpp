#include "screens/events/newcomers/Gifts.h"

#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace FirstPurchase {

const Map<int, float>& Gift() {
    static const Map<int, float> gift = {{3021, 1},     {5002, 30000}, {5005, 1000000},
                                         {5008, 20000}, {5011, 50},    {9001, 5}};
    return gift;
}

DateTime End() { return Events::AccountCreated().AddDays(5); }
bool IsOffered() { return !UserReward->IsFirstGetPurchase && Clock::KoreaNow() <= End(); }

bool Claim() {
    if (!UserReward->IsPossibleGetFirstPurchaseReward()) return false;
    RewardManager::instance->GetRewardItem(Gift(), true);
    UserReward->GetFirstPurchaseItem();
    return true;
}

}

namespace TenMinutes {

constexpr float NeedSeconds = 600, LastSecond = 10000;

const Map<int, float>& Gift() {
    static const Map<int, float> gift = {{3018, 1}, {5002, 10000}, {5042, 1}, {5044, 1},
                                         {5043, 1}, {5045, 1},     {5046, 1}};
    return gift;
}

bool IsOffered() { return !UserReward->IsGetNewbieReward; }
bool IsDue() { return IsOffered() && UserReward->NewbieSecond > NeedSeconds; }
int SecondsLeft() { return int(std::max(NeedSeconds - UserReward->NewbieSecond, 0.f)); }

bool Count(float seconds) {
    if (!IsOffered() && UserReward->NewbieSecond >= LastSecond) return false;
    UserReward->AddNewbieSecond(seconds);
    return true;
}

bool Claim() {
    if (!IsDue()) return false;
    UserReward->GetNewbieTenMinReward();
    Events::Pay(Gift());
    Backend->InsertLog(LogType::GetTenNewbie, "GET", 3);
    return true;
}

}
