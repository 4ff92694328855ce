#include "screens/equipment/UI_InvenPopup.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "screens/equipment/UI_EquipItem.h"
#include "screens/equipment/panels/UI_EquipPanel.h"
#include "screens/equipment/runes/UI_RunePanel.h"
#include "screens/equipment/runes/UI_SoleDetailPopup.layout.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/UI_NeedCountPanel.h"

class UI_SpawnPopup;

class UI_SoleDetailPopup : public layout::UI_SoleDetailPopup {};
COMPONENT(UI_SoleDetailPopup);
COMPONENT(UI_InvenPopup);

using SubMenu = Define::EnumEquipMenuType;

constexpr int columns = 5;
constexpr float rowHeight = 175;

static bool Allows(const Forge::Item& item, SubMenu menu) {
    bool isTop = item.ItemGrade == "SSSS" || item.ItemGrade == "Z";
    switch (menu) {
        case SubMenu::Upgrade: return !isTop;
        case SubMenu::Chowal:
        case SubMenu::Set: return isTop;
        case SubMenu::Make: return item.ItemGrade == "Z";
        default: return true;
    }
}

void UI_InvenPopup::Created() {
    UserEquipment->OnEquipStateChange += {this, &UI_InvenPopup::RefreshUI};
    UserEquipment->OnEquipChange += {this, &UI_InvenPopup::FollowWornItem};
    Goods::OnChange += {this, [this](int itemID) {  // they decide which buttons are grey or lit
        if (itemID == Goods::Diamond || itemID == Goods::EnchantStone || itemID == Goods::Dice) RefreshUI();
    }};
}

// The list stays where it is when the player has put on what he is looking at.
void UI_InvenPopup::FollowWornItem() {
    if (UserEquipment->IsEquipItem(_nowSelectItem)) RefreshUI();
    else SetInven(_equipmentType);
}

// Once for all that changes in a frame.
void UI_InvenPopup::AfterUpdate() {
    if (_isStale) Draw();
}

void UI_InvenPopup::StartToggle() {
    toggleButton->HandleToggle(0);
    SetInven(InvenMenuType::Weapon);
}

void UI_InvenPopup::SetInven(InvenMenuType menu) {
    if (std::exchange(_equipmentType, menu) != menu) _equipmentMenuType = SubMenu::Enchant;
    if (toggleButton->Value<InvenMenuType>() != menu) toggleButton->Choose(menu);
    _nowSelectItem = UserEquipment->GetEquipID(Kind());
    int row = _nowSelectItem ? (BackendData::GameData::EquipmentStep(_nowSelectItem) - 1) / columns : 0;
    _list->box.scrolled = rowHeight * float(std::max(row - 2, 0));
    RefreshUI();
}

void UI_InvenPopup::ChooseMenu() {
    auto menu = toggleButton->Value<InvenMenuType>();
    if (menu != _equipmentType) SetInven(menu);
}

void UI_InvenPopup::RefuseSole() { Announce("유일 등급 장비 1개 이상 보유 시 해금됩니다."); }

void UI_InvenPopup::ChooseSubMenu() {
    auto menu = invenToggleButton->Value<SubMenu>();
    if (std::exchange(_equipmentMenuType, menu) != menu) Draw();  // a second touch in this frame may meet its page
}

void UI_InvenPopup::SelectItem(int itemID) {
    if (_equipmentType == InvenMenuType::Sole) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    _nowSelectItem = itemID;
    RefreshUI();
}

void UI_InvenPopup::Draw() {
    _isStale = false;
    _soleLockObj->SetActive(!UserEquipment->IsHaveSSSEquipment());
    SetRightPanelUI();
    ShowList();

    if (_equipmentType == InvenMenuType::Sole) {
        _needCountPanel->SetNeedPanel(ItemType::EnchantStone);
        return _soleMenuPanel->RefreshRuneItems();
    }
    _autoEquipButton->isOff = !UserEquipment->IsHaveBetterEquipment(Kind());
    _allFusionButton->isOff = !UserEquipment->GetIsPossibleAnyCombineEquipment(Kind());
    _shownItem = _nowSelectItem ? _nowSelectItem : FirstOfPage();
    ShowItem();
    SetEquipSubMenu();
}

// For who wears nothing of this kind: the first that he owns, or the first there is.
int UI_InvenPopup::FirstOfPage() const {
    auto cells = _uiCreatedEquipList.InUse();
    auto owned = std::ranges::find_if(cells, [](auto* cell) { return bool(UserEquipment->GetItem(cell->itemID)); });
    return (owned == cells.end() ? cells[0] : *owned)->itemID;
}

