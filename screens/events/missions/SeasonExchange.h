#pragma once
#include "tables/events/BlossomEventReward.h"

// The rules of the festival's exchange: its item for rewards, each within a limit.
namespace SeasonExchange {

using Offer = Chart::BlossomEventReward::Item;

int Made(const Offer& offer);
int Left(const Offer& offer);
bool CanPay(const Offer& offer, int count);
const Offer* FirstDue();  // that he can pay; none when the exchange is closed

}
