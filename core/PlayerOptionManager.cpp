#include "core/PlayerOptionManager.h"

#include "core/res/SoundManager.h"

COMPONENT(PlayerOptionManager);

void PlayerOptionManager::Change(string_view key, bool isOn, const Event<>& changed) {
    Prefs::SetInt(key, isOn);
    changed();
}

void PlayerOptionManager::SetFrameTargetOption(int value) {
    Prefs::SetInt("FrameTargetOption", value);
    TargetFrameChange();
}

void PlayerOptionManager::TargetFrameChange() {
    int option = GetFrameTargetOption();
    Device::frameRate = option == 0 ? 15 : option == 1 ? 30 : 60;
    LogDebug(Text("프레임 {0}", Device::frameRate));
}

void PlayerOptionManager::SetNowSpeed(int speed) {
    Prefs::SetInt("NowGSP", speed);
    Time::scale = speed == 1 ? 1 : 2;
}

void PlayerOptionManager::SetBgmVolume(float volume) {
    Prefs::SetFloat("BgmVolume", volume);
    SoundManager::instance->bgmVolume(volume);
}

void PlayerOptionManager::SetSfxVolume(float volume) {
    Prefs::SetFloat("SfxVolume", volume);
    SoundManager::instance->sfxVolume(volume);
}

void PlayerOptionManager::SetSoundOption() { SoundManager::instance->SetAllSoundVolumeGetValue(); }
