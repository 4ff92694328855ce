#include "screens/events/missions/MissionEventPanel.h"

#include "core/defs/Display.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "server/data/ContentLock.h"
#include "tables/events/BlossomEvent.h"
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

class UI_EventType01Item : public layout::UI_EventType01Item {
public:
    Event<> claimed;

    int GetMissionNum() const { return _missionNum; }
    bool IsGetPossibleReward() const {
        return Progress() >= Mission().RequestCount && !UserFamiliyEvent->IsGetEventMissionReward(_missionNum);
    }

    void RefreshUI(int missionNum) {
        _missionNum = missionNum;
        auto& mission = Mission();
        int count = Truncate<int>(mission.RewardItem.at(0).Count);
        int64_t need = mission.RequestCount, shown = std::min(Progress(), need);
        bool isDue = IsGetPossibleReward(), isDone = shown == need && !isDue;
        contentText->text = mission.MissionContent;
        _reward->SetItem(Chart::BlossomEvent->GetItem(mission.EventNum)->EventItemID, count);
        _reward->_itemCountText->text = std::to_string(count);
        nowCountText->text = isDone ? "미션 완료" : Text("( {0} / {1} )", shown, need);
        nowCountText->color = shown < need ? Define::UI_NORMAL_GradeName : Color{0, 1, 0, 1};
        _progress->value = float(shown) / float(need);
        _rewardButton->SetActive(!isDone);
        _rewardButton->isOff = !isDue;
        alarmPoint->OnOffPointImage(isDue);
        ShowLock(mission.EventNum == Events::Season ? LockOf(mission.MissionContentType) : ContentLockType::None);
    }

    void PushGetReward() {
        if (!IsGetPossibleReward()) return;
        UserFamiliyEvent->AddEventGetMissionCount(_missionNum);
        claimed();
    }

private:
    const Chart::BlossomEventMission::Item& Mission() const {
        return *Chart::BlossomEventMission->GetItem(_missionNum);
    }
    int64_t Progress() const { return UserFamiliyEvent->GetNowEventMissionCount(_missionNum); }

    void ShowLock(ContentLockType lock) {
        bool isLocked = lock != ContentLockType::None && !Chart::ContentLock->GetIsConditionOK(lock);
        lockImage->SetActive(isLocked);
        if (isLocked) lockConditionText->text = Chart::ContentLock->GetConditionString(lock);
    }

    int _missionNum = 0;
};
COMPONENT(UI_EventType01Item);

void MissionEventPanel::Init() {
    UserFamiliyEvent->OnChangeMission += {this, &MissionEventPanel::RefreshMissionID};
    UserFamiliyEvent->OnChangeAllMission += {this, [this] {
        if (IsActive()) RefreshContentUI();
    }};
}

void MissionEventPanel::RefreshMissionID(int missionID) {
    for (auto* row : uI_EventType01Items.InUse())
        if (row->IsActive() && row->GetMissionNum() == missionID) row->RefreshUI(missionID);
}

void MissionEventPanel::RefreshContentUI() {
    bool isRunning = Chart::BlossomEvent->IsEventOkTime(_eventNum);
    _list->SetActive(isRunning);
    _uiEventLockPanel->SetActive(!isRunning);
    if (isRunning)
        uI_EventType01Items.Fill(Chart::BlossomEventMission->GetItemList(_eventNum), [this](auto& row, int missionID) {
            row.claimed = {this, [this] { Cheer(); }};
            row.RefreshUI(missionID);
        });
}
