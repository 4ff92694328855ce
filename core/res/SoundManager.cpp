#include "core/res/SoundManager.h"

COMPONENT(SoundManager);

static SoundType TypeOfSound(string_view name) {
    if (name == "BGM" || name == "Lobby") return SoundType::BGM;
    return name.ends_with("LoopSound") ? SoundType::SFX_LOOP : SoundType::SFX;
}

Ref<AudioSource> SoundManager::PlaySound(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->Play();
    return source;
}

Ref<AudioSource> SoundManager::PlaySoundOneShop(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->PlayOneShot(soundName);
    return source;
}

void SoundManager::PlayButtonSound(string_view soundName) {
    if (!isCutSceneStarted) PlaySound(soundName);
}

AudioSource* SoundManager::Prepare(string_view soundName) {
    SoundType type = TypeOfSound(soundName);
    if (type != SoundType::BGM && _sfxVolume <= 0) return nullptr;
    if (!Audio::Has(soundName)) {
        LogOnce(Text("there is no sound {0}", soundName));
        return nullptr;
    }
    if (type == SoundType::BGM) StopBgmSound();  // two pieces never play over each other
    AudioSource& source = GetAudioSource(type);
    source.clip = soundName;
    source.volume = GetVolume(type);
    source.loop = type != SoundType::SFX;
    return &source;
}

AudioSource& SoundManager::GetAudioSource(SoundType soundType) {
    auto& sources = audioSources[soundType];
    for (auto& source : sources)
        if (!source->IsPlaying()) return *source;
    return *sources.emplace_back(&Object::Create("Audio Source", &object).Add<AudioSource>());
}

void SoundManager::Stop(SoundType soundType) {
    for (auto& source : audioSources[soundType]) source->Stop();
}

void SoundManager::ClearAllSound() {
    for (auto type : {SoundType::BGM, SoundType::SFX, SoundType::SFX_LOOP}) Stop(type);
}

void SoundManager::Apply(SoundType soundType, float volume) {
    for (auto& source : audioSources[soundType]) source->volume = volume;
}

void SoundManager::SetBgmVolume(float volume) {
    if (std::exchange(_bgmVolume, volume) != volume) Apply(SoundType::BGM, volume);
}

void SoundManager::SetSfxVolume(float volume) {
    _sfxVolume = volume;
    Apply(SoundType::SFX, volume);
    Apply(SoundType::SFX_LOOP, volume);
}

void SoundManager::SetAllSoundVolume(float volume) {
    SetBgmVolume(volume);
    SetSfxVolume(volume);
}

void SoundManager::SetAllSoundVolumeGetValue() {
    SetBgmVolume(Prefs::GetFloat("BgmVolume", 0.5f));
    SetSfxVolume(Prefs::GetFloat("SfxVolume", 0.5f));
}

void SoundManager::SetCutSceneSound(bool isCutSceneStart) {
    isCutSceneStarted = isCutSceneStart;
    Apply(SoundType::BGM, isCutSceneStart ? 0 : _bgmVolume);
}
