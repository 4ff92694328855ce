#include "screens/events/newcomers/FirstWeekPanel.h"

#include "core/res/SoundManager.h"
#include "core/ui/UI_Popup.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "records/sums/NewbieEventMission.h"
#include "screens/events/Events.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/FirstWeekEvents.layout.h"
#include "screens/events/parts/RewardTile.h"

class DayTab : public layout::DayTab {};
COMPONENT(DayTab);
COMPONENT(FirstWeekPanel);

static bool IsClaimed(int id) { return UserReward->IsAlreadyGetNewbieEventReward(id); }

class UI_NewbieEventMissionItem : public layout::UI_NewbieEventMissionItem {
public:
    Event<> pressed;

    void OnClickButton() { pressed(); }

    void SetUI(const FirstWeek::Mission& mission) {
        auto& reward = mission.RewardItem.at(0);
        int64_t progress = Chart::NewbieEventMission::GetProgress(mission);
        bool isReached = progress >= mission.RequestCount;
        _reward->SetItem(reward.Id, reward.Count);
        _reward->_itemCountText->text = std::to_string(Truncate<int64_t>(reward.Count));
        _missionContentText->text = FirstWeek::TitleOf(mission);
        _missionContentText->edgeWidth =
            Contains(_missionContentText->text, "<#") ? 2 : 0;  // a stage's grade is bright
        _slider->text = Text("{0} / {1}", progress, mission.RequestCount);
        _slider->value = std::min(1.f, float(progress) / float(mission.RequestCount));
        _button->text = isReached ? "보상 수령" : "바로 가기";
        _button->object.box.frame.name = isReached ? "button-jade" : "button-amethyst";
        _button->SetActive(!IsClaimed(mission.MissionID));
        _lockPanel->SetActive(IsClaimed(mission.MissionID));
    }
};
COMPONENT(UI_NewbieEventMissionItem);

void FirstWeekPanel::SetDayUI(int day) {
    if (!UserReward->IsOpenNewbieRewardDay(day)) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    nowDay = day;
    _scroll->box.scrolled = 0;
    RefreshUI();
}

void FirstWeekPanel::OnMission(int place) {
    FirstWeek week(_eventNum);
    int id = week.GetItemByDay(nowDay).at(place);
    if (!week.IsGetMissionReward(id)) FirstWeek::GoTo(week.GetItem(id));
    else if (week.Claim({id})) Cheer();
}

void FirstWeekPanel::GetReward(int place) {
    FirstWeek week(_eventNum);
    int id = week.GetItemByDay(0).at(place);
    if (IsClaimed(id)) return;
    if (!week.IsGetMissionReward(id)) Events::Tell("미션을 더 완료해야합니다.");
    else if (!week.Claim({id})) Events::Tell("이미 수령한 보상입니다.");
    else Cheer();
}

void FirstWeekPanel::GetAllReward() {
    if (FirstWeek week(_eventNum); week.Claim(week.Claimable())) Cheer();
}

void FirstWeekPanel::RefreshContentUI() {
    if (nowDay == 0) {
        for (nowDay = FirstWeek::DayCount; nowDay > 1 && !UserReward->IsOpenNewbieRewardDay(nowDay);) --nowDay;
        SoundManager::instance->PlaySound("UI_MenuChange");
    }
    FirstWeek week(_eventNum);
    vector<int> claimable = week.Claimable();

    _totals.Fill(week.GetItemByDay(0), [&](RewardTile& tile, int id) {
        auto total = week.GetItem(id);
        tile.ground = "Frame_Horse_Red";
        tile.Show(Text("{0}개 완료", total.RequestCount), total.RewardItem.at(0).Id, total.RewardItem[0].Count,
                  RewardTile::StateOf(IsClaimed(id), Holds(claimable, id)));
    });
    int cleared = week.ClearedCount(), missionCount = week.TotalCount();
    _clearedText->text = Text("완료한 미션 {0}", cleared);
    _clearedBar->value = float(cleared) / float(std::max(missionCount, 1));
    _clearedBar->text = Text("{0} / {1}", cleared, missionCount);
    _allGetButton->isOff = claimable.empty();

    for (int day = 1; day <= FirstWeek::DayCount; ++day) {
        DayTab& tab = *_dayTabs[day - 1];
        tab.text = Text("{0}일차", day);
        tab.Turn(day == nowDay);
        tab.locked->SetActive(!UserReward->IsOpenNewbieRewardDay(day));
    }
    uI_missionItems.Fill(week.GetItemByDay(nowDay), [&](auto& row, int id) { row.SetUI(week.GetItem(id)); });
}

class UI_EquipSpawnEventPanel : public layout::UI_EquipSpawnEventPanel {
    void RefreshContentUI() override {
        FirstWeekPanel::RefreshContentUI();
        _periodText->text = "깃발을 올린 날부터 날마다 새 미션이 열립니다.";
    }
};
COMPONENT(UI_EquipSpawnEventPanel);

class UI_NewbieEventPanel : public layout::UI_NewbieEventPanel {
    void RefreshContentUI() override {
        FirstWeekPanel::RefreshContentUI();
        string left = Define::Util::GetRemainEventTimeString(Events::NewbieEventEnd(), " 후 이벤트가 종료됩니다.");
        _periodText->text = Text("<#00ff00>{0}</color>", left);
    }
};
COMPONENT(UI_NewbieEventPanel);

class UI_NewbieRewardPopup : public layout::UI_NewbieRewardPopup {
    void Shown() override { newbieEventPanel->RefreshUI(); }
};
COMPONENT(UI_NewbieRewardPopup);
