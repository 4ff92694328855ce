#include "records/NewDay.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/account/UserServerData.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "server/BackendManager.h"

bool RefreshIfNewDay() {
    DateTime last = Util::ToDateTime(UserReward->LastInitTime), now = Clock::KoreaNow();
    if (now.DayNumber() <= last.DayNumber()) return false;
    bool isNewWeek = now.WeekNumber() != last.WeekNumber();
    bool isNewMonth = now.MonthNumber() != last.MonthNumber();
    if (isNewWeek) LogDebug("주간 초기화");
    LogDebug("일일 초기화");

    UserReward->SetLastInitTime(now.ToUsString());
    UserQuest->RefreshOtherDay();
    UserData->RefreshOtherDay();
    UserServerData->RefreshOtherDay();
    if (isNewWeek || isNewMonth) UserServerData->RefreshOtherWeek();
    UserReward->RefreshOtherDay();
    if (isNewWeek) UserReward->RefreshWeekDay();
    if (isNewMonth) UserReward->RefreshMonthDay();
    UserFamiliyEvent->RefreshOtherDay();
    Backend->UpdateAllGameData();
    UI->AllResfresh();
    return true;
}
