/*
 * Records what has been claimed on passes, achievements and the newcomers' event. A pass has a
 * normal and a premium track, each a number in RewardSteps under the name TrackOf builds, and that
 * number is the last step claimed. Old rounds of timed passes rest in the same map under a name
 * with '#'.
 */
#include "core/util/TimeText.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "tables/shop/Reward.h"

namespace BackendData::GameData {

static string TrackOf(string_view passName, bool isNormal) {
    return string(passName) + (isNormal ? "_Normal" : "_Premium");
}

void UserReward::UpdateRewardStep(string_view passName, int step, bool isNormal) {
    UpdateRewardStepNormal(TrackOf(passName, isNormal), step);
}

void UserReward::UpdateRewardStepNormal(string_view rewardName, int step) {
    MarkChanged();
    RewardSteps[rewardName] = step;
}

bool UserReward::IsAlreadyGetPassItem(string_view passName, int64_t step, bool isNormal) const {
    return RewardSteps.Get(TrackOf(passName, isNormal)) >= step;
}

bool UserReward::IsGetRewardByPassNum(string_view passName, int64_t step, bool isNormal) const {
    // Steps are claimed in order: with 2 stored, step 3 is next, while 2 is taken and 4 has to
    // wait.
    return step > 0 && RewardSteps.Get(TrackOf(passName, isNormal)) == step - 1;
}

void UserReward::RenewTimedPasses(int from, int to) {
    // Puts the value of one round aside and brings back that of the other: going from 1 to 2,
    // "X_Normal" is kept as "X_Normal#1" and takes the value of "X_Normal#2", or is removed if
    // there is none.
    auto exchange = [=, this](auto& values, auto key, const string& kept) {
        int had = int(values.Get(key)), returning = RewardSteps.Get(Text("{0}#{1}", kept, to));
        if (!had && !returning) return;
        MarkChanged();
        RewardSteps[Text("{0}#{1}", kept, from)] = had;
        if (returning) values[key] = returning;
        else values.Remove(key);
    };
    for (auto& page : Chart::Reward->List()) {
        if (page.StartTime == "None") continue;
        for (bool isNormal : {true, false}) {
            string track = TrackOf(page.Reward_Step, isNormal);
            exchange(RewardSteps, track, track);
        }
        // The purchase is kept under the page name without a suffix, apart from the two tracks.
        if (auto product = Chart::Shop->GetItemByProductID(page.Product_ID))
            exchange(ShopPurchaseDict, product->ShopID, page.Reward_Step);
    }
}

void UserReward::GetAchievementReward(int id) {
    MarkChanged();
    AcheivementsRewardList.push_back(id);
}

bool UserReward::IsGetNeedAchievementIDs(const vector<int>& needIDs) const {
    return Holds(needIDs, 0) || All(needIDs, [this](int id) { return IsAlreadyGetAchievementReward(id); });
}

bool UserReward::GetDGStepReward(int stepID) {
    MarkChanged();
    return AddOnce(DGStepRewardList, stepID);
}

bool UserReward::GetNewbieEventReward(int missionID) {
    MarkChanged();
    if (!AddOnce(NewbieRewardList, missionID)) return false;
    OnChangeNewbieRewardState();
    return true;
}

bool UserReward::IsOpenNewbieRewardDay(int day) const {
    // The day of creation is day 1: made on day 100, a player has days 1 to 3 open on day 102.
    return Clock::KoreaNow().DayNumber() - ::Util::ToDateTime(::UserData->CreateTime).DayNumber() + 1 >= day;
}

void UserReward::AddNewbieSecond(float seconds) {
    if (!(seconds > 0)) return;
    MarkChanged();
    Gain(NewbieSecond, seconds);
}

void UserReward::GetNewbieTenMinReward() {
    if (IsGetNewbieReward) return;
    MarkChanged();
    IsGetNewbieReward = true;
}

}