void UI_InvenPopup::SetRightPanelUI() {
    _totalSolePointText->text = Text("유일 각성 포인트 : <#00ff00>{0}</color>", UserEquipment->GetTotalSolePoint());
}

void UI_InvenPopup::ShowList() {
    bool isSole = _equipmentType == InvenMenuType::Sole;
    auto items = Where(Chart::Equipment->List(),
                       [&](auto& item) { return isSole ? item.ItemGrade == "SSSS" : item.EquipmentType == Kind(); });
    _grid->box.columns = isSole ? 4 : columns;  // a row for each kind, or for each grade
    _uiCreatedEquipList.Fill(items, [&](UI_EquipItem& cell, auto* item) {
        cell.object.name = Text("Item{0}", item->ItemID);
        cell.SetItem(item->ItemID);
        cell.ToggleSeletectImage(item->ItemID == _nowSelectItem);
        if (isSole) return cell.SetSoleLevelText();
        cell.ShowCopies(Allows(*item, SubMenu::Upgrade) ? UserEquipment->CombineCount
                                                        : Forge::AwakenCost(*item).value_or(0));
        bool leadsToDice = item->ItemID != _nowSelectItem && Forge::LacksOptions(*item);
        cell._alarmPoint->OnOffPointImage(leadsToDice || Forge::HasWork(*item));
    });
}

void UI_InvenPopup::ShowItem() {
    auto& item = *Chart::Equipment->GetItem(_shownItem);
    auto owned = UserEquipment->GetItem(_shownItem);
    _nowItem->SetItem(_shownItem);
    _nameText->text = item.ItemName;
    _gradeText->text = Define::GradeNameDict[item.ItemGrade];
    _gradeText->color = Define::GradeNameColorDict[item.ItemGrade];
    _stateText->text = owned ? Text("LV.{0} / {1}", owned->ItemLevel, item.MaxLevel) : "미보유";
    bool isWorn = owned && owned->ItemIsEquip;
    _wornText->SetActive(isWorn);
    _equipButton->SetActive(!isWorn);
    _equipButton->isOff = !owned;
    CheckNowItemEnchantAndFusion(item);
    CheckNowItemMake(item);
}

void UI_InvenPopup::CheckNowItemEnchantAndFusion(const Forge::Item& item) {
    _fusionMenuButton->OnOffPointImage(Forge::PossibleCombines(item) > 0);
    _chowalAlarm->OnOffPointImage(Forge::CanAwaken(item));
    _refineAlarm->OnOffPointImage(Forge::LacksOptions(item));
}

void UI_InvenPopup::CheckNowItemMake(const Forge::Item& item) {
    _makeAlarmButton->OnOffPointImage(UserEquipment->IsMakeZItem(&item));
}

void UI_InvenPopup::SetEquipSubMenu() {
    auto& item = *Chart::Equipment->GetItem(_shownItem);
    if (!Allows(item, _equipmentMenuType)) _equipmentMenuType = SubMenu::Enchant;
    if (!invenToggleButton->Chosen().isOn || invenToggleButton->Value<SubMenu>() != _equipmentMenuType)
        invenToggleButton->Choose(_equipmentMenuType);
    _needCountPanel->SetNeedPanel(_equipmentMenuType == SubMenu::Refine ? ItemType::Dice : ItemType::EnchantStone);

    invenToggleButton->Chosen().Page<UI_EquipPanel>().SetUI(item);
    SetEquipmentMenuButton(item);
}

void UI_InvenPopup::SetEquipmentMenuButton(const Forge::Item& item) {
    for (auto& tab : invenToggleButton->Tabs()) tab->SetActive(Allows(item, tab->Value<SubMenu>()));
}

void UI_InvenPopup::Equip() {
    if (!Forge::Equip(*Chart::Equipment->GetItem(_shownItem))) Announce(notOwned);
}

void UI_InvenPopup::AllEquipmentFusion() {
    auto made = UserEquipment->AllCombineItem(Kind());
    if (made && !made->empty()) RewardManager::ShowRewards(*made);
}

void UI_InvenPopup::AllFusionItem() {
    UserEquipment->AllCombineItem(Kind());
    RefreshUI();
}

void UI_InvenPopup::SetNowEquipEnchantUI() {
    _equipmentMenuType = SubMenu::Enchant;
    SetInven(_equipmentType);
}

void UI_InvenPopup::AutoEquip() { Forge::EquipBest(Kind()); }

void UI_InvenPopup::OpenSpawnPopup() {
    if (!_spawnLock->RefuseIfLocked()) UI->ShowPopupUI<UI_SpawnPopup>();
}

void UI_InvenPopup::OpenSoleDetail() { UI->ShowPopupNewUI<UI_SoleDetailPopup>(); }
