/*
 * Runs the costume window around one chosen costume, _nowCostumeID, and one mode,
 * isStartEquipSlot, in which the slots wait for a touch. RefreshUI redraws the lists, the costume,
 * the buttons and the slots from the chart, Wardrobe and UserServerData, so actions change that
 * data or the two fields first and then refresh. Levelling and awakening happen in popups that
 * call StartLevelUpParticle on success. The slot mode starts in OptionEquipmentStartSkill and ends
 * when OnSlot succeeds, another costume is chosen, the player backs out or the window is disabled.
 */
#include "screens/costume/UI_CostumePopup.h"

#include "battle/models/PlayerModel.h"
#include "battle/stage/StageManager.h"
#include "core/defs/Constants.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "screens/costume/CostumeStars.h"
#include "screens/costume/UI_CostumeEnchantPopup.h"
#include "screens/costume/UI_CostumeItem.h"
#include "screens/costume/UI_CostumeOptionDetail.layout.h"
#include "screens/costume/UI_CostumeUpgradePopup.h"
#include "screens/costume/UI_EquipCostumeOptionItem.layout.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/Attention.h"
#include "screens/shared/PageStepper.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "screens/shared/UI_StatChange.h"
#include "screens/shared/options/UI_OptionRoller.h"

class UI_EquipCostumeOptionItem : public layout::UI_EquipCostumeOptionItem {
public:
    // A costumeID of 0 means an empty slot; 12 would show the sprite 12_Slot. The waiting mark and
    // the pulse go on filled slots too, as these can be touched as well.
    void SetSocket(int costumeID, bool isWaiting) {
        object.box.frame.name = costumeID ? "Frame_SSSS" : "Frame_D";
        _cosutmeImage->sprite = {costumeID ? Text("{0}_Slot", costumeID) : ""};
        _emptyPanel->SetActive(!costumeID);
        _waitingImage->SetActive(isWaiting);
        SetPulsing(object, isWaiting);
    }
};
COMPONENT(UI_EquipCostumeOptionItem);

// The option lines of a costume, in place of the list.
class UI_CostumeOptionDetail : public layout::UI_CostumeOptionDetail {
public:
    void SetCostumeID(int costumeID) { _roller->Show<CostumeOptions>(costumeID); }
};
COMPONENT(UI_CostumeOptionDetail);
COMPONENT(UI_CostumePopup);

static int CostumeIn(int slot) {
    auto sockets = UserServerData->GetNowCostumeSocket();
    auto socket = FindRow(sockets, slot);
    // A slot without a row counts as empty, which SetSocket expects as 0.
    return socket ? socket->CostumeNum : 0;
}

void UI_CostumePopup::Init() {
    _slotPage->changed = {this, &UI_CostumePopup::TurnTo};
    // The window starts with the costume being worn.
    _nowCostumeID = UserServerData->GetNowEquipCostumeNumber();
}

void UI_CostumePopup::SetNowCostume(int costumeID) {
    _nowCostumeID = costumeID;
    // Choosing a costume ends the wait for a slot, so a later touch cannot place a costume the
    // player did not start with.
    isStartEquipSlot = false;
    RefreshUI();
}

void UI_CostumePopup::RefreshUI() {
    auto fill = [this](auto& cells, bool ofRanks) {
        // Rank costumes fill the normal list and all others the special one. Every cell is set
        // again, so the focus moves with _nowCostumeID.
        cells.Fill(Where(Chart::Costume->List(), [=](auto& row) { return row.IsRankItem == ofRanks; }),
                   [this](UI_CostumeItem& cell, auto* row) { cell.SetItem(*row, row->CostumeID == _nowCostumeID); });
    };
    fill(_normalCostume, true);
    fill(_specialCostume, false);
    ShowCostume();
    SetButtonUI();
    ShowSlots();
}

void UI_CostumePopup::ShowCostume() {
    auto& costume = Costume();
    int level = Wardrobe::LevelOf(costume), step = Wardrobe::StepOf(costume);
    _costumePlayerModel->ChangeModelByCostumeNumNoHorse(_nowCostumeID);
    _titleText->text = costume.CostumeName + (step > 0 ? Text(" (각성 {0}단계)", step) : "");
    // Rank costumes show no level here, and neither does a costume still at level 0.
    _levelText->text = level > 0 && !costume.IsRankItem ? UI_CostumeItem::LevelText(costume) : "";
    _upgradeStarList->SetActive(step > 0);
    _upgradeStarList->Show(step);
    SetEquipOptionText();
}

void UI_CostumePopup::SetEquipOptionText() {
    auto& costume = Costume();
    int level = Wardrobe::LevelOf(costume), step = Wardrobe::StepOf(costume);
    _costumeStatObj.Clear();
    for (auto& line : costume.Slots()) {
        if (line.type == Define::StatType::None) continue;
        auto& cell = _costumeStatObj.Add();
        cell.SetStat(line.type, Wardrobe::LineValue(line, level, step));
        // The max keeps a line with an openLevel of 0 locked while the costume is at level 0. With
        // an openLevel of 5, level 4 is locked and level 5 is open.
        if (level < std::max(line.openLevel, 1)) cell.Lock(Text("LV.{0}달성 시 해금", line.openLevel));
    }
    // Counts the cells, not the slots, because lines of type None were skipped above.
    _costumeNoAbilTextObj->SetActive(_costumeStatObj.size() == 0);
}

