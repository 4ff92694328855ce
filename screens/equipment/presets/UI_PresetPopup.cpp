#include "screens/equipment/presets/UI_PresetPopup.layout.h"

#include "battle/stage/StageManager.h"
#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Item.h"
#include "screens/equipment/presets/PlayerPresetManager.h"
#include "screens/equipment/presets/UI_PresetChoicePopup.layout.h"
#include "screens/equipment/presets/UI_PresetSlot.h"
#include "screens/shared/PageStepper.h"
#include "screens/shared/Windows.h"

using Holds = UI_PresetSlot::Holds;
using Kind = Define::EnumEquipmentType;
using Country = Define::PartnerCountryType;

constexpr string_view kindNames[] = {"무기", "목걸이", "반지", "팔찌"};
constexpr ContentLockType kindLocks[] = {ContentLockType::None, ContentLockType::Amullet, ContentLockType::Ring,
                                         ContentLockType::ArmletMenu};

// Asks which of the player's items or partners goes into a place.
class UI_PresetChoicePopup : public layout::UI_PresetChoicePopup {
public:
    Action<int> OnChoose;

    void Show(string_view title, Holds holds, const vector<int>& ids) {
        _titleText->text = Text("{0} 선택", title);
        _emptyText->SetActive(ids.empty());
        _slots.Fill(ids, [=](UI_PresetSlot& slot, int id) {
            slot.Show(holds, id, holds == Holds::Equipment ? Chart::Equipment->GetItem(id)->ItemName : "");
        });
    }
    void Choose(int id) {
        ClosePopupUI();
        OnChoose(id);
    }
};
COMPONENT(UI_PresetChoicePopup);

// The loadouts: each change is kept at once, and nothing is put on until one is applied.
class UI_PresetPopup : public layout::UI_PresetPopup {
public:
    void RefreshUI() override;
    void ChooseEquipment(int index);
    void ChooseBrother(int index);
    Routine Apply();

private:
    void Shown() override;
    int Number() const { return _tabs->GetNowToggleIndex() + 1; }
    PresetData& Preset() const { return PlayerPresetManager::instance->Presets[Number()]; }
    void ShowPage(PageStepper& stepper, int PresetData::* page, int count);
    template <class Key> void Put(Map<Key, int>& places, Key key, int id);
};
COMPONENT(UI_PresetPopup);

void UI_PresetPopup::Shown() {
    int applied = std::clamp(PlayerPresetManager::instance->NowPresetNum, 1, PlayerPresetManager::PresetCount);
    if (_tabs->GetNowToggleIndex() != applied - 1) _tabs->HandleToggle(applied - 1);
}

void UI_PresetPopup::RefreshUI() {
    for (int number = 1; auto& tab : _presetTabs) {
        tab->text = Text("프리셋 {0}", number);
        tab->object.Children()[0]->SetActive(number++ == PlayerPresetManager::instance->NowPresetNum);
    }
    for (int index = 0; index < 4; ++index) {
        int itemID = Preset().EquipmentData.Get(Kind(index)), partnerID = Preset().BrotherData.Get(Country(index));
        _equipmentSlots[index]->Show(Holds::Equipment, UserEquipment->IsHaveItem(itemID) ? itemID : 0,
                                     kindNames[index]);
        _brotherSlots[index]->Show(Holds::Brother, UserPartner->IsHaveItem(partnerID) ? partnerID : 0,
                                   Define::CountryNameDicts[Country(index)]);
    }
    ShowPage(*_skillPage, &PresetData::SkillSlot, UserSkill->PresetCount);
    ShowPage(*_dicePage, &PresetData::DiceSlot, UserData->SlotCount);
    ShowPage(*_pagiPage, &PresetData::PagiSlot, UserSkill->PagiPresetCount);
    ShowPage(*_costumePage, &PresetData::CostumeSlot, Define::MaxCostumeSlotNum + 1);
}

void UI_PresetPopup::ShowPage(PageStepper& stepper, int PresetData::* page, int count) {
    stepper.Show(Preset().*page, count);
    stepper.changed = {this, [this, page](int to) { PlayerPresetManager::instance->ChangePage(Number(), page, to); }};
}

template <class Key> void UI_PresetPopup::Put(Map<Key, int>& places, Key key, int id) {
    if (id) places[key] = id;
    else places.Remove(key);
    PlayerPresetManager::instance->SavePresetOption();
    RefreshUI();
}

void UI_PresetPopup::ChooseEquipment(int index) {
    if (Windows::RefuseIfLocked(kindLocks[index])) return;
    vector<int> ids;
    for (auto* item : Chart::Item::GetItemEquipment(Define::ItemType::Equipment, Kind(index)))
        ids.push_back(item->ItemID);
    auto choice = UI->ShowPopupNewUI<UI_PresetChoicePopup>();
    choice->Show(kindNames[index], Holds::Equipment, ids);
    choice->OnChoose = {this, [this, index](int id) { Put(Preset().EquipmentData, Kind(index), id); }};
}

void UI_PresetPopup::ChooseBrother(int index) {
    if (Windows::RefuseIfLocked(ContentLockType::BrotherMenu)) return;
    vector<int> ids;
    for (auto* item : Chart::Item::GetPresetItem(Country(index))) ids.push_back(item->ItemID);
    auto choice = UI->ShowPopupNewUI<UI_PresetChoicePopup>();
    choice->Show("의형제", Holds::Brother, ids);
    choice->OnChoose = {this, [this, index](int id) { Put(Preset().BrotherData, Country(index), id); }};
}

Routine UI_PresetPopup::Apply() {
    if (Preset().EquipmentData.empty() &&
        !co_await UI->Confirm("장비가 없는 프리셋입니다.\n장비를 모두 벗고 적용하겠습니까?"))
        co_return;
    if (StageManager::instance->RefuseUnlessNormal()) co_return;  // a boss may have come since the window opened
    PlayerPresetManager::instance->EquipPreset(Number());
    SoundManager::instance->PlaySound("EquipmentChange");
    Announce("프리셋을 적용했습니다.");
    RefreshUI();
}
