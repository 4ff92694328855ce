#include "screens/shared/options/UI_DiceOptionPopup.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/util/Holds.h"
#include "core/util/NumberToString.h"
#include "screens/shared/options/UI_DiceOptionItem.layout.h"
#include "screens/shared/options/UI_OptionRoller.h"

class UI_DiceOptionItem : public layout::UI_DiceOptionItem {};
COMPONENT(UI_DiceOptionItem);
COMPONENT(UI_DiceOptionPopup);

void UI_DiceOptionPopup::SetUI(UI_OptionRoller& roller) {
    _roller = &roller;
    optionPanel->SetActive(true);
    autoPanel->SetActive(false);
    _startButton->isOff = roller.Options().IsAllLockItem();

    OptionSet& options = roller.Options();
    auto& grades = options.terms.stopGrades;
    for (size_t index = 0; index < grades.size(); ++index)
        _gradeTabs[index]->text = Define::GradeNameDict[grades[index]] + " 이상";
    _grades->HandleToggle(int(std::ranges::find(grades, options.StopGrade()) - grades.begin()));

    _stats.clear();
    for (auto& range : options.Odds().stats) _stats.push_back(range.stat);
    SetDiceOption();
}

void UI_DiceOptionPopup::SetDiceOption() {
    _diceOptionItems.Fill(_stats, [this](auto& item, auto stat) {
        item.statText->text = Define::StatStatTitle[stat];
        item._tick->SetActive(_roller->Options().IsWanted(stat));
    });
}

void UI_DiceOptionPopup::StarChangeToggleOption() {
    OptionSet& options = _roller->Options();
    if (size_t index = _grades->GetNowToggleIndex(); index < options.terms.stopGrades.size())
        options.SetStopGrade(options.terms.stopGrades[index]);
}

void UI_DiceOptionPopup::ToggleOnValueChange(int index) {
    OptionSet& options = _roller->Options();
    options.SetWanted(_stats[index], !options.IsWanted(_stats[index]));
    SetDiceOption();
}

void UI_DiceOptionPopup::ResetOption() {
    _grades->HandleToggle(0);
    for (auto stat : _stats) _roller->Options().SetWanted(stat, false);
    SetDiceOption();
}

void UI_DiceOptionPopup::AutoSpawn() {
    OptionSet& options = _roller->Options();
    if (options.LacksWantedStat()) return Announce("옵션을 하나 이상 선택하세요.");
    if (options.IsAllLockItem()) return;
    optionPanel->SetActive(false);
    autoPanel->SetActive(true);
    CoSpawnDice();
}

Routine UI_DiceOptionPopup::CoSpawnDice() {
    PowerHold hold;
    _autoText->text = "터치 시 자동 옵션 변환이 중지됩니다.";
    AtEnd end = [roller = _roller] {
        if (roller && roller->object.IsActive()) roller->Settle();
    };
    int64_t used = 0;
    for (auto outcome = OptionSet::Outcome::Rolled; outcome == OptionSet::Outcome::Rolled;) {
        co_await Seconds(0.1f);
        int cost = _roller->Options().GetNowNeedCount();
        outcome = _roller->Roll(true);
        if (outcome != OptionSet::Outcome::Refused) used += cost;
        if (outcome == OptionSet::Outcome::Rolled) SoundManager::instance->PlaySound("UI_DiceChange");
    }
    StopAuto(double(used));
}

void UI_DiceOptionPopup::StopAuto(double diceUsed) {
    _autoText->text = Text("옵션 자동 변경 완료 (주사위 {0}개 사용)", Extension::ToMoneyStringCount(diceUsed));
}
