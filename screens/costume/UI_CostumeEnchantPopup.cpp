/*
 * Runs level attempts on a costume, singly or in a timed series. ShowLevelUpPopup asks the player
 * and makes the first attempt itself; only if that fails with the automatic toggle on does it
 * start CoStartAutoLevelUp, which repeats LevelUp. The series ends on a success, a refusal, too
 * few feathers or a cleared isStartAutoEnchant. RefreshUI runs after each attempt and takes the
 * choice between the level and stop buttons from _auto.
 */
#include "screens/costume/UI_CostumeEnchantPopup.h"

#include "core/PlayerOptionManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(UI_CostumeEnchantPopup);

void UI_CostumeEnchantPopup::RefreshUI() {
    int level = Wardrobe::LevelOf(Costume());
    bool isMax = level >= Costume().MaxLevel;
    auto attempt = Wardrobe::LevelUpAttempt(Costume());
    ShowLines(!isMax, 0);
    _levelText->text = Text("현재 레벨 : {0}", level);
    _rateCountText->text = isMax ? "" : Text("강화 확률 : {0:g}%", attempt.chance);
    ShowNeed(*_featherCard, *_enchantCountText, Goods::Feather, isMax ? 0 : attempt.feathers);
    // Replaces the owned and needed text from ShowNeed with the need alone but keeps the colour it
    // chose. At the top level the need is 0, so the label is white.
    _enchantCountText->text = ToFixed(isMax ? 0 : attempt.feathers, 0);
    ShowNeed(*_extraCard, *_needItemCountText, Goods::LuckyLeaves, isMax ? 0 : attempt.extra);
    _needNameText->color = _needItemCountText->color;
    _toggleButton->isOn = Wardrobe::IsLucky();
    _levelButton->isOff = Goods::Owned(Goods::Feather) < attempt.feathers;
    ShowRunning(_auto.IsRunning());
}

void UI_CostumeEnchantPopup::ShowRunning(bool isRunning) {
    _levelButton->SetActive(!isRunning && Wardrobe::LevelOf(Costume()) < Costume().MaxLevel);
    _stopEnchantButton->SetActive(isRunning);
}

void UI_CostumeEnchantPopup::ToggleLuckyButton() {
    PlayerOptionManager::instance->SetCostumeLuckyOption(_toggleButton->isOn);
    RefreshUI();
}

Routine UI_CostumeEnchantPopup::ShowLevelUpPopup() {
    // Asked before the question to spare the player a pointless one; LevelUp asks again because
    // things may change while the question is open.
    if (Refuse(Wardrobe::LevelUpRefusal(Costume()), AnnounceType::Normal)) co_return;
    string luck = Wardrobe::IsLucky() ? "<#00ff00>(행운 부여 적용)</color>" : "<#ff0000>(행운 부여 미적용)</color>";
    if (!co_await UI->Confirm("의상 강화를 진행하시겠습니까?" + luck, "의상 강화")) co_return;
    bool isAutomatic = _autoEnchantToggle->isOn;
    if (LevelUp(isAutomatic) && isAutomatic) _auto = CoStartAutoLevelUp();
}

bool UI_CostumeEnchantPopup::LevelUp(bool isAutomatic) {
    if (Refuse(Wardrobe::LevelUpRefusal(Costume()), AnnounceType::Normal)) return false;
    bool hasSucceeded = *Wardrobe::LevelUp(Costume(), isAutomatic);
    Tell(hasSucceeded, "강화에 성공했습니다.");
    ShowOutcome(hasSucceeded);
    // True means go on: a refused attempt and a success both give false, and either ends the
    // series.
    return !hasSucceeded;
}

Routine UI_CostumeEnchantPopup::CoStartAutoLevelUp() {
    isStartAutoEnchant = true;
    ShowRunning(true);
    do {
        // The pause comes first because ShowLevelUpPopup has just made an attempt. The stop flag
        // is read after it, so a stop during the pause prevents the next attempt.
        co_await Seconds(1);
        if (!isStartAutoEnchant) break;
        if (Goods::Owned(Goods::Feather) < Wardrobe::LevelUpAttempt(Costume()).feathers) {
            Announce("재화가 부족해 강화를 중단합니다.", AnnounceType::Warning);
            break;
        }
    } while (LevelUp(true));
    // Needed because the last RefreshUI ran inside this routine, while _auto still counted as
    // running, and left the stop button up.
    ShowRunning(false);
}

void UI_CostumeEnchantPopup::ClosePopupUI() {
    // The first close during a series only clears the flag and leaves the window open; a second
    // one closes it, even before the pause is over.
    if (_auto.IsRunning() && isStartAutoEnchant) StopAutoEnchant();
    else UI_Popup::ClosePopupUI();
}
