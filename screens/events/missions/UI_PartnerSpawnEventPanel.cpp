#include "screens/events/missions/UI_PartnerSpawnEventPanel.layout.h"

#include "core/util/NumberToString.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/sums/PartnerSpawnMission.h"
#include "screens/events/Events.h"
#include "screens/events/parts/RewardTile.h"
#include "screens/shared/Windows.h"
#include "screens/summon/UI_SpawnPopup.h"
#include "tables/events/BlossomEvent.h"

// A ladder of rewards for the officers summoned in this season.
class UI_PartnerSpawnEventPanel : public layout::UI_PartnerSpawnEventPanel {
public:
    void GetAllReward() { Claim(Claimable()); }
    void OnClickButton(int place) {
        int missionID = Chart::PartnerSpawnMission->List()[place].MissionID;
        if (Holds(Claimable(), missionID)) Claim({missionID});
    }

    void GoSpawnPopup() {
        UI_Popup* window = Windows::OpenLinked("UI_SpawnPopup", ContentLockType::PartnerMenu);
        if (window) window->object.Get<UI_SpawnPopup>()->SetOpenMenuNum(SpawnMenu::Partner);
    }

private:
    static vector<int> Claimable() { return Chart::PartnerSpawnMission::GetAllReward(); }

    void Claim(const vector<int>& missionIDs) {
        if (missionIDs.empty()) return;
        Map<int, float> rewards;
        for (int missionID : missionIDs) {
            UserFamiliyEvent->AddPartnerGetReward(missionID);
            auto& reward = Chart::PartnerSpawnMission->GetItem(missionID)->RewardItem.at(0);
            rewards[reward.Id] += reward.Count;
        }
        Events::Pay(rewards);
        Cheer();
    }

    void RefreshContentUI() override {
        auto& goals = Chart::PartnerSpawnMission->List();
        int64_t last = Chart::PartnerSpawnMission->GetTotalMissionCount();
        int64_t summoned = std::min(UserFamiliyEvent->PartnerSpawnCount, last);
        _goals.Fill(goals, [&](RewardTile& tile, auto& goal) {
            tile.ground = goal.MissionID % 7 == 0 ? "SpawnEventFrame02" : "SpawnEventFrame01";
            if (&goal == &goals.back()) tile.object.box.grow = 1;
            auto& reward = goal.RewardItem.at(0);
            auto state = RewardTile::StateOf(UserFamiliyEvent->IsAlreadyGetReward(goal.MissionID),
                                             summoned >= goal.RequestCount);
            tile.describes = state != RewardTile::Due;
            tile.Show(std::to_string(goal.RequestCount), reward.Id, reward.Count, state);
            tile.SetCountText(Extension::FormatCurrencyNumber(reward.Count));
        });
        _summonedBar->value = float(summoned) / float(std::max<int64_t>(last, 1));
        _summonedBar->text = Text("{0} / {1}", summoned, last);
        _allGetButton->isOff = Claimable().empty();
        _periodText->text = Chart::BlossomEvent->GetRemainEventTimeString(_eventNum, " 후 종료");
    }
};
COMPONENT(UI_PartnerSpawnEventPanel);
