#include "core/res/SoundManager.h"

#include "core/PlayerOptionManager.h"

COMPONENT(SoundManager);

namespace {
struct SoundData {
    SoundType soundType = SoundType::SFX;
    bool isLoop = false;
    bool isSeries = false;  // its variations are the steps of a scale
};

SoundData DataOf(string_view soundName) {
    static const Map<string_view, SoundData> unusual = {
        {"BGM", {SoundType::BGM, true}},
        {"Lobby", {SoundType::BGM, true}},
        {"RangeLoopSound", {SoundType::SFX_LOOP, true}},
        {"LevelUpSound", {.isSeries = true}},
    };
    return unusual.Get(soundName);
}
}

int RisingSeries::NextStep() {
    static constexpr int rise[] = {1, 2, 3, 4, 5, 6, 7, 8};
    static constexpr int wander[] = {6, 5, 4, 5, 6, 4, 5, 4, 6, 5, 4};
    if (Time::realNow - _lastStep > 0.4) _count = 0;
    if (Time::realNow - _lastStep >= 0.06) {
        _lastStep = Time::realNow;
        _count++;
    }
    size_t index = _count - 1;
    return index < std::size(rise) ? rise[index] : wander[(index - std::size(rise)) % std::size(wander)];
}

Ref<AudioSource> SoundManager::PlaySound(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->Play();
    return source;
}

Ref<AudioSource> SoundManager::PlaySoundOneShop(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->PlayOneShot(source->clip);
    return source;
}

AudioSource* SoundManager::Prepare(string_view soundName) {
    auto [type, isLoop, isSeries] = DataOf(soundName);
    if (type != SoundType::BGM && _sfxVolume <= 0) return nullptr;
    if (!Audio::Has(soundName)) {
        LogOnce(Text("there is no sound {0}", soundName));
        return nullptr;
    }
    if (type == SoundType::BGM) StopBgmSound();  // it fades out while the new piece fades in
    AudioSource& source = GetAudioSource(type);
    source.clip = isSeries ? Text("{0}_{1}", soundName, _series.NextStep()) : string(soundName);
    source.volume = GetVolume(type);
    source.loop = isLoop;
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
    SetBgmVolume(PlayerOptionManager::instance->GetBgmVolume());
    SetSfxVolume(PlayerOptionManager::instance->GetSfxVolume());
}