void UI_CostumePopup::SetButtonUI() {
    auto& costume = Costume();
    int level = Wardrobe::LevelOf(costume);
    _equipToggleButtonObj->SetActive(Wardrobe::CanWear(costume));
    _equipToggleButton->isOn = Wardrobe::IsWorn(costume);

    _onButtonPanel->SetActive(level > 0);
    _enchantButton->SetActive(level < costume.MaxLevel);
    _upgradeButton->SetActive(UserServerData->IsOkUpgradeCostume(_nowCostumeID));
    bool isInSlot = UserServerData->IsEquipCostumeOption(_nowCostumeID);
    // Just one of these three is active: back while a slot is awaited, otherwise release if the
    // costume is in a slot, or equip if it is not.
    _optionEquipButton->SetActive(!isStartEquipSlot && !isInSlot);
    _optionRelease->SetActive(!isStartEquipSlot && isInSlot);
    _slotBackButton->SetActive(isStartEquipSlot);

    _conditionText->text = UI_CostumeItem::Condition(costume);
    _conditionText->SetActive(!_conditionText->text.empty());
    _offButtonPanel->SetActive(Wardrobe::IsForSale(costume));
    // Any reason against buying greys the button out, and the gleam shows only when there is none.
    _getButton->isOff = !Wardrobe::BuyRefusal(costume).empty();
    _gleam->Show(!_getButton->isOff);
    _getButton->text = PriceText("구매", Goods::Feather, costume.NeedCount);
}

void UI_CostumePopup::ShowSlots() {
    _slotText->text =
        isStartEquipSlot ? "<#FFE25A>장착할 슬롯을 고르세요</color>" : "슬롯에 넣은 의상의 옵션만 적용됩니다";
    _slotPage->Show(UserServerData->NowCostumeSlotNum, Define::MaxCostumeSlotNum + 1);
    // A cell's position in the list is its slot number, so the first cell shows slot 0.
    for (int index = 0; auto& slot : uI_EquipCostumeOptionItems) slot->SetSocket(CostumeIn(index++), isStartEquipSlot);
}

Routine UI_CostumePopup::BuyCostume() {
    if (string refusal = Wardrobe::BuyRefusal(Costume()); !refusal.empty()) co_return Announce(refusal);
    // Buy runs only after a yes, thanks to the short circuit. If it returns false, the routine
    // ends without a message or a redraw.
    if (!co_await UI->Confirm("정말 의상을 구매하겠습니까?", "의상 구매") || !Wardrobe::Buy(Costume())) co_return;
    Announce("의상을 획득했습니다.");
    RefreshUI();
}

void UI_CostumePopup::OnChangeEquipButton() {
    if (!StageManager::instance->CheckIsStageState()) return Announce("의상 교체는 일반 스테이지에서만 가능합니다.");
    // The redraw is needed only when the worn state has really changed.
    if (Wardrobe::ToggleWorn(Costume())) RefreshUI();
}

void UI_CostumePopup::StartLevelUpParticle() {
    _particleSystem->Play();
    // The popup redraws only itself, so the level, stars and option lines in this window are
    // renewed here.
    RefreshUI();
}

void UI_CostumePopup::OnLevelUpButton() {
    UI->ShowPopupUI<UI_CostumeEnchantPopup>()->SetUI(_nowCostumeID, {this, &UI_CostumePopup::StartLevelUpParticle});
}

void UI_CostumePopup::OnUpradeButton() {
    UI->ShowPopupUI<UI_CostumeUpgradePopup>()->SetUI(_nowCostumeID, {this, &UI_CostumePopup::StartLevelUpParticle});
}

void UI_CostumePopup::OpenOptionPanel() {
    // ShowOptions swaps the panels both ways: the option lines replace the abilities and the list,
    // and the counter changes from costume coins to dice.
    ShowOptions(true);
    costumeOptionDetailPanel->SetCostumeID(_nowCostumeID);
}

void UI_CostumePopup::ShowOptions(bool isShown) {
    costumeOptionDetailPanel->SetActive(isShown);
    _abilityPanel->SetActive(!isShown);
    _listPanel->SetActive(!isShown);
    _needCountPanel->SetNeedPanel(isShown ? ItemType::Dice : ItemType::COSTUME_COIN);
}

void UI_CostumePopup::TurnTo(int page) {
    // Stored before the redraw, because ShowSlots reads the page and its sockets back from
    // UserServerData. A wait for a slot goes on, so the player can turn to another page and choose
    // there.
    UserServerData->SetNowCostumeSocketNum(page);
    RefreshUI();
}

void UI_CostumePopup::OptionEquipmentStartSkill() {
    if (StageManager::instance->RefuseUnlessNormal()) return;
    // Set before RefreshUI, which turns the flag into the hint, the pulsing slots and the back
    // button.
    isStartEquipSlot = true;
    SoundManager::instance->PlaySound("UI_MenuChange");
    RefreshUI();
}

void UI_CostumePopup::ReleaseOption() {
    if (!UserServerData->ReleaseCostumeOption(_nowCostumeID)) return;
    RefreshUI();
}

void UI_CostumePopup::OnSlot(int slot) {
    // Outside the slot mode a touch does nothing, as the short circuit skips EquipCostumeOption.
    // If equipping fails, the mode stays on and another slot can be tried.
    if (!isStartEquipSlot || !UserServerData->EquipCostumeOption(_nowCostumeID, slot)) return;
    // Choosing the same costume again clears the mode and redraws.
    SetNowCostume(_nowCostumeID);
}
