#pragma once
#include "core/defs/Stats.h"

// The settings that are kept on the device, whoever is logged in. A default is never stored.
class PlayerOptionManager : public Singleton<PlayerOptionManager> {
public:
    Event<> OnMinimumChange;  // the low-effects mode
    Event<> OnAutoChange;     // the automatic skills or power-up

    bool GetServicePolicy() const { return IsOn("ServicePolicy"); }
    void SetServicePolicy(bool isOn) { Prefs::SetInt("ServicePolicy", isOn); }
    bool GetPrivacyPolicy() const { return IsOn("PrivacyPolicy"); }
    void SetPrivacyPolicy(bool isOn) { Prefs::SetInt("PrivacyPolicy", isOn); }

    // Automatic rolls stop from a grade on, at the stats that are ticked. Dice and equipment share their ticks.
    string GetDiceStartOption() const { return Prefs::GetString("DiceStartOption", "S"); }
    void SetDiceStarOption(string_view grade) { Prefs::SetString("DiceStartOption", grade); }
    string GetEquipOptionStartOption() const { return Prefs::GetString("EquipOptionStartOption", "A"); }
    void SetEquipOptionStarOption(string_view grade) { Prefs::SetString("EquipOptionStartOption", grade); }
    string GetCostumeOptionStartOption() const { return Prefs::GetString("CostumeOptionStartOption", "S"); }
    void SetCostumeOptionStarOption(string_view grade) { Prefs::SetString("CostumeOptionStartOption", grade); }
    bool GetDiceOption(Define::StatType stat) const { return IsOn(ToText(stat)); }
    void SetDiceOption(Define::StatType stat, bool isOn) { Prefs::SetInt(ToText(stat), isOn); }
    bool GetEquipOptionOption(Define::StatType stat) const { return GetDiceOption(stat); }
    bool GetCostumeOptionOption(Define::StatType stat) const { return IsOn(CostumeKey(stat)); }
    void SetCostumeOptionOption(Define::StatType stat, bool isOn) { Prefs::SetInt(CostumeKey(stat), isOn); }

    int GetCostumeLuckyOpion() const { return Prefs::GetInt("CostumeLuckyEnchantOption", 1); }  // 1: use lucky leaves
    void SetCostumeLuckyOption(int value) { Prefs::SetInt("CostumeLuckyEnchantOption", value); }

    // The fight
    bool GetAutoPowerOption() const { return IsOn("PowerUpAutoOption", true); }
    void SetAutoPowerUpOption(bool isOn) { Change("PowerUpAutoOption", isOn, OnAutoChange); }
    bool GetAutoSkillOption() const { return IsOn("SkillAutoOption"); }
    void SetAutoSkillOption(bool isOn) { Change("SkillAutoOption", isOn, OnAutoChange); }
    bool GetViberateOption() const { return IsOn("ViberateOption", true); }
    void SetViberateOption(bool isOn) { Prefs::SetInt("ViberateOption", isOn); }
    bool GetMinimumOption() const { return IsOn("MinimumOption"); }
    void SetMinimumOption(bool isOn) { Change("MinimumOption", isOn, OnMinimumChange); }
    int GetNowGameSpeed() const { return Prefs::GetInt("NowGSP", 1); }  // 1: normal; any other: double

    // What may show up unasked
    bool GetBoardOpenOption() const { return IsOn("BoardOpen", true); }
    void SetBoardOpenOption(bool isOn) { Prefs::SetInt("BoardOpen", isOn); }
    bool GetOpenGuide() const { return IsOn("OpenGuide", true); }
    void SetOpenGuide(bool isOn) { Prefs::SetInt("OpenGuide", isOn); }
    bool GetGetItemAlarmOption() const { return IsOn("GetItemAlarm", true); }
    void SetGetItemAlarmOption(bool isOn) { Prefs::SetInt("GetItemAlarm", isOn); }

    // These take effect as they are set.
    int GetFrameTargetOption() const { return Prefs::GetInt("FrameTargetOption", 2); }  // 0: 15, 1: 30, else 60
    void SetFrameTargetOption(int value);
    void TargetFrameChange();
    float GetBgmVolume() const { return Prefs::GetFloat("BgmVolume", 0.5f); }
    void SetBgmVolume(float volume);
    float GetSfxVolume() const { return Prefs::GetFloat("SfxVolume", 0.5f); }
    void SetSfxVolume(float volume);
    void SetSoundOption();

    // Nothing in the game calls these yet.
    void SetEquipOptionOption(Define::StatType stat, bool isOn) { SetDiceOption(stat, isOn); }
    bool GetAutoSoulStoneOption() const { return IsOn("SoulStoneAutoUseOption"); }
    void SetAutoSoulStoneUseOption(bool isOn) { Prefs::SetInt("SoulStoneAutoUseOption", isOn); }
    int GetSkillSlotOpion() const { return Prefs::GetInt("SkillSlotNum", 1); }
    void SetSkillSlotOption(int value) { Prefs::SetInt("SkillSlotNum", value); }
    void SetNowSpeed(int speed);

private:
    static bool IsOn(string_view key, bool otherwise = false) { return Prefs::GetInt(key, otherwise) == 1; }
    static string CostumeKey(Define::StatType stat) { return Text("Costume{0}", ToText(stat)); }
    static void Change(string_view key, bool isOn, const Event<>& changed);
};
