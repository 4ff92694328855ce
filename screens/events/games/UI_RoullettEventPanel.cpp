#include "screens/events/games/UI_RoullettEventPanel.layout.h"

#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/parts/RewardTile.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/RouletteWheel.h"
#include "tables/draws/EventRouletteRandom.h"

class UI_RoullettEventPanel : public layout::UI_RoullettEventPanel {
public:
    void OpenDetailBoard() { Events::OpenOdds(); }

    void OnSpin() {
        if (_wheel->IsSpinning()) return;
        if (auto refusal = EventRoulette::Refusal(); !refusal.empty()) return Events::Tell(refusal);
        if (auto prize = EventRoulette::Spin()) Reveal(*prize);
    }

    void Claim(int reward) {
        if (!_wheel->IsSpinning() && EventRoulette::Claim(reward)) Cheer();
    }

private:
    void Init() override { _wheel->SetPrizes(Chart::EventRouletteRandom->List()); }

    Routine Reveal(EventRoulette::Prize prize) {
        Routine turning = _wheel->Spin(prize.rouletteNum, skipToggle->isOn);
        RefreshUI();
        co_await turning;
        RewardManager::ShowRewards(prize.granted);
        Cheer();
    }

    void Redraw() override {
        int left = EventRoulette::SpinsLeft();
        _remainText->text =
            left > 0 ? Text("남은 도전 횟수 {0}", left) : Events::TimeToMidnight() + " 후\n도전 횟수 초기화";
        spinButton->isOff = _wheel->IsSpinning() || !EventRoulette::Refusal().empty();
        _totalText->text = Text("현재 누적 횟수 : {0}", UserFamiliyEvent->AppendRoulletCount);
        for (int reward = 1; reward <= EventRoulette::RewardCount; ++reward) {
            auto row = Chart::EventRouletteRandom->GetAppendRewardItem(reward);
            bool isTaken = reward <= UserFamiliyEvent->GetRoulletRewardCount;
            _rewards[reward - 1]->Show(Text("{0}회 누적 보상", row->NeedCount), row->ItemNum, row->RewardCount,
                                       RewardTile::StateOf(isTaken, EventRoulette::IsReached(reward)));
        }
    }
};
COMPONENT(UI_RoullettEventPanel);
