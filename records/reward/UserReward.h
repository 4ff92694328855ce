#pragma once
#include "core/defs/Constants.h"
#include "records/Amounts.h"
#include "server/data/GameData.h"
#include "tables/shop/Shop.h"

namespace BackendData::GameData {

// A reset sets a count to 0 and keeps its key: a key says "once", its count "in this period".
ROW(UserRewardRow,
    Map<int, int64_t> ShopPurchaseDict = {};  // by ShopID
    vector<string> PassPurchaseList = {};
    vector<int> AcheivementsRewardList = {};
    Map<string, int64_t> RewardSteps = {};  // the step claimed last, by the name of the track
    Map<string, string> LastRewardGetTimes = {};
    string LastInitTime = Clock::KoreaNow().ToUsString();  // of the last day's reset
    int64_t TotalRoulleteCount = 0;  // towards the extra rewards
    int64_t AppendRoulleteCount = 0;  // of all time
    int64_t TodayRoulletCount = 0;
    Map<string, int> AdsContentCount = {};  // uses today
    Map<int, int> MakeItemDict = {};
    bool IsFirstGetPurchase = false;
    bool IsGetNewbieReward = true;  // an account from before that reward does not get it
    float NewbieSecond = 1000;
    vector<int> DGStepRewardList = {};
    vector<int> NewbieRewardList = {};  // of the newcomer's and the summon event's missions
    string HotTimeEndTime = DateTime().ToString();
    Map<int, string> HotdealLists = {};  // when each was opened
    int64_t TotalAdminCount = 0;
    vector<string> StoreReceipts = {};  // of purchases that were granted, until the store has been told so
    Map<string, Map<int, float>> OwedMail = {};  // the items of mail that was asked for, until they are granted
    vector<string> OwedCoupons = {};                   // the codes that were entered, likewise
);

// What the player has bought, claimed and used up. It only keeps count: the windows check limits and costs, grant,
// and save.
class UserReward : public Base::Record<UserRewardRow> {
public:
    static constexpr int MonthShopID01 = 701, MonthShopID02 = 702;

    Event<> OnChangeDailyRewardState, OnChangeNewbieRewardState, OnShopItemPurchase;
    Event<> HandleMonthRewardChange, HandleOnRefreshDay, HandleGetFeather;

    // UserReward.cpp
    void UpdateData();  // saves
    void PurchaseInAppProduct(int shopID, int64_t count);
    bool GetIsPurchasePremium(int shopID) const { return ShopPurchaseDict.Contains(shopID); }
    bool IsPossibleGetShopItem() const;     // for free, or for an ad
    bool IsGetOncePurchaseProduct() const;  // for money
    bool IsPossibleGetFirstPurchaseReward() const { return !IsFirstGetPurchase && IsGetOncePurchaseProduct(); }
    void GetFirstPurchaseItem();  // and saves
    void AddAdsContent(string_view content);
    int GetAdsContent(string_view content) const { return AdsContentCount.Get(content); }
    void AddMakeItem(int makeID, int count);
    int GetMakeItemCount(int makeID) const { return MakeItemDict.Get(makeID); }
    void GetTotalAdminCount(int64_t count);  // adds them
    void AddRoulleteCount();
    void AddTodayRoulletCount();
    void ResetRoulleteCount();
    void SetTotalRoulleteCount(int count) { TotalRoulleteCount = count; }  // for trying things out: it marks nothing
    void SetLastInitTime(string time);
    void RefreshOtherDay();
    void RefreshWeekDay() { ResetLimits(Chart::Shop::EnumShopBuyLimited::Week); }
    void RefreshMonthDay() { ResetLimits(Chart::Shop::EnumShopBuyLimited::Month); }

