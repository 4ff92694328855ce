#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::BingoEvent {

ROW(Item,
    int RewardID;
    int RewardItemNum;
    float RewardCount;
);

// What one, two and three lines of the bingo pay.
class Manager : public Base::Table<Item, &Item::RewardID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::BingoEvent::Manager> BingoEvent;
}
