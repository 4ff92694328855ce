/*
 * Keeps the hot time as one end time, and for each hotdeal the time it was offered, from which the
 * sale period is worked out when asked.
 */
#include "core/util/TimeText.h"
#include "records/Notices.h"
#include "records/reward/UserReward.h"
#include "server/data/ConstValue.h"
#include "tables/shop/Hotdeal.h"

namespace BackendData::GameData {

DateTime UserReward::GetNowHotTime() const { return ::Util::ToDateTime(HotTimeEndTime); }

void UserReward::AddHotTime() {
    float hours = Chart::ConstValue->GetValue(Const::CONST_HOTTIME_HOUR);
    MarkChanged();
    // Adds to what is left: with 1 hour to go and 2 granted it ends in 3 hours, and after a lapse
    // in 2.
    HotTimeEndTime = std::max(GetNowHotTime(), Clock::KoreaNow()).AddHours(hours).ToString();
}

bool UserReward::AddHotdeal(int hotdealID) {
    if (HotdealLists.Contains(hotdealID)) return false;
    HotdealLists[hotdealID] = Clock::KoreaNow().ToString();
    UpdateData();
    return true;
}

Map<int, string> UserReward::GetIsOkHotdealItems() const {
    Map<int, string> onSale;
    for (auto& [hotdealID, start] : HotdealLists) {
        auto deal = CheckRow(Chart::Hotdeal, hotdealID);
        // An entry in ShopPurchaseDict ends the offer, even at count 0.
        if (!deal || ShopPurchaseDict.Contains(deal->ShopID)) continue;
        if (::Util::ToDateTime(start).AddSeconds(deal->ExpireSecond) >= Clock::KoreaNow())
            onSale.Append(hotdealID) = start;
    }
    return onSale;
}

}
