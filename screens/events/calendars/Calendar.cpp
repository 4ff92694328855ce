#include "screens/events/calendars/Calendar.h"

#include "core/ui/AlarmManager.h"
#include "core/util/ServerTime.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"

namespace {

struct Refusals {
    AnnounceType kind;
    string_view noTime, tooEarly, notRecorded;
};
constexpr Refusals ofAttendance{AnnounceType::Normal, "서버 시간정보를 불러오지 못했습니다.",
                                "아직 보상을 받을 수 없습니다.", "서버와 시간이 맞지 않아 수령이 불가능합니다."};
constexpr Refusals ofOthers{AnnounceType::Warning, "서버 시간을 불러오는 데 실패했습니다.", "보상을 받을 수 없습니다.",
                            "보상을 받을 수 없습니다.."};

}

int Calendar::Claimed() const {
    int64_t step = UserReward->RewardSteps.Get(name);
    return startsOver && step >= int64_t(Days().size()) ? 0 : int(step);
}

bool Calendar::IsDue() const { return !IsOver() && UserReward->IsGetDailyPossible(name); }

bool Calendar::Claim() const {
    const Refusals& refusals = startsOver ? ofAttendance : ofOthers;
    auto refuse = [&](string_view text) {
        Announce(text, refusals.kind);
        return false;
    };
    if (IsOver()) return refuse(refusals.tooEarly);
    if (DateTime now; !UserReward->LastRewardGetTimes.Get(name).empty()) {
        if (!Util::GetServerDateTime(now)) return refuse(refusals.noTime);
        if (!UserReward->IsOpenOn(name, now)) return refuse(refusals.tooEarly);
    }
    auto reward = UserReward->GetWeekEventReward(name, Claimed() + 1);
    if (reward.empty()) return refuse(refusals.notRecorded);
    Events::Pay(reward);
    return true;
}
