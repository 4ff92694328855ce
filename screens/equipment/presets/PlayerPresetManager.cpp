#include "screens/equipment/presets/PlayerPresetManager.h"

#include "battle/skills/PlayerSkillManager.h"
#include "core/Above.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "services/SaveFile.h"
#include "services/Service.h"

COMPONENT(PlayerPresetManager);

void PlayerPresetManager::InitPreset() {
    NowPresetNum = 0;
    Presets.Clear();
    try {
        SaveFile file(Service::Nickname(), "Preset");
        file.Load("Presets", Presets);
        file.Load("NowPresetNum", NowPresetNum);
    } catch (const std::runtime_error& error) {
        LogError(error.what());
    }
    for (int number = 1; number <= PresetCount; ++number) Presets[number].PresetNum = number;
}

void PlayerPresetManager::SavePresetOption() const {
    if (Service::Nickname().empty()) return;
    SaveFile(Service::Nickname(), "Preset").Set("NowPresetNum", NowPresetNum).Set("Presets", Presets).Save();
}

void PlayerPresetManager::TakeCurrent(int preset) {
    PresetData now{.PresetNum = preset,
                   .SkillSlot = UserSkill->NowSkillSlot,
                   .DiceSlot = UserData->NowDiceSlotNum,
                   .PagiSlot = UserSkill->NowPagiSkillSlot,
                   .CostumeSlot = UserServerData->NowCostumeSlotNum};
    for (int index = 0; index < 4; ++index) {
        auto kind = Define::EnumEquipmentType(index);
        auto country = Define::PartnerCountryType(index);
        if (int itemID = UserEquipment->GetEquipID(kind)) now.EquipmentData[kind] = itemID;
        if (int partnerID = UserPartner->GetBrotherSlotEquipNum(country)) now.BrotherData[country] = partnerID;
    }
    Presets[preset] = now;
    SavePresetOption();
}

void PlayerPresetManager::EquipPreset(int preset) {
    const PresetData* data = Presets.Find(preset);
    if (!data) return;
    NowPresetNum = preset;
    UserEquipment->EquipPresetItem(*data);
    UserPartner->EquipBrotherPreset(*data);
    PlayerSkillManager::instance->SkillSlotChange(data->SkillSlot);
    UserSkill->SetPagiSkillSlot(data->PagiSlot);
    UserData->SetChangeSlotNum(data->DiceSlot);
    UserServerData->SetNowCostumeSocketNum(data->CostumeSlot);
    SavePresetOption();

    Above::ChangeWeaponModel();
    Above::CheckCountrySkillManager();
    Above::RefreshStatAndCombat();
}
