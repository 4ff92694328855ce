#include "screens/lord/growth/GrowthRow.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "screens/shared/LevelUpButton.h"
#include "server/BackendManager.h"

COMPONENT(GrowthRow);

void GrowthRow::Bind(Binder& bind) {
    layout::GrowthRow::Bind(bind);
    _levelUpButton->CheckPossibleEnchant = {this,
                                            [this] { _levelUpButton->_possibleEnchant = NextOffer().IsPossible(); }};
    _levelUpButton->EnchantEndAction = {this, &GrowthRow::Step};
    _levelUpButton->HoldEndAction = {this, &GrowthRow::EndHold};
}

// The condition on one line, what it opens on the next.
static string InTwoLines(const string& lock) { return Replace(Replace(lock, " 시 ", " 시\n"), " 후 ", " 후\n"); }

void GrowthRow::SetUI(const LordGrowth::Rules& rules, int statID, int count) {
    _rules = &rules;
    _statID = statID;
    _statCount = count;
    object.name = Text("Row{0}", statID);

    LordGrowth::Offer offer = NextOffer();
    _card->box.frame = offer.frame;
    _card->box.isGrey = offer.isClosed;
    _statImage->sprite = offer.icon;
    _statTitle->text = offer.title;
    _levelText->text = offer.level;
    _gains.Fill(offer.gains, [&](Label& line, auto& gain) { line.text = GainText(gain, offer.isTop); });
    if (!offer.effect.empty()) _gains.Add().text = offer.effect;

    _lockPanelText->text = InTwoLines(offer.lock);
    _lockPanelText->SetActive(!offer.lock.empty());
    _percentText->SetActive(offer.chance && offer.lock.empty());
    if (offer.chance) _percentText->text = Text("성공률 : <#17705A>{0}%</color>", ToFixed(*offer.chance, 1));
    _expSlider->SetActive(offer.progress.has_value());
    if (offer.progress) {
        auto [reached, needed] = *offer.progress;
        _expSlider->value = float(reached / needed);
        _expSlider->text =
            Text("({0} / {1})", Extension::ToMoneyStringCount(reached), Extension::ToMoneyStringCount(needed));
    }
    _levelUpButton->_titleText->text = offer.count > 1 ? Text("강화 ×{0}", offer.count) : "강화";
    _levelUpButton->SetPrice(offer.itemID, offer.price);
    _levelUpButton->SetActive(offer.lock.empty() && !offer.progress);
}

// In full: with units, a step of a large stat would not show.
static string ValueText(Define::StatType type, double value, int decimals) {
    string text = Define::Util::GetStatValueString(type, value, decimals);
    return Contains(text, ".") ? text : Extension::FormatCurrencyNumber(value);
}

string GrowthRow::GainText(const LordGrowth::Gain& gain, bool isTop) const {
    string name = _rules->namesGains ? Text("<size=28>{0} ", Define::StatStatTitle[gain.type]) : "";
    if (!gain.isOpen) return "<sprite=sign-lock> " + name;

    auto shown = [&](double value, int decimals) { return ValueText(gain.type, value, decimals); };
    int decimals = gain.now < 10 ? 2 : 1;  // from 1000 % on, the line would be too long
    if (isTop) return Text("{0}<#17705A>+{1}", name, shown(gain.now, decimals));
    while (decimals < 4 && shown(gain.now, decimals) == shown(gain.next, decimals)) ++decimals;
    return Text("{0}+{1} <sprite=sign-up> <#17705A>+{2}", name, shown(gain.now, decimals), shown(gain.next, decimals));
}

void GrowthRow::Step() {
    LordGrowth::Offer offer = NextOffer();
    bool hasRisen = _rules->raise(offer);
    if (hasRisen) {
        Above::UpdateAllStat();
        Celebrate(offer.count);
    }
    if (_rules->tellsOutcome)
        Announce(hasRisen ? "강화에 성공했습니다." : "강화에 실패했습니다.",
                 hasRisen ? AnnounceType::Reward : AnnounceType::Warning);
    // One at a time: ten saves a second would pile up on a slow line, and hold back every later one.
    if (hasRisen && _rules->savesAtSuccess && !_savingSuccess.IsRunning()) _savingSuccess = SaveSuccess();
    if (++_unsavedSteps == _rules->saveEvery) Save();
    OnStep(hasRisen);
}

void GrowthRow::Celebrate(int levels) {
    SoundManager::instance->PlaySound("LevelUpSound");
    _shiny->Play();
    Tween::Punch(*_card);

    Object& gained = _gainedText->object;
    _gainedText->text = Text("+{0}", _gainedInHold += levels);
    Tween::Stop(gained);
    gained.alpha = 1;
    gained.position = {};
    Tween::Move(gained, {0, 10, 0}, 0.6f);
    Tween::Fade(gained, 0, 0.3f, {.delay = 0.4f});
}

void GrowthRow::EndHold() {
    if (std::exchange(_gainedInHold, 0)) Above::RefreshCombat(true);
    if (_rules->savesAtRelease && _unsavedSteps) Save();
}

Routine GrowthRow::SaveSuccess() {
    _unsavedSteps = 0;
    co_await Backend->UpdateAllGameData();
}

void GrowthRow::Save() {
    _unsavedSteps = 0;
    Backend->UpdateAllGameData();
}
