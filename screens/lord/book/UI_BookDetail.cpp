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
#include "screens/lord/book/BookBox.h"
#include "screens/lord/growth/GrowthList.h"
#include "screens/lord/parts/LadderPanel.h"
#include "screens/lord/parts/RankBrowser.h"
#include "screens/lord/parts/RankUpButton.h"
#include "tables/growth/BookRank.h"

// The lord's books: their levels earn his aura, and a better box each day.
class UI_BookDetail : public layout::UI_BookDetail {
public:
    void RefreshUI() override {
        _browser->Browse(0, MaxRank(), UserData->BookRank);
        _list->RefreshUI();
        ShowProgress();
    }

    void SetGradeRankNameAndAbilText() { ShowRank(_browser->focusRankNum); }

    void StartLevelUpParticle() {
        _browser->StartLevelUpParticle();
        ShowProgress();
    }

    void TryRankUp() {
        if (!UserData->TryBookRankUp()) return Announce("모든 능력 강화 후 가능합니다.");
        Announce("지식 각성에 성공하였습니다.", AnnounceType::Reward);
        _list->RefreshUI();
        ShowRank(UserData->BookRank);  // the arrows go on from where they were
        if (_browser->focusRankNum < 1) _browser->_inteligentFX->SetParticleFX(0);
        StartLevelUpParticle();
    }

    Routine OnGift() {
        if (!UserReward->IsGetBookFeatherRewardPossible()) co_return Announce("아직 보상을 수령할 수 없습니다.");
        if (!co_await UI->Confirm(
                "정말 보상을 획득하겠습니까?\n<#ff0000>(다음 보상은 내일 0시부터 수령할 수 있습니다.)</color>"))
            co_return;
        if (!BookBox::Open()) co_return Announce("보상 수령에 실패했습니다.");
        ShowGiftState();
    }

private:
    static int MaxRank() { return Chart::BookRank->GetItem(0)->MaxRank; }

    void Enabled() override { CountDown(); }
    Routine CountDown() {
        for (;; co_await RealSeconds(1)) ShowGiftState();
    }

    void ShowRank(int rank) {
        auto row = Chart::BookRank->GetItem(rank);
        if (!row) return;
        _browser->_inteligentFX->SetParticleFX(rank);
        _browser->SetName(row->RankName, rank);
        _browser->_bonusLines.Clear();
        AddBonus(row->AbilType01, row->AbilValue01, 0);
        AddBonus(row->AbilType02, row->AbilValue02, 0);
        if (row->AbilValue03 != 0) AddBonus(row->AbilType03, row->AbilValue03, 1);
    }

    void AddBonus(Define::StatType type, float share, int decimals) {
        _browser->AddBonus(Define::StatStatTitle[type], Text("+ {0}%", ToFixed(share * 100, decimals)));
    }

    void ShowProgress() {
        int rank = UserData->BookRank;
        auto nextRank = Chart::BookRank->GetItem(rank + 1);
        bool canRise = nextRank && rank < MaxRank();
        rankUpButton->text = LordGrowth::GradeNameOfRank(rank + 1) + " 등급 각성";
        rankUpButton->SetActive(canRise);
        rankUpButton->SetReady(UserData->IsOkCheckBookRankUp());

        auto now = Chart::BookRankReward::GetNowLevelItem(), next = Chart::BookRankReward::GetNextLevelItem();
        _giftPanel->SetGrade(Text("마법의 지식 상자 {0}등급", now->RankLevel + 1), BookBox::ContentsText(*now));
        _giftPanel->SetProgress(next->RankLevel + 1, UserData->GetAllBookStatLevel(), next->RankNeedCount);
    }

    void ShowGiftState() {
        bool isReady = UserReward->IsGetBookFeatherRewardPossible();
        _leftTimeText->text = isReady ? "보상 수령 가능" : Util::TimeToMidnight() + "\n후 수령 가능";
        feathersGiftButton->isOff = !isReady;
        if (!isReady) _giftShiny->Stop();
        else if (!_giftShiny->IsPlaying()) _giftShiny->Play();
    }
};
COMPONENT(UI_BookDetail);
