#include "screens/events/missions/MissionEventPanel.h"

#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoalList.h"
#include "server/data/ContentLock.h"
#include "tables/events/BlossomEventMission.h"

COMPONENT(MissionEventPanel);

static ContentLockType LockOf(Define::EventMissionContentType kind) {
    using enum Define::EventMissionContentType;
    switch (kind) {
        case PartnerQuest: return ContentLockType::QuestMenu;
        case Tobal: return ContentLockType::TobalMenu;
        case Roullete: return ContentLockType::RoulleteMenu;
        default: return ContentLockType::None;
    }
}

static Goal GoalOf(int missionID) {
    auto mission = Chart::BlossomEventMission->GetItem(missionID);
    Goal goal{.title = mission->MissionContent,
              .progress = double(UserFamiliyEvent->GetNowEventMissionCount(missionID)),
              .need = double(mission->RequestCount),
              .isClaimed = UserFamiliyEvent->IsGetEventMissionReward(missionID)};
    RewardManager::Add(goal.rewards, mission->RewardItem);
    auto lock = LockOf(mission->MissionContentType);
    goal.isLocked = lock != ContentLockType::None && !Chart::ContentLock->GetIsConditionOK(lock);
    if (goal.isLocked) goal.refusal = Chart::ContentLock->GetConditionString(lock);
    if (goal.isClaimed) goal.note = "미션 완료";
    return goal;
}

void MissionEventPanel::Claim(int missionID) {
    if (!Events::IsRunning(_eventNum) || !GoalOf(missionID).IsClaimable()) return;
    UserFamiliyEvent->AddEventGetMissionCount(missionID);
    Cheer();
}

void MissionEventPanel::Redraw() {
    bool isRunning = Events::IsRunning(_eventNum);
    _list->SetActive(isRunning);
    _overPage->SetActive(!isRunning);
    vector<Goal> goals;
    for (int missionID : Chart::BlossomEventMission->GetItemList(_eventNum)) {
        goals.push_back(GoalOf(missionID));
        goals.back().claim = {this, [this, missionID] { Claim(missionID); }};
    }
    _list->Show(std::move(goals));
}
