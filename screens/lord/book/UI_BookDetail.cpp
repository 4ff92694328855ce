#include "screens/lord/book/UI_BookDetail.layout.h"

#include "battle/models/InteligentFX.h"
#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/sums/BookRankReward.h"
#include "screens/lord/growth/GrowthList.h"
#include "screens/lord/parts/LadderPanel.h"
#include "screens/lord/parts/RankBrowser.h"
#include "screens/lord/parts/RankUpButton.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "tables/growth/BookRank.h"

static Map<int, float> DrawGift(const Chart::BookRankReward::Item& box) {
    Map<int, float> gift{{box.GetItemNum, Random::Range(box.MinCount, box.MaxCount)}};
    if (box.MinCount02 >= 1) gift[box.GetItemNum02] += float(Random::Range(box.MinCount02, box.MaxCount02));
    return gift;
}

static string GiftText(const Chart::BookRankReward::Item& box) {
    string feathers = Text("마법의 깃털 {0}~{1}개", ToFixed(box.MinCount, 0), ToFixed(box.MaxCount, 0));
    if (box.MinCount02 < 1) return feathers + " 무작위 획득";
    int mostDye = box.MaxCount02 - 1;  // the draw leaves out its upper end
    string dye = mostDye > box.MinCount02 ? Text("{0}~{1}", box.MinCount02, mostDye) : Text("{0}", box.MinCount02);
    return Text("{0}, 마법의 염색약 {1}개 무작위 획득", feathers, dye);
}

// The lord's books: their levels earn his aura, and a better box each day.
class UI_BookDetail : public layout::UI_BookDetail {
public:
    void RefreshUI() override {
        _browser->Browse(0, MaxRank(), UserData->BookRank);
        _list->RefreshUI();
        ShowProgress();
    }

    void ShowFocus() {
        int rank = _browser->focusRankNum;
        auto row = Chart::BookRank->GetItem(rank);
        if (!row) return;
        _browser->_inteligentFX->SetParticleFX(rank);
        _browser->SetName(row->RankName);
        AddBonus(row->AbilType01, row->AbilValue01, 0);
        AddBonus(row->AbilType02, row->AbilValue02, 0);
        if (row->AbilValue03 != 0) AddBonus(row->AbilType03, row->AbilValue03, 1);
    }

    void OnLevelUp() {
        _browser->StartLevelUpParticle();
        ShowProgress();
    }

    void TryRankUp() {
        if (!UserData->TryBookRankUp()) return Announce("모든 능력 강화 후 가능합니다.");
        Announce("지식 각성에 성공하였습니다.", AnnounceType::Reward);
        RefreshUI();
        _browser->StartLevelUpParticle();
    }

    Routine OnGift() {
        if (!UserReward->IsGetBookFeatherRewardPossible()) co_return Announce("아직 보상을 수령할 수 없습니다.");
        if (!co_await UI->Confirm(
                "정말 보상을 획득하겠습니까?\n<#BC3A28>(다음 보상은 내일 0시부터 수령할 수 있습니다.)</color>"))
            co_return;
        if (!UserReward->GetAddBookFeatherReward()) co_return Announce("보상 수령에 실패했습니다.");
        RewardManager::instance->GetRewardItem(DrawGift(*Chart::BookRankReward::GetNowLevelItem()), true);
        Backend->UpdateAllGameData();
        ShowGiftState();
    }

private:
    static int MaxRank() { return Chart::BookRank->GetItem(0)->MaxRank; }

    void Enabled() override { CountDown(); }
    Routine CountDown() {
        for (;; co_await RealSeconds(1)) ShowGiftState();
    }

    void AddBonus(Define::StatType type, float share, int decimals) {
        _browser->AddBonus(Define::StatStatTitle[type], Text("+ {0}%", ToFixed(share * 100, decimals)));
    }

    void ShowProgress() {
        int rank = UserData->BookRank;
        auto nextRank = Chart::BookRank->GetItem(rank + 1);
        bool canRise = nextRank && rank < MaxRank();
        _goalText->text = canRise ? nextRank->RankName + " 조건 : 모든 능력 LV MAX" : "가장 높은 경지에 올랐습니다.";
        rankUpButton->text = LordGrowth::GradeNameOfRank(rank + 1) + " 등급 각성";
        rankUpButton->SetActive(canRise);
        rankUpButton->SetReady(UserData->IsOkCheckBookRankUp());

        auto now = Chart::BookRankReward::GetNowLevelItem(), next = Chart::BookRankReward::GetNextLevelItem();
        _giftPanel->SetGrade(Text("마법의 지식 상자 {0}등급", now->RankLevel + 1), GiftText(*now));
        _giftPanel->SetProgress(next->RankLevel > now->RankLevel ? std::optional(next->RankLevel + 1) : std::nullopt,
                                UserData->GetAllBookStatLevel(), next->RankNeedCount);
    }

    void ShowGiftState() {
        bool isReady = UserReward->IsGetBookFeatherRewardPossible();
        DateTime now = Clock::KoreaNow();
        int minutes = 24 * 60 - (now.Hour() * 60 + now.Minute());
        _leftTimeText->text =
            isReady ? "보상 수령 가능" : Util::GetRemainTimeString(minutes / 60, minutes % 60) + "\n후 수령 가능";
        feathersGiftButton->isOff = !isReady;
        if (!isReady) _giftShiny->Stop();
        else if (!_giftShiny->IsPlaying()) _giftShiny->Play();
    }
};
COMPONENT(UI_BookDetail);
