#pragma once
#include "records/PresetData.h"

// Five loadouts, kept on the device for each nickname.
class PlayerPresetManager : public Singleton<PlayerPresetManager> {
public:
    static constexpr int PresetCount = 5;

    int NowPresetNum = 0;  // the one applied last
    Map<int, PresetData> Presets;

    void InitPreset();       // those of the player who is logged in, or fresh ones
    bool GetPresetOption();  // loads them, fresh ones for what cannot be read; false without a file
    void CreatePresetInfo();
    void SavePresetOption() const;
    void ChangePage(int presetNum, int PresetData::* page, int slotNum);  // and saves
    void EquipPreset(int preset);

    // Nothing in the game calls these yet.
    void ChangeSkillSlotNum(int presetNum, int slotNum) { ChangePage(presetNum, &PresetData::SkillSlot, slotNum); }
    void ChangePagiSlotNum(int presetNum, int slotNum) { ChangePage(presetNum, &PresetData::PagiSlot, slotNum); }
    void ChangeCostumeSlotNum(int presetNum, int slotNum) { ChangePage(presetNum, &PresetData::CostumeSlot, slotNum); }
};
