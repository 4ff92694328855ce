#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "server/BackendManager.h"
#include "server/Gift.h"
#include "server/Hooks.h"
#include "services/Service.h"

Later<bool> BackendManager::InputCoupon(string couponID) {
    LoadingIcon icon;
    Reply reply = co_await Service::UseCoupon(couponID).Direct();
    if (!reply.IsSuccess()) {
        Announce(reply.status == 404 ? "이미 사용되었거나, 틀린 번호입니다." : "알 수 없는 오류입니다.",
                 AnnounceType::Warning);
        co_return false;
    }
    vector<Gift> gifts;
    Read(reply.body["itemObject"], gifts);
    Map<int, float> rewards;
    for (auto [itemID, count] : gifts) rewards[itemID] += count;
    Above::GiveCouponGifts(rewards);
    UpdateAllGameData();
    Announce("쿠폰이 정상적으로 등록되었습니다.", AnnounceType::Reward);
    co_return true;
}
