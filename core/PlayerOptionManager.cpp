#include "core/PlayerOptionManager.h"

#include "core/res/SoundManager.h"

COMPONENT(PlayerOptionManager);

void PlayerOptionManager::TargetFrameChange() {
    int option = Prefs::GetInt("FrameTargetOption", 2);
    Device::frameRate = option == 0 ? 15 : option == 1 ? 30 : 60;
}

void PlayerOptionManager::SetSoundOption() { SoundManager::instance->SetAllSoundVolumeGetValue(); }
