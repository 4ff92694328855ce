#include "screens/lord/horse/UI_HorseDetail.layout.h"

#include "battle/models/PlayerModel.h"
#include "core/defs/Constants.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "screens/lord/growth/GrowthList.h"
#include "screens/lord/parts/RankBrowser.h"
#include "screens/lord/parts/RankUpButton.h"
#include "tables/growth/HorseRank.h"

ENUM(HorseStatMenu, _normalStatMenu, _awakeStatMenu);

// The lord's horse. The first is a gift; its stats earn the next three ranks, its awakening stats the last two.
class UI_HorseDetail : public layout::UI_HorseDetail {
public:
    void RefreshUI() override {
        _browser->Browse(1, Constants::MaxHorseLevel + 1, UserData->HorseRank);
        ToggleAwakeStatMenuButton();
        SetMenuUI(_horseStatMenu);
        SetToggleOpenUI(UserData->HorseRank > 0);
        SetRankUpButton();
    }

    void OnMenu() { SetMenuUI(toggleButton->Value<HorseStatMenu>()); }

    void SetMenuUI(HorseStatMenu menu) {
        _horseStatMenu = menu;
        toggleButton->Chosen().Page<GrowthList>().RefreshUI();
    }

    void SetGradeRankNameAndAbilText() {
        int rank = _browser->focusRankNum;
        auto row = Chart::HorseRank->GetItem(rank);
        if (!row || UserData->HorseRank == 0) return;
        _browser->_playerModel->ChangeModelByHorse(rank);
        _browser->SetName(row->RankName, rank);
        for (auto name : {"공격력 증폭", "체력 증폭"})
            _browser->AddBonus(name, Text("+{0}%", ToFixed(row->AbilValue * 100, 0)));
    }

    void StartLevelUpParticle() {
        _browser->StartLevelUpParticle();
        SetRankUpButton();
    }

    void OpenHorseRank() {
        if (UserData->TryHorseRankUp()) RefreshUI();
    }

    void TryRankUp() {
        bool byAwakening = UserData->HorseRank >= LordGrowth::awakeningRank;
        if (LordGrowth::IsHorseRankEarned() && (UserData->TryHorseRankUp() || UserData->TryHorseAwakeningRankUp()))
            return RefreshUI();
        Announce(byAwakening ? "모든 각성 능력 강화 후 가능합니다." : "모든 능력 강화 후 가능합니다.");
    }

    void RefuseAwakening() { Announce("전설 등급 각성 후 해금됩니다."); }

private:
    void ToggleAwakeStatMenuButton() { _awakeMenuLockObj->SetActive(UserData->HorseRank < LordGrowth::awakeningRank); }

    void SetToggleOpenUI(bool hasHorse) {
        horseRankOpenButton->SetActive(!hasHorse);
        horseRankOpenButton->SetReady(!hasHorse);
        _browser->_header->SetActive(hasHorse);
        _browser->ToggleArrowButtons(hasHorse);
    }

    void SetRankUpButton() {
        int rank = UserData->HorseRank;
        horseRankUpButton->text = LordGrowth::GradeNameOfRank(rank + 1) + " 등급 각성";
        horseRankUpButton->SetActive(rank > 0 && rank <= Constants::MaxHorseLevel);
        horseRankUpButton->SetReady(LordGrowth::IsHorseRankEarned());
    }

    HorseStatMenu _horseStatMenu = HorseStatMenu::_normalStatMenu;
};
COMPONENT(UI_HorseDetail);
