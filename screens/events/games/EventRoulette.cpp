/*
 * Draws slots for the event's wheel and the ordinary one, and hands out the rewards for
 * accumulated spins. A draw grants the prize before it returns it, so the page's animation only
 * shows a result that is already settled. The spin limits and the order of the rewards follow from
 * counters in UserFamiliyEvent.
 */
#include "screens/events/games/EventRoulette.h"

#include "core/Above.h"
#include "core/defs/Constants.h"
#include "draws/RandomManager.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "tables/draws/EventRouletteRandom.h"
#include "tables/draws/RouletteRandom.h"

namespace EventRoulette {

static int NeedOf(int reward) { return Chart::EventRouletteRandom->GetAppendRewardItem(reward)->NeedCount; }
static int NextReward() { return UserFamiliyEvent->GetRoulletRewardCount + 1; }

int SpinsLeft() { return std::max(Define::TodayEventRoulletMaxCount - UserFamiliyEvent->TodayRoulletCount, 0); }
bool IsReached(int reward) { return UserFamiliyEvent->AppendRoulletCount >= NeedOf(reward); }

string_view Refusal() {
    // Once the last reward is reached, spins stop until it is claimed, even if some are left
    // today.
    if (IsReached(RewardCount)) return "누적 보상 모두 수령 후 가능합니다.";
    if (SpinsLeft() == 0) return "더 이상 룰렛을 돌릴 수 없습니다.";
    return {};
}

std::optional<Prize> Draw() {
    auto row = Chart::EventRouletteRandom->GetItem(RandomManager::instance->GetRoulleteEventNum());
    // Leaves before the spin is counted, so a missing row costs the player nothing.
    if (!row) return {};
    UserFamiliyEvent->AddTodayRoulletCount();
    Prize prize{row->RouletteNum, RewardManager::instance->GetRewardItem(row->ItemNum, row->RewardCount, false)};
    Backend->UpdateAllGameData();
    return prize;
}

std::optional<Prize> DrawOrdinary(int count) {
    Prize prize{};
    // Sums the counts by item and grants them together after the loop, so a missing row on any
    // spin grants nothing. The prize keeps the slot of the last spin, which is where the wheel
    // will stop.
    Map<int, float> rewards;
    for (int spin = 0; spin < count; ++spin) {
        auto row = Chart::RouletteRandom->GetItem(prize.rouletteNum = RandomManager::instance->GetRoulleteNum());
        if (!row) return {};
        rewards[row->ItemNum] += row->RewardCount;
    }
    prize.granted = RewardManager::instance->GetRewardItem(rewards, false);
    for (int spin = 0; spin < count; ++spin) UserReward->AddRoulleteCount();
    Above::AddQuestValue(Define::QuestType::UseRullete, count);
    Above::AddEventMission(Define::EventMissionContentType::Roullete, count);
    Backend->UpdateAllGameData();
    return prize;
}

// The bound is tested before IsReached, because after the third reward NextReward() is 4 and has
// no row to look up.
bool HasWork() { return SpinsLeft() > 0 || (NextReward() <= RewardCount && IsReached(NextReward())); }

bool Claim(int reward) {
    if (reward > NextReward()) Events::Tell(Text("{0}회 누적 보상을 먼저 수령해야합니다.", NeedOf(reward - 1)));
    if (reward != NextReward() || !UserFamiliyEvent->GetRoulletAppendReward(reward)) return false;
    Backend->UpdateAllGameData();
    return true;
}

}
