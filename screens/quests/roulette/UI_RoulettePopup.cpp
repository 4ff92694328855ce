#include "core/ui/AlarmManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/Holds.h"
#include "core/util/NumberToString.h"
#include "records/reward/UserReward.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/quests/guide/Waiting.h"
#include "screens/quests/roulette/Roulette.h"
#include "screens/quests/roulette/UI_RoulettePopup.layout.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/RouletteWheel.h"
#include "tables/draws/RouletteRandom.h"

class RouletteOdds : public layout::RouletteOdds {};
COMPONENT(RouletteOdds);

class RouletteChest : public layout::RouletteChest {
public:
    void Show(int number) {
        int spins = (number + 1) * Roulette::SpinsForExtra;
        bool isTaken = number < Roulette::ExtrasTaken();
        if (number + 1 == Roulette::ExtraCount) chest->sprite = {"sign-gift"};
        chest->object.alpha = isTaken ? 0.35f : 1;
        need->text = Text("{0}회", spins);
        taken->SetActive(isTaken);
        due->OnOffPointImage(!isTaken && UserReward->TotalRoulleteCount >= spins);
    }
};
COMPONENT(RouletteChest);

// The wheel that turns for diamonds or an ad. It stays open while it turns.
class UI_RoulettePopup : public layout::UI_RoulettePopup {
public:
    void OnSpin(bool byAd) {
        if (_wheel->IsSpinning()) return;
        if (auto refusal = Roulette::Refusal(byAd); !refusal.empty()) return Announce(refusal);
        if (byAd) RewardedAdManager::instance->ShowAds(Roulette::AdsContent, {this, [this] { Spin(true); }});
        else Spin(false);
    }

    void OnChest(int number) {
        if (_wheel->IsSpinning()) return;
        int spins = (Roulette::ExtrasTaken() + 1) * Roulette::SpinsForExtra;
        if (number < Roulette::ExtrasTaken()) Announce("이미 보상을 받았습니다.");
        else if (!Roulette::ClaimExtra()) Announce(Text("룰렛을 {0}회 돌리면 다음 보상을 받습니다.", spins));
        RefreshUI();
    }

    void ClosePopupUI() override {
        if (!_wheel->IsSpinning()) UI_Popup::ClosePopupUI();
    }

    void RefreshUI() override {
        for (int number = 0; number < Roulette::ExtraCount; ++number) _chests[number]->Show(number);
        _totalText->text = Text("현재 누적 횟수 : {0}", UserReward->TotalRoulleteCount);
        _totalBar->value = float(UserReward->TotalRoulleteCount) / (Roulette::SpinsForExtra * Roulette::ExtraCount);
        _resetText->text = TimeToReset();
        adButton->text = Text("돌리기 ({0}/{1})\n{2}무료", Roulette::AdSpinsLeft(), Roulette::AdSpinsADay,
                              RewardedAdManager::Sign());
        spinButton->text = Text("돌리기 ({0}/{1})\n<sprite=5002> {2}", Roulette::SpinsLeft(),
                                Define::TodayRoulletMaxCount, Extension::FormatCurrencyNumber(Roulette::Price()));
        adButton->isOff = _wheel->IsSpinning() || !Roulette::Refusal(true).empty();
        spinButton->isOff = _wheel->IsSpinning() || !Roulette::Refusal(false).empty();
    }

private:
    void Clear() override { Waiting::MarkSeen("UI_RoulettePopup"); }

    void Init() override {
        auto& rows = Chart::RouletteRandom->List();
        _wheel->SetPrizes(rows);
        auto prizes = Where(rows, [](auto& row) { return row.RouletteNum <= RouletteWheel::FieldCount; });
        _odds.Fill(prizes, [](RouletteOdds& odds, auto* row) {
            odds.prize->SetItem(row->ItemNum, row->RewardCount);
            odds.percent->text = Text("{0}%", row->percent);
        });
    }

    // No routine: an ad pays also when the window has gone meanwhile.
    void Spin(bool byAd) {
        PurseHold hold;
        auto prize = Roulette::Spin(byAd);
        if (prize && object.IsActive()) Reveal(*prize);
        else if (prize) RewardManager::ShowRewards(prize->granted);
    }

    Routine Reveal(Roulette::Prize prize) {
        PurseHold hold;
        Routine turning = _wheel->Spin(prize.rouletteNum, skipToggle->isOn);
        RefreshUI();
        co_await turning;
        RewardManager::ShowRewards(prize.granted);
        RefreshUI();
    }
};
COMPONENT(UI_RoulettePopup);
