#include "screens/quests/achievements/Achievements.h"

#include "core/Above.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/sums/Achievement.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace Achievements {

using Item = Chart::Achievement::Item;

vector<const Item*> Current(Define::AchievementType type) {
    auto& all = Chart::Achievement->List();
    return Where(all, [&](const Item& item) {
        if (item.AchievementType != type) return false;
        if (!UserReward->IsAlreadyGetAchievementReward(item.AchievementID))
            return UserReward->IsGetNeedAchievementIDs(item.NeedIDs);
        return !Any(all, [&](const Item& next) { return Holds(next.NeedIDs, item.AchievementID); });
    });
}

bool Claim(const vector<int>& achievementIDs) {
    RewardManager::Items rewards;
    for (int achievementID : achievementIDs) {
        auto item = Chart::Achievement->GetItem(achievementID);
        if (!Chart::Achievement::IsClaimable(*item)) continue;
        UserReward->GetAchievementReward(achievementID);
        RewardManager::Add(rewards, item->RewardItem);
        Above::AddQuestValue(Define::QuestType::GetAchievement, 1);
    }
    if (rewards.empty()) return false;
    RewardManager::instance->GetRewardItem(rewards, true);
    UserData->HandleChangeLevelUp();  // what the red dots of the achievements listen to
    Backend->UpdateAllGameData();
    return true;
}

}
