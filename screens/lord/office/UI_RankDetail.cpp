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
#include "screens/lord/office/UI_EmperorAbilOption.h"
#include "screens/lord/parts/LadderPanel.h"
#include "screens/lord/parts/RankBrowser.h"
#include "tables/growth/Rank.h"

// The office ranks: their stats earn the next one, and an emperor's earn his grades.
class UI_RankDetail : public layout::UI_RankDetail {
public:
    ENUM(RankDetailMenu, BatchCount, Attack, Hp, AdditionStat01, AdditionStat02, AdditionStat03);  // the bonus lines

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
        _browser->_subText->text = rank->RankID == UserData->Rank ? "현재 관직" : "";
        for (int line = 0; line <= int(RankDetailMenu::AdditionStat03); ++line) AddBonus(*rank, RankDetailMenu(line));
    }

    void StartLevelUpParticle() {
        _browser->StartLevelUpParticle();
        ShowProgress();
    }
    void OnEmperorDetail() { UI->ShowPopupNewUI<UI_EmperorAbilOption>()->SetEquipAbilOptionUI(); }

private:
    void Init() override { UserData->HandleRankStatChange += {this, &UI_RankDetail::FollowPromotion}; }

    void FollowPromotion() {
        if (IsActive() && _shownRank != UserData->Rank) RefreshUI();
    }

    void AddBonus(const Chart::Rank::Item& rank, RankDetailMenu line) {
        using enum RankDetailMenu;
        if (line == BatchCount) return _browser->AddBonus("장수 배치", Text("+ {0}", rank.PartnerBatch));
        if (line == Attack || line == Hp)
            return _browser->AddBonus(line == Hp ? "체력" : "공격력",
                                      Text("+ {0}%", Extension::ToMoneyStringCount(rank.AbiliValue * 100)));
        auto additions = Office::AdditionsOf(rank);
        if (size_t index = int(line) - int(AdditionStat01); index < additions.size()) {
            auto [type, value] = additions[index];
            _browser->AddBonus(Define::StatStatTitle[type], "+ " + Define::Util::GetStatValueString(type, value, 0));
        }
    }

    void ShowProgress() {
        auto next = Chart::Rank->GetItem(UserData->Rank + 1);
        _goalImage->sprite = Chart::Rank->GetItem(next ? next->RankID : Chart::Rank->GetLastItem())->ItemSprite;
        _goalText->text = next ? Text("{0} 진급 조건 : 모든 능력 LV.{1}", next->RankName, next->UnlockLevel)
                               : "가장 높은 관직에 올랐습니다.";

        _goalPanel->SetActive(UserData->Rank < Office::emperorRank);
        _emperorPanel->SetActive(UserData->Rank >= Office::emperorRank);
        if (UserData->Rank >= Office::emperorRank) SetEmperorUI();
    }

    void SetEmperorUI() {
        auto now = Chart::RankEmperor::GetNowLevelItem(), next = Chart::RankEmperor::GetNextLevelItem();
        _emperorPanel->SetGrade(Text("황제의 기운 {0}등급", now->Level), Office::BonusText(*now));
        _emperorPanel->SetProgress(next->Level, UserData->GetRankTotalStatLevel(), next->ChowalNeedCount);
    }

    int _shownRank = 0;
};
COMPONENT(UI_RankDetail);
