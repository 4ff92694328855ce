#include "screens/shared/options/UI_OptionRoller.h"

#include "core/Above.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/options/UI_DiceAbilOption.h"
#include "screens/shared/options/UI_DiceOptionPopup.h"
#include "screens/shared/options/UI_OptionLine.h"
#include "server/BackendManager.h"

COMPONENT(UI_OptionRoller);

constexpr int saveDiceCount = 1000;

void UI_OptionRoller::Bind(Binder& bind) {
    layout::UI_OptionRoller::Bind(bind);
    bind("badge", _alarmPoint->_alarmPoint);
}

void UI_OptionRoller::Created() { UserData->HandleJustDiceChange += {this, &UI_OptionRoller::RefreshUI}; }

void UI_OptionRoller::RefreshUI() {
    if (!_options) return;
    auto lines = _options->Lines();
    _lines.Fill(lines, [this](auto& cell, auto& line) { cell.SetUI(line, _options->terms.decimals); });

    _spawnButton->text = PriceText("옵션 변경", Goods::Dice, _options->GetNowNeedCount());
    _spawnButton->isOff = _autoButton->isOff = !_options->Refusal().empty();
}

void UI_OptionRoller::ToggleLock(int line) {
    _options->ToggleLock(line);
    RefreshUI();
}

void UI_OptionRoller::SpawnDiceOnce() {
    if (Roll(false) != OptionSet::Outcome::Refused) Settle();
}

void UI_OptionRoller::ShowOptionPopup() {
    if (!RefuseIfUnable()) UI->ShowPopupUI<UI_DiceOptionPopup>()->SetUI(*this);
}

void UI_OptionRoller::ShowOdds() {
    UI->ShowPopupNewUI(_options->terms.oddsWindow)->object.Get<UI_DiceAbilOption>()->SetOdds(_options->Odds());
}

bool UI_OptionRoller::RefuseIfUnable() const { return Refuse(_options->Refusal()); }

OptionSet::Outcome UI_OptionRoller::Roll(bool isAuto) {
    if (RefuseIfUnable()) return OptionSet::Outcome::Refused;
    _unsavedDice += _options->GetNowNeedCount();
    auto outcome = _options->Roll(isAuto);
    if (_unsavedDice > saveDiceCount) {
        _unsavedDice = 0;
        Backend->UpdateAllGameData();
    }
    RefreshUI();
    return outcome;
}

void UI_OptionRoller::Settle() {
    SoundManager::instance->PlaySound("UI_DiceChangeStop");
    for (int index = 0; auto& line : _options->Lines()) {
        if (!line.isLock && line.condition.empty()) _lines[index]._shine->Play();
        ++index;
    }
    Above::RefreshStatAndCombat();
}
