#include "screens/lord/growth/GrowthRow.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "screens/shared/LevelUpButton.h"

COMPONENT(GrowthRow);

void GrowthRow::Bind(Binder& bind) {
    layout::GrowthRow::Bind(bind);
    _levelUpButton->CheckPossibleEnchant = [this] { return IsCheckOkLevelUp(); };
    _levelUpButton->EnchantEndAction = {this, &GrowthRow::Step};
    _levelUpButton->HoldEndAction = {this, &GrowthRow::EndHold};
    _levelUpButton->RefusedAction = {this, &GrowthRow::TellShortage};
}

Object& GrowthRow::GetButtonObj() const { return _levelUpButton->object; }

void GrowthRow::SetUI(const LordGrowth::Rules& rules, int statID, int count) {
    _rules = &rules;
    _statID = statID;
    _statCount = count;
    _saves.every = rules.saveEvery;
    object.name = Text("Row{0}", statID);
    LordGrowth::Offer offer = NextOffer();

    _card->box.frame = offer.frame;
    _card->box.isGrey = offer.isClosed;
    _statImage->sprite = offer.icon;
    _statTitle->text = offer.title;
    if (offer.titleColor) _statTitle->color = *offer.titleColor;
    _levelText->text = offer.level;
    _gains.Fill(offer.gains,
                [&](Label& line, auto& gain) { line.text = GainText(rules.wording, gain, offer.hasNext); });
    if (!offer.effect.empty()) _gains.Add().text = offer.effect;
    _lockPanelText->text = offer.lock;
    _lockPanelText->SetActive(!offer.lock.empty());
    _expSlider->SetActive(offer.progress.has_value());
    _expSlider->value = offer.progress.value_or(0);
    _expSlider->text = Text("{0}%", Truncate<int>(_expSlider->value * 100));

    _levelUpButton->_titleText->text = offer.chance ? Text("<size=30>성공률 : <#ffff00>{0:g}%</color>", *offer.chance)
                                       : offer.count > 1 ? Text("강화 ×{0}", offer.count)
                                                         : "강화";
    _levelUpButton->shows = rules.wording.price;
    _levelUpButton->SetPrice(offer.itemID, offer.price);
    _levelUpButton->SetActive(offer.hasStep);
}

void GrowthRow::Step() {
    LordGrowth::Offer offer = NextOffer();
    bool hasRisen = _rules->raise(offer);
    if (hasRisen) Celebrate(offer.count);
    if (_rules->tellsOutcome)
        Announce(hasRisen ? "강화에 성공했습니다." : "강화에 실패했습니다.",
                 hasRisen ? AnnounceType::Reward : AnnounceType::Warning);

    // One at a time: ten saves a second would pile up on a slow line, and hold back every later one.
    if (hasRisen && _rules->savesAtSuccess && !_savingSuccess.IsRunning()) _savingSuccess = SaveSuccess();
    _saves.Count();
    OnStep(hasRisen);
}

void GrowthRow::Celebrate(int levels) {
    SoundManager::instance->PlaySound("LevelUpSound");
    _shiny->Play();
    if (_rules->shakesImage) Tween::Punch(*_card);
    if (_rules->shakesButton) Tween::Punch(GetButtonObj());

    Object& gained = _gainedText->object;
    _gainedText->text = Text("+{0}", _gainedInHold += levels);
    Tween::Stop(gained);
    gained.alpha = 1;
    gained.position = {};
    Tween::Move(gained, {0, 10, 0}, 0.6f);
    Tween::Fade(gained, 0, 0.3f, {.delay = 0.4f});
}

void GrowthRow::EndHold() {
    if (_levelUpButton->IsHeld()) TellShortage();
    if (std::exchange(_gainedInHold, 0) && _rules->afterHold) _rules->afterHold();
    if (_rules->savesAtRelease && _saves.Unsaved()) _saves.Save();
}

void GrowthRow::TellShortage() {
    if (!_rules->tellsShortage) return;
    LordGrowth::Offer offer = NextOffer();
    if (offer.hasStep && !offer.IsPossible()) Announce("재화가 부족합니다.", AnnounceType::Warning);
}

Routine GrowthRow::SaveSuccess() { co_await _saves.Save(); }
