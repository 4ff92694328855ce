#include "screens/events/EventHub.h"

#include "records/event/UserFamiliyEvent.h"
#include "records/reward/UserReward.h"
#include "records/sums/BlossomEventMission.h"
#include "records/sums/PartnerSpawnMission.h"
#include "screens/events/Events.h"
#include "screens/events/calendars/Calendar.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/Quiz.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/Gifts.h"

namespace EventHub {

template <int eventNum> static bool Runs() { return Events::IsRunning(eventNum); }
template <int eventNum> static bool HasMissionReward() {
    return Runs<eventNum>() && Chart::BlossomEventMission::IsGetMissionReward(eventNum);
}

const vector<Page>& Pages() {
    static const vector<Page> pages = {
        {"UI_DailyRewardPanel", "출석 보상", "sign-attend", [] { return true; }, [] { return DailyCalendar.IsDue(); }},
        {"UI_WeekRewardPanel", "신규 보상", "Shop_Newbie", [] { return !NewbieCalendar.IsOver(); },
         [] { return NewbieCalendar.IsDue(); }},
        {"UI_FirstRewardPanel", "첫 구매", "sign-gift", FirstPurchase::IsOffered,
         [] { return UserReward->IsPossibleGetFirstPurchaseReward(); }},
        {"UI_DailyHotdealPanel", "핫딜", "sign-deal", [] { return !UserReward->GetIsOkHotdealItems().empty(); },
         [] { return false; }},
        {"UI_WeekEventPanel", "14일 잔치", "sign-event", [] { return Runs<Events::Week>() && !WeekCalendar.IsOver(); },
         [] { return WeekCalendar.IsDue(); }},
        {"UI_SummberEventPanel", "대축제", "Shop_Gift", Events::IsExchangeOpen, HasMissionReward<Events::Season>},
        {"UI_RoullettEventPanel", "룰렛", "sign-roulette", Runs<Events::Roulette>, EventRoulette::HasReward},
        {"UI_BingoEventPanel", "빙고", "5016", Runs<Events::Bingo>,
         [] { return UserReward->IsGetBingoTicketReward() || Bingo::IsRewardDue(); }},
        {"UI_PuzzleEventPanel", "퍼즐", "5015", Runs<Events::Puzzle>,
         [] { return UserReward->IsGetPuzzleTicketReward(); }},
        {"UI_EventType01Panel", "일일 미션", "sign-mission", Runs<Events::Mission>, HasMissionReward<Events::Mission>},
        {"UI_EquipSpawnEventPanel", "병기 소환", "sign-gear",
         [] { return Events::IsForThisAccount(Events::EquipSpawn) && !FirstWeek(Events::EquipSpawn).IsOver(); },
         [] { return !FirstWeek(Events::EquipSpawn).Claimable().empty(); }},
        {"UI_PartnerSpawnEventPanel", "인재 모집", "sign-officer", Runs<Events::PartnerSpawn>,
         Chart::PartnerSpawnMission::IsNotGetHaveReward},
        {"UI_QuizEventPanel", "문답", "sign-help", Quiz::IsOffered, Quiz::CanAnswer},
    };
    return pages;
}

bool HasReward() {
    return Any(Pages(), [](const Page& page) { return page.isOffered() && page.hasReward(); });
}

}
