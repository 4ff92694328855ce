/*
 * Turns the wheel and shows what EventRoulette has decided. All ways to spin meet in Reveal, which
 * takes a prize already granted, runs the wheel to its slot and then shows the rewards. While the
 * wheel is spinning, further turns and claims are ignored.
 */
#include "screens/events/games/UI_RoullettEventPanel.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/Holds.h"
#include "core/util/TimeText.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/events/parts/RewardTile.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/RouletteWheel.h"
#include "tables/draws/EventRouletteRandom.h"

COMPONENT(UI_RoullettEventPanel);

void UI_RoullettEventPanel::Init() { _wheel->SetPrizes(Chart::EventRouletteRandom->List()); }
void UI_RoullettEventPanel::OpenDetailBoard() { Events::OpenOdds(); }
int64_t UI_RoullettEventPanel::SetAdditionalGetRewardUI() const {
    return UserReward->RewardSteps.Get("ROULETTE_EVENT");
}

void UI_RoullettEventPanel::TurnNormalWheel() {
    // The spinning test comes first, so a touch during a spin brings no message.
    if (!_wheel->IsSpinning() && !Refuse(EventRoulette::Refusal(), AnnounceType::Normal)) SpinTheWheel();
}

// An empty reason means no refusal, so a true isTurn passes on to the spinning test. A false one
// is answered with the message that the advert did not load.
bool UI_RoullettEventPanel::MayTurn(bool isTurn) const {
    return !Refuse(isTurn ? "" : "광고를 불러오는 데 실패했습니다.") && !_wheel->IsSpinning();
}

void UI_RoullettEventPanel::Turn(bool isTurn) {
    if (MayTurn(isTurn)) SpinTheWheel();
}

void UI_RoullettEventPanel::TurnV2(bool isTurn, int count) {
    if (MayTurn(isTurn)) SpinTheWheelV2(count);
}

Routine UI_RoullettEventPanel::SpinTheWheel() {
    // A local, so it is held until Reveal is through. That matters because Draw has granted the
    // prize before the wheel starts to move.
    PurseHold hold;
    co_await Reveal(EventRoulette::Draw());
}

Routine UI_RoullettEventPanel::SpinTheWheelV2(int count) {
    PurseHold hold;
    // A count below 1 draws and grants nothing: the wheel just runs to the slot in itemNumber, and
    // the empty prize shows no rewards.
    co_await Reveal(count < 1 ? EventRoulette::Prize{itemNumber, {}} : EventRoulette::DrawOrdinary(count));
}

Routine UI_RoullettEventPanel::Reveal(std::optional<EventRoulette::Prize> prize) {
    // No prize means that a drawn slot had no row; the wheel then stays still and the button stays
    // visible.
    if (!prize) co_return;
    itemNumber = prize->rouletteNum;
    // Hidden for the spin; RefreshContentUI makes it visible again.
    _normalButton->SetActive(false);
    co_await _wheel->Spin(_skipAnimation->isOn ? 1 : itemNumber, _skipAnimation->isOn);  // a skipped one rests at 0°
    if (!prize->granted.empty()) RewardManager::ShowRewards(prize->granted);
    Cheer();
}

void UI_RoullettEventPanel::GetReward(int reward) {
    if (!_wheel->IsSpinning() && EventRoulette::Claim(reward)) Cheer();
}

void UI_RoullettEventPanel::RefreshContentUI() {
    int left = EventRoulette::SpinsLeft();
    // With no spins left, the text changes from the count to the time until midnight, when the
    // count starts anew.
    _normalRemainCountText->text =
        left > 0 ? Text("남은 도전 횟수 {0}", left) : Util::TimeToMidnight() + " 후\n도전 횟수 초기화";
    _normalButton->SetActive(true);
    _normalButton->isOff = left == 0;
    _getRoulletAlarm->OnOffPointImage(left > 0);
    _appendCountText->text = Text("현재 누적 횟수 : {0}", UserFamiliyEvent->AppendRoulletCount);
    for (int reward = 1; reward <= EventRoulette::RewardCount; ++reward) {
        auto row = Chart::EventRouletteRandom->GetAppendRewardItem(reward);
        // Rewards are taken in order, so a count of 2 means that 1 and 2 are taken. The third is
        // then open or Locked, depending on the accumulated spins.
        bool isTaken = reward <= UserFamiliyEvent->GetRoulletRewardCount;
        _rewards[reward - 1]->Show(Text("{0}회 누적 보상", row->NeedCount), row->ItemNum, row->RewardCount,
                                   RewardTile::StateOf(isTaken, EventRoulette::IsReached(reward), RewardTile::Locked));
        _rewards[reward - 1]->SetCountText(Text("x {0}", row->RewardCount));
    }
}
