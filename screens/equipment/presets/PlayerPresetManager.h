#pragma once
#include "records/PresetData.h"

// Five loadouts, kept on the device for each nickname.
class PlayerPresetManager : public Singleton<PlayerPresetManager> {
public:
    static constexpr int PresetCount = 5;

    int NowPresetNum = 0;  // the one applied last
    Map<int, PresetData> Presets;

    void InitPreset();  // those of the player who is logged in; fresh ones for what cannot be read
    void SavePresetOption() const;
    void TakeCurrent(int preset);  // what the player has on now
    void EquipPreset(int preset);
};
