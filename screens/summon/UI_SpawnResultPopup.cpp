#include "screens/summon/UI_SpawnResultPopup.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "screens/shared/GoodChip.h"
#include "screens/summon/SpawnButton.h"
#include "screens/summon/SpawnCeremony.h"
#include "screens/summon/UI_EquipSpawnItem.h"

COMPONENT(UI_SpawnResultPopup);

constexpr float cardPause = 0.05f, highlightPause = 0.4f, repeatPause = 0.5f;

static int RankOf(const SpawnResult::Card& card) { return Define::GradeByInt[card.grade]; }

// The cards that are turned over in the middle of the screen, the best last: all rare ones, and a newcomer that is
// the best of its summon. An automatic run is not held up for what the player has already.
static vector<int> Highlights(const vector<SpawnResult::Card>& cards, bool isAutomatic) {
    auto worth = [&](int i) { return std::tuple(RankOf(cards[i]), cards[i].isNew, cards[i].itemID % 100, i); };
    vector<int> places(cards.size());
    for (size_t i = 0; i < places.size(); ++i) places[i] = int(i);
    std::ranges::sort(places, {}, worth);
    std::erase_if(places, [&, best = places.back()](int i) {
        if (cards[i].isRare) return isAutomatic && !cards[i].isNew;
        return i != best || !cards[i].isNew || RankOf(cards[i]) < Define::GradeByInt["B"];
    });
    return places;
}

void UI_SpawnResultPopup::Show(const SpawnResult& result, string_view title) {
    _titleText->text = title;
    _30ticket->SetGood(GachaManager::GetTicket(result.menu, 30));
    _100ticket->SetGood(GachaManager::GetTicket(result.menu, 100));
    _reveal.Stop();
    _reveal = Reveal(result);
}

void UI_SpawnResultPopup::OnSpawnButton() {
    if (auto result = GachaManager::Spawn(_result.menu, _result.count)) _reveal = Reveal(*result);
    else Announce("재화가 부족합니다.", AnnounceType::Warning);
}

Routine UI_SpawnResultPopup::Reveal(SpawnResult result) {
    SetRevealing(true);
    std::optional<SpawnResult> next = std::move(result);
    for (bool isFirst = true; next; isFirst = false) {
        _result = *std::exchange(next, std::nullopt);
        co_await Deal(isFirst);
        if (!autoToggle->isOn || _result.isAds || _result.isForceStop) break;
        co_await RealSeconds(repeatPause);
        if (autoToggle->isOn) next = GachaManager::Spawn(_result.menu, _result.count);
    }
    SetRevealing(false);
}

Routine UI_SpawnResultPopup::Deal(bool hasOpening) {
    _rewardObjPanel->SetActive(false);
    _ceremony->isHurried = false;
    _spawnParent->Show(_result.cards, {1820, 740});
    for (auto* cell : _spawnParent->cards.InUse()) cell->Conceal();
    if (hasOpening) co_await _ceremony->Open(std::ranges::max(_result.cards, {}, RankOf).grade);

    vector<int> highlights = Highlights(_result.cards, autoToggle->isOn);
    for (int i = 0; i < int(_result.cards.size()); ++i) {
        auto& cell = _spawnParent->cards[i];
        bool isHighlight = std::ranges::count(highlights, i);
        if (isHighlight) cell.SetFaceDown(true);
        else cell.Flash();
        cell.StartTweenSize();
        if (_ceremony->isHurried) continue;
        bool isSpecial = _result.cards[i].isRare && !isHighlight;
        SoundManager::instance->PlaySoundOneShop(isSpecial ? "SpecialSpawnSound" : "NormalSpawnSound");
        co_await RealSeconds(cardPause);
    }
    for (int i : highlights) {
        co_await _ceremony->Pause(highlightPause);
        co_await _ceremony->Present(_result.cards[i]);
        _spawnParent->cards[i].SetFaceDown(false);
        _spawnParent->cards[i].Flash();
    }
    _rewardObjPanel->text = "+" + ToFixed(_result.leafCount, 1);
    _rewardObjPanel->SetActive(_result.leafCount > 0);
}

void UI_SpawnResultPopup::SetRevealing(bool isRevealing) {
    _hurryButton->SetActive(isRevealing);
    _hintText->SetActive(isRevealing);
    _answers->SetActive(!isRevealing);
    if (isRevealing) return;
    _RespawnButton->SetActive(!_result.isAds);
    _RespawnButton->SetPrice(_result.menu, _result.count);
}

void UI_SpawnResultPopup::Hurry() { _ceremony->isHurried = true; }

void UI_SpawnResultPopup::OnBackKey() {
    if (!_reveal.IsRunning()) return ClosePopupUI();
    autoToggle->SetOn(false);
    Hurry();
}

// No sooner: the toast of the combat power would lie over the cards.
void UI_SpawnResultPopup::Clear() {
    Above::RefreshStatAndCombat();
    OnCloseAction();
}
