#include "screens/equipment/presets/PlayerPresetManager.h"

#include "battle/skills/PlayerSkillManager.h"
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "services/SaveFile.h"
#include "services/Service.h"

COMPONENT(PlayerPresetManager);

// The file can be edited, and what is applied goes to the server: two weapons, or a page that does not exist, must not.
static PresetData Checked(const PresetData& stored, int number) {
    auto page = [](int stored, int count) { return stored >= 0 && stored < count ? stored : 0; };
    PresetData preset{.PresetNum = number,
                      .SkillSlot = page(stored.SkillSlot, UserSkill->PresetCount),
                      .DiceSlot = page(stored.DiceSlot, UserData->SlotCount),
                      .PagiSlot = page(stored.PagiSlot, UserSkill->PagiPresetCount),
                      .CostumeSlot = page(stored.CostumeSlot, Define::MaxCostumeSlotNum + 1)};
    for (auto [kind, itemID] : stored.EquipmentData)
        if (auto row = Chart::Equipment->GetItem(itemID); row && row->EquipmentType == kind)
            preset.EquipmentData[kind] = itemID;
    for (auto [country, partnerID] : stored.BrotherData)
        if (BackendData::GameData::CountryByRow(partnerID) == country) preset.BrotherData[country] = partnerID;
    return preset;
}

void PlayerPresetManager::InitPreset() {
    if (!GetPresetOption()) CreatePresetInfo();
}

void PlayerPresetManager::CreatePresetInfo() {
    NowPresetNum = 0;
    Presets.Clear();
    for (int number = 1; number <= PresetCount; ++number) Presets[number] = {.PresetNum = number};
    SavePresetOption();
}

bool PlayerPresetManager::GetPresetOption() {
    if (Service::Nickname().empty()) return false;
    SaveFile file(Service::Nickname(), "Preset");
    if (!file.Exists()) return false;
    NowPresetNum = 0;
    Presets.Clear();
    try {
        file.Load("Presets", Presets);
        file.Load("NowPresetNum", NowPresetNum);
    } catch (const std::runtime_error& error) {
        LogError(error.what());
    }
    for (int number = 1; number <= PresetCount; ++number) Presets[number] = Checked(Presets[number], number);
    return true;
}

void PlayerPresetManager::SavePresetOption() const {
    if (Service::Nickname().empty()) return;
    SaveFile(Service::Nickname(), "Preset").Set("NowPresetNum", NowPresetNum).Set("Presets", Presets).Save();
}

void PlayerPresetManager::ChangePage(int presetNum, int PresetData::* page, int slotNum) {
    if (PresetData* preset = Presets.Find(presetNum)) preset->*page = slotNum;
    SavePresetOption();
}

void PlayerPresetManager::EquipPreset(int preset) {
    const PresetData* data = Presets.Find(preset);
    NowPresetNum = preset;
    if (!data) return;
    UserEquipment->EquipPresetItem(*data);
    UserPartner->EquipBrotherPreset(*data);
    PlayerSkillManager::instance->SkillSlotChange(data->SkillSlot);
    UserSkill->SetPagiSkillSlot(data->PagiSlot);
    UserData->SetChangeSlotNum(data->DiceSlot);
    UserServerData->SetNowCostumeSocketNum(data->CostumeSlot);
    SavePresetOption();

    Above::ChangeWeaponModel();
    Above::CheckCountrySkillManager();
    UserEquipment->OnEquipChange();
}
