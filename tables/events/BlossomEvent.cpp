/*
 * Answers whether an event, its exchange or its package is open, and writes its dates as text.
 * Read checks the dates when a row is loaded, and the methods then look the event up and compare
 * or format them. Each has to deal with "None" before ToDateTime, since it is no date.
 */
#include "tables/events/BlossomEvent.h"

#include "core/util/TimeText.h"
#include "tables/Cell.h"

namespace BackendData::Chart::BlossomEvent {

using Util::ToDateTime;

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectDateOrNone("StartDate", to.StartDate);
    ExpectDateOrNone("EndDate", to.EndDate);
    ExpectDateOrNone("ExchangeStartDate", to.ExchangeStartDate);
    ExpectDateOrNone("ExchangeEndData", to.ExchangeEndData);
}

// "None" counts as not past, so an event without an end stays open.
static bool IsNotPast(const string& date) { return date == "None" || !Define::Util::IsEndEvnet(date); }

static string DayText(const string& date, int daysLater) {
    if (date == "None") return {};
    // Going through a date carries over months: an end on 1 February 2027 less one day is shown as
    // 31 January.
    DateTime day = ToDateTime(date).AddDays(daysLater);
    return Text("{0}년 {1}월 {2}일", day.Year(), day.Month(), day.Day());
}

bool Manager::IsEventOkTime(int eventNum) const {
    auto item = GetItem(eventNum);
    return item && IsNotPast(item->EndDate);
}

bool Manager::IsEventExchangeOkTime(int eventNum) const {
    auto item = GetItem(eventNum);
    return item && IsNotPast(item->ExchangeEndData);
}

bool Manager::IsOpenShopItem(int eventNum) const {
    auto item = GetItem(eventNum);
    // Without an end there are no last days to count, so here "None" means closed.
    if (!item || item->ExchangeEndData == "None") return false;
    // Part days are dropped: with 2 days and 23 hours left this is 2, and a ShopOpenDay of 2
    // already opens the shop.
    return Truncate<int>((ToDateTime(item->ExchangeEndData) - Clock::KoreaNow()) / 86400) <= item->ShopOpenDay;
}

string Manager::GetRemainEventTimeString(int eventNum, string_view then) const {
    auto item = GetItem(eventNum);
    if (!item || item->EndDate == "None") return {};
    return Define::Util::GetRemainEventTimeString(ToDateTime(item->EndDate), then);
}

string Manager::GetEventStartStringTime(int eventNum) const {
    auto item = GetItem(eventNum);
    return item ? DayText(item->StartDate, 0) : "";
}

string Manager::GetEventEndStringTime(int eventNum) const {
    auto item = GetItem(eventNum);
    return item ? DayText(item->EndDate, -1) : "";
}

}
