/*
 * Hands out rewards once a calendar day and stamps the month products. LastRewardGetTimes holds
 * the time of the last claim under each name, and RewardSteps the day reached in a series. A claim
 * in a series goes through ClaimDay, which finds the reward first and then has
 * UpdateDailyRewardStep store both, so that the series is closed until the next date.
 */
#include "core/util/ServerTime.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "tables/shop/Reward.h"

namespace BackendData::GameData {

using namespace RewardTypeString;
constexpr int AttendanceDays = 28, NewbieDays = 7, WeekEventDays = 14, MonthProductDays = 30;
constexpr char WeekEventName[] = "Week_Event_Reward01";

bool UserReward::IsOpenOn(string_view key, DateTime now) const {
    // Dates are compared, not hours: claimed at 23:50, it is open again at 00:00.
    return ::Util::ToPastTime(LastRewardGetTimes.Get(key)).Date() < now.Date();
}

void UserReward::Stamp(string_view key, const Event<>& told) {
    MarkChanged();
    LastRewardGetTimes[key] = Clock::KoreaNow().ToString();
    told();
}

bool UserReward::ClaimToday(string_view key, const Event<>& told) {
    if (!IsOpenToday(key)) return false;
    Stamp(key, told);
    return true;
}

bool UserReward::UpdateDailyRewardStep(string_view rewardName, int64_t step) {
    MarkChanged();
    DateTime now;
    // Without a time from the server no step is stored, and the false makes ClaimDay hand out
    // nothing.
    if (!::Util::GetServerDateTime(now)) return false;
    // Step 28 is stored as 0, so this series begins anew on the next date; other names stay at 28,
    // where IsGetDailyPossible closes them.
    bool startsOver = rewardName == DAILY_REWARD_NAME_01 && step == AttendanceDays;
    RewardSteps[rewardName] = startsOver ? 0 : step;
    LastRewardGetTimes[rewardName] = now.ToString();
    OnChangeDailyRewardState();
    return true;
}

bool UserReward::IsGetDailyPossible(string_view rewardName) const {
    return RewardSteps.Get(rewardName) < AttendanceDays && IsOpenToday(rewardName);
}

bool UserReward::IsGetNewbiePossible() const {
    return RewardSteps.Get(NEW_REWARD_NAME_01) < NewbieDays && IsOpenToday(NEW_REWARD_NAME_01);
}

bool UserReward::IsGetWeekEventPossible() const {
    return RewardSteps.Get(WeekEventName) < WeekEventDays && IsOpenToday(WeekEventName);
}

Map<int, float> UserReward::ClaimDay(string_view rewardName, int64_t day, string_view rowName) {
    auto* reward = Chart::Reward->GetRewardItemByDay(rowName, day, false);
    if (!reward) LogOnce(Text("Reward {0} has no day {1}: it is not claimed", rowName, day));
    // A missing row ends the claim before UpdateDailyRewardStep runs, so the day is not used up.
    if (!reward || !UpdateDailyRewardStep(rewardName, day)) return {};
    return {{reward->ItemNum, reward->Count}};
}

Map<int, float> UserReward::GetReward(string_view rewardName, int64_t day) {
    return ClaimDay(rewardName, day, NEW_REWARD_NAME_01);
}

Map<int, float> UserReward::GetWeekEventReward(string_view rewardName, int64_t day) {
    return ClaimDay(rewardName, day, rewardName);
}

static bool IsMonthProduct(int shopID) {
    return shopID == UserReward::MonthShopID01 || shopID == UserReward::MonthShopID02;
}

void UserReward::PurchaseMonthShopItem(int shopID) {
    if (!IsMonthProduct(shopID)) return;
    Stamp(shopID == MonthShopID01 ? MONTH_ITEM_01_BUY : MONTH_ITEM_02_BUY, HandleMonthRewardChange);
}

bool UserReward::GetMonthShopItem(int shopID) {
    if (!IsMonthProduct(shopID)) return false;
    Stamp(shopID == MonthShopID01 ? MONTH_ITEM_01_GET_TIME : MONTH_ITEM_02_GET_TIME, HandleMonthRewardChange);
    return true;
}

bool UserReward::IsOnAdditionMonthReward() const {
    auto isRunning = [this](string_view key) {
        // The hour of purchase is cut off: bought on 1 March at noon, it runs until 31 March
        // 00:00.
        return Clock::KoreaNow() <= ::Util::ToDateTime(LastRewardGetTimes.Get(key)).Date().AddDays(MonthProductDays);
    };
    return isRunning(MONTH_ITEM_01_BUY) && isRunning(MONTH_ITEM_02_BUY);
}

}
