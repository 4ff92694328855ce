#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::BlossomEventReward {

ROW(Item,
    int RewardID;
    int RewardItemNum;
    float RewardItemCount;
    int ExchangeCount;  // 0: as often as one likes
    int NeedItem;
    int NeedItemCount;
    int EventNum;
);

// What the seasonal event's item is exchanged for.
class Manager : public Base::Table<Item, &Item::RewardID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::BlossomEventReward::Manager> BlossomEventReward;
}
