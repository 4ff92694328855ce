#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "screens/equipment/presets/PlayerPresetManager.h"
#include "services/SaveFile.h"
#include "services/Service.h"
#include "tests/app/Started.h"

using Kind = Define::EnumEquipmentType;

class Presets : public Playing {
protected:
    static PlayerPresetManager& LoadedFrom(const auto& presets) {
        SaveFile(Service::Nickname(), "Preset").Set("Presets", presets).Save();
        PlayerPresetManager::instance->InitPreset();
        return *PlayerPresetManager::instance;
    }
};

TEST_F(Presets, AnEditedFilePutsOnNothingThatThePlayerCouldNotChoose) {
    for (int itemID : {2, 3}) UserEquipment->AddItem(itemID, 1);
    PresetData edited{.EquipmentData = {{Kind::Weapon, 2}, {Kind::Amullet, 3}, {Kind::Ring, 9999}},
                      .BrotherData = {{Define::PartnerCountryType::Wee, 9999}},
                      .SkillSlot = -1,
                      .DiceSlot = 99};
    LoadedFrom(Map<int, PresetData>{{1, edited}}).EquipPreset(1);
    EXPECT_TRUE(UserEquipment->IsEquipItem(2));
    EXPECT_FALSE(UserEquipment->IsEquipItem(3)) << "a second weapon";
    EXPECT_EQ(UserData->NowDiceSlotNum, 0);
}

TEST_F(Presets, AnUnreadableFileGivesFreshOnes) {
    PlayerPresetManager::instance->Presets[1].EquipmentData[Kind::Weapon] = 1;
    auto& presets = LoadedFrom(string("no presets")).Presets;
    EXPECT_EQ(presets.size(), 5u);
    EXPECT_TRUE(presets[1].EquipmentData.empty());
}

TEST_F(Presets, TheFileIsThereFromTheStartAndKeepsEveryChange) {
    auto& manager = *PlayerPresetManager::instance;
    EXPECT_TRUE(SaveFile(Service::Nickname(), "Preset").Has("Presets"));
    manager.ChangeSkillSlotNum(2, 3);
    manager.ChangeCostumeSlotNum(2, 1);
    manager.ChangePagiSlotNum(9, 1);
    manager.InitPreset();
    EXPECT_EQ(manager.Presets.size(), 5u);
    EXPECT_EQ(manager.Presets[2].SkillSlot, 3);
    EXPECT_EQ(manager.Presets[2].CostumeSlot, 1);
    manager.EquipPreset(7);
    EXPECT_EQ(manager.NowPresetNum, 7);
}
