#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::BlossomEvent {

ROW(Item,
    int EventNum;
    string EventName;
    string StartDate;
    string EndDate;
    string ExchangeStartDate;
    string ExchangeEndData;
    int EventItemID;
    int ShopOpenDay;  // its package is sold in so many last days
    int EventVer;  // another one wipes the players' progress
);
void Read(const Json& from, Item& to);

// When each event runs, by Korea's clock. A date may be "None": the event has no such limit. An event without a row
// never runs, and its texts are empty.
class Manager : public Base::Table<Item, &Item::EventNum> {
public:
    bool IsEventOkTime(int eventNum) const;
    bool IsEventExchangeOkTime(int eventNum) const;
    bool IsOpenShopItem(int eventNum) const;
    string GetRemainEventTimeString(int eventNum, string_view then = {}) const;
    string GetEventStartStringTime(int eventNum) const;  // 2027년 1월 31일
    string GetEventEndStringTime(int eventNum) const;    // its last day
};

}
namespace Chart {
inline Ref<BackendData::Chart::BlossomEvent::Manager> BlossomEvent;
}
