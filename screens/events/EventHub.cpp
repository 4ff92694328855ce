#include "screens/events/EventHub.h"

#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/events/calendars/Calendar.h"
#include "screens/events/games/DailyTickets.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/newcomers/Gifts.h"
#include "tables/events/BlossomEvent.h"

namespace EventHub {

static bool Always() { return true; }
template <int eventNum> static bool HasNotEnded() { return Chart::BlossomEvent->IsEventOkTime(eventNum); }

static bool IsWeekEventOn() {
    return HasNotEnded<Events::Week>() &&
           Define::Util::IsStartEvnet(Chart::BlossomEvent->GetItem(Events::Week)->StartDate);
}

const vector<Page>& Pages() {
    using enum AlarmPoint;
    static const vector<Page> pages = {
        {"UI_DailyRewardPanel", "출석부", "sign-attend", Always, None, [] { return DailyCalendar.IsDue(); }},
        {"UI_WeekRewardPanel", "새 군주", "Shop_Newbie", [] { return !NewbieCalendar.IsOver(); }, None,
         [] { return NewbieCalendar.IsDue(); }, true},
        {"UI_FirstRewardPanel", "첫 구매", "sign-gift", FirstPurchase::IsOffered, PossibleFirstPurchase},
        {"UI_DailyHotdealPanel", "핫딜", "sign-deal", [] { return !UserReward->GetIsOkHotdealItems().empty(); }},
        {"UI_WeekEventPanel", "열나흘", "sign-event", IsWeekEventOn, None, [] { return WeekCalendar.IsDue(); }, true},
        {"UI_SummberEventPanel", "대축제", "Shop_Gift",
         [] { return Chart::BlossomEvent->IsEventExchangeOkTime(Events::Season); }, SummerMenu, nullptr, false,
         Waiting::Thing::Festival},
        {"UI_RoullettEventPanel", "룰렛", "sign-roulette", HasNotEnded<Events::Roulette>, None,
         [] { return EventRoulette::SpinsLeft() > 0; }, true, Waiting::Thing::EventWheel},
        {"UI_BingoEventPanel", "빙고", "5016", HasNotEnded<Events::Bingo>, None,
         [] { return DailyTickets::IsDue(Goods::BingoTicket); }, false, Waiting::Thing::Bingo},
        {"UI_PuzzleEventPanel", "퍼즐", "5015", HasNotEnded<Events::Puzzle>, None,
         [] { return DailyTickets::IsDue(Goods::PuzzleTicket); }, false, Waiting::Thing::Puzzle},
        {"UI_EventType01Panel", "미션", "sign-mission", HasNotEnded<Events::Mission>, EventMenuAlarm},
        {"UI_EquipSpawnEventPanel", "병기", "sign-gear", [] { return Events::IsForThisAccount(Events::EquipSpawn); },
         NewbieEquipSpawnMenu},
        {"UI_PartnerSpawnEventPanel", "인재", "sign-officer", Always, PartnerSpawnEventMenu},
        {"UI_QuizEventPanel", "문답", "sign-help", Always},
    };
    return pages;
}

int PageOf(string_view panel) { return int(std::ranges::find(Pages(), panel, &Page::panel) - Pages().begin()); }

}
