#include "core/ui/AlarmManager.h"
#include "records/Notices.h"
#include "records/Rewards.h"
#include "records/event/UserFamiliyEvent.h"
#include "server/BackendManager.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/BlossomEventReward.h"

namespace BackendData::GameData {

void UserFamiliyEvent::AddEventMission(int missionID, int count) {
    if (count < 1) return;
    MarkChanged();
    Gain(EventMissionCounts[missionID], count);
    OnChangeMissionCount();
    OnChangeMission(missionID);
}

void UserFamiliyEvent::AddEventGetMissionCount(int missionID) {
    MarkChanged();
    Gain(GetMissionRewards[missionID], 1);
    if (auto row = Chart::BlossomEventMission->GetItem(missionID); row && !row->RewardItem.empty()) {
        Rewards::Give({{row->RewardItem[0].Id, row->RewardItem[0].Count}}, true);
        Backend->UpdateAllGameData();
    }
    OnChangeMissionCount();
    OnChangeAllMission();
}

void UserFamiliyEvent::AddEventItemCount(int count) {
    if (count < 1) return;
    MarkChanged();
    Gain(EventItemCount, count);
}

void UserFamiliyEvent::AddEventExchangeGetCount(int rewardID, int count) {
    auto row = CheckRow(Chart::BlossomEventReward, rewardID);
    if (count < 1 || !row) return;
    int64_t price = int64_t(count) * row->NeedItemCount;
    if (EventItemCount < price) return Announce("교환에 필요한 재화가 부족합니다.");
    MarkChanged();
    EventItemCount -= int(price);
    Gain(ExchangeRewardCount[rewardID], count);
    AddEventGetRewardCount(rewardID, count);
}

void UserFamiliyEvent::AddEventGetRewardCount(int rewardID, int count) {
    if (count < 1) return;
    MarkChanged();
    if (auto row = Chart::BlossomEventReward->GetItem(rewardID))
        Rewards::Give({{row->RewardItemNum, row->RewardItemCount * float(count)}}, true);
    OnChangeAllMission();
    OnChangeEventExchange();
}

void UserFamiliyEvent::AddPartnerSpawnEventCount(int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(PartnerSpawnCount, count);
    OnPartnerSpawnMissionCount();
}

void UserFamiliyEvent::AddPartnerGetReward(int missionID) {
    MarkChanged();
    if (AddOnce(PartnerEventGetRewards, missionID)) OnPartnerSpawnMissionCount();
}

}
