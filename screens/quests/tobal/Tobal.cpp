#include "screens/quests/tobal/Tobal.h"

#include "battle/stats/PlayerStat.h"
#include "core/Above.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/offline/OfflineRewardManager.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace Tobal {

using RewardTypeString::AdsTobalContentString, RewardTypeString::TobalContentString;

float Kills() {
    float bonus = PlayerStat::Current()->TobalGetRatio;
    return std::round(OfflineRewardManager::GetMonsterKillTime(Hours * 3600) * (1 + bonus));
}

int Left(Payment payment) {
    if (payment == Payment::Ticket) return Truncate<int>(Goods::Owned(Goods::TobalTicket));
    return std::max(0, payment == Payment::Ad ? AdsADay - UserReward->GetAdsContent(AdsTobalContentString)
                                              : PaidADay - UserReward->GetAdsContent(TobalContentString));
}

string_view Refusal(Payment payment) {
    if (Left(payment) < 1)
        return payment == Payment::Ticket ? "토벌권이 부족합니다." : "오늘의 토벌 횟수를 모두 사용했습니다.";
    if (payment == Payment::Diamonds && Goods::Owned(Goods::Diamond) < Price) return "다이아가 부족합니다.";
    return {};
}

bool Go(Payment payment) {
    if (!Refusal(payment).empty()) return false;
    if (payment == Payment::Ticket) Goods::Charge(Goods::TobalTicket, 1);
    else UserReward->AddAdsContent(payment == Payment::Ad ? AdsTobalContentString : TobalContentString);
    if (payment == Payment::Diamonds) Goods::Charge(Goods::Diamond, Price);
    RewardManager::instance->GetRewardItem(OfflineRewardManager::GetOfflineRewardItem(Kills()), true);
    Above::AddQuestValue(Define::QuestType::UseTobal, 1);
    Above::AddEventMission(Define::EventMissionContentType::Tobal, 1);
    Backend->UpdateAllGameData();
    return true;
}

}
