#pragma once

// The settings that are kept on the device, whoever is logged in.
class PlayerOptionManager : public Singleton<PlayerOptionManager> {
public:
    bool GetServicePolicy() const { return Prefs::GetInt("ServicePolicy") == 1; }
    bool GetPrivacyPolicy() const { return Prefs::GetInt("PrivacyPolicy") == 1; }
    void SetServicePolicy(bool isOn) { Prefs::SetInt("ServicePolicy", isOn); }
    void SetPrivacyPolicy(bool isOn) { Prefs::SetInt("PrivacyPolicy", isOn); }

    void TargetFrameChange();
    void SetSoundOption();
};
