/*
 * Counts what the player has bought, crafted, watched and spun, and puts counts back when a period
 * ends. Counters grow through Gain after MarkChanged, and purchases and watched ads then raise
 * OnShopItemPurchase. The questions about gifts and past purchases read the same counts, and
 * ResetLimits sets them to 0 without removing the entry, so that a purchase stays known.
 */
#include "records/reward/UserReward.h"

#include "records/Notices.h"
#include "server/BackendManager.h"
#include "tables/shop/MakeItem.h"
#include "tables/shop/Reward.h"

namespace BackendData::GameData {

using Chart::Shop::EnumShopBuyLimited, Chart::Shop::EnumShopPriceUnit;

vector<string_view> UserReward::LocalColumns() const {
    return {"ShopPurchaseDict",    "PassPurchaseList",  "RewardSteps",  "LastRewardGetTimes", "TotalRoulleteCount",
            "AppendRoulleteCount", "TodayRoulletCount", "LastInitTime", "AdsContentCount",    "IsFirstGetPurchase"};
}

void UserReward::InitializeData() {
    LastInitTime = updatedAt;
    IsGetNewbieReward = false;
    NewbieSecond = 0;
}

// The pages of the passes used to be called "Special_Pass01", "Level_Pass02" and so on.
static void RenamePage(string& name) {
    // "Special_Pass01" becomes "Special_Pass_01_01" and then "Spacial_Pass_01_01". The new name
    // has no "_Pass0" in it, so a second load leaves it alone.
    size_t pass = name.find("_Pass0");
    if (pass == string::npos) return;
    name.insert(pass + 5, "_01_");
    if (name.starts_with("Special")) name.replace(0, 7, "Spacial");
}

void UserReward::Loaded() {
    IsChangedLocalData = true;
    // Keys are changed in place here, which asks of Map that its keys can be written, as those of
    // std::map cannot.
    for (auto& [track, step] : RewardSteps) RenamePage(track);
    for (string& page : PassPurchaseList) RenamePage(page);
    CheckRows(Chart::Shop, ShopPurchaseDict);
    CheckRows(Chart::MakeItem, MakeItemDict);
}

void UserReward::UpdateData() {
    MarkChanged();
    Backend->UpdateAllGameData();
}

void UserReward::PurchaseInAppProduct(int shopID, int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(ShopPurchaseDict[shopID], count);
    OnShopItemPurchase();
}

void UserReward::PurchasePremiumPass(string passName) {
    MarkChanged();
    PassPurchaseList.push_back(std::move(passName));
}

// A gift behind a purchase counts only after it, or the dot would never go out for one who does not pay.
bool UserReward::IsPossibleGetShopItem() const {
    return Any(Chart::Shop->List(), [this](auto& row) {
        if (row.Price != 0 && row.PriceUnit != EnumShopPriceUnit::Ads) return false;
        bool isLocked = row.ConditionType == Chart::Shop::EnumShopConditionType::Purchase &&
                        ShopPurchaseDict.Get(int(row.Condition)) < 1;
        return !isLocked && ShopPurchaseDict.Get(row.ShopID) < row.BuyCount;
    });
}

bool UserReward::IsGetOncePurchaseProduct() const {
    // A timed pass that was put aside may have left ShopPurchaseDict, so it is looked for here: a
    // key such as "X#1" with a value above 0 counts when the part before '#' has a row in
    // Chart::Reward.
    bool hasPastPass = Any(RewardSteps, [](auto& kept) {  // see RenewTimedPasses
        size_t end = kept.first.find('#');
        return end != string::npos && kept.second > 0 && Chart::Reward->GetItem(kept.first.substr(0, end));
    });
    return hasPastPass || Any(ShopPurchaseDict, [](auto& purchase) {
        // The entry is enough, whatever its count, as ResetLimits may have put it back to 0.
        auto row = Chart::Shop->GetItem(purchase.first);
        return row && row->PriceUnit == EnumShopPriceUnit::Money && row->Price != 0;
    });
}

void UserReward::GetFirstPurchaseItem() {
    IsFirstGetPurchase = true;
    UpdateData();
}

void UserReward::AddAdsContent(string_view content) {
    MarkChanged();
    Gain(AdsContentCount[content], 1);
    OnShopItemPurchase();
}

void UserReward::AddMakeItem(int makeID, int count) {
    if (count < 1) return;
    MarkChanged();
    Gain(MakeItemDict[makeID], count);
}

void UserReward::GetTotalAdminCount(int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(TotalAdminCount, count);
}

void UserReward::AddRoulleteCount() {
    MarkChanged();
    // The two part ways at ResetRoulleteCount, which zeroes the total and leaves
    // AppendRoulleteCount as it is.
    Gain(TotalRoulleteCount, 1);
    Gain(AppendRoulleteCount, 1);
}

void UserReward::AddTodayRoulletCount() {
    MarkChanged();
    Gain(TodayRoulletCount, 1);
}

void UserReward::ResetRoulleteCount() {
    MarkChanged();
    TotalRoulleteCount = 0;
}

void UserReward::SetLastInitTime(string time) {
    MarkChanged();
    LastInitTime = std::move(time);
}

void UserReward::RefreshOtherDay() {
    for (auto& [content, count] : AdsContentCount) count = 0;
    TodayRoulletCount = 0;
    // Last, because it ends by telling HandleOnRefreshDay, and whoever listens should find the
    // other counts at 0 already.
    ResetLimits(EnumShopBuyLimited::Day);
}

void UserReward::ResetLimits(EnumShopBuyLimited period) {
    MarkChanged();
    auto reset = [period](auto& counts, auto& table) {
        // Entries without a row, or with another limit, keep their count.
        for (auto& [id, count] : counts)
            if (auto row = table->GetItem(id); row && row->BuyLimited == period) count = 0;
    };
    reset(ShopPurchaseDict, Chart::Shop);
    if (period != EnumShopBuyLimited::Month) reset(MakeItemDict, Chart::MakeItem);  // crafts know no months
    HandleOnRefreshDay();
}

}
