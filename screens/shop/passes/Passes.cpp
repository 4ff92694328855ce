#include "screens/shop/passes/Passes.h"

#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace Passes {

using namespace BackendData::Chart::Reward;

const Page* GetFirstPage(MainType menu) {
    auto pages = Where(Chart::Reward->List(), [=](const Page& page) { return page.MainType == menu; });
    for (auto* page : pages)
        if (IsInPeriod(*page) &&
            (IsGetPassItemBySubType(menu, page->SubType) || !IsGetAllPassItemBySubType(menu, page->SubType)))
            return page;
    return pages.at(0);
}

const vector<RewardItem>& GetRewards(const Page& page, Track track) {
    return track == Normal ? page.normalItems : page.premiumItems;
}

Map<int, float> Sum(const Page& page, Track track) {
    Map<int, float> sum;
    for (auto& reward : GetRewards(page, track)) sum[reward.ItemNum] += reward.Count;
    return sum;
}

bool IsClaimed(const Page& page, Track track, int step) {
    return UserReward->IsAlreadyGetPassItem(page.Reward_Step, step, track == Normal);
}

bool IsDue(const Page& page, Track track, int step) {
    return step <= GetReachedStep(page) && !IsClaimed(page, track, step) && IsInPeriod(page) &&
           (track == Normal || IsPremiumBought(page));
}

string GetRefusal(const Page& page, Track track, int step) {
    if (track == Premium && !IsPremiumBought(page)) return "유료 패스 구매후 보상을 수령할 수 있습니다.";
    if (IsClaimed(page, track, step)) return "이미 보상을 받았습니다.";
    if (!IsDue(page, track, step)) return "아직 보상을 받을 수 없습니다.";
    bool isNext = UserReward->IsGetRewardByPassNum(page.Reward_Step, step, track == Normal);
    return isNext ? "" : "이전 보상을 먼저 수령해야합니다.";
}

static void Take(const Page& page, Track track, int step, Map<int, float>& into) {
    if (!GetRefusal(page, track, step).empty()) return;
    UserReward->UpdateRewardStep(page.Reward_Step, step, track == Normal);
    auto& reward = GetRewards(page, track)[step - 1];
    into[reward.ItemNum] += reward.Count;
}

static bool Grant(const Map<int, float>& rewards) {
    if (rewards.empty()) return false;
    RewardManager::instance->GetRewardItem(rewards, true);
    Backend->UpdateAllGameData();
    return true;
}

bool Claim(const Page& page, Track track, int step) {
    Map<int, float> rewards;
    Take(page, track, step, rewards);
    return Grant(rewards);
}

bool ClaimAll(const Page& page) {
    Map<int, float> rewards;
    for (Track track : {Normal, Premium})
        for (int step = 1; step <= page.ItemCount; ++step) Take(page, track, step, rewards);
    return Grant(rewards);
}

}
