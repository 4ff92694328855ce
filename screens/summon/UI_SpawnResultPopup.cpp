#include "screens/summon/UI_SpawnResultPopup.h"

#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "core/res/SoundManager.h"
#include "core/util/CameraShake.h"
#include "core/util/Holds.h"
#include "core/util/NumberToString.h"
#include "engine/motion/particles.h"
#include "engine/ui/screen.h"
#include "screens/shared/GoodChip.h"
#include "screens/summon/SpawnButton.h"
#include "screens/summon/SpawnCards.h"

COMPONENT(UI_SpawnResultPopup);

using namespace GachaManager;

constexpr float cardPause = 0.05f, repeatPause = 0.5f, shakeTime = 0.3f;

void UI_SpawnResultPopup::Show(const SpawnResult& result, string_view title) {
    _titleText->text = title;
    Start(result);
}

void UI_SpawnResultPopup::SpawnTreasureRandomItem(vector<int> treasureIDs) {
    std::ranges::sort(treasureIDs);
    SpawnResult result{.count = int(treasureIDs.size())};
    for (int id : treasureIDs) result.cards.push_back({.itemID = id, .count = 1});
    Show(result, "보물 소환");
}

void UI_SpawnResultPopup::ReSpawn(int count) {
    _rewardObjPanel->SetActive(false);
    if (auto result = Spawn(_result.menu, count)) Start(*result);
}

void UI_SpawnResultPopup::ReSpawnPartner(int count) {
    SpawnResult result = SpawnFree(SpawnMenu::Partner, count);
    result.isAds = _result.isAds;
    Show(result, "장수 소환");
}

void UI_SpawnResultPopup::Start(const SpawnResult& result) {
    StopRoutines();  // an ad's cards may come while others are being dealt
    _reveal = Reveal(result);
}

bool UI_SpawnResultPopup::IsRepeatable() const {
    return !_result.isAds && GetNeedCountGacha(_result.menu, _result.count) >= 0;
}

Routine UI_SpawnResultPopup::Reveal(SpawnResult result) {
    _answers->SetActive(false);
    _isHurried = false;
    for (std::optional next = std::move(result); next;) {
        _result = *std::exchange(next, std::nullopt);
        SetUIButton();
        co_await Deal();
        if (!autoToggle->isOn || !IsRepeatable() || _result.isForceStop) break;
        co_await RealSeconds(repeatPause);
        if (autoToggle->isOn) next = Spawn(_result.menu, _result.count);
    }
    _answers->SetActive(true);
    Screen::Settle(true);  // for who has tapped on to hurry it
}

Routine UI_SpawnResultPopup::Deal() {
    PowerHold hold;
    _rewardObjPanel->SetActive(false);
    vector<Ref<SpawnCard>> cells;
    for (size_t i = 0; SpawnCard * cell : _spawnParent->Show(_result.menu, _result.cards, {1820, 740})) {
        cell->Conceal(_result.cards[i++].isRare);
        cells.push_back(cell);
    }
    for (size_t i = 0; i < cells.size(); ++i) {
        cells[i]->StartTweenSize();
        if (!IsTreasure()) cells[i]->Flash();
        if (_isHurried) continue;
        if (!IsTreasure()) Accompany(_result.cards[i]);
        co_await RealSeconds(cardPause);
    }
    _rewardObjPanel->text = "+" + ToFixed(_result.leafCount, 1);
    _rewardObjPanel->SetActive(_result.leafCount > 0);
}

void UI_SpawnResultPopup::Accompany(const SpawnResult::Card& card) {
    string_view sound = card.isRare ? "SpecialSpawnSound" : "NormalSpawnSound";
    if (_result.menu == SpawnMenu::Partner) SoundManager::instance->PlaySoundOneShop(sound);
    else SoundManager::instance->PlaySound(sound);
    if (_result.menu == SpawnMenu::Weapon && _result.count <= 10) {
        StageManager::instance->cameraManager->ShakeCamera(1, shakeTime);
        _cardShake->ShakeAmount = 7;  // the hall hides the field
        _cardShake->VibrateForTime(shakeTime);
    }
    if (!card.isRare) return;
    _burst->Play();
    Tween::Stop(*_flash);
    _flash->alpha = 0.3f;
    Tween::Fade(*_flash, 0, 0.35f, {.ease = Ease::OutQuad, .realTime = true});
}

void UI_SpawnResultPopup::SetUIButton() {
    _tickets->SetActive(!IsTreasure());
    _autoRow->SetActive(!IsTreasure());
    _RespawnButton->SetActive(IsRepeatable());
    _adsLeftText->SetActive(_result.isAds);
    if (IsTreasure()) return;
    _30ticket->SetGood(GetTicket(_result.menu, 30));
    _100ticket->SetGood(GetTicket(_result.menu, 100));
    _RespawnButton->SetPrice(_result.menu, _result.count);
    _adsLeftText->text = Text("{0} / {1}", GetAdsLeft(_result.menu), AdsPerDay);
}

void UI_SpawnResultPopup::OnBackKey() {
    if (!_reveal.IsRunning()) return ClosePopupUI();
    autoToggle->SetOn(false);
    _isHurried = true;
}
