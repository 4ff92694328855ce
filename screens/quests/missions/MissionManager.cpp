#include "screens/quests/missions/MissionManager.h"

#include "core/Above.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

COMPONENT(MissionManager);

static bool Repeats(const MissionManager::Mission& mission) {
    return mission.MissionType == Define::MissionType::Repeat;
}

void MissionManager::Created() { Above::AddMission += {this, &MissionManager::AddMission}; }

void MissionManager::AddMission(Define::MissionContentType missionContentType, double count) {
    for (auto& mission : Chart::Mission->List())
        if (mission.MissionContentType == missionContentType) UserQuest->AddMission(mission.MissionID, count);
    using enum Define::EventMissionContentType;
    for (auto namesake : {GamePlayTime, EnterDungeon})
        if (ToText(namesake) == ToText(missionContentType)) Above::AddEventMission(namesake, Truncate<int>(count));
}

double MissionManager::Progress(const Mission& mission) {
    auto entry = FindRow(UserQuest->MissionList, mission.MissionID);
    if (!entry) return 0;
    return entry->MissionNowStep - (Repeats(mission) ? mission.RequestCount * double(entry->MissionCompleteCount) : 0);
}

bool MissionManager::IsDone(const Mission& mission) {
    auto entry = FindRow(UserQuest->MissionList, mission.MissionID);
    return entry && entry->MissionIsDone;
}

int64_t MissionManager::ClaimableCount(const Mission& mission) {
    if (IsDone(mission) || !(mission.RequestCount > 0)) return 0;
    auto reached = Truncate<int64_t>(Progress(mission) / mission.RequestCount);
    return Repeats(mission) ? reached : std::min<int64_t>(reached, 1);
}

bool MissionManager::Claim(const vector<int>& missionIDs) {
    RewardManager::Items rewards;
    for (int missionID : missionIDs) {
        auto mission = Chart::Mission->GetItem(missionID);
        int64_t count = ClaimableCount(*mission);
        if (count < 1) continue;
        if (!Repeats(*mission)) UserQuest->UpdateMissionIsDone(missionID, true);
        UserQuest->CompleteMission(missionID, count);
        RewardManager::Add(rewards, mission->RewardItem, float(count));
    }
    if (rewards.empty()) return false;
    RewardManager::instance->GetRewardItem(rewards, true);
    Backend->UpdateAllGameData();
    return true;
}

bool MissionManager::CanClaimByAd(const Mission& mission) {
    return IsDone(mission) && UserReward->GetAdsContent(ToText(mission.MissionContentType)) == 0;
}

void MissionManager::ClaimByAd(int missionID) {
    auto mission = Chart::Mission->GetItem(missionID);
    if (!CanClaimByAd(*mission)) return;
    auto pay = [row = *mission] {
        // After midnight the ad is still paid, and leaves the new day's alone.
        if (IsDone(row)) UserReward->AddAdsContent(ToText(row.MissionContentType));
        RewardManager::instance->GetRewardItem(row.RewardItem, true);
    };
    RewardedAdManager::instance->ShowAds(ToText(mission->MissionContentType), {this, pay});
}