    // Claims.cpp: what is claimed once. Those that answer are false when it was claimed before.
    void UpdateRewardStep(string_view passName, int step, bool isNormal);
    void UpdateRewardStepNormal(string_view rewardName, int step);
    bool IsAlreadyGetPassItem(string_view passName, int64_t step, bool isNormal) const;
    bool IsGetRewardByPassNum(string_view passName, int64_t step, bool isNormal) const;  // it is the next one
    // The festival's pages begin each season anew, unclaimed and unbought. A season that comes again, after a clock
    // has run ahead, brings back what was claimed and paid for in it.
    void RenewTimedPasses(int from, int to);
    void GetAchievementReward(int id);
    bool IsAlreadyGetAchievementReward(int id) const { return Holds(AcheivementsRewardList, id); }
    bool IsGetNeedAchievementIDs(const vector<int>& needIDs) const;
    bool GetDGStepReward(int stepID);
    bool IsAlreadyGetDGStepReward(int stepID) const { return Holds(DGStepRewardList, stepID); }
    bool GetNewbieEventReward(int missionID);
    bool IsAlreadyGetNewbieEventReward(int missionID) const { return Holds(NewbieRewardList, missionID); }
    bool IsOpenNewbieRewardDay(int day) const;  // day 1 is that on which the account was made
    void AddNewbieSecond(float seconds);
    void GetNewbieTenMinReward();

    // DailyClaims.cpp: what is claimed once a day. Its own time decides that, not the day's reset.
    bool UpdateDailyRewardStep(string_view rewardName, int64_t step);  // false when the service does not tell the time
    bool IsOpenOn(string_view key, DateTime now) const;                // only after the day of its last claim
    bool IsGetDailyPossible(string_view rewardName) const;
    bool IsGetNewbiePossible() const;
    // These two record the claim, and answer what to grant. Empty when nothing was recorded.
    Map<int, float> GetReward(string_view rewardName, int64_t day);
    Map<int, float> GetWeekEventReward(string_view rewardName, int64_t day);
    void PurchaseMonthShopItem(int shopID);
    bool GetMonthShopItem(int shopID);
    bool IsOnAdditionMonthReward() const;  // both month products are running
    bool IsGetAdditionMonthReward() const { return IsOpenToday(RewardTypeString::MONTH_ADDITION_GET_TIME); }
    void GetAdditionMonthReward() { ClaimToday(RewardTypeString::MONTH_ADDITION_GET_TIME, HandleMonthRewardChange); }
    bool IsGetBookFeatherRewardPossible() const { return IsOpenToday(RewardTypeString::DAILY_FEATHERS_BOX_TIME); }
    bool GetAddBookFeatherReward() { return ClaimToday(RewardTypeString::DAILY_FEATHERS_BOX_TIME, HandleGetFeather); }
    bool IsGetPuzzleTicketReward() const { return IsOpenToday(RewardTypeString::DAILY_PUZZLE_EVENT_TIME); }
    bool GetPuzzleReward() { return ClaimToday(RewardTypeString::DAILY_PUZZLE_EVENT_TIME, HandleMonthRewardChange); }
    bool IsGetBingoTicketReward() const { return IsOpenToday(RewardTypeString::DAILY_BINGO_EVENT_TIME); }
    bool GetBingoReward() { return ClaimToday(RewardTypeString::DAILY_BINGO_EVENT_TIME, HandleMonthRewardChange); }

    // Offers.cpp
    void AddHotTime();
    DateTime GetNowHotTime() const;  // its end
    bool IsOnHotTime() const { return GetNowHotTime() > Clock::KoreaNow(); }
    bool AddHotdeal(int hotdealID);  // and saves; false when the account has had it
    string GetHotdealStartTime(int hotdealID) const { return HotdealLists.Get(hotdealID); }
    Map<int, string> GetIsOkHotdealItems() const;  // those on sale

    // Nothing in the game calls these yet.
    void PurchasePremiumPass(string passName);
    bool IsGetWeekEventPossible() const;

private:
    vector<string_view> LocalColumns() const override;
    void InitializeData() override;
    void Loaded() override;
    void ResetLimits(Chart::Shop::EnumShopBuyLimited period);
    bool IsOpenToday(string_view key) const { return IsOpenOn(key, Clock::KoreaNow()); }
    bool ClaimToday(string_view key, const Event<>& told);
    void Stamp(string_view key, const Event<>& told);
    Map<int, float> ClaimDay(string_view rewardName, int64_t day, string_view rowName);
};

}
inline Ref<BackendData::GameData::UserReward> UserReward;
