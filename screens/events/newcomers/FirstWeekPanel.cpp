#include "screens/events/newcomers/FirstWeekPanel.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "records/sums/NewbieEventMission.h"
#include "screens/events/Events.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/FirstWeekEvents.layout.h"
#include "screens/events/parts/RewardTile.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoalList.h"

class DayTab : public layout::DayTab {};
COMPONENT(DayTab);
COMPONENT(FirstWeekPanel);

void FirstWeekPanel::SetDayUI(int day) {
    if (!UserReward->IsOpenNewbieRewardDay(day)) return Events::Tell(Text("{0}일차에 열립니다.", day));
    SoundManager::instance->PlaySound("UI_MenuChange");
    _day = day;
    RefreshUI();
}

void FirstWeekPanel::Claim(const vector<int>& ids) {
    if (FirstWeek(_eventNum).Claim(ids)) Cheer();
    else Events::Tell("미션을 더 완료해야합니다.");
}

void FirstWeekPanel::ClaimTotal(int place) { Claim({_totalIDs[place]}); }
void FirstWeekPanel::ClaimAll() { Claim(FirstWeek(_eventNum).Claimable()); }

static Goal GoalOf(const FirstWeek::Mission& mission) {
    Goal goal{.title = FirstWeek::TitleOf(mission),
              .progress = double(Chart::NewbieEventMission::GetProgress(mission)),
              .need = double(mission.RequestCount),
              .isClaimed = UserReward->IsAlreadyGetNewbieEventReward(mission.MissionID),
              .claimText = "보상 수령"};
    RewardManager::Add(goal.rewards, mission.RewardItem);
    if (!goal.isClaimed && FirstWeek::HasWay(mission)) goal.otherText = "바로 가기";
    return goal;
}

void FirstWeekPanel::Redraw() {
    if (_day == 0)
        for (_day = FirstWeek::DayCount; _day > 1 && !UserReward->IsOpenNewbieRewardDay(_day);) --_day;
    FirstWeek week(_eventNum);
    auto rows = week.Rows();
    vector<int> claimable = week.Claimable();
    auto isClaimable = [&](auto& row) { return Holds(claimable, row.MissionID); };

    auto totals = Where(rows, [](auto& row) { return !Chart::NewbieEventMission::Manager::IsMission(row); });
    _totalIDs.clear();
    _totals.Fill(totals, [&](RewardTile& tile, auto* row) {
        _totalIDs.push_back(row->MissionID);
        tile.ground = "Frame_Horse_Red";
        tile.Show(Text("{0}개 완료", row->RequestCount), row->RewardItem.at(0).Id, row->RewardItem[0].Count,
                  RewardTile::StateOf(UserReward->IsAlreadyGetNewbieEventReward(row->MissionID), isClaimable(*row)));
    });
    int cleared = week.ClearedCount(), missionCount = int(rows.size() - totals.size());
    _clearedText->text = Text("완료한 미션 {0}", cleared);
    _clearedBar->value = float(cleared) / float(std::max(missionCount, 1));
    _clearedBar->text = Text("{0} / {1}", cleared, missionCount);
    claimAllButton->isOff = claimable.empty();

    for (int day = 1; day <= FirstWeek::DayCount; ++day) {
        DayTab& tab = *_dayTabs[day - 1];
        tab.text = Text("{0}일차", day);
        tab.isOn = day == _day;
        tab.locked->SetActive(!UserReward->IsOpenNewbieRewardDay(day));
        tab.dot->OnOffPointImage(Any(rows, [&](auto& row) { return row.EventDay == day && isClaimable(row); }));
    }
    vector<Goal> goals;
    for (auto& mission : rows) {
        if (mission.EventDay != _day) continue;
        goals.push_back(GoalOf(mission));
        goals.back().claim = {this, [this, id = mission.MissionID] { Claim({id}); }};
        goals.back().other = {this, [mission] { FirstWeek::GoTo(mission); }};
    }
    _list->Show(std::move(goals), _day);
}

class UI_EquipSpawnEventPanel : public layout::UI_EquipSpawnEventPanel {};
COMPONENT(UI_EquipSpawnEventPanel);

class UI_NewbieEventPanel : public layout::UI_NewbieEventPanel {
    void Redraw() override {
        FirstWeekPanel::Redraw();
        _periodText->text = Text("<#00ff00>{0} 후 이벤트가 종료됩니다.</color>",
                                 Define::Util::GetRemainEventTimeString(Events::NewbieEventEnd()));
    }
};
COMPONENT(UI_NewbieEventPanel);

// It closes when the event's time runs out.
class UI_NewbieRewardPopup : public layout::UI_NewbieRewardPopup {
    void Opened() override { newbieEventPanel->RefreshUI(); }
    void RefreshUI() override {
        if (Clock::KoreaNow() > Events::NewbieEventEnd()) Dismiss();
    }
};
COMPONENT(UI_NewbieRewardPopup);
