#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/quest/UserQuest.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/quests/missions/MissionManager.h"
#include "screens/quests/missions/UI_MissionPopup.layout.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoalList.h"

using Define::MissionType;
using Mission = MissionManager::Mission;

// The missions of the day, and those that repeat.
class UI_MissionPopup : public layout::UI_MissionPopup {
public:
    void ClaimAll() {
        vector<int> missionIDs;
        for (auto* mission : Missions(IsRepeatTab())) missionIDs.push_back(mission->MissionID);
        if (!MissionManager::Claim(missionIDs)) Announce("받을 수 있는 보상이 없습니다.");
        RefreshUI();
    }

    void RefreshUI() override {
        vector<Goal> goals;
        for (auto* mission : Missions(IsRepeatTab())) goals.push_back(GoalOf(*mission));
        _list->Show(std::move(goals), _tabs->GetNowToggleIndex());
        _headText->text = IsRepeatTab() ? "반복 임무" : "일일 임무";
        _noteText->text = IsRepeatTab() ? "달성할 때마다 보상을 받습니다" : TimeToReset();
        claimAllButton->isOff = !HasClaim(IsRepeatTab());
        _dailyDot->OnOffPointImage(HasClaim(false));
        _repeatDot->OnOffPointImage(HasClaim(true));
    }

private:
    void Opened() override {
        _tabs->Choose(!HasClaim(false) && HasClaim(true) ? MissionType::Repeat : MissionType::Daily);
    }
    bool IsRepeatTab() const { return _tabs->Value<MissionType>() == MissionType::Repeat; }
    static bool HasClaim(bool repeating) {
        return UserQuest->IsPossibleAnyMission(repeating ? MissionType::Repeat : MissionType::Daily);
    }

    // The total of the day comes after those that count for it.
    static vector<const Mission*> Missions(bool repeating) {
        auto missions = Where(Chart::Mission->List(), [=](const Mission& mission) {
            return mission.MissionType != MissionType::None &&
                   (mission.MissionType == MissionType::Repeat) == repeating;
        });
        std::ranges::sort(missions, {}, [](auto* each) {
            return std::pair(each->MissionContentType == Define::MissionContentType::DailyMission, each->MissionID);
        });
        return missions;
    }

    Goal GoalOf(const Mission& mission) {
        int missionID = mission.MissionID;
        int64_t times = std::max<int64_t>(MissionManager::ClaimableCount(mission), 1);
        Goal goal{.title = Define::MissionDetailText[mission.MissionContentType],
                  .progress = MissionManager::Progress(mission),
                  .need = mission.RequestCount,
                  .isClaimed = MissionManager::IsDone(mission)};
        if (size_t hole = goal.title.find('0'); hole != string::npos)
            goal.title.replace(hole, 1, Extension::FormatCurrencyNumber(goal.need));
        if (times > 1) goal.note = Text("{0}회 달성", Extension::ToMoneyStringCount(times));
        RewardManager::Add(goal.rewards, mission.RewardItem, float(times));
        goal.claim = {this, [this, missionID] {
            MissionManager::Claim({missionID});
            RefreshUI();
        }};
        if (MissionManager::CanClaimByAd(mission)) {
            goal.otherText = RewardedAdManager::Sign() + "더 받기";
            goal.other = {this, [missionID] { MissionManager::instance->ClaimByAd(missionID); }};
        }
        return goal;
    }
};
COMPONENT(UI_MissionPopup);
