#include "screens/shared/options/UI_OptionRoller.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "engine/ui/screen.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/options/UI_DiceAbilOption.h"
#include "screens/shared/options/UI_DiceOptionPopup.h"
#include "screens/shared/options/UI_OptionLine.h"

COMPONENT(UI_OptionRoller);

void UI_OptionRoller::Bind(Binder& bind) {
    layout::UI_OptionRoller::Bind(bind);
    bind("badge", _alarmPoint->_alarmPoint);
}

void UI_OptionRoller::Created() {
    UserData->HandleJustDiceChange += {this, &UI_OptionRoller::RefreshUI};
    UserData->ActionLockChange += {this, &UI_OptionRoller::RefreshUI};
}

void UI_OptionRoller::RefreshUI() {
    if (!_options) return;
    auto lines = _options->Lines();
    _lines.Fill(lines, [this](auto& cell, auto& line) { cell.SetUI(line, _options->terms.isDice); });

    _spawnButton->text = PriceText("옵션 변경", Goods::Dice, _options->GetNowNeedCount());
    _spawnButton->isOff = _autoButton->isOff = !_options->CanRoll();
}

void UI_OptionRoller::ToggleLock(int line) {
    _options->ToggleLock(line);
    RefreshUI();
}

void UI_OptionRoller::SpawnDiceOnce() {
    if (!_options || Roll(false) == OptionSet::Outcome::Refused) return;
    Settle();
    Screen::Settle();  // or a second tap would replace these unread
}

void UI_OptionRoller::ShowOptionPopup() {
    if (!_options) return;
    if (_options->CanPay()) UI->ShowPopupUI<UI_DiceOptionPopup>()->SetUI(*this);
    else Refuse(_options->Refusal());
}

void UI_OptionRoller::ShowOdds() {
    if (!_options) return;
    UI->ShowPopupNewUI(_options->terms.oddsWindow)->object.Get<UI_DiceAbilOption>()->SetOdds(_options->Odds());
}

OptionSet::Outcome UI_OptionRoller::Roll(bool isAuto) {
    Refuse(_options->Refusal(), _options->CanPay() ? AnnounceType::Normal : AnnounceType::Warning);
    int cost = _options->GetNowNeedCount();
    auto outcome = _options->Roll(isAuto);
    if (outcome != OptionSet::Outcome::Refused) appendDiceCount.Count(cost);
    RefreshUI();
    return outcome;
}

void UI_OptionRoller::Settle() {
    SoundManager::instance->PlaySound("UI_DiceChangeStop");
    for (int index = 0; auto& line : _options->Lines()) {
        if (!line.isLock && line.condition.empty()) _lines[index]._shine->Play();
        ++index;
    }
}
