#include "screens/events/Events.h"

#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "services/Community.h"
#include "services/Settings.h"
#include "tables/events/BlossomEvent.h"

namespace Events {

DateTime AccountCreated() { return Util::ToDateTime(UserData->CreateTime); }

bool IsForThisAccount(int eventNum) {
    auto event = Chart::BlossomEvent->GetItem(eventNum);
    return event && AccountCreated().Date() >= Util::ToDateTime(event->StartDate).Date();
}

string PeriodText(int eventNum) {
    auto& events = *Chart::BlossomEvent;
    if (events.GetItem(eventNum)->EndDate == "None") return "이벤트 기한 : 별도 공지 시까지";
    return Text("이벤트 기한 {0} ~ {1} 24시", events.GetEventStartStringTime(eventNum),
                events.GetEventEndStringTime(eventNum));
}

string SeasonOverText() { return "이벤트 종료\n새 시즌은 재접속하면 열립니다."; }

string SeasonItemText() {
    return Text("<sprite={0}> {1}", Chart::BlossomEvent->GetItem(Season)->EventItemID,
                Extension::FormatCurrencyNumber(UserFamiliyEvent->EventItemCount));
}

void Pay(const Map<int, float>& rewards) {
    RewardManager::instance->GetRewardItem(rewards, true);
    Backend->UpdateAllGameData();
}

void Tell(string_view text) { Announce(text); }

void OpenOdds() { Community::OpenArticle(Settings::GetInt("eventOddsArticle")); }

}
