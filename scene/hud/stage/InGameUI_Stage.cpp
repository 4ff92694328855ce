#include "scene/hud/stage/InGameUI_Stage.h"

#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "engine/ui/screen.h"
#include "scene/hud/AutoSwitch.h"
#include "scene/menu/UI_SceneButton.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/Windows.h"

class DungeonDetail : public layout::DungeonDetail {};
COMPONENT(DungeonDetail);
COMPONENT(InGameUI_Stage);

static constexpr StageManager::Instance Stage;

static void ShowTime(Slider& slider, float passed, float limit) {
    slider.value = limit > 0 ? 1 - passed / limit : 1;
    slider.text = ToFixed(limit - passed, 1) + "s";
}

void InGameUI_Stage::Created() {
    Stage->OnStageSet += {this, &InGameUI_Stage::SetStageUI};
    Stage->OnFightStart += {this, [this] { SetExitButton(true); }};
    Stage->OnChapterName += {this, [this](string_view) { _bossStageText->text = Stage->Rules().Title(); }};
    Stage->OnTimer += {this, &InGameUI_Stage::SetBossTimerUI};
    Stage->OnBonusTimer += {this, &InGameUI_Stage::SetBonusTimerUI};
    Stage->OnFoeName += {this, &InGameUI_Stage::SetBossHpName};
    Stage->OnFoeHp += {this, &InGameUI_Stage::SetBossHp};
    Stage->OnFoeStep += {this, &InGameUI_Stage::BossTakesDamage};
    Stage->OnDuelDamage += {this, [this](bool isByPlayer, double damage) {
        if (isByPlayer) AddPvpPlayerDamage(damage);
        else AddPvpEnemyDamage(damage);
    }};
    MonsterKillTrackerManager::instance->OnChange += {this, &InGameUI_Stage::SetMonsterKill};
    _autoButton->switched += {this, &InGameUI_Stage::HandleAutoButton};
    SetMonsterKill(0);
}

void InGameUI_Stage::ShowStageList() { Windows::Open("UI_StageListPopup"); }

void InGameUI_Stage::StartBoss() {
    Stage->StartBoss();
    Screen::Settle();  // a switch takes the button's place
}

void InGameUI_Stage::StopStage() { Stage->ShowExitPopup(); }

void InGameUI_Stage::SetStageUI() {
    StageType type = Stage->StageType;
    SetExitButton(false);
    _exitPointer->SetActive(type == StageType::Boss);
    _pvpPanel->SetActive(type == StageType::PVP);
    _dgDetailToggle->SetActive(Stage->Rules().IsDungeon());
    if (type == StageType::PVP) return;  // a duel keeps the rest as it was

    bool isFarming = type == StageType::Normal;
    _normalStagePanel->SetActive(isFarming);
    tobal->SetActive(isFarming);
    _bossHpPanel->SetActive(!isFarming);
    _dgDetailToggle->SetState(type == StageType::Boss);
    SetStateElement(type <= StageType::Boss);
    if (isFarming) _titleStageText->text = Stage->Rules().Title();
    else SetBossStageUI(type);
}

void InGameUI_Stage::SetBossStageUI(StageType type) {
    using enum StageType;
    string& header = _bossStageText->text = Stage->Rules().Title();
    if (type == DG03) header.insert(header.rfind(')'), "지역");  // behind its country
    SetBossHpName("");
    bool isWhole = type == Boss || type == DG01 || type == DG04;
    _bossHpText->text = Stage->Rules().IsDamageRace() ? "x 1" : isWhole ? "100.0%" : "";
    _bossHpSlider->value = 1;
    SetBonusTimerUI(0, 5);
    ToggleDG06BonusPanel(type == DG06);
    _autoButton->SetActive(type == Boss);
    SetAutoToggleButton(Stage->IsAutoBoss);
}

void InGameUI_Stage::SetStateElement(bool isOn) {
    auto element = isOn ? Stage->GetNowStageData()->ElementType : Define::DragonType::None;
    _elementPanel->SetActive(element != Define::DragonType::None);
    _elementPanel->position.y = _bossHpPanel->IsActiveSelf() ? 31 : -25;  // beside the header, or the kills
    if (element == Define::DragonType::None) return;
    _elementImage->sprite = {Text("{0}Icon", ToText(element))};
    _elementStateText->text = Define::ElementType[element];
}

void InGameUI_Stage::SetBossHp(double hpRatio) {
    if (!_bossHpPanel->IsActiveSelf()) return;
    _bossHpSlider->MoveTo(float(hpRatio));
    _bossHpText->text = ToFixed(hpRatio * 100, 1) + "%";
}

void InGameUI_Stage::BossTakesDamage(double shareLeft, int step) {
    if (shareLeft > _bossHpSlider->value) _bossHpSlider->value = 1;  // the next step begins full
    _bossHpSlider->MoveTo(float(shareLeft));
    _bossHpText->text = Text("x {0}", step);
}

void InGameUI_Stage::SetBossTimerUI(float timer, float time) { ShowTime(*_bossTimeSlider, timer, time); }

void InGameUI_Stage::SetBonusTimerUI(float timer, float time) {
    ToggleDG06BonusPanel(timer < time);
    ShowTime(*_dg06Slider, timer, time);
    if (time - timer > 5) _dg06Slider->value = 1;
}

void InGameUI_Stage::SetMonsterKill(int kills) { _monsterKillText->text = Text("{0} 처치/분", kills); }

void InGameUI_Stage::HandleAutoButton(bool isAuto) {
    SetAutoToggleButton(Stage->IsAutoBoss = isAuto);
    Above::AddQuestValue(Define::QuestType::AutoStageClear, 1);
}

bool InGameUI_Stage::GetAutoToggleState() const { return _autoButton->IsAuto(); }
void InGameUI_Stage::SetAutoToggleButton(bool isAuto) { _autoButton->Show(isAuto); }

void InGameUI_Stage::AddPvpPlayerDamage(double damage) {
    _pvpPlayerDamage->text = Extension::ToMoneyStringCount(pvpPlayerDamage += damage);
}

void InGameUI_Stage::AddPvpEnemyDamage(double damage) {
    _pvpEnemyDamage->text = Extension::ToMoneyStringCount(pvpEnemyDamage += damage);
}

Routine InGameUI_Stage::UpdownTitleInGameUI_Stage() {
    constexpr float _titleStateTextMoveSpeed = 400;
    constexpr Tween::How steady{.ease = Ease::Linear, .bySpeed = true};
    _titleStageText->SetActive(true);
    _titleStageText->object.position = {};
    co_await Tween::Move(_titleStageText->object, {0, -400}, _titleStateTextMoveSpeed, steady);
    co_await Seconds(2);
    co_await Tween::Move(_titleStageText->object, {}, _titleStateTextMoveSpeed, steady);
    _titleStageText->SetActive(false);
}
