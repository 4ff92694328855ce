/*
 * Turns a page's condition into a progress number, compares it with the conditions of the page's
 * steps, and finds pages with a reward left to claim. GetProgress feeds every test of reach;
 * HasUnclaimedStep joins the reached step with the period, the claims and the premium purchase,
 * and the three broad queries differ only in which pages they put to it.
 */
#include "records/sums/Reward.h"

#include "core/util/TimeText.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"

namespace BackendData::Chart::Reward {

// The first day is 1: after 36 hours, 1.5 is cut to 1 and the result is 2. A time still to come
// also gives 1.
static int64_t DayNumberSince(const string& time) {
    return Truncate<int64_t>(std::max(Clock::KoreaNow() - Util::ToDateTime(time), 0.0) / 86400) + 1;
}

int64_t GetProgress(const Item& page) {
    switch (page.Condition) {
        case PassCheckCondition::Attendance: return DayNumberSince(UserData->CreateTime);
        case PassCheckCondition::StartTime: return page.StartTime == "None" ? 0 : DayNumberSince(page.StartTime);
        case PassCheckCondition::Level: return UserData->Level;
        case PassCheckCondition::Stage: return UserData->ClearStage;
        case PassCheckCondition::Spawn:
        case PassCheckCondition::None: return 0;
        default: break;  // the others bear a dungeon's name
    }
    EnumDungeonType dungeon;
    // The condition's name is read as a dungeon type, so the two enumerations must spell these
    // names alike.
    Parse(ToText(page.Condition), dungeon);
    return UserData->DungeonClearCount.Get(dungeon);
}

bool IsGetPassOpen(MainType mainType, SubType subType) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && GetProgress(*page) >= page->UnLockConditionNum;
}

bool IsGetPassItem(MainType mainType, SubType subType, int64_t passNum) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && GetProgress(*page) >= page->GetUnlockCondition(passNum);
}

bool IsGetAllPassItemBySubType(MainType mainType, SubType subType) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && IsGetPassItem(mainType, subType, page->ItemCount);
}

// Walks down from the last step: with conditions 10, 20 and 30 and a progress of 25, step 3 fails
// and 2 is returned.
int GetReachedStep(const Item& page) {
    int step = page.ItemCount;
    for (int64_t progress = GetProgress(page); step > 0 && page.GetUnlockCondition(step) > progress;) --step;
    return step;
}

bool IsPremiumBought(const Item& page) {
    auto product = Chart::Shop->GetItemByProductID(page.Product_ID);
    // A page without premium items never counts as bought, even if its product is.
    return !page.premiumItems.empty() && product && UserReward->GetIsPurchasePremium(product->ShopID);
}

// "None" leaves that end of the period open.
bool IsInPeriod(const Item& page) {
    return (page.StartTime == "None" || Define::Util::IsStartEvnet(page.StartTime)) &&
           (page.EndTime == "None" || !Define::Util::IsEndEvnet(page.EndTime));
}

static bool HasUnclaimedStep(const Item& page) {
    if (page.MenuType != MenuType::Pass || !IsInPeriod(page)) return false;
    // As claims go in order, asking about the last reached step is enough. Before the first step
    // this is 0, which IsAlreadyGetPassItem must report as claimed, or the page would show a
    // reward.
    int step = GetReachedStep(page);  // steps are claimed in their order
    return !UserReward->IsAlreadyGetPassItem(page.Reward_Step, step, true) ||
           (!UserReward->IsAlreadyGetPassItem(page.Reward_Step, step, false) && IsPremiumBought(page));
}

bool IsGetPassItemBySubType(MainType mainType, SubType subType) {
    return Any(Chart::Reward->List(), [=](const Item& page) {
        return page.MainType == mainType && page.SubType == subType && HasUnclaimedStep(page);
    });
}

bool IsGetPassItemByMainType(MainType mainType) {
    return Any(Chart::Reward->List(),
               [=](const Item& page) { return page.MainType == mainType && HasUnclaimedStep(page); });
}

bool IsGetPassAnyItem() { return Any(Chart::Reward->List(), HasUnclaimedStep); }

}
