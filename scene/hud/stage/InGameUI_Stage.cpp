#include "scene/hud/stage/InGameUI_Stage.layout.h"

#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "scene/guide/QuickMove.h"
#include "scene/hud/AutoSwitch.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/Windows.h"

static constexpr StageManager::Instance Stage;

static void ShowTime(Slider& slider, float passed, float limit) {
    slider.value = limit > 0 ? 1 - passed / limit : 1;
    slider.text = ToFixed(limit - passed, 1) + "s";
}

// The head of the battle screen: where the lord farms, or whom he fights and how long he may.
class InGameUI_Stage : public layout::InGameUI_Stage {
public:
    void ShowStageList() { Windows::Open("UI_StageListPopup"); }
    void StartBoss() { Stage->ChallengeBoss(); }
    void StopStage() { Stage->ShowExitPopup(); }

private:
    void Created() override {
        _exitPointer->SetQuestTypes(QuickMove::FarmingGoals());
        Stage->OnStageSet += {this, &InGameUI_Stage::SetStageUI};
        Stage->OnFightStart += {this, &InGameUI_Stage::BeginFight};
        Stage->OnTimer += {this, [this](float passed, float limit) { ShowTime(*_bossTimeSlider, passed, limit); }};
        Stage->OnBonusTimer += {this, &InGameUI_Stage::SetBonusTimerUI};
        Stage->OnFoeName += {this, [this](string_view name) { _bossNameText->text = name; }};
        Stage->OnFoeHp += {this, &InGameUI_Stage::SetBossHp};
        Stage->OnFoeStep += {this, &InGameUI_Stage::BossTakesDamage};
        MonsterKillTrackerManager::instance->OnChange += {this, &InGameUI_Stage::SetMonsterKill};
        _autoButton->switched += {this, &InGameUI_Stage::HandleAutoButton};
        SetMonsterKill(0);
    }

    void SetStageUI() {
        StageType type = Stage->StageType;
        bool isFarming = type == StageType::Normal;
        _farmingPanel->SetActive(isFarming);
        _bossHpPanel->SetActive(!isFarming);
        _exitButton->SetActive(false);
        _exitPointer->SetActive(type == StageType::Boss);
        _dgRewardPanel->alpha = 0;  // the stage's title stands there first
        _autoButton->SetActive(type == StageType::Boss);
        _autoButton->Show(Stage->IsAutoBoss);
        _titleStageText->text = _bossStageText->text = Stage->Rules().Title();
        _bossNameText->text.clear();
        _bossHpText->text = Stage->Rules().IsDamageRace() ? "x 1" : "";
        _bossHpSlider->value = 1;
        _bossTimeSlider->SetActive(Stage->Rules().TimeLimit() > 0);
        _dg06Slider->SetActive(false);
        SetStateElement(type <= StageType::Boss ? Stage->GetNowStageData()->ElementType : Define::DragonType::None);
    }

    void BeginFight() {
        _exitButton->SetActive(Stage->StageType != StageType::Normal);
        _dgRewardPanel->alpha = 1;
    }

    void SetStateElement(Define::DragonType element) {
        _elementPanel->SetActive(element != Define::DragonType::None);
        _elementImage->sprite = {Text("{0}Icon", ToText(element))};
        _elementStateText->text = Define::ElementType[element];
    }

    void SetBossHp(double hpRatio) {
        if (!_bossHpPanel->IsActiveSelf()) return;
        _bossHpSlider->MoveTo(float(hpRatio));
        _bossHpText->text = ToFixed(hpRatio * 100, 1) + "%";
    }

    void BossTakesDamage(double shareLeft, int step) {
        if (shareLeft > _bossHpSlider->value) _bossHpSlider->value = 1;  // the next step begins full
        _bossHpSlider->MoveTo(float(shareLeft));
        _bossHpText->text = Text("x {0}", step);
    }

    void SetBonusTimerUI(float passed, float limit) {
        _dg06Slider->SetActive(passed < limit);
        ShowTime(*_dg06Slider, passed, limit);
    }

    void SetMonsterKill(int kills) { _monsterKillText->text = Text("{0} 처치/분", kills); }

    void HandleAutoButton(bool isAuto) {
        Stage->IsAutoBoss = isAuto;
        _autoButton->Show(isAuto);
        Above::AddQuestValue(Define::QuestType::AutoStageClear, 1);
    }
};
COMPONENT(InGameUI_Stage);
