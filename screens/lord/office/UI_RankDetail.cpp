#include "screens/lord/office/UI_RankDetail.layout.h"

#include "battle/models/PlayerModel.h"
#include "core/defs/Display.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "records/profile/UserData.h"
#include "records/sums/RankEmperor.h"
#include "screens/lord/growth/GrowthList.h"
#include "screens/lord/office/Office.h"
#include "screens/lord/parts/LadderPanel.h"
#include "screens/lord/parts/RankBrowser.h"
#include "screens/lord/parts/RankUpButton.h"
#include "tables/growth/Rank.h"

class UI_EmperorAbilOption;
class UI_RankUpConfirmPopup;

// The office ranks: their stats earn the next one, and an emperor's earn his grades.
class UI_RankDetail : public layout::UI_RankDetail {
public:
    void RefreshUI() override {
        _shownRank = UserData->Rank;
        _browser->Browse(0, Chart::Rank->GetLastItem(), _shownRank);
        _list->RefreshUI();
        ShowProgress();
    }

    void ChangeRankOption() {
        auto rank = Chart::Rank->GetItem(_browser->focusRankNum);
        if (!rank) return;
        _browser->_playerModel->ChangeModelByRankNum(rank->RankID);
        ShowRankName(*_browser->_nameText, rank->RankID);
        _browser->_subText->text = rank->RankID == UserData->Rank ? "현재 계급" : "";
        _browser->AddBonus("장수 배치", Text("+ {0}", rank->PartnerBatch));
        for (auto name : {"공격력", "체력"})
            _browser->AddBonus(name, Text("+ {0}%", ToFixed(rank->AbiliValue * 100, 0)));
        for (auto [type, value] : Office::AdditionsOf(*rank))
            if (value != 0)
                _browser->AddBonus(Define::StatStatTitle[type],
                                   "+ " + Define::Util::GetStatValueString(type, value, 1));
    }

    void OnLevelUp() {
        _browser->StartLevelUpParticle();
        ShowProgress();
    }
    void ShowRankUpPopup() { UI->ShowPopupUI<UI_RankUpConfirmPopup>(); }
    void OnEmperorDetail() { UI->ShowPopupNewUI<UI_EmperorAbilOption>(); }

private:
    void Init() override { UserData->HandleRankStatChange += {this, &UI_RankDetail::FollowPromotion}; }

    void FollowPromotion() {
        if (IsActive() && _shownRank != UserData->Rank) RefreshUI();
    }

    void ShowProgress() {
        auto next = Chart::Rank->GetItem(UserData->Rank + 1);
        _goalImage->sprite = Chart::Rank->GetItem(next ? next->RankID : Chart::Rank->GetLastItem())->ItemSprite;
        _goalText->text = next ? Text("{0} 진급 조건 : 모든 능력 LV.{1}", next->RankName, next->UnlockLevel)
                               : "가장 높은 계급에 올랐습니다.";
        rankUpButton->SetActive(bool(next));
        rankUpButton->SetReady(UserData->IsOkCheckRankUp());

        _emperorPanel->SetActive(UserData->Rank >= Office::emperorRank);
        if (UserData->Rank >= Office::emperorRank) SetEmperorUI();
    }

    void SetEmperorUI() {
        auto now = Chart::RankEmperor::GetNowLevelItem(), next = Chart::RankEmperor::GetNextLevelItem();
        _emperorPanel->SetGrade(Text("황제의 기운 {0}등급", now->Level), Office::BonusText(*now));
        _emperorPanel->SetProgress(next->Level > now->Level ? std::optional(next->Level) : std::nullopt,
                                   UserData->GetRankTotalStatLevel(), next->ChowalNeedCount);
    }

    int _shownRank = 0;
};
COMPONENT(UI_RankDetail);
