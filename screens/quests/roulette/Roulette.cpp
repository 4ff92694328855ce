#include "screens/quests/roulette/Roulette.h"

#include "core/Above.h"
#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "tables/draws/RouletteRandom.h"

namespace Roulette {

constexpr char ExtraSteps[] = "ROULETTE_CONTENT";
constexpr int NormalPool = 20, PremiumPool = 100;

double Price() { return Chart::ConstValue->GetValue(Const::CONST_ROULLET_NEEDCOUNT); }
int SpinsLeft() { return int(std::max<int64_t>(Define::TodayRoulletMaxCount - UserReward->TodayRoulletCount, 0)); }
int AdSpinsLeft() { return std::max(AdSpinsADay - UserReward->GetAdsContent(AdsContent), 0); }

string_view Refusal(bool byAd) {
    // The last extra sets the count to 0: spins beyond it would be lost.
    if (UserReward->TotalRoulleteCount >= SpinsForExtra * ExtraCount) return "누적 보상 모두 수령 후 가능합니다.";
    if ((byAd ? AdSpinsLeft() : SpinsLeft()) == 0) return "더 이상 룰렛을 돌릴 수 없습니다.";
    if (!byAd && Goods::Owned(Goods::Diamond) < Price()) return "다이아가 부족합니다.";
    return {};
}

std::optional<Prize> Spin(bool byAd) {
    if (!Refusal(byAd).empty()) return {};
    auto row = Chart::RouletteRandom->GetItem(RandomManager::instance->GetRoulleteNum());
    if (byAd) {
        UserReward->AddAdsContent(AdsContent);
    } else {
        Goods::Charge(Goods::Diamond, Price());
        UserReward->AddTodayRoulletCount();
    }
    UserReward->AddRoulleteCount();
    Prize prize{row->RouletteNum, RewardManager::instance->GetRewardItem(row->ItemNum, row->RewardCount, false)};
    Above::AddQuestValue(Define::QuestType::UseRullete, 1);
    Above::AddEventMission(Define::EventMissionContentType::Roullete, 1);
    Backend->UpdateAllGameData();
    return prize;
}

int ExtrasTaken() { return int(UserReward->RewardSteps.Get(ExtraSteps)); }
bool IsExtraDue() { return UserReward->TotalRoulleteCount >= (ExtrasTaken() + 1) * SpinsForExtra; }

bool ClaimExtra() {
    if (!IsExtraDue()) return false;
    bool isLast = ExtrasTaken() + 1 >= ExtraCount;
    int itemNum = isLast ? RandomManager::instance->GetRoulleteAddPremiumNum()
                         : RandomManager::instance->GetRoulleteAddNormalNum();
    float count = 0;
    for (auto& row : Chart::RouletteRandom->List())
        if (row.RouletteNum == (isLast ? PremiumPool : NormalPool) && row.ItemNum == itemNum) count = row.RewardCount;
    UserReward->UpdateRewardStepNormal(ExtraSteps, isLast ? 0 : ExtrasTaken() + 1);
    if (isLast) UserReward->ResetRoulleteCount();
    RewardManager::instance->GetRewardItem(itemNum, count, true);
    Backend->UpdateAllGameData();
    return true;
}

}
