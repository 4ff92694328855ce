// The service uses a code up, and its gifts are safe only with the save after that. So an unused code is first saved
// as owed. Whatever then fails, a code that is owed and used is paid, by the save that strikes it off.
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "server/BackendManager.h"
#include "server/Gift.h"
#include "server/Hooks.h"
#include "services/Service.h"

static bool TellRefusal(const Reply& reply) {
    Announce(reply.status == 404 ? "이미 사용되었거나, 틀린 번호입니다." : "알 수 없는 오류입니다.",
             AnnounceType::Warning);
    return false;
}

Later<bool> BackendManager::InputCoupon(string couponID) {
    LoadingIcon icon;
    string code = Lower(Trim(couponID));
    if (!std::ranges::count(Above::OwedCoupons(), code)) {
        Reply reply = co_await Service::CheckCoupon(code).Direct();
        if (!reply.IsSuccess()) co_return TellRefusal(reply);
        Above::OweCoupon(code);
    }
    if (!(co_await UpdateAllGameData()).IsSuccess()) co_return TellRefusal({});
    co_return co_await Redeem(code);
}

void BackendManager::PayOwedCoupons() {
    for (const string& code : Above::OwedCoupons()) Redeem(code);
}

Later<bool> BackendManager::Redeem(string code) {
    Reply reply = co_await Service::UseCoupon(code).Direct();
    if (!reply.IsSuccess() && reply.status != 404) co_return TellRefusal(reply);
    vector<Gift> gifts;  // none for a code that has been withdrawn meanwhile
    if (reply.body.Has("itemObject")) Read(reply.body["itemObject"], gifts);
    Map<int, float> rewards;
    for (auto [itemID, count] : gifts) rewards[itemID] += count;
    bool wasOwed = Above::PayCoupon(code, rewards);
    UpdateAllGameData();
    if (!wasOwed || !reply.body.Has("itemObject")) co_return TellRefusal(reply);
    Announce("쿠폰이 정상적으로 등록되었습니다.", AnnounceType::Reward);
    co_return true;
}
