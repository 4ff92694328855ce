#include "screens/events/missions/SeasonExchange.h"

#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "tables/events/BlossomEvent.h"

namespace SeasonExchange {

int Made(const Offer& offer) { return UserFamiliyEvent->GetEventItemExchangeCount(offer.RewardID); }
int Left(const Offer& offer) { return offer.ExchangeCount > 0 ? offer.ExchangeCount - Made(offer) : INT32_MAX; }
bool CanPay(const Offer& offer, int count) {
    return UserFamiliyEvent->EventItemCount >= int64_t(count) * offer.NeedItemCount;
}

const Offer* FirstDue() {
    if (!Chart::BlossomEvent->IsEventExchangeOkTime(Events::Season)) return nullptr;
    for (auto& offer : Chart::BlossomEventReward->List())
        if (Left(offer) > 0 && CanPay(offer, 1)) return &offer;
    return nullptr;
}

}
