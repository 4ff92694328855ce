#include "core/res/PlaySound.h"

COMPONENT(PlaySound);

void PlaySound::Bind(Binder& bind) {
    bind("soundTime", soundTime);
    bind("soundName", soundName);
}

void PlaySound::PlayAt(SoundTime now) const {
    if (!Game::IsClosing() && (soundTime == now || soundTime == SoundTime::Always))
        SoundManager::instance->PlaySound(ToText(soundName));
}
